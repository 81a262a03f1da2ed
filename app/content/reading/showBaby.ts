import { BabyEntity } from '@/domain/babies/BabyEntity';
import type { BaseController } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { askHost } from './askHost';

/** The child that the reports are about: another one when the user has switched before the page is seen again. */
export function showBaby(page: BaseController, show: (baby: BabyEntity) => void): void {
  const load = () => void askHost(page, VLKNativePlugin.getCurrentBabyInfo, (baby) => show(new BabyEntity(baby)));
  page.on('return', load).on('switch', load);
  load();
}
