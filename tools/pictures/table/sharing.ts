/*
 * Draws the pictures for sharing and paying: round signs for the services, the brand's own logo in
 * several sizes, and QR codes. The round signs come straight from `disc`, while the brand pictures
 * wrap their drawing in `still`, mostly through `logo`. Colours reach `disc` either as a palette
 * name such as 'accent' or as a hex value from `service`.
 */
import { lockup, mark, slogan, wordmark } from '../brand.ts';
import { colour } from '../colours.ts';
import { type PictureTable, still } from '../picture.ts';
import { qrCode } from '../qr.ts';
import { disc, text } from '../shapes.ts';

/**
 * Signs of other makers' services: our own neutral signs in the colour that people know them by,
 * never their logos.
 */
const service = {
  chat: '#2DBE60',
  moments: '#35B5A0',
  qq: '#3AA7F5',
  weibo: '#F2634B',
  zone: '#F7B500',
  wallet: '#2E86F0',
} as const;

/**
 * Puts the lockup at the left edge and centres it vertically, so spare width stays on the right.
 * Without `line` the lockup is asked for with no slogan.
 */
const logo = (width: number, height: number, ink: string, line?: string) =>
  still(width, height, () => {
    // The tighter side decides. At 117 by 40 the height allows 34.4 and the width about 37.3, so
    // the size is 34.4 and the top margin 2.8. A narrower picture would be limited by its width
    // instead.
    const size = Math.min(height * 0.86, width / 3.14);
    return lockup(0, (height - size) / 2, size, ink, line);
  });

/** What a scanned code says. The maker's download page has no fixed address. */
const codeContent = 'Velko';

/**
 * Entries that show the same service share one sign and one `service` colour, so a new colour
 * there reaches them together. The slogan pictures pass `text-anchor="start"` because their text
 * begins at x 0; anchored in the middle, half of it would fall outside the picture.
 */
export const sharing: PictureTable = {
  'icon_vendor_wechat.png': disc('chat-circle-dots-fill', 50, service.chat),
  'icon_vendor_moment.png': disc('users-three-fill', 50, service.moments),
  'icon_vendor_save.png': disc('download-simple-bold', 50, 'accent'),
  'icon_vendor_QQ.png': disc('chat-teardrop-text-fill', 50, service.qq),
  'icon_vendor_weibo.png': disc('megaphone-fill', 50, service.weibo),
  'icon_vendor_zone.png': disc('house-simple-fill', 50, service.zone),
  'wxchat_white.png': disc('chat-circle-dots-fill', 50, service.chat),
  'time_line_white.png': disc('users-three-fill', 50, service.moments),
  'share_download.png': disc('download-simple-bold', 50, 'accent'),
  'icon_record_note_share_chat.png': disc('chat-circle-dots-fill', 50, service.chat),
  'icon_record_note_share_timeline.png': disc('users-three-fill', 50, service.moments),
  'icon_record_note_share_copy.png': disc('link-simple-bold', 50, 'blue'),
  'group_image_download.png': disc('download-simple-bold', 54, 'white', 'title', 0.5),
  'group_image_share.png': disc('share-network-bold', 54, 'white', 'title', 0.5),
  'icon_pay_wx.png': disc('wallet-fill', 22, service.chat, 'white', 0.62),
  'pay_way_wechat.png': disc('wallet-fill', 22, service.chat, 'white', 0.62),
  'pay_way_ali.png': disc('wallet-fill', 22, service.wallet, 'white', 0.62),
  'pay_way_apple.png': disc('storefront-fill', 22, 'title', 'white', 0.62),

  'icon_vlk.png': logo(117, 40, colour.title),
  'subject_map_share_icon.png': logo(115, 40, colour.title),
  'group_share_logo.png': logo(129, 45, colour.title, slogan),
  'book_StudyShare.png': logo(145, 52, colour.title, slogan),
  'book_study_share_yellow.png': logo(145, 52, colour.title, slogan),
  'icon_share_white.png': logo(120, 40, colour.white),
  'icon_mirelo_share.png': still(
    222,
    52,
    () => lockup(0, 6, 40, colour.title) + text('Mirelo课程', 178, 32, 16, colour.body),
  ),
  'icon_share_logo.png': still(54, 54, () => mark(0, 0, 54)),
  'icon_share_vlk_1.png': still(65, 23, () => wordmark(0, 2, 65, colour.title)),
  'icon_share_vlk_2.png': still(90, 15, () => text(slogan, 0, 12, 12, colour.body, 'text-anchor="start"')),
  'icon_share_vlk_3.png': still(65, 23, () => wordmark(0, 2, 65, colour.white)),
  'icon_share_vlk_4.png': still(90, 15, () => text(slogan, 0, 12, 12, colour.white, 'text-anchor="start"')),
  'qr_img.png': still(60, 60, () => qrCode(codeContent, 60)),
  'icon_mirelo_qr.png': still(50, 50, () => qrCode(codeContent, 50)),
};
