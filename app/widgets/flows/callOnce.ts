import type { BaseController, Failure } from '@/framework';
import { GONE, isLost, isMissing } from '@/framework/http/Failure';
import { orFind } from '@/framework/http/orFind';
import { tellFailure } from '@/framework/loading/pageNews';

export interface CallOptions<Answer> {
  waitText?: string;
  /**
   * For what must not exist twice, such as a comment, a course or an order: looks whether it is there. It is asked when the
   * answer to the call was lost, and before the next try as long as nobody knows.
   */
  find?: () => Promise<Answer | undefined>;
  /** Whether what it is about is still there, for a page that shows one entry of a list. It is asked after a refusal. */
  isThere?: () => Promise<boolean>;
}

const callingScreens = new WeakSet<BaseController>();
/** The answer to what they have called last was lost. */
const doubtfulScreens = new WeakSet<BaseController>();

/** Where the last answer was lost, it may have happened before. */
async function findOrCall<Answer>(
  page: BaseController,
  call: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> {
  const found = doubtfulScreens.has(page) ? await find() : undefined;
  doubtfulScreens.delete(page);
  if (found !== undefined) return found;
  try {
    return await orFind(call, find);
  } catch (failure) {
    if (isLost(failure)) doubtfulScreens.add(page);
    throw failure;
  }
}

/**
 * As `callWithWait`, for what changes something (join, leave, delete): while such a call of the screen is under way,
 * another one does nothing.
 *
 * The answer comes also when the parent has gone back meanwhile, and so does the toast of a failure. What must follow
 * the write comes first; what only the page wants asks `controllerIsActive`:
 *
 *     if (!(await callOnce(this, () => FamilyApi.join(family)))) return;
 *     this.emitCallbackListener('refreshCallback', {});
 *     if (this.controllerIsActive) this.openFamily();
 *
 * After a failure this page and those below read again what they show: when the answer was lost, it may have happened all
 * the same, and what is refused has often been done by the other parent before.
 */
export async function callOnce<Answer>(
  page: BaseController,
  call: () => Promise<Answer>,
  { waitText, find, isThere }: CallOptions<Answer> = {},
): Promise<Answer | undefined> {
  if (callingScreens.has(page)) return undefined;
  callingScreens.add(page);
  try {
    const callInName = async () => page.inItsName(call);
    // A call that may happen twice leaves it open whether another one has happened.
    const send = () => (find ? findOrCall(page, callInName, find) : callInName());
    const callAndLook = () =>
      send().catch(async (failure: unknown) => {
        const isGone = isThere && isMissing(failure) && !(await isThere().catch(() => true));
        throw isGone ? GONE : failure;
      });
    return await page.waitFor(callAndLook, waitText);
  } catch (failure) {
    page.showErrorToast(failure as Failure);
    tellFailure(failure);
    return undefined;
  } finally {
    callingScreens.delete(page);
  }
}
