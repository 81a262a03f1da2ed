import type { RechargePluginModule } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

const WX_PAY = 1;
const ALI_PAY = 2;

/** The host's payments: a dialog stands for the pages of the payment companies. */
export function createRechargePlugin({ phone, emit }: Simulation): RechargePluginModule {
  const end = (errCode: number, msg: string) => () => emit('handleRechargeNotify', { errCode, msg });
  return {
    WX_PAY,
    ALI_PAY,
    IAP_PAY: 3,
    PayIAPRemainSuccess: 101,
    PayIAPRemainFailed: 102,
    PayIAPRemainAlready: 103,
    PAY_CODE_IAP_CHECK_UNUSUAL: 104,
    pay(payWay) {
      const title = payWay === WX_PAY ? '微信支付' : payWay === ALI_PAY ? '支付宝' : '支付';
      phone.showDialog(title, '模拟的支付页面，不会扣款。', [
        { title: '取消', onPress: end(-2, '支付已取消') },
        { title: '支付', onPress: end(0, '支付成功') },
      ]);
    },
    // Every payment is credited at once.
    checkIAPRechargeRemainOrder: (callback) => callback({ remainOrders: [] }),
    doIAPRechargeRemainOrder: end(103, ''),
    doCheckIAPRechargeUnusual: (_prepayId, _productId, callback) => callback(0, '支付成功'),
  };
}
