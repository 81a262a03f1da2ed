import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { showImageShareSheet } from '@/widgets/flows/shareImage';
import type { ReportShareView } from './ReportShareView';

const { highTrack, shareTrack } = TrackDecorators;

/** A report as a picture, to be saved or sent. */
export abstract class ReportShareController<Params extends object> extends BaseController<Params, ReportShareView> {
  protected listenTo(page: ReportShareView): void {
    page.on('onBackPress', () => this.onBackPress()).on('onPressShare', () => this.onPressShare());
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onPressShare(): void {
    showImageShareSheet(this, {
      getImage: () => ({ view: this.viewPage?.getShareContentNode() }),
      onSent: (scene) => this.handleWechatShare(scene),
    });
  }

  /** Only reported: the picture has been sent by now. */
  @shareTrack()
  handleWechatShare(_scene: number): void {}
}
