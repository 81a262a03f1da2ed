/*
 * Lets a parent choose albums from three tabs and joins them to an entrance. The tabs share one
 * load function, which sends the tab's code as the type of the request. Adding goes in a fixed
 * order: the join first, and only if it succeeds is the opener told to refresh and the page
 * closed.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { joinEntrance } from '@/domain/entrances/joinEntrance';
import { BaseController, type RefreshesOpener } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { GuardApi } from '../../../api/GuardApi';
import { ExclusiveAddView } from './ExclusiveAddView';

interface AddParams extends RefreshesOpener {
  codes?: string;
  /** The albums that are chosen at first, as a rule those that the entrance has. */
  selectIds?: Id[];
}

/** Where albums come from; the server knows the source by its code. */
const ALBUM_SOURCES = [
  { code: 'favorites', name: '我的收藏' },
  { code: 'CLOUD_ALBUM', name: '云盘' },
  { code: 'RECORDING_STORY', name: '录音' },
] as const;
/**
 * Derived from the list, so a new source needs only a new row above.
 */
export type AlbumSource = (typeof ALBUM_SOURCES)[number];

/** Chooses albums for an entrance among those of the family. */
export class ExclusiveAddController extends BaseController<AddParams, ExclusiveAddView> {
  private readonly sources = new PagedTabs<AlbumSource, Album>(this, {
    load: async ({ code: type }, request) => {
      const { data } = await GuardApi.getAlbumListType({ ...request, type });
      return { rows: data?.datas ?? [], isOver: data?.isOver };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: 20,
  });

  override async controllerMount({ codes = '', selectIds = [] }: AddParams): Promise<void> {
    const page = await this.initPageView(ExclusiveAddView);
    // The view looks albums up by String(uid); a number 4103 would never match '4103' there.
    page.reloadSelectData(selectIds.map(String));
    page
      .on('onChangeTab', this.sources.change)
      .on('onLoadMore', this.sources.loadMore)
      .on('onPressReload', this.sources.reload)
      .on('onExclusiveAdd', (uids) => void this.add(codes, uids));
    this.sources.open(ALBUM_SOURCES);
  }

  override viewDidAppear(): void {
    this.sources.report();
  }

  override navRightButtonPress(): void {
    // Only the code goes along, so the search page can't tell which albums the entrance already
    // has.
    const { codes } = this.getParams();
    this.openPage('ExclusiveAlbumSearch', { codes });
  }

  private async add(codes: string, uids: string[]): Promise<void> {
    // When the join doesn't succeed, the page stays open with its ticks.
    if (!(await joinEntrance(this, codes, uids, '请选择专辑'))) return;
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
