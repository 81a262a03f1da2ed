/*
 * Asks the host for the current child and shows it, unless the page has stopped being active
 * during the wait.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import type { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';

/** The child that the reports are about. */
export async function loadBaby(page: BaseController, show: (baby: BabyEntity) => void): Promise<void> {
  const baby = await VLKNativePlugin.getCurrentBabyInfo();
  if (page.controllerIsActive) show(new BabyEntity(baby));
}
