import { getArticle } from '@/domain/articles/getArticle';
import { announceExchange } from '@/domain/coins/afterPurchase';
import { BaseController, DApplication, DJumpManager, type Failure, LoadedValue } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { MissionApi } from '../../../api/MissionApi';
import { ExchangeProduct } from '../../../records/ExchangeProduct';
import { MissionScoreProductExchangeView } from './MissionScoreProductExchangeView';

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
    const outcome = await callOnce(this, () => this.postBuyProductRequest(product));
    if (!outcome) return;
    if (outcome.isDone && product.isOfPartner) {
      const params = { linkUrl: product.redirectUrl };
      await DJumpManager.doJump({ code: DJumpManager.NATIVE_YOUZAN_STORE_HOME, params }, this);
      return;
    }
    if (outcome.isDone) void announceExchange(this);
    this.showResult(outcome);
  }

  private async postBuyProductRequest({ productId }: ExchangeProduct): Promise<{ isDone: boolean; msg: string }> {
    try {
      const { data } = await MissionApi.postBuyProduct(productId, { num: 1 });
      return { isDone: data === 'ok', msg: '' };
    } catch (failure) {
      return { isDone: false, msg: (failure as Failure).msg ?? '' };
    }
  }

  private showResult({ isDone, msg }: { isDone: boolean; msg: string }): void {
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
