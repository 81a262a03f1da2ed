import { BabyEntity } from '@/domain/babies/BabyEntity';
import type { BaseController } from '@/framework';
import { type BabyInfo, VLKNativePlugin } from '@/framework/host';
import { askHost } from './askHost';

/** There may be no child yet. */
const findBaby = async (): Promise<Partial<BabyInfo> | null> =>
  (await VLKNativePlugin.getCurrentBabyInfo()) ?? ((await VLKNativePlugin.getBabyId()) ? null : {});

/** The child that the reports are about: another one when the user has switched before the page is seen again. */
export function showBaby(page: BaseController, show: (baby: BabyEntity) => void): void {
  const load = () => void askHost(page, findBaby, (baby) => show(new BabyEntity(baby)));
  page.on('return', load).on('switch', load);
  load();
}
