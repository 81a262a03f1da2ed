/*
 * Searches albums by a keyword and joins the ticked ones to an entrance. The view's events start a
 * search, repeat it, close the page or add, and the results reach the view through show. The
 * entrance's page may lie several pages below, so it is told by an event to read its contents
 * again.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { joinEntrance } from '@/domain/entrances/joinEntrance';
import { BaseController } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import { GuardApi } from '../../../api/GuardApi';
import { ExclusiveAlbumSearchView } from './ExclusiveAlbumSearchView';

/** Finds albums for an entrance by a keyword. */
export class ExclusiveAlbumSearchController extends BaseController<{ codes?: string }> {
  override async controllerMount({ codes = '' }: { codes?: string }): Promise<void> {
    const page = await this.initPageView(ExclusiveAlbumSearchView);
    const albums = new KeywordSearch<Album>(this, {
      load: async (key, request) => {
        const { data } = await GuardApi.getOnSearchAlbum({ ...request, key });
        // Over after one answer, whatever the server says of further rows: a search asks for a
        // single page of 30.
        return { rows: data?.datas ?? [], isOver: true };
      },
      show: (paged) => page.reloadData(paged),
      limit: 30,
    });
    page
      .on('onSubmitEditing', albums.search)
      .on('onReloadPress', albums.searchAgain)
      .on('onPressBack', () => this.dissmissViewController())
      .on('onExclusiveAdd', (uids) => void this.add(codes, uids));
  }

  /** The entrance's own page follows, above which this one and others may be open. */
  private async add(codes: string, uids: string[]): Promise<void> {
    if (!(await joinEntrance(this, codes, uids, '请选择专辑'))) return;
    // Without that page to return to, no event is sent.
    if (this.closeDownTo('Exclusivelist')) this.emitEvent(AppEventNames.ExclusiveListNeedRefresh, codes);
  }
}
