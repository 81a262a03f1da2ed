/*
 * Runs a share page for whichever card view a subclass passes in. The subclass calls showCard when
 * it mounts; from then on, the page's events lead to closing, saving or sending. Saving and
 * sending both go through shareImage and differ in the target they name.
 */
import { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { ArgsOf, ViewClass } from '@/framework/screen/ViewContainer';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { SAVE_IMAGE_BUTTON, shareImage } from '@/widgets/flows/shareImage';
import type { ShareCardView } from './ShareCardView';

/** Shows a card, and saves it to the phone's album or sends it to WeChat as a picture. */
export class ShareCardController<Params extends object> extends BaseController<Params, ShareCardView> {
  /**
   * Handlers are attached once the page exists, so a subclass should await this before it relies
   * on them.
   */
  protected async showCard<View extends ShareCardView>(viewClass: ViewClass<View>, args: ArgsOf<View>): Promise<void> {
    const page: ShareCardView = await this.initPageView<ShareCardView>(viewClass, args);
    page
      .on('onClosePress', () => this.onClosePress())
      .on('onSaveImg', () => this.onSaveImg())
      .on('doShareWechat', (target) =>
        this.doShareWechat(
          target === 'chat' ? VLKNativePlugin.SHARE_WECHAT_SCENE_CHAT : VLKNativePlugin.SHARE_WECHAT_SCENE_TIMELINE,
        ),
      );
  }

  @TrackDecorators.clickTrack()
  onClosePress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.clickTrack()
  onSaveImg(): void {
    // The view is looked up at the press, not earlier, because the card's ref is empty until it
    // has been mounted.
    void shareImage(this, SAVE_IMAGE_BUTTON.id, { view: this.viewPage?.getContentView(), waitText: '正在保存...' });
  }

  @TrackDecorators.shareTrack()
  doShareWechat(scene: number): void {
    void shareImage(this, scene, { view: this.viewPage?.getContentView() });
  }
}
