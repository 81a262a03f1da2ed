import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';

/** The host draws its guides over the page, which has to stand still by then. */
const PAGE_ARRIVES_AFTER_MS = 500;

/** Calls back only while the user is in the guide of this page code, and only as long as the screen is open. */
export function startNoviceGuide(controller: BaseController, pageCode: string, onGuide: (guide: Guide) => void): void {
  setTimeout(() => {
    if (!controller.controllerIsActive) return;
    GuideManager.executeNoviceGuide(pageCode, {}, (guide) => {
      if (controller.controllerIsActive) onGuide(guide);
    });
  }, PAGE_ARRIVES_AFTER_MS);
}
