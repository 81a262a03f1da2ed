/*
 * Opens the poster page of a day and connects it with its data and with sharing. The page is
 * created first, because the callbacks for report, baby and QR code all write into it. The
 * listeners are attached before loading starts, and the QR code follows from a link that the
 * report brings along.
 */
import { BaseController, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { ShareButton } from '@/framework/utils/Consts';
import { SAVE_IMAGE_BUTTON, shareImage } from '@/widgets/flows/shareImage';
import { BookApi } from '../../../api/BookApi';
import { readDay } from '../../../reading/figures';
import { showBaby } from '../../../reading/showBaby';
import { showQrCode } from '../../../reading/showQrCode';
import type { DayReport } from '../day/BookStudyDayView';
import { BookStudyShareView } from './BookStudyShareView';

/** A poster of what the child read on a day. */
export class BookStudyShareController extends BaseController<{ date?: number | string }> {
  override async controllerMount(params: { date?: number | string }): Promise<void> {
    // One value for both the page and the request, so that the day on the poster is the day that
    // was loaded.
    const date = readDay(params.date);
    // The view draws the buttons in this order, and the id of the pressed one becomes the target
    // for shareImage.
    const shareBtns: ShareButton[] = [
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT, title: '微信好友', icon: 'icon_vendor_wechat.png' },
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE, title: '朋友圈', icon: 'icon_vendor_moment.png' },
      SAVE_IMAGE_BUTTON,
    ];
    const page = await this.initPageView(BookStudyShareView, { shareBtns, date });
    const report = new LoadedValue<DayReport>(this, {
      // An answer without data becomes an empty report, so the view gets an object to draw.
      load: async () => (await BookApi.getBookDailyStatistic({ date })).data ?? {},
      show: ({ value, status }) => page.reloadData(value, status),
      follow: ({ qrCodeLink }) => showQrCode(this, qrCodeLink, (qrImage) => page.reloadCode(qrImage)),
    });
    page
      .on('onPressBack', () => this.onPressBack())
      .on('onReloadPress', report.reload)
      .on('onPressShare', (button) => {
        this.onPressShare(button);
        // Saving the picture is not a share to WeChat, so it is kept out of that tracking.
        if (button.id !== SAVE_IMAGE_BUTTON.id) this.handleWechatShare(button.id);
        // The node is fetched at the moment of the press, since the ref is filled only once the
        // poster is mounted.
        void shareImage(this, button.id, { view: page.getShareViewNode() });
      });
    showBaby(this, (baby) => page.reloadHeaderData(baby));
    report.load();
  }

  @TrackDecorators.highTrack()
  onPressBack(): void {
    this.dissmissViewController();
  }

  /**
   * The body is empty because the call exists only for its decorator; removing the call would lose
   * the tracking.
   */
  @TrackDecorators.highTrack(null, 0)
  onPressShare(_button: ShareButton): void {}

  @TrackDecorators.shareTrack()
  handleWechatShare(_scene: number): void {}
}
