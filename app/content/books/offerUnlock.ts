import type { BaseController } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import type { BookLanguage } from '../records/BookDetail';

/** Tells what a locked version of a book costs, and leads to where it is sold. */
export function offerUnlock(page: BaseController, { purchaseInfo }: BookLanguage, reload: () => void): void {
  const { title = '', message = '', jump } = purchaseInfo ?? {};
  const unlock = (): void => {
    if (!jump) return;
    let isCurrent = false;
    const onSuccess = (): void => {
      if (!isCurrent) reload();
      isCurrent = true;
    };
    // A page of the host doesn't tell whether something was bought there.
    page.once('return', onSuccess);
    page.openPage(jump.code, { ...jump.params, onSuccess });
  };
  UIKit.showDialogs(page, title, message, null, unlock, { cancelTitle: '取消', enterTitle: '去解锁' });
}
