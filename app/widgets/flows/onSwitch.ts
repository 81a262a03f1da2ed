import type { BaseController } from '@/framework';
import { findSubject } from '@/framework/loading/LatestCall';

/**
 * Runs when the page is seen again and the user has switched to another device or child meanwhile: for what the page
 * knows beside its lists and values, which follow by themselves.
 */
export function onSwitch(page: BaseController, follow: () => void): void {
  let known = page.openedFor;
  const check = async (): Promise<void> => {
    const subject = await findSubject();
    if ((await known) === subject) return;
    known = subject;
    if (page.controllerIsActive) follow();
  };
  page.on('return', () => void check());
}
