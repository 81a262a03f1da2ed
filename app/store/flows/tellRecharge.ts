import { announceRecharge } from '@/domain/coins/afterPurchase';
import { formatYuan } from '@/domain/coins/money';
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { showPayResult } from '@/domain/coins/showPayResult';
import { type BaseController, DApplication } from '@/framework';
import type { PaymentResult } from '@/framework/host/HostModules';

interface Told {
  result: PaymentResult;
  /** What was paid for. */
  order?: Commodity;
  /** The parent has read it, and there may be more coins now. */
  onLeave: () => void;
  /** More can be bought on the page; another one closes in `onLeave`. */
  stays?: boolean;
}

/** Tells how a recharge has ended. */
export async function tellRecharge(page: BaseController, { result, order, onLeave, stays }: Told): Promise<void> {
  const { errCode, msg = '' } = result;
  const outcome = errCode === 0 ? 'success' : errCode < 0 ? 'failure' : 'unclear';
  // The page has closed, or tells of another result already: the coins are there all the same, or may be.
  if (!page.controllerIsActive || !page.mFocused) {
    if (outcome !== 'failure') await announceRecharge(page);
    DApplication.showToast(outcome === 'success' ? '充值成功' : msg || '充值失败');
    return;
  }
  const infos = {
    // A result that came very late may be about an order that nobody remembers.
    success: `充值${order ? `${formatYuan(new CommodityEntity(order).getSalePrice())}元` : '成功'},请到充值记录查看详情`,
    failure: msg,
    unclear: msg && `${msg}(${errCode})`,
  };
  await showPayResult(page, outcome, {
    what: '充值',
    info: infos[outcome],
    stays,
    ...(outcome !== 'failure' && { onLeave }),
  });
}
