/*
 * Shows the picture whose address came with the page and answers the three events of its view.
 * Saving hands the address to the host; sharing first fetches the picture to the phone and then
 * passes its local path to WeChat. Failures end in a toast, with the host's own words if it has
 * any.
 */
import { BaseController, DApplication } from '@/framework';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { UIKit } from '@/widgets/UIKit';
import { CommonImageView } from './CommonImageView';

const { clickTrack, downloadTack, shareTrack } = TrackDecorators;

/** One picture over the whole window, to look at closely, keep and share. */
export class CommonImageController extends BaseController<{ url?: string }, CommonImageView> {
  readonly mUrl = this.getParams().url ?? '';

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CommonImageView, { url: this.mUrl });
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onDownloadPress', () => void this.handleOnDownloadPress())
      .on('onSharePress', () => this.handleOnSharePress());
  }

  @clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  /** Android hosts tell by themselves that the picture is in the album. */
  @downloadTack()
  async handleOnDownloadPress(): Promise<void> {
    const { errCode, detail = '' } = await this.waitFor(() => VLKNativePlugin.saveRemoteImage(this.mUrl));
    if (errCode) DApplication.showToast(detail || '保存失败');
    else if (!isAndroidHost()) DApplication.showToast('保存成功');
  }

  @clickTrack()
  handleOnSharePress(): void {
    // The id of the chosen entry is passed on as the WeChat scene.
    UIKit.showShareView(this, [], ({ id }) => void this.share(id));
  }

  private async share(scene: number): Promise<void> {
    const { errCode, detail = '', uri } = await this.waitFor(() => VLKNativePlugin.downLoadRemoteImage(this.mUrl));
    // The download takes time, and the page may have been left by then. Nothing is shared or said
    // in that case.
    if (!this.controllerIsActive) return;
    // Without a uri there is nothing to share, even if no error was reported.
    if (errCode || !uri) DApplication.showToast(detail || '分享失败');
    else this.handleWechatShare(scene, uri);
  }

  @shareTrack()
  handleWechatShare(scene: number, path: string): void {
    VLKNativePlugin.shareWechat(scene, VLKNativePlugin.SHARE_WECHAT_CONTENT_IMAGE, { path });
  }
}
