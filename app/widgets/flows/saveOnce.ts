import type { BaseController } from '@/framework';
import { callOnce } from './callOnce';
import { isStillFor } from './isStillFor';

/**
 * As `callOnce`, for what the parent has prepared on this page. It only goes to the device and child that the page was
 * opened for.
 *
 *     const isSaved = await saveOnce(this, () => this.periods.change(...));
 */
export const saveOnce = async <Answer>(
  page: BaseController,
  save: () => Promise<Answer>,
  waitText?: string,
): Promise<Answer | undefined> => ((await isStillFor(page)) ? callOnce(page, save, waitText) : undefined);
