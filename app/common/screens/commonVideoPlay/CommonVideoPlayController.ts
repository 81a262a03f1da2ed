/*
 * Mounts the video page, with an empty name if none is given, and closes itself when that page
 * reports a back press.
 */
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { CommonVideoPlayView, type VideoToPlay } from './CommonVideoPlayView';

/** One video over the whole screen. */
export class CommonVideoPlayController extends BaseController<VideoToPlay> {
  override async controllerMount({ videoUrl, name = '', coverUrl }: VideoToPlay): Promise<void> {
    const page = await this.initPageView(CommonVideoPlayView, { videoUrl, name, coverUrl });
    // Called through this, so that the decorated method runs and still knows its controller.
    page.on('onBackPress', () => this.onBackPress());
  }

  @TrackDecorators.clickTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }
}
