import type { BaseController } from '@/framework';

const callingScreens = new WeakSet<BaseController>();

/**
 * As `callWithWait`, for what must not happen twice (join, leave, delete): while such a call of the screen is under
 * way, another one does nothing.
 */
export async function callOnce<Answer>(
  controller: BaseController,
  call: () => Promise<Answer>,
  waitText?: string,
): Promise<Answer | undefined> {
  if (callingScreens.has(controller)) return undefined;
  callingScreens.add(controller);
  try {
    return await controller.callWithWait(call, waitText);
  } finally {
    callingScreens.delete(controller);
  }
}
