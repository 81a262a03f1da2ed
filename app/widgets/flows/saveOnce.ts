import type { BaseController } from '@/framework';
import { type CallOptions, callOnce } from './callOnce';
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
  options?: CallOptions<Answer>,
): Promise<Answer | undefined> => ((await isStillFor(page)) ? callOnce(page, save, options) : undefined);
