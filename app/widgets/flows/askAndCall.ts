import type { ReactNode } from 'react';
import { type BaseController, DApplication } from '@/framework';
import type { DialogOptions } from '../dialogs/DialogOptions';
import { UIKit } from '../UIKit';
import { callOnce } from './callOnce';

interface AskAndCallOptions<Answer> extends DialogOptions {
  title?: ReactNode;
  message: ReactNode;
  call: () => Promise<Answer>;
  waitText?: string;
  /** The toast after a call that succeeded. */
  doneText?: string;
  /** Shows the screen's new state: removes the row, loads anew, goes back. */
  onDone?: (answer: Answer) => void;
}

/**
 * Asks before something that is hard to undo (delete, leave, unbind), then calls the server behind the wait
 * indicator, once however often the user taps. A failure is shown as a toast and changes nothing on the screen.
 */
export function askAndCall<Answer>(controller: BaseController, options: AskAndCallOptions<Answer>): void {
  const { title = '温馨提示', message, call, waitText, doneText, onDone, ...dialog } = options;

  const run = async (): Promise<void> => {
    const outcome = await callOnce(controller, async () => ({ answer: await call() }), waitText);
    if (!outcome || !controller.controllerIsActive) return;
    if (doneText) DApplication.showToast(doneText);
    onDone?.(outcome.answer);
  };

  UIKit.showAlertDialog(controller, title, message, () => void run(), dialog);
}
