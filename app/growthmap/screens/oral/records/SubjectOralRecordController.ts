/*
 * Loads the child's reading records in pages, hands them to the list and plays a recording when
 * its row is pressed. The view receives the same sound object that plays here, so its rows can
 * follow the playback.
 */
import { BaseController } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { GrowthMapApi } from '../../../api/GrowthMapApi';
import { type OralLog, OralTheme } from '../../../records/OralTheme';
import { SubjectOralRecordView } from './SubjectOralRecordView';

/** What the child has read aloud so far, theme by theme, with its recordings. */
export class SubjectOralRecordController extends BaseController<object, SubjectOralRecordView> {
  private readonly sound = new PageSound(this);
  private readonly themes = new PagedList<OralTheme>(this, {
    load: async (request) => {
      const { evaluationLogs = [] } = await GrowthMapApi.getOralRecord(request);
      const rows = OralTheme.entitysWithArray(evaluationLogs);
      // A page that isn't full is the last: 7 rows of 20 end the list. With exactly 20 another
      // request is needed, and its empty answer ends it.
      return { rows, isOver: rows.length < request.limit };
    },
    show: (paged) => this.viewPage?.refreshData(paged),
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(SubjectOralRecordView, { sound: this.sound });
    page
      .on('onItemRecordClick', (log) => this.handleOnItemPress(log))
      .on('onLoadMoreListener', this.themes.loadMore)
      .on('onReloadPress', this.themes.reload);
    this.themes.reload();
  }

  /** A second press on the same recording begins it anew. */
  @TrackDecorators.cellTrack()
  handleOnItemPress({ _id, recordUrl }: OralLog): void {
    this.sound.stop();
    // The _id goes along as the item, the same value that the waves in the row are given.
    this.sound.play(recordUrl, _id);
  }
}
