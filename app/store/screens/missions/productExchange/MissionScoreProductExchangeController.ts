import { getArticle } from '@/domain/articles/getArticle';
import { announceExchange } from '@/domain/coins/afterPurchase';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { MissionApi } from '../../../api/MissionApi';
import { ExchangeProduct } from '../../../records/ExchangeProduct';
import { MissionScoreProductExchangeView } from './MissionScoreProductExchangeView';
import { type ExchangeOutcome, ProductOrder } from './ProductOrder';

interface ProductExchangeParams {
  productId?: Id;
  /** The same, from pages that name it so. */
  uid?: Id;
}

/** One thing that can be had for coins. */
export class MissionScoreProductExchangeController extends BaseController<
  ProductExchangeParams,
  MissionScoreProductExchangeView
> {
  private articleId: Id | undefined;
  private readonly product = new LoadedValue<ExchangeProduct, Id>(this, {
    load: async (productId) => ExchangeProduct.entityWithObject(await MissionApi.getProduct(productId)),
    show: (product) => {
      this.viewPage?.refreshProductDetail(product);
      if (product.value && product.status === 'ready') this.explain(product.value.publicizeId);
    },
  });
  private readonly explanation = new LoadedValue<string, Id>(this, {
    load: async (publicizeId) => (await getArticle(publicizeId)).content ?? '',
    show: ({ value = '', status }) => {
      this.viewPage?.refreshHTMLContent(value);
      if (status === 'failed') this.tellMissingExplanation();
    },
  });

  override async controllerMount({ productId, uid }: ProductExchangeParams): Promise<void> {
    const page = await this.initPageView(MissionScoreProductExchangeView);
    page.on('onExchangePress', () => void this.onExchangePress()).on('onReloadPress', this.product.reload);
    const id = productId || uid;
    if (id) this.product.load(id);
    else {
      DApplication.showToast('商品信息错误');
      page.refreshProductDetail({ status: 'ready' });
    }
  }

  // ---- What there is to know ----

  private explain(publicizeId: Id): void {
    if (isSameId(publicizeId, this.articleId)) return;
    this.articleId = publicizeId;
    if (Number(publicizeId)) this.explanation.load(publicizeId);
    else this.tellMissingExplanation();
  }

  private tellMissingExplanation(): void {
    DApplication.showToast('获取内容请求失败');
  }

  // ---- Exchanging ----

  private async onExchangePress(): Promise<void> {
    const product = await this.product.need();
    const titles = { title: '兑换', enterTitle: '确定兑换', cancelTitle: '再想想' };
    if (!product?.canBeExchanged || !(await confirm(this, '确定兑换该商品吗？', titles))) return;
    const outcome = await this.exchange(product);
    if (!outcome) return;
    if (outcome.isDone && product.isOfPartner) {
      if (this.controllerIsActive) await this.openPartnersStore(product);
      return;
    }
    if (outcome.isDone) void announceExchange(this);
    this.showResult(outcome);
  }

  /** Who has had it already by an exchange without an answer doesn't pay it again. */
  private async exchange(product: ExchangeProduct): Promise<ExchangeOutcome | undefined> {
    const order = new ProductOrder(product);
    const last = await callOnce(this, () => order.settleLast());
    if (!last) return undefined;
    if (last.outcome === 'paid') return { isDone: true, msg: '' };
    const doubt = '上次的兑换可能已经成功，请先查看Vel币明细，以免重复兑换';
    if (last.outcome === 'unknown' && !(await confirm(this, doubt, { enterTitle: '继续兑换' }))) return undefined;
    return callOnce(this, () => order.make());
  }

  private openPartnersStore({ redirectUrl: linkUrl }: ExchangeProduct): Promise<unknown> {
    return DJumpManager.doJump({ code: DJumpManager.NATIVE_YOUZAN_STORE_HOME, params: { linkUrl } }, this);
  }

  private showResult({ isDone, msg }: ExchangeOutcome): void {
    if (!this.controllerIsActive) {
      DApplication.showToast(isDone ? '兑换成功' : msg || '兑换失败');
      return;
    }
    // Also after a failure: an order may have been taken whose answer was lost.
    this.product.refresh();
    const params = { result: isDone ? 'success' : 'failed', msg };
    void DJumpManager.doJump({ code: 'CommonExchangeResult', params }, this);
  }
}
