import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';

/** The host draws its guides over the page, which has to stand still by then. */
const PAGE_ARRIVES_AFTER_MS = 500;

/**
 * Calls back while the user is in the guide of this page code, or else `onNone`, and only as long as the screen is open.
 */
export function startNoviceGuide(
  controller: BaseController,
  pageCode: string,
  onGuide: (guide: Guide) => void,
  onNone?: () => void,
): void {
  setTimeout(() => {
    if (!controller.controllerIsActive) return;
    GuideManager.executeNoviceGuide(pageCode, {}, controller.safeCallback(onGuide), controller.safeCallback(onNone));
  }, PAGE_ARRIVES_AFTER_MS);
}
