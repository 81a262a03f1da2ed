import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import type { Simulator } from '../createSimulator';
import { settle } from './openScreen';

/** The phone has ended the app: what was stored is all that it knows when it is opened again. */
export const startAnew = ({ phone }: Pick<Simulator, 'phone'>): Promise<void> =>
  settle(() => {
    phone.change({ layers: [], dialog: null });
    Reflect.set(KeyValueStore, 'instance', undefined);
  });
