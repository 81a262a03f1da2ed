import type { ReactNode } from 'react';
import { type BaseController, DApplication } from '@/framework';
import { isAboutContent } from '@/framework/http/Failure';
import type { DialogOptions } from '../dialogs/DialogOptions';
import { type CallOptions, callOnce } from './callOnce';
import { confirm } from './confirm';

interface AskAndCallOptions<Answer> extends Omit<DialogOptions, 'onLeave'>, CallOptions<Answer> {
  title?: ReactNode;
  message: ReactNode;
  call: () => Promise<Answer>;
  /** The toast after a call that succeeded. */
  doneText?: string;
  /**
   * What must follow a call that succeeded, also when the parent has gone back meanwhile: the opener's list, the host's
   * current device, a restart.
   */
  mustFollow?: (answer: Answer) => void;
  /** What only the page wants, while it is open: it removes the row, loads anew, closes. Comes after `mustFollow`. */
  onDone?: (answer: Answer) => void;
}

/**
 * Asks before something that is hard to undo (delete, leave, unbind), then calls the server behind the wait
 * indicator, once however often the user taps. A refusal is shown as a toast and changes nothing. When the answer was
 * lost, `find` tells, as with `callOnce`, or the lists that are read again. It is asked after a refusal, too: the other
 * parent may have done the same before.
 *
 *     askAndCall(this, {
 *       message: '确定删除该标签吗？',
 *       call: () => TagApi.delete(tag),
 *       mustFollow: () => this.emitCallbackListener('refreshCallback', {}),
 *       onDone: () => this.dissmissViewController(),
 *     });
 */
export function askAndCall<Answer>(controller: BaseController, options: AskAndCallOptions<Answer>): void {
  const { message, call, waitText, find, isThere, doneText, mustFollow, onDone, ...question } = options;
  const findAnswer = async () => {
    const answer = await find?.();
    return answer === undefined ? undefined : { answer };
  };
  const callOrFind = async () => {
    try {
      return { answer: await call() };
    } catch (failure) {
      if (!isAboutContent(failure)) throw failure;
      const found = await findAnswer().catch(() => undefined);
      if (!found) throw failure;
      return found;
    }
  };
  const run = async (): Promise<void> => {
    if (!(await confirm(controller, message, question))) return;
    const outcome = await callOnce(controller, callOrFind, { waitText, find: findAnswer, isThere });
    if (!outcome) return;
    if (doneText) DApplication.showToast(doneText);
    mustFollow?.(outcome.answer);
    if (controller.controllerIsActive) onDone?.(outcome.answer);
  };
  void run();
}
