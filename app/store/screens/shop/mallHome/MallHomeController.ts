/*
 * Lists what the coin mall sells, page by page, and opens the thing that is pressed. `commodities`
 * does the reading and passes its rows to the view; the first time they are ready, a guide points
 * at the first one. A purchase comes back through `notePurchase`, which tells the opener and reads
 * the list anew.
 */
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { BaseController, DJumpManager, ViewProps } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { guideThrough } from '@/widgets/flows/guideThrough';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { PagedList } from '@/widgets/lists/PagedList';
import { CoinApi } from '../../../api/CoinApi';
import { openCommodity } from '../../../flows/openCommodity';
import { MallHomeView } from './MallHomeView';

/** What can be bought with coins. */
export class MallHomeController extends BaseController<{ callback?: () => void }, MallHomeView> {
  private readonly commodities = new PagedList<Service>(this, {
    load: async (request) => {
      // An answer without services counts as an empty page.
      const { services, total } = await CoinApi.getMallOptions(request);
      return { rows: services ?? [], total };
    },
    show: (paged) => {
      this.viewPage?.reloadData(paged);
      if (paged.status === 'ready' && !this.isGuided) this.guide();
    },
    limit: 40,
  });
  /** The guide comes once, however often the list is read. */
  private isGuided = false;
  private readonly notePurchase = reloadOnReturn(this, () => {
    this.emitCallbackListener('callback');
    this.commodities.reload();
  });

  /**
   * The view must exist and have its listeners before the first read. `loadMore` and `reload` are
   * passed bare, so they have to work without their object.
   */
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MallHomeView);
    page
      .on('onLoadMore', this.commodities.loadMore)
      .on('onReloadPress', this.commodities.reload)
      .on('onItemPress', (service) => this.handleOnItemPress(service));
    this.commodities.reload();
  }

  @TrackDecorators.cellTrack()
  handleOnItemPress(service: Service): void {
    void openCommodity(this, service, this.notePurchase);
  }

  /** Points a new user at the first thing, and opens it. */
  private guide(): void {
    // Set before the guide starts, so that a list that becomes ready meanwhile doesn't start a
    // second one.
    this.isGuided = true;
    // The frame stays within the left half: in a window 390 wide it runs from 10 to 185.
    guideThrough(this, DJumpManager.ROUTE_APP_VLK_COIN_STORE_HOME_CODE, {
      steps: () => [
        {
          frame: { x: 10, y: ViewProps.NAV_HEIGHT + 5, width: G_WIN_WIDTH / 2 - 20, height: 204 },
          imageName: 'guide_mall_home_2',
          imageInset: centredInset(238),
          clickPosition: 'highLight',
        },
      ],
      // The rows are read when the guide ends, not when it began, and an empty list opens nothing.
      // Going through the press handler gives the thing `notePurchase` too.
      onDone: () => {
        const [first] = this.commodities.rows;
        if (first) this.handleOnItemPress(first);
      },
    });
  }
}
