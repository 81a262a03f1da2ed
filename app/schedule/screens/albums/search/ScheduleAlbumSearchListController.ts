/*
 * Searches albums by keyword and treats a chosen one just as the category list does, through
 * `chooseRepeatAlbum`. Nothing is loaded on opening; the first request follows a submitted
 * keyword, and its results reach the view page by page.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { BaseController } from '@/framework';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { chooseRepeatAlbum, type RepeatParams } from '../repeat/chooseRepeatAlbum';
import { ScheduleAlbumSearchListView } from './ScheduleAlbumSearchListView';

/** Finds an album to listen to again and again. */
export class ScheduleAlbumSearchListController extends BaseController<RepeatParams> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleAlbumSearchListView);
    const albums = new KeywordSearch<Album>(this, {
      load: async (key, request) => {
        // The keyword goes out together with the paging fields, so that later pages belong to the
        // same search.
        const { data } = await ScheduleApi.getOnSearchAlbum({ key, ...request });
        return { rows: data?.datas ?? [], total: data?.count };
      },
      show: (paged) => page.reloadData(paged),
    });
    page
      .on('onSubmitEditing', albums.search)
      .on('onLoadMore', albums.loadMore)
      .on('onReloadPress', albums.searchAgain)
      .on('onPressItem', (album) => chooseRepeatAlbum(this, album))
      .on('onPressBack', () => this.dissmissViewController());
  }
}
