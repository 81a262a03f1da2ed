import type { BaseController, Failure } from '@/framework';
import { findSubject } from '@/framework/loading/LatestCall';
import { requireSubject } from '@/framework/loading/subjects';
import { UIKit } from '../UIKit';

/**
 * Asks before something is done, and answers whether the user agrees; nothing when he goes back without an answer. Where
 * the other button does something, too, ask for `false`.
 */
export const confirm = (
  page: BaseController,
  message: string,
  { title = '温馨提示', enterTitle = '确定', cancelTitle = '取消' } = {},
): Promise<boolean | undefined> => {
  // The question can stand open while the user switches: the answer isn't meant for another child.
  const askedFor = findSubject();
  const agree = async (): Promise<boolean> => {
    try {
      await requireSubject(askedFor);
      return true;
    } catch (failure) {
      page.showErrorToast(failure as Failure);
      return false;
    }
  };
  return new Promise((resolve) => {
    const titles = { enterTitle, cancelTitle, onBackPress: () => resolve(undefined) };
    UIKit.showConfirmDialog(
      page,
      title,
      message,
      () => resolve(agree()),
      titles,
      () => resolve(false),
    );
  });
};
