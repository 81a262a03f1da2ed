/*
 * Loads the current child's collections page by page and opens the album list of the one pressed.
 * Collections that can't be played are dropped before the view sees them.
 */
import { BaseController, DApplication } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { ScheduleCollectionEntity } from './ScheduleCollectionEntity';
import { ScheduleCollectionListView } from './ScheduleCollectionListView';

/** The child's collections. */
export class ScheduleCollectionListController extends BaseController {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleCollectionListView);
    const collections = new PagedList<ScheduleCollectionEntity>(this, {
      load: async (request) => {
        const { uniformBabyId = '' } = (await DApplication.getCurrentBabyInfo()) ?? {};
        const { datas = [], count = 0 } =
          (await ScheduleApi.getCollectionList({ ...request, uniformBabyId })).data ?? {};
        const rows = ScheduleCollectionEntity.entitysWithArray(datas).filter(({ isPlayable }) => isPlayable);
        // The end is reckoned from the server's count, since filtering can leave a page short.
        // With offset 20, limit 20 and count 35, 40 >= 35 ends the list, however many rows were
        // kept.
        return { rows, total: count, isOver: request.offset + request.limit >= count };
      },
      show: (paged) => page.reloadData(paged),
    });
    page
      .on('onLoadMore', collections.loadMore)
      .on('onReloadPress', collections.reload)
      .on('onPressItem', (uid) => this.openPage('ScheduleAlbumList', { uid }));
    collections.reload();
  }
}
