/*
 * Looks through one page of the user's trades and turns those with exactly the given name into
 * receipts; a purchase beyond that page is not found.
 */
import type { Receipt } from '@/domain/coins/OpenOrders';
import { DApplication } from '@/framework';
import { PayRecordApi } from '../api/PayRecordApi';

/** The newest ones. */
const LOOKED_AT = 20;

/** What the user has bought of this name lately. */
export async function findPurchases(name: string | null | undefined): Promise<Receipt[]> {
  const query = { cat: '', offset: 0, limit: LOOKED_AT };
  const { trades } = await PayRecordApi.getPayTrades(await DApplication.getUserId(), query);
  const ofThis = (trades ?? []).filter((trade) => trade.name === name);
  // A trade without a fee gets the price 0.
  return ofThis.map(({ tradeNo, totalFee }) => ({ id: String(tradeNo), price: totalFee ?? 0 }));
}
