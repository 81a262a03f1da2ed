import { RechargePlugin } from '@/framework/host';

/** `unclear`: nobody knows whether it was paid. `toCheck`: nor does the app store, which can be asked again. */
export type PayOutcome = 'success' | 'failure' | 'unclear' | 'toCheck' | 'repaired' | 'repairedBefore' | 'notRepaired';

/** It may have been paid all the same. */
export const NO_RESULT = '未收到支付结果，如已付款请勿重复支付';

/** The host numbers what has a name of its own as it likes, also below 0. */
export function payOutcomeOf(code: number): PayOutcome {
  switch (code) {
    case RechargePlugin.PayIAPRemainAlready:
      return 'repairedBefore';
    case RechargePlugin.PayIAPRemainSuccess:
      return 'repaired';
    case RechargePlugin.PayIAPRemainFailed:
      return 'notRepaired';
    case RechargePlugin.PAY_CODE_IAP_CHECK_UNUSUAL:
      return 'toCheck';
    case 0:
      return 'success';
    default:
      return code < 0 ? 'failure' : 'unclear';
  }
}
