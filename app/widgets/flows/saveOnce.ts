import type { BaseController } from '@/framework';
import { requireSubject } from '@/framework/loading/subjects';
import { callOnce } from './callOnce';

/**
 * As `callOnce`, for what the parent has prepared on this page: it is for the device and child that the page was opened
 * for. When another one is current by now, nothing is sent: the parent is told, and the page closes.
 *
 *     const isSaved = await saveOnce(this, () => this.periods.change(...));
 */
export async function saveOnce<Answer>(
  page: BaseController,
  save: () => Promise<Answer>,
  waitText?: string,
): Promise<Answer | undefined> {
  let isOfOther = false;
  const answer = await callOnce(
    page,
    async () => {
      await requireSubject(page.openedFor).catch((failure: unknown) => {
        isOfOther = true;
        throw failure;
      });
      return save();
    },
    waitText,
  );
  if (isOfOther && page.controllerIsActive) page.dissmissViewController();
  return answer;
}
