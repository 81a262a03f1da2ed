import type { Component } from 'react';
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { ShareButton } from '@/framework/utils/Consts';
import { type ImageToShare, SAVE_IMAGE_BUTTON, showImageShareSheet } from '@/widgets/flows/shareImage';

const { clickTrack, shareTrack } = TrackDecorators;

/** A page of medals that can be shared as a picture. */
export abstract class MedalShareController<Params extends object, Page extends Component> extends BaseController<
  Params,
  Page
> {
  protected abstract getPicture(): ImageToShare;

  /** For what a page draws only for its picture. */
  protected showForPicture(_isShared: boolean): void {}

  @clickTrack()
  onBackClick(): void {
    this.dissmissViewController();
  }

  @clickTrack()
  onShareClick(): void {
    const end = () => this.showForPicture(false);
    this.showForPicture(true);
    showImageShareSheet(this, {
      getImage: () => this.getPicture(),
      onShared: (button) => {
        end();
        this.report(button);
      },
      onFailed: end,
      onCancel: end,
    });
  }

  private report({ id }: ShareButton): void {
    if (id === SAVE_IMAGE_BUTTON.id) this.handleSaveImage();
    else this.handleWechatShare(id);
  }

  // ---- Only told to the usage tracker ----

  @clickTrack()
  handleSaveImage(): void {}

  @shareTrack()
  handleWechatShare(_scene: number): void {}
}
