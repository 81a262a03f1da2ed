import type { BaseController } from '@/framework';
import { UIKit } from '../UIKit';

/**
 * Asks before something is done, and answers whether the user agrees; nothing when he goes back without an answer. Where
 * the other button does something, too, ask for `false`.
 */
export const confirm = (
  page: BaseController,
  message: string,
  { title = '温馨提示', enterTitle = '确定', cancelTitle = '取消' } = {},
): Promise<boolean | undefined> =>
  new Promise((resolve) => {
    const titles = { enterTitle, cancelTitle, onBackPress: () => resolve(undefined) };
    UIKit.showConfirmDialog(
      page,
      title,
      message,
      () => resolve(true),
      titles,
      () => resolve(false),
    );
  });
