import type { BaseController } from '@/framework';

/**
 * For what a page above may change, as a purchase does: that one only says so, and this page reloads when it is seen
 * again. When it is seen already, it reloads at once.
 *
 *     private readonly noteChange = reloadOnReturn(this, () => this.albums.refresh());
 *
 *     DJumpManager.doJump({ code: 'CommodityPay', params: { uid, type, onSuccess: this.noteChange } }, this);
 */
export function reloadOnReturn(page: BaseController, reload: () => void): () => void {
  let isDue = false;
  const reloadIfDue = (): void => {
    if (!isDue) return;
    isDue = false;
    reload();
  };
  page.on('return', reloadIfDue);
  return () => {
    isDue = true;
    if (page.controllerIsActive && page.mountTime > 0) reloadIfDue();
  };
}
