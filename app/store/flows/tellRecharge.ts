import { announceRecharge } from '@/domain/coins/afterPurchase';
import type { EndedPayment } from '@/domain/coins/HostPayment';
import { formatYuan } from '@/domain/coins/money';
import { type BaseController, DApplication } from '@/framework';
import { showPayResult } from './showPayResult';

interface Told {
  ended: EndedPayment;
  /** In fen, where it is certain. */
  price?: number;
  /** The parent has read it, and there may be more coins now. */
  onLeave: () => void;
  /** More can be bought on the page; another one closes in `onLeave`. */
  stays?: boolean;
}

/** Tells how a recharge has ended. */
export async function tellRecharge(page: BaseController, { ended, price, onLeave, stays }: Told): Promise<void> {
  const { msg = '', code } = ended;
  const outcome = ended.outcome === 'success' || ended.outcome === 'failure' ? ended.outcome : 'unclear';
  const unclear = msg ? `${msg}${code === undefined ? '' : `(${code})`}` : '充值异常,请联系客服咨询问题';
  // The page has closed, or tells of another result already: the coins are there all the same, or may be.
  if (!page.controllerIsActive || !page.mFocused) {
    if (outcome !== 'failure') await announceRecharge(page);
    DApplication.showToast({ success: '充值成功', failure: msg || '充值失败', unclear }[outcome]);
    return;
  }
  const infos = {
    // A result that came very late may be about an order that nobody remembers.
    success: `充值${price === undefined ? '成功' : `${formatYuan(price)}元`},请到充值记录查看详情`,
    failure: msg,
    unclear,
  };
  await showPayResult(page, outcome, {
    what: '充值',
    info: infos[outcome],
    stays,
    ...(outcome !== 'failure' && { onLeave }),
  });
}
