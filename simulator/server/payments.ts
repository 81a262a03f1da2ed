/*
 * Offers three payment methods; paying opens a dialog whose two buttons report 0 for paid or -2
 * for cancelled to the plugin's result callback.
 */
import type { RechargePluginModule } from '@/framework/host/HostModules';
import type { PhoneState } from '../phone/PhoneState';

const WX_PAY = 1;

/** The host's payments: a dialog stands for the pages of the payment companies. */
export function createRechargePlugin(phone: PhoneState): RechargePluginModule {
  const plugin: RechargePluginModule = {
    WX_PAY,
    ALI_PAY: 2,
    IAP_PAY: 3,
    onRechargeResult: null,
    pay(payWay) {
      // Reads the callback only when a button is pressed, so one set after `pay` still hears the
      // result; `null` is skipped.
      const end = (errCode: number, msg: string) => () => plugin.onRechargeResult?.({ errCode, msg });
      phone.showDialog(payWay === WX_PAY ? '微信支付' : '支付', '模拟的支付页面，不会扣款。', [
        { title: '取消', onPress: end(-2, '支付已取消') },
        { title: '支付', onPress: end(0, '支付成功') },
      ]);
    },
  };
  return plugin;
}
