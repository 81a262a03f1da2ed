import type { BaseController, Failure } from '@/framework';

const callingScreens = new WeakSet<BaseController>();

/**
 * As `callWithWait`, for what must not happen twice (join, leave, delete): while such a call of the screen is under
 * way, another one does nothing.
 *
 * The answer comes also when the parent has gone back meanwhile, and so does the toast of a failure. What must follow
 * the write comes first; what only the page wants asks `controllerIsActive`:
 *
 *     if (!(await callOnce(this, () => FamilyApi.join(family)))) return;
 *     this.emitCallbackListener('refreshCallback', {});
 *     if (this.controllerIsActive) this.openFamily();
 */
export async function callOnce<Answer>(
  controller: BaseController,
  call: () => Promise<Answer>,
  waitText?: string,
): Promise<Answer | undefined> {
  if (callingScreens.has(controller)) return undefined;
  callingScreens.add(controller);
  try {
    return await controller.waitFor(call, waitText);
  } catch (failure) {
    controller.showErrorToast(failure as Failure);
    return undefined;
  } finally {
    callingScreens.delete(controller);
  }
}
