import type { ReactNode } from 'react';
import type { DialogOptions } from '../dialogs/DialogOptions';
import type { Screen } from '../facade/overlays';
import { UIKit } from '../UIKit';

interface Question extends Omit<DialogOptions, 'onLeave'> {
  title?: ReactNode;
}

/**
 * Asks before something is done, and answers whether the user agrees; nothing when he leaves the question without an
 * answer. Where the other button does something, too, ask for `false`.
 */
export const confirm = (
  page: Screen,
  message: ReactNode,
  { title = '温馨提示', enterTitle = '确定', cancelTitle = '取消', ...look }: Question = {},
): Promise<boolean | undefined> =>
  new Promise((resolve) => {
    const options = { ...look, enterTitle, cancelTitle, onLeave: () => resolve(undefined) };
    UIKit.showConfirmDialog(
      page,
      title,
      message,
      () => resolve(true),
      options,
      () => resolve(false),
    );
  });
