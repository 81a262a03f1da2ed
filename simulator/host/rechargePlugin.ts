/*
 * Simulates payments with a dialog that offers the ways one can end, and reports the result in the
 * event handleRechargeNotify. An order succeeds only if it is signed and can be paid, while a
 * payment given as a number is reported without touching any order. Further calls list unfinished
 * receipts, repair one, or settle a payment whose outcome was left open.
 */
import type { Trade } from '@/domain/coins/records/CommodityEntity';
import type { PaymentOrder, PaymentResult, RechargePluginModule } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

const WX_PAY = 1;
const ALI_PAY = 2;

const REMAIN_SUCCESS = 101;
const REMAIN_FAILED = 102;
const REMAIN_ALREADY = 103;
/** Below 0 as if it had failed. */
const UNUSUAL = -7;
/** The payment company hasn't said yet how it ended. */
const UNCLEAR = 7;

/**
 * Serves both the numeric ways and the channel names found in a trade. Numbers become text as
 * keys, so a lookup with 1 finds the same entry as "1".
 */
const TITLES: Record<string, string> = { [WX_PAY]: '微信支付', WX: '微信支付', [ALI_PAY]: '支付宝', ALIPAY: '支付宝' };

/**
 * Translates what repair answers into the codes that the plugin also offers as its PayIAPRemain
 * constants.
 */
const REPAIRS = { repaired: REMAIN_SUCCESS, unknown: REMAIN_FAILED, already: REMAIN_ALREADY };

/** The host's payments: a dialog stands for the pages of the payment companies. */
export function createRechargePlugin({ world, phone, emit }: Simulation): RechargePluginModule {
  const findOrders = async () => (await import('../areas/store/recharge')).moneyOrdersOf(world);
  const end = (result: PaymentResult) => emit('handleRechargeNotify', result);
  const isOrder = (payWay: number | PaymentOrder): payWay is PaymentOrder => typeof payWay === 'object';

  /** An order brings coins; what is bought by its product alone doesn't. */
  async function finish(payWay: number | PaymentOrder, result: PaymentResult): Promise<void> {
    const orders = await findOrders();
    // The order of the checks matters: pay changes the orders, so it must not run for one that
    // isn't signed.
    const isTaken = !isOrder(payWay) || (orders.isSigned(payWay) && orders.pay(payWay.signStr));
    // With areSilent set the order has already been handled, but the app gets no event about it.
    if (!orders.areSilent) end(isTaken ? result : { errCode: -1, msg: '订单已经失效，请重新下单' });
  }

  return {
    WX_PAY,
    ALI_PAY,
    IAP_PAY: 3,
    PayIAPRemainSuccess: REMAIN_SUCCESS,
    PayIAPRemainFailed: REMAIN_FAILED,
    PayIAPRemainAlready: REMAIN_ALREADY,
    PAY_CODE_IAP_CHECK_UNUSUAL: UNUSUAL,
    pay(payWay) {
      const way = isOrder(payWay) ? (payWay.trade as Trade).payChannel : payWay;
      const title = TITLES[way ?? ''] ?? '支付';
      // Only orders have these endings. The unclear one still runs finish, so the order is paid
      // although the app is told 7. The unusual one pays nothing yet and hands out signStr as
      // prepayId.
      const others = isOrder(payWay)
        ? [
            { title: '结果不明', onPress: () => void finish(payWay, { errCode: UNCLEAR, msg: '支付结果确认中' }) },
            {
              title: '需要核查',
              // Paid or not comes out when the app asks.
              onPress: () =>
                end({ errCode: UNUSUAL, msg: '', info: { prepayId: String(payWay.signStr), productId: 'coins' } }),
            },
          ]
        : [];
      const cancel = () => end({ errCode: -2, msg: '支付已取消' });
      const pay = () => void finish(payWay, { errCode: 0, msg: '支付成功' });
      const buttons = [{ title: '取消', onPress: cancel }, ...others, { title: '支付', onPress: pay }];
      phone.showDialog(title, '模拟的支付页面，不会扣款。', buttons, cancel);
    },
    // The receipts are the keys of the unfinished orders, and one of them is what the repair below
    // takes.
    checkIAPRechargeRemainOrder: (callback) =>
      void findOrders().then(({ unfinished }) =>
        callback({ remainOrders: [...unfinished.keys()].map((receipt) => ({ productId: 'coins', receipt })) }),
      ),
    doIAPRechargeRemainOrder: (_productId, receipt) =>
      void findOrders().then((orders) => end({ errCode: REPAIRS[orders.repair(receipt)], msg: '' })),
    // Pays the order by the prepayId from the unusual ending, which is its signStr, and answers
    // through the callback instead of the event.
    doCheckIAPRechargeUnusual: (prepayId, _productId, callback) =>
      void findOrders().then((orders) =>
        orders.pay(prepayId) ? callback(0, '支付成功') : callback(-1, '没有找到这笔支付'),
      ),
  };
}
