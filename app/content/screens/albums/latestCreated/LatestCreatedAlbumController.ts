/*
 * Loads the newest albums page by page for three tabs and passes them on to the view. PagedTabs
 * does the loading and keeps the rows, and its show callback pushes them into the page. A tab
 * change comes back from the view as two positions, goes through the tracked method named in TABS,
 * and ends in tabs.change. The page must be made before tabs.open, because results reach the
 * screen through viewPage.
 */
import { openAlbum } from '@/domain/albums/openAlbum';
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumTypeCard, type LatestAlbum } from '../../../records/LatestAlbums';
import { LatestCreatedAlbumView } from './LatestCreatedAlbumView';

/** The usage tracker knows the press on each tab by a name of its own. */
const TABS = [
  { sourceType: 'all', name: '全部专辑', code: 'AllAlbum', press: 'goToTabAllAlbum' },
  { sourceType: 'free', name: '免费专辑', code: 'FreeAlbum', press: 'goToTabFreeAlbum' },
  { sourceType: 'sale', name: '付费专辑', code: 'ChargeAlbum', press: 'goToTabChargeAlbum' },
] as const;
const LIMIT = 20;

const { cellTrack, clickTrack } = TrackDecorators;

/**
 * An unknown or absent type gives -1 from findIndex, which Math.max lifts to the first tab. So
 * 'sale' gives 2, and undefined gives 0.
 */
const placeOf = (sourceType: unknown): number =>
  Math.max(
    0,
    TABS.findIndex((tab) => tab.sourceType === sourceType),
  );

/** The newest albums of the catalogue, week by week. */
export class LatestCreatedAlbumController extends BaseController<{ sourceType?: string }, LatestCreatedAlbumView> {
  private readonly tabs = new PagedTabs<(typeof TABS)[number], LatestAlbum>(this, {
    load: async ({ sourceType }, { offset, limit }) => {
      const { albums = [], albumTypes } =
        (await AlbumApi.getAlbumsOfLatestNew(sourceType, { offset, limit })).data ?? {};
      // The cards stand over the first tab's list, so album types in the answers for the other
      // tabs are not used.
      if (sourceType === 'all' && albumTypes) {
        this.viewPage?.reloadData({ cards: AlbumTypeCard.entitysWithArray(albumTypes) });
      }
      return { rows: albums };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: LIMIT,
  });

  override async controllerMount({ sourceType }: { sourceType?: string }): Promise<void> {
    const page = await this.initPageView(LatestCreatedAlbumView);
    // The method to call is looked up by the press name in TABS, so that array and the three
    // goToTab methods must be renamed together. A pressed card only asks the view to change tab.
    page
      .on('onTabChange', (from, to) => this[TABS[to]!.press](from, to))
      .on('onLoadMore', this.tabs.loadMore)
      .on('onReloadPress', this.tabs.reload)
      .on('onAlbumItemPress', (album) => this.handleOnAlbumItemPress(album))
      .on('onHeaderItemPress', ({ jump }) => page.changeTab(placeOf(jump?.params?.sourceType)));
    this.tabs.open(TABS, placeOf(sourceType));
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /**
   * The three goToTab methods do the same work. They stay apart so that the decorator sits on a
   * separately named method for each tab.
   */
  @clickTrack()
  goToTabAllAlbum(from: number, to: number): void {
    this.tabs.change(from, to);
  }

  @clickTrack()
  goToTabFreeAlbum(from: number, to: number): void {
    this.tabs.change(from, to);
  }

  @clickTrack()
  goToTabChargeAlbum(from: number, to: number): void {
    this.tabs.change(from, to);
  }

  @cellTrack()
  handleOnAlbumItemPress(album: LatestAlbum): void {
    void openAlbum(this, album);
  }
}
