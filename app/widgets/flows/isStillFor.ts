import type { BaseController, Failure } from '@/framework';
import { requireSubject } from '@/framework/loading/subjects';

/**
 * Before something is sent that the page shows, or the parent has prepared there: it is for the device and child that the
 * page was opened for. When another one is current by now, the parent is told, and the page closes.
 */
export async function isStillFor(page: BaseController): Promise<boolean> {
  try {
    await requireSubject(page.openedFor);
    return true;
  } catch (failure) {
    page.showErrorToast(failure as Failure);
    if (page.controllerIsActive) page.dissmissViewController();
    return false;
  }
}
