/*
 * Lists the series of one set page by page and opens BookSeriesDetails for the pressed one. The
 * set's own uid and title travel along, so the next page knows how the series was reached.
 */
import { BOOK_LIST_GROUP } from '@/domain/weekPlan/ScheduleItem';
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { PagedList } from '@/widgets/lists/PagedList';
import { BookApi } from '../../api/BookApi';
import type { SeriesRecord } from '../../widgets/SeriesCell';
import { BookCollectionDetailsView } from './BookCollectionDetailsView';

interface CollectionParams {
  uid?: Id;
  title?: string;
  isSelectBook?: boolean;
}

/** The series of a set, on the way to a book for the week plan. */
export class BookCollectionDetailsController extends BaseController<CollectionParams> {
  override async controllerMount({ uid = 0, title = '', isSelectBook }: CollectionParams): Promise<void> {
    // An empty title gets the general heading too, while bookParentName below still receives the
    // title as it was passed.
    const page = await this.initPageView(BookCollectionDetailsView, { title: title || '套系列表' });
    // Created after the view, so show can use page directly without checking for it.
    const series = new PagedList<SeriesRecord>(this, {
      load: async (request) => {
        const { data } = await BookApi.getSeriesBookList(uid, request);
        return { rows: (data?.datas ?? []) as SeriesRecord[], total: data?.count };
      },
      show: (paged) => page.reloadData(paged),
    });
    page
      .on('onLoadMore', series.loadMore)
      .on('onReloadPress', series.reload)
      .on('onPressItem', (pressed) => {
        // uid and title now mean the series, and the set moves to bookSetSeriesId and
        // bookParentName. Series 7 of set 3 opens with uid 7 and bookSetSeriesId 3.
        const params = {
          uid: pressed.uid,
          title: pressed.name,
          bookListType: BOOK_LIST_GROUP,
          bookSetSeriesId: uid,
          bookParentName: title,
          ...(isSelectBook && { isSelectBook }),
        };
        this.openPage('BookSeriesDetails', params);
      });
    series.reload();
  }
}
