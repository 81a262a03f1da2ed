import { BabyEntity } from '@/domain/babies/BabyEntity';
import type { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';

/** The child that the reports are about: another one when the user has switched before the page is seen again. */
export function showBaby(page: BaseController, show: (baby: BabyEntity) => void): void {
  const load = async (): Promise<void> => {
    const baby = await VLKNativePlugin.getCurrentBabyInfo();
    if (page.controllerIsActive) show(new BabyEntity(baby));
  };
  page.on('return', () => void load()).on('switch', () => void load());
  void load();
}
