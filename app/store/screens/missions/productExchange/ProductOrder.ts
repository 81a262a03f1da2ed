import { CoinApi } from '@/domain/coins/CoinApi';
import { DApplication, type Failure } from '@/framework';
import { MissionApi } from '../../../api/MissionApi';
import { unansweredOrders } from '../../../flows/unansweredOrders';
import type { ExchangeProduct } from '../../../records/ExchangeProduct';

const KIND = 'exchange';

export interface ExchangeOutcome {
  isDone: boolean;
  /** Why not, as far as the server says. */
  msg: string;
}

const DONE: ExchangeOutcome = { isDone: true, msg: '' };

/**
 * One exchange for coins. Its answer may get lost: what it has cost tells then whether it was made, now or when the parent
 * wants the same again.
 */
export class ProductOrder {
  private balance = 0;

  constructor(private readonly product: ExchangeProduct) {}

  /** Before it is made: how an earlier one without an answer has ended. */
  async settleLast(): Promise<{ outcome?: 'paid' | 'unpaid' | 'unknown' }> {
    await unansweredOrders.load();
    const { allPoints } = await CoinApi.getCoinRecord(await DApplication.getUserId(), { offset: 0, limit: 1 });
    this.balance = allPoints ?? 0;
    const last = unansweredOrders.settle(KIND, this.product.productId, { balance: this.balance });
    if (last?.outcome === 'paid') unansweredOrders.noteSpent(last.offer.trade?.totalPrice ?? 0);
    return { outcome: last?.outcome };
  }

  async make(): Promise<ExchangeOutcome> {
    const { balance, product } = this;
    const { productId, salePrice: totalPrice, isOfPartner } = product;
    unansweredOrders.add(KIND, productId, { balance, trade: { totalPrice } });
    try {
      const { data } = await MissionApi.postBuyProduct(productId, { num: 1 });
      unansweredOrders.noteAnswer(KIND, productId, true);
      if (data !== 'ok') return { isDone: false, msg: '' };
      if (!isOfPartner) unansweredOrders.noteSpent(totalPrice);
      return DONE;
    } catch (failure) {
      const last = await this.settleLast().catch(() => undefined);
      return last?.outcome === 'paid' ? DONE : { isDone: false, msg: (failure as Failure).msg ?? '' };
    }
  }
}
