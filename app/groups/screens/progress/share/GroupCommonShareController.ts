/*
 * Loads the share info of a group and shows it on a page whose card can be sent to WeChat or saved
 * as a picture. The group's type picks the calls that fetch the info. The answer goes to the page,
 * and its QR address is drawn as an image in a step of its own. A pressed button brings its id,
 * which chooses between saving and sending; both take the picture from the page's content view.
 */
import { BaseController, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { ShareButton } from '@/framework/utils/Consts';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { SAVE_IMAGE_BUTTON, shareImage } from '@/widgets/flows/shareImage';
import type { GroupShareInfo } from '../../../api/GroupApi';
import { groupCalls } from '../../../api/groupCalls';
import type { GroupParams } from '../../../records/GroupParams';
import { GroupCommonShareView } from './GroupCommonShareView';

/** A card about the child's group, for friends or the album. */
export class GroupCommonShareController extends BaseController<GroupParams, GroupCommonShareView> {
  override readonly whenSwitched = 'close';
  private readonly info = new LoadedValue<GroupShareInfo>(this, {
    load: async () => {
      const group = this.getParams();
      return (await groupCalls[group.groupType].getShareInfo(group)).data;
    },
    show: (info) => this.viewPage?.reloadData(info),
    follow: (info) => this.showCode(info),
  });

  override async controllerMount({ mUid }: GroupParams): Promise<void> {
    this.mUid = mUid;
    const buttons: ShareButton[] = [
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT, title: '微信', icon: 'icon_vendor_wechat.png' },
      { id: VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE, title: '朋友圈', icon: 'icon_vendor_moment.png' },
      SAVE_IMAGE_BUTTON,
    ];
    const page = await this.initPageView(GroupCommonShareView, { buttons });
    page.on('onReloadPress', this.info.reload).on('onPressShare', ({ id }) => {
      if (id === SAVE_IMAGE_BUTTON.id) void this.saveCard();
      else void this.handleWechatShare(id);
    });
    // Comes after the page was set up, because show passes over a page that is not there.
    this.info.load();
  }

  /** The card doesn't wait for it. */
  private async showCode({ qrCodeUrl }: GroupShareInfo): Promise<void> {
    const code = await drawQrCode(qrCodeUrl);
    // The page may have been closed while the code was drawn; the image is dropped then.
    if (this.controllerIsActive) this.viewPage?.refreshQRcodeImage(code);
  }

  private async saveCard(): Promise<void> {
    // Held across the waits, so the corners come back on the same page that lost them.
    const page = this.viewPage;
    // Has to settle before shareImage starts, or the picture could still have the round corners.
    await page?.showCorners(false);
    await shareImage(this, SAVE_IMAGE_BUTTON.id, { view: page?.getContentView(), waitText: '正在保存...' });
    await page?.showCorners(true);
  }

  @TrackDecorators.shareTrack()
  async handleWechatShare(scene: number): Promise<void> {
    await shareImage(this, scene, { view: this.viewPage?.getContentView() });
  }
}
