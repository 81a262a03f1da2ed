import { type BaseController, DJumpManager } from '@/framework';
import { confirm } from '@/widgets/flows/confirm';
import type { BookLanguage } from '../records/BookDetail';

/** Tells what a locked version of a book costs, and leads to where it is sold. */
export async function offerUnlock(
  page: BaseController,
  { purchaseInfo }: BookLanguage,
  reload: () => void,
): Promise<void> {
  const { title = '', message = '', jump } = purchaseInfo ?? {};
  if (!(await confirm(page, message, { title, enterTitle: '去解锁' })) || !jump) return;
  let isCurrent = false;
  const onSuccess = (): void => {
    if (!isCurrent) reload();
    isCurrent = true;
  };
  // A page of the host doesn't tell whether something was bought there.
  page.once('return', onSuccess);
  void DJumpManager.doJump({ ...jump, params: { ...jump.params, onSuccess } }, page);
}
