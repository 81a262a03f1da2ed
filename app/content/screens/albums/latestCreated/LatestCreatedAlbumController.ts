import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { AlbumApi } from '../../../api/AlbumApi';
import { openAlbum } from '../../../openAlbum';
import { AlbumTypeCard, type LatestAlbum } from '../../../records/LatestAlbums';
import { LatestCreatedAlbumView } from './LatestCreatedAlbumView';

const TABS = [
  { sourceType: 'all', name: '全部专辑', code: 'AllAlbum' },
  { sourceType: 'free', name: '免费专辑', code: 'FreeAlbum' },
  { sourceType: 'sale', name: '付费专辑', code: 'ChargeAlbum' },
];
const LIMIT = 20;

const placeOf = (sourceType: unknown): number =>
  Math.max(
    0,
    TABS.findIndex((tab) => tab.sourceType === sourceType),
  );

/** The newest albums of the catalogue, week by week. */
export class LatestCreatedAlbumController extends BaseController<{ sourceType?: string }> {
  private page: LatestCreatedAlbumView | undefined;
  private readonly tabs = new PagedTabs<(typeof TABS)[number], LatestAlbum>(this, {
    load: async ({ sourceType }, { offset, limit }) => {
      const { albums = [], albumTypes } =
        (await AlbumApi.getAlbumsOfLatestNew(sourceType, { offset, limit })).data ?? {};
      if (sourceType === 'all' && albumTypes) {
        this.page?.reloadData({ cards: AlbumTypeCard.entitysWithArray(albumTypes) });
      }
      return { rows: albums };
    },
    show: (shown) => this.page?.reloadData({ shown }),
    limit: LIMIT,
  });

  override async controllerMount({ sourceType }: { sourceType?: string }): Promise<void> {
    const page = await this.initPageView(LatestCreatedAlbumView);
    this.page = page;
    page
      .on('onTabChange', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onReloadPress', this.tabs.reload)
      .on('onAlbumItemPress', (album) => this.handleOnAlbumItemPress(album))
      .on('onHeaderItemPress', ({ jump }) => page.changeTab(placeOf(jump?.params?.sourceType)));
    this.tabs.open(TABS, placeOf(sourceType));
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  @TrackDecorators.cellTrack()
  handleOnAlbumItemPress(album: LatestAlbum): void {
    void openAlbum(this, album);
  }
}
