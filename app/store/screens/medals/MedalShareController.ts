import type { Component } from 'react';
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { type ImageToShare, showImageShareSheet } from '@/widgets/flows/shareImage';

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
    this.showForPicture(true);
    showImageShareSheet(this, {
      getImage: () => this.getPicture(),
      onSaved: () => this.handleSaveImage(),
      onSent: (scene) => this.handleWechatShare(scene),
      onEnd: () => this.showForPicture(false),
    });
  }

  // ---- Only told to the usage tracker ----

  @clickTrack()
  handleSaveImage(): void {}

  @shareTrack()
  handleWechatShare(_scene: number): void {}
}
