import { getHost } from './Host';
import type { PaymentOrder, RechargePluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import { withHostSlots } from './withHostSlots';

const { callback, command, constant, has } = hostCalls<RechargePluginModule>(
  'RechargePlugin',
  () => getHost().modules.RechargePlugin,
);
const startPayment = command('pay', 2);

/** Starts a payment; its outcome reaches `onRechargeResult`. Answers false when the host can't take payments. */
function pay(order: PaymentOrder): boolean;
function pay(payWay: number, productId: string | number): boolean;
function pay(payWay: number | PaymentOrder, productId: string | number | null = null): boolean {
  startPayment(payWay, productId);
  return has('pay');
}

/** The host's payments. */
export const RechargePlugin = withHostSlots(
  {
    get WX_PAY(): number {
      return constant('WX_PAY', 0);
    },
    get ALI_PAY(): number {
      return constant('ALI_PAY', 1);
    },
    get IAP_PAY(): number {
      return constant('IAP_PAY', 2);
    },
    get PayIAPRemainSuccess(): number {
      return constant('PayIAPRemainSuccess', 1001);
    },
    get PayIAPRemainFailed(): number {
      return constant('PayIAPRemainFailed', 1002);
    },
    get PayIAPRemainAlready(): number {
      return constant('PayIAPRemainAlready', 1003);
    },
    get PAY_CODE_IAP_CHECK_UNUSUAL(): number {
      return constant('PAY_CODE_IAP_CHECK_UNUSUAL', 1004);
    },
    pay,
    checkIAPRechargeRemainOrder: callback('checkIAPRechargeRemainOrder', {}),
    doIAPRechargeRemainOrder: command('doIAPRechargeRemainOrder', 2),
    /** A host that can't check leaves the payment open. */
    doCheckIAPRechargeUnusual: callback('doCheckIAPRechargeUnusual', 1),
  },
  { onRechargeResult: 'handleRechargeNotify' },
);
