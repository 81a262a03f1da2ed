/*
 * Composes the larger illustrations for empty lists, errors and outcomes by pairing each file name
 * with a call of `scene`. A call gives a width, a height and a set of parts: a `main` drawing and,
 * where wanted, a `beside` drawing, a `mark` and a `tone`. A drawing is either a picture's name or
 * a function that takes a place and a size, which is how the coin, the SIM card, the phone and the
 * device get in.
 */
import { coin } from '../brand.ts';
import { device } from '../devices.ts';
import type { PictureTable } from '../picture.ts';
import { phone, simCard } from '../props.ts';
import { scene } from '../shapes.ts';

/** A whole-page illustration; it is drawn as wide as the window. */
const page = (parts: Parameters<typeof scene>[2]) => scene(375, 250, parts);

/**
 * Takes the place and size that `main` hands over, so the table can pass it uncalled, like `coin`.
 * It moves the phone right by 0.235 of the size and leaves y alone: x 10 with size 100 becomes
 * 33.5. Because the shift grows with the size, it suits both the 375 and the 160 wide picture.
 */
const tallPhone = (x: number, y: number, size: number) => phone(x + size * 0.235, y, size);

/**
 * The keys are file names and stay as spelled, `recharege` and `unknow` included, since a
 * corrected spelling would be a different key.
 */
export const scenes: PictureTable = {
  // Nothing here yet
  'icon_no_data.png': scene(200, 133, {
    main: 'open-mailbox-with-lowered-flag',
    beside: 'magnifying-glass-tilted-left',
  }),
  'icon_empty_data.png': scene(200, 133, { main: 'open-file-folder', beside: 'magnifying-glass-tilted-left' }),
  'baidu_empty.png': scene(89, 52, { main: 'open-file-folder' }),
  'book_report_empty.png': scene(279, 132, { main: 'open-book', beside: 'pencil' }),
  'edify_nodata_all.png': scene(200, 133, { main: 'headphone', mark: 'plus-bold' }),
  'edify_nodata_today.png': scene(200, 133, {
    main: 'spiral-calendar',
    beside: 'teacup-without-handle',
    tone: 'green',
  }),
  'icon_no_family.png': scene(200, 133, { main: 'house-with-garden', beside: 'teddy-bear' }),
  'icon_no_coupon.png': scene(200, 133, { main: 'admission-tickets' }),
  'icon_no_medal.png': page({ main: 'sports-medal', beside: 'glowing-star' }),
  'icon_no_oral_rec.png': page({ main: 'studio-microphone', beside: 'speech-balloon', tone: 'blue' }),
  'icon_nodata_recharege.png': page({ main: 'purse', beside: coin }),
  'icon_purchase_records.png': page({ main: 'receipt', beside: 'shopping-bags' }),
  'letter_nodata.png': scene(200, 133, { main: 'input-latin-letters', beside: 'pencil', tone: 'blue' }),
  'no_data_comment.png': scene(267, 186, { main: 'speech-balloon', beside: coin }),
  'no_table.png': scene(200, 133, { main: 'spiral-calendar', beside: 'magnifying-glass-tilted-left' }),
  'no_login.png': scene(200, 133, { main: 'alarm-clock', beside: 'sleeping-face', tone: 'violet' }),
  'baidu_no_group.png': scene(200, 133, { main: 'busts-in-silhouette', mark: 'plus-bold', tone: 'blue' }),
  'baidu_no_vip.png': scene(200, 133, { main: 'crown', beside: 'locked' }),
  'record_note_icon_empty.png': scene(200, 133, { main: 'studio-microphone', beside: 'memo', tone: 'violet' }),
  'record_note_icon_eval_empty.png': scene(200, 133, { main: 'open-book', beside: 'studio-microphone' }),

  // Something went wrong
  'icon_network_error.png': page({ main: tallPhone, mark: 'wifi-slash-bold', tone: 'blue' }),
  'net_error.png': scene(160, 120, { main: tallPhone, mark: 'wifi-slash-bold', tone: 'blue' }),
  'icon_service_error.png': scene(160, 120, { main: 'cloud-with-lightning', beside: 'wrench', tone: 'grey' }),
  'icon_vlk_error_1.png': scene(120, 110, {
    // `device` wants three settings before the place and size, so it can't be passed bare as
    // `coin` is; this function fills them in and forwards the rest.
    main: (x, y, size) => device('k1', 'yellow', 'sad', x, y, size),
    mark: 'warning-bold',
    tone: 'orange',
  }),

  // Results
  'icon_exchange_result_success_1.png': scene(200, 133, { main: 'wrapped-gift', mark: 'check-bold', tone: 'green' }),
  'icon_exchange_result_failed_1.png': scene(200, 133, { main: 'wrapped-gift', mark: 'x-bold', tone: 'orange' }),
  'pay_result_successed.png': scene(200, 133, { main: coin, mark: 'check-bold', tone: 'green' }),
  'pay_result_fail.png': scene(200, 133, { main: coin, mark: 'x-bold', tone: 'orange' }),
  'pay_result_unknow.png': scene(200, 133, { main: coin, mark: 'question-bold', tone: 'blue' }),
  'icon_flow_opening_success.png': scene(315, 210, {
    main: simCard,
    beside: 'crown',
    mark: 'check-bold',
    tone: 'violet',
  }),
};
