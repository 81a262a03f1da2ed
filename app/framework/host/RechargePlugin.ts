/*
 * Passes payments, order checks and order repairs to the host's module, and ties onRechargeResult
 * to the event handleRechargeNotify. Starting a payment answers only whether it could be started;
 * the outcome comes later through that slot. Product and prepay ids are turned into texts before
 * they leave.
 */
import type { Id } from '../records/Id';
import { getHost } from './Host';
import type { PaymentOrder, RechargePluginModule } from './HostModules';
import { hostCalls } from './hostCalls';
import { withHostSlots } from './withHostSlots';

const { attempt, callback, command, constant } = hostCalls<RechargePluginModule>(
  'RechargePlugin',
  () => getHost().modules.RechargePlugin,
);
const startPayment = attempt('pay', 2);
const repairOrder = command('doIAPRechargeRemainOrder', 2);
/** A host that can't check leaves the payment open. */
const checkPayment = callback('doCheckIAPRechargeUnusual', 1);

/** Starts a payment; its outcome reaches `onRechargeResult`. Answers false when the host can't take payments. */
function pay(order: PaymentOrder): boolean;
function pay(payWay: number, productId: Id): boolean;
/**
 * One body serves both overloads. An order object travels alone, with null in the second place, so
 * the host still gets two arguments; pay(0, 25) sends 0 and "25".
 */
function pay(payWay: number | PaymentOrder, productId: Id | null = null): boolean {
  return startPayment(payWay, productId === null ? null : String(productId));
}

/** The host's payments. */
export const RechargePlugin = withHostSlots(
  {
    // The number beside the name stands in when the host doesn't supply the constant; the getters
    // below work alike.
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
    doIAPRechargeRemainOrder: (productId: Id, receipt: string): void => repairOrder(String(productId), receipt),
    // The callback's type is taken from checkPayment's third parameter, so the two can't drift
    // apart.
    doCheckIAPRechargeUnusual: (prepayId: Id, productId: Id, onChecked: Parameters<typeof checkPayment>[2]): void =>
      checkPayment(String(prepayId), String(productId), onChecked),
  },
  { onRechargeResult: 'handleRechargeNotify' },
);
