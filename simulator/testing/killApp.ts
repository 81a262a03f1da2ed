import { HostPayment } from '@/domain/coins/HostPayment';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import type { Simulator } from '../createSimulator';
import { settle } from './openScreen';

/** What was stored is all that the app knows when it is opened again. */
export function forgetRun(): void {
  Reflect.set(KeyValueStore, 'instance', undefined);
  Reflect.set(HostPayment, 'awaited', []);
}

/** The phone has ended the app, and the parent has left the payment company's page. */
export const killApp = ({ phone }: Pick<Simulator, 'phone'>): Promise<void> =>
  settle(() => {
    phone.change({ layers: [], dialog: null });
    forgetRun();
  });
