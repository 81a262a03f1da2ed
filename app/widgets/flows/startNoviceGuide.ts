import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';

/** The host draws its guides over the page, which has to stand still by then. */
const PAGE_ARRIVES_AFTER_MS = 500;

/** The page that each guide was begun on. */
const pages = new WeakMap<Guide, BaseController>();

const isSeen = ({ controllerIsActive, mFocused, isCovered }: BaseController): boolean =>
  controllerIsActive && mFocused && !isCovered;

/** Once the user has gone back or on, the host would point at parts of whatever is there then. */
export function isPageSeen(guide: Guide): boolean {
  const page = pages.get(guide);
  return !page || isSeen(page);
}

/**
 * Calls back while the user is in the guide of this page code and sees the page, or else `onNone`, and only as long as the
 * screen is open.
 */
export function startNoviceGuide(
  controller: BaseController,
  pageCode: string,
  onGuide: (guide: Guide) => void,
  onNone?: () => void,
): void {
  setTimeout(() => {
    const goWithout = controller.safeCallback(onNone);
    const begin = (guide: Guide): void => {
      pages.set(guide, controller);
      if (isSeen(controller)) {
        onGuide(guide);
        return;
      }
      GuideManager.interruptGuide();
      goWithout();
    };
    if (isSeen(controller)) GuideManager.executeNoviceGuide(pageCode, {}, begin, goWithout);
    else goWithout();
  }, PAGE_ARRIVES_AFTER_MS);
}
