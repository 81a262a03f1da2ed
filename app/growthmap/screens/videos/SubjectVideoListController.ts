/*
 * Lists the films of one map node and plays the one that is pressed. The paged list fetches the
 * node, whose title goes to the navigation bar and whose items become the rows.
 */
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { GrowthMapNodeInfo, type GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';
import { SubjectVideoListView } from './SubjectVideoListView';

interface VideoListParams {
  contentId: Id;
}

/** The films of one place on the picture-book map. */
export class SubjectVideoListController extends BaseController<VideoListParams, SubjectVideoListView> {
  private readonly videos = new PagedList<GrowthMapNodeItem>(this, {
    load: async () => {
      const node = GrowthMapNodeInfo.entityWithObject(await GrowthMapApi.getGameNodeInfo(this.getParams().contentId));
      this.viewPage?.setNavBarTitle(node.title);
      // One answer holds the whole list, so there is no next page to ask for.
      return { rows: node.items, isOver: true };
    },
    show: (paged) => this.viewPage?.refreshDataView(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(SubjectVideoListView);
    page
      .on('itemVideoClickListener', (video) => this.itemVideoClickListener(video))
      .on('onReloadPress', this.videos.reload);
    // Starts the first load, after the page exists; before that, title and rows would have nowhere
    // to go.
    this.videos.reload();
  }

  @TrackDecorators.cellTrack()
  itemVideoClickListener({ name, videoUrl, coverUrl }: GrowthMapNodeItem): void {
    // A film without an address can't be played, so its press does nothing.
    if (!videoUrl) return;
    this.openPage('CommonVideoPlay', { name, videoUrl, coverUrl });
  }
}
