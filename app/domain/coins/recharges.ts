import { DApplication } from '@/framework';
import { OpenOrders, type Receipt } from './OpenOrders';
import { purchaseCalls } from './purchaseCalls';

/** The newest ones. */
const LOOKED_AT = 20;

async function findRecharges(): Promise<Receipt[]> {
  const query = { offset: 0, limit: LOOKED_AT };
  const { records } = await purchaseCalls.getRechargeRecord(await DApplication.getUserId(), query);
  return (records ?? []).map(({ created, money }) => ({
    id: `${String(created)} ${String(money)}`,
    price: Math.round(Number(money) * 100),
  }));
}

/** All coins that are bought with money: whoever wants some may have got them by another page or at another price. */
export const recharges = new OpenOrders({ what: 'recharge', records: '充值记录', findReceipts: findRecharges });
