/*
 * Describes one commodity and leads on to buying it. The details are read by uid through
 * `commodity`, the HTML text by a second request that needs the article id taken from the
 * `service` param; each goes to the view when it arrives, in either order. The button follows a
 * jump found in the trade, or else opens 'CommodityPay' with `notePurchase`, which passes the news
 * to this page's opener and reads the details again.
 */
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { GuideStep } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { guideThrough } from '@/widgets/flows/guideThrough';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { CoinApi } from '../../../api/CoinApi';
import { servicePathOf } from '../../../flows/servicePathOf';
import { CommodityDetailView } from './CommodityDetailView';

interface CommodityDetailParams {
  uid: Id;
  /** As the coin mall lists it. */
  service?: Service;
  onSuccess?: () => void;
}

/** One thing of the coin mall, described. */
export class CommodityDetailController extends BaseController<CommodityDetailParams, CommodityDetailView> {
  /** Sold to the family, whichever child is in use. */
  override readonly whenSwitched = 'startAnew';
  /**
   * 0 stands for no article: `load` then skips the description and the view leaves that section
   * out.
   */
  private articleId: Id = 0;
  private readonly commodity = new LoadedValue<Commodity>(this, {
    load: () => {
      const { path, query } = servicePathOf(CommodityEntity.TYPE_SERVICE, this.mUid);
      return CoinApi.getServiceDetail(path, query);
    },
    show: (commodity) => this.viewPage?.refreshView(commodity),
  });
  /**
   * Reads `articleId` at the time of the request, so that must be set before. The guide hangs on
   * this text: with an empty one, or no article at all, it isn't started from here.
   */
  private readonly description = new LoadedValue<string>(this, {
    load: async () => (await CoinApi.getPublicHtml(this.articleId)).content ?? '',
    show: ({ value }) => this.viewPage?.refreshHtml(value ?? ''),
    follow: (description) => description && this.guide(),
  });
  private readonly notePurchase = reloadOnReturn(this, () => {
    this.emitCallbackListener('onSuccess');
    this.commodity.refresh();
  });

  override async controllerMount({ uid, service = {} }: CommodityDetailParams): Promise<void> {
    this.mUid = uid;
    this.articleId = service.attr?.publicizeId || 0;
    const page = await this.initPageView(CommodityDetailView, { service });
    page.on('onPress', () => this.handleOnPress()).on('onReloadPress', () => this.load());
    this.load();
  }

  private load(): void {
    this.commodity.reload();
    // `Number` also catches an id that came as the string '0', which would count as true by
    // itself.
    if (Number(this.articleId)) this.description.reload();
  }

  @TrackDecorators.clickTrack()
  handleOnPress(): void {
    // The button doesn't wait for the details, so the value may still be undefined here; without a
    // jump code the pay page opens.
    const { jump } = new CommodityEntity(this.commodity.value).mTrade;
    if (jump?.code) {
      void DJumpManager.doJump(jump, this);
      return;
    }
    const params = { uid: this.mUid, type: CommodityEntity.TYPE_SERVICE, onSuccess: this.notePurchase };
    this.openPage('CommodityPay', params);
  }

  private guide(): void {
    guideThrough(this, DJumpManager.ROUTE_COMMODITY_DETAIL, { steps: () => [this.pointAtButton()] });
  }

  /**
   * The frame is worked out from the window, not measured, so it has to change along with the
   * bottom bar. With a height of 800 and a margin of 34, y is 722 and the frame ends at 764.
   */
  private pointAtButton(): GuideStep {
    return {
      frame: { x: 4, y: G_WIN_HEIGHT - 44 - G_IOS_IPHONEX_MARGIN_BOTTOM, width: G_WIN_WIDTH - 8, height: 42 },
      imageName: 'guide_mall_home_3',
      imageInset: { ...centredInset(342), bottom: 80 },
      clickPosition: 'image',
      closePosition: 'top',
      imagePosition: 'top',
    };
  }
}
