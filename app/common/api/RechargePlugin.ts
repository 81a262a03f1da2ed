import { getHost } from '@/framework/host';
import type { RechargePluginModule } from '@/framework/host/HostModules';
import { hostCalls } from '@/framework/host/hostCalls';

type ResultHandler = NonNullable<RechargePluginModule['onRechargeResult']>;

const findModule = () => getHost().modules.RechargePlugin;
const { command, has } = hostCalls<RechargePluginModule>('RechargePlugin', findModule);
const pay = command('pay');

/** The host's payments. */
export const RechargePlugin = {
  get WX_PAY(): number {
    return findModule()?.WX_PAY ?? 0;
  },

  /** Starts a payment; its outcome reaches the result handler. Answers false when the host can't take payments. */
  pay(payWay: number, productId: string | number): boolean {
    pay(payWay, productId);
    return has('pay');
  },

  /** There is one handler in the whole app: the screen that has set it last gets every result. */
  set onRechargeResult(handler: ResultHandler | null) {
    const module = findModule();
    if (module) module.onRechargeResult = handler;
  },
};
