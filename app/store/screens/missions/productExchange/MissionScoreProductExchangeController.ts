/*
 * Runs the exchange of one product for coins, from loading its details to showing how the order
 * ended. Mounting loads the product, and a loaded product in turn starts the load of its
 * explanation article; both results are pushed into the view. A press on the exchange button gets
 * the product again through need(), compares prices, asks after earlier orders, confirms and then
 * sends the order. Orders for a partner's goods bypass OpenOrders and lead on to the partner's
 * store, while the others are placed through it and end on a result page.
 */
import { getArticle } from '@/domain/articles/getArticle';
import { announceExchange } from '@/domain/coins/afterPurchase';
import { OpenOrders } from '@/domain/coins/OpenOrders';
import { NO_RESULT } from '@/domain/coins/payOutcome';
import { tellNewPrice } from '@/domain/coins/tellNewPrice';
import { BaseController, DApplication, DJumpManager, type Failure, LoadedValue } from '@/framework';
import { isLost } from '@/framework/http/Failure';
import { type Id, isSameId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { MissionApi } from '../../../api/MissionApi';
import { findPurchases } from '../../../flows/findPurchases';
import { showPayResult } from '../../../flows/showPayResult';
import { ExchangeProduct } from '../../../records/ExchangeProduct';
import { MissionScoreProductExchangeView } from './MissionScoreProductExchangeView';

interface ProductExchangeParams {
  productId?: Id;
  /** The same, from pages that name it so. */
  uid?: Id;
}

interface ExchangeOutcome {
  isDone: boolean;
  /** The answer was lost. */
  isUnknown?: boolean;
  /** Why not, as far as the server says. */
  msg: string;
}

const DONE: ExchangeOutcome = { isDone: true, msg: '' };

/** One thing that can be had for coins. */
export class MissionScoreProductExchangeController extends BaseController<
  ProductExchangeParams,
  MissionScoreProductExchangeView
> {
  /**
   * Either parameter may carry the id. The || also passes over 0 and an empty string, so such a
   * productId falls back to uid.
   */
  private readonly productId = this.getParams().productId || this.getParams().uid;
  private articleId: Id | undefined;
  private readonly orders = new OpenOrders({
    what: `exchange ${this.productId ?? ''}`,
    records: 'Vel币明细',
    // Must stay a function: product is initialised after orders, and its name is known only once
    // the product has loaded.
    findReceipts: () => findPurchases(this.product.value?.name),
  });
  private readonly product = new LoadedValue<ExchangeProduct, Id>(this, {
    load: async (productId) => ExchangeProduct.entityWithObject(await MissionApi.getProduct(productId)),
    // Runs on each state the loader reports. The explanation waits for 'ready' together with a
    // value, so neither loading nor a failure starts an article request.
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

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MissionScoreProductExchangeView);
    page.on('onExchangePress', () => void this.onExchangePress()).on('onReloadPress', this.product.reload);
    if (this.productId) this.product.load(this.productId);
    else {
      DApplication.showToast('商品信息错误');
      // 'ready' without a value lets the view show its empty state; otherwise it would stay on the
      // 'loading' it starts with.
      page.refreshProductDetail({ status: 'ready' });
    }
  }

  // ---- What there is to know ----

  private explain(publicizeId: Id): void {
    // The product is shown again after each refresh. Remembering the article id keeps the same
    // explanation from being requested a second time.
    if (isSameId(publicizeId, this.articleId)) return;
    this.articleId = publicizeId;
    // An id of 0, a missing one or one that is no number makes Number() falsy, so nothing is
    // requested and the user is told at once.
    if (Number(publicizeId)) this.explanation.load(publicizeId);
    else this.tellMissingExplanation();
  }

  private tellMissingExplanation(): void {
    DApplication.showToast('获取内容请求失败');
  }

  // ---- Exchanging ----

  private async onExchangePress(): Promise<void> {
    // Taken before need(), because the value held by the loader may change while waiting. With 100
    // on screen and 120 now loaded, the user is told of the new price and nothing is ordered.
    const { value: shown } = this.product;
    const product = await this.product.need();
    if (product && product.salePrice !== shown?.salePrice) {
      tellNewPrice();
      return;
    }
    // Falsy when there is no product, when it can't be exchanged, or when askFirst gives no
    // go-ahead. The && keeps askFirst from running in the first two cases.
    const last = product?.canBeExchanged && (await this.orders.askFirst(this));
    if (!last) return;
    // An earlier order turned out to be paid: it is closed and counts as this exchange, so no
    // second order is sent.
    if (last.paid) await this.orders.end(last.paid);
    const outcome = last.paid ? DONE : await this.exchange(product);
    if (!outcome) return;
    // For a partner's product the store takes the place of the result page, and no exchange is
    // announced. If the user has left meanwhile, nothing opens.
    if (outcome.isDone && product.isOfPartner) {
      if (this.controllerIsActive) await this.openPartnersStore(product);
      return;
    }
    if (outcome.isDone) void announceExchange(this);
    this.showResult(outcome);
  }

  /**
   * Gives undefined when the user declines, which the caller takes as nothing to show. Failures of
   * the order come back as an outcome with isDone false, not as a rejection.
   */
  private async exchange({ productId, salePrice, isOfPartner }: ExchangeProduct): Promise<ExchangeOutcome | undefined> {
    const titles = { title: '兑换', enterTitle: '确定兑换', cancelTitle: '再想想' };
    if (!(await confirm(this, '确定兑换该商品吗？', titles))) return undefined;
    const send = async (): Promise<boolean> => {
      const { data } = await MissionApi.postBuyProduct(productId, { num: 1 });
      // Any answer but 'ok' has to reject, so that it takes the same failure path as a request
      // that broke. The empty msg makes the toast fall back to its general text.
      if (data !== 'ok') throw { msg: '' } satisfies Failure;
      return true;
    };
    // What a partner sells is only paid in its own store.
    const order = () => (isOfPartner ? send() : this.orders.place(salePrice, send));
    return callOnce(this, () =>
      order().then(
        () => DONE,
        (failure: Failure) => {
          // Only an order placed through OpenOrders can end as unknown. For a partner's product a
          // lost answer is reported as a plain failure with the message it came with.
          const isUnknown = isLost(failure) && !isOfPartner;
          return { isDone: false, isUnknown, msg: isUnknown ? NO_RESULT : (failure.msg ?? '') };
        },
      ),
    );
  }

  private openPartnersStore({ redirectUrl: linkUrl }: ExchangeProduct): Promise<unknown> {
    return DJumpManager.doJump({ code: DJumpManager.NATIVE_YOUZAN_STORE_HOME, params: { linkUrl } }, this);
  }

  private showResult({ isDone, isUnknown = false, msg }: ExchangeOutcome): void {
    // With the page no longer active a toast is all that is shown: no refresh, no new page. An
    // empty msg falls back to the general failure text.
    if (!this.controllerIsActive) {
      DApplication.showToast(isDone ? '兑换成功' : msg || '兑换失败');
      return;
    }
    // Also after a failure: an order may have been taken whose answer was lost.
    this.product.refresh();
    // An unknown outcome must not be shown as a failure, since the order may have gone through; it
    // gets its own 'unclear' result with the product id.
    if (isUnknown) void showPayResult(this, 'unclear', { what: '支付', info: msg, productId: this.productId });
    else this.openPage('CommonExchangeResult', { result: isDone ? 'success' : 'failed', msg });
  }
}
