import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { isPageSeen, startNoviceGuide } from './startNoviceGuide';

/**
 * Shows the steps of a guide one after the other. Settles when the user has gone through them: what follows doesn't happen
 * to somebody who has left the page, or the guide.
 */
export const showGuideSteps = (guide: Guide, steps: readonly GuideStep[]): Promise<void> =>
  new Promise((resolve) => {
    if (isPageSeen(guide)) GuideManager.showGuideView(guide, [...steps], resolve);
    else GuideManager.interruptGuide();
  });

interface GuideThroughOptions {
  /** The guide that the steps belong to; another one that is due on this page shows nothing. Any without. */
  uid?: number;
  steps: () => readonly GuideStep[] | Promise<readonly GuideStep[]>;
  /** The user has gone through the steps. Without it the closing view comes. */
  onDone?: () => void;
}

/**
 * Leads a new user through a page, once the host says that its guide is due, and ends with the closing view:
 *
 *     guideThrough(this, 'PayRecord', { uid: 155, steps: () => [{ frame, imageName: 'guide_pay_records', ... }] });
 */
export function guideThrough(page: BaseController, pageCode: string, options: GuideThroughOptions): void {
  const { uid, steps, onDone } = options;
  startNoviceGuide(page, pageCode, (guide) => {
    if (uid === undefined || Number(guide.guide.uid) === uid) void show(guide);
  });

  async function show(guide: Guide): Promise<void> {
    await showGuideSteps(guide, await steps());
    if (onDone) onDone();
    else GuideManager.showCompleteGuideView(guide);
  }
}
