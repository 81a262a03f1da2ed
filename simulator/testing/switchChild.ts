import { VLKNativePlugin } from '@/framework/host';
import type { Simulator } from '../createSimulator';
import { settle } from './openScreen';

/** The user switches to another child on a page that covers the open one, and comes back. */
export async function switchChild({ phone }: Pick<Simulator, 'phone'>, babyId: number): Promise<void> {
  await settle(() => phone.openNative({ code: 'Cover' }));
  await settle(() => VLKNativePlugin.setBabyId(babyId));
  await settle(() => phone.close());
}
