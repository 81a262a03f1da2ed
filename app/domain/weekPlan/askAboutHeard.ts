import type { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { courseContentCalls } from './courseContentCalls';

/**
 * Before the contents of a course change: whether it starts from the beginning, or goes on behind what the child has
 * heard. Only who has heard some of it is asked. Nothing when that could not be read.
 */
export async function askAboutHeard(page: BaseController, courseId: Id = 0): Promise<boolean | undefined> {
  if (!(Number(courseId) > 0)) return false;
  const answer = await callOnce(page, () => courseContentCalls.getEdifyCourseDetail({ courseId }));
  if (!answer) return undefined;
  if (!((answer.data.learnDays ?? 0) > 0)) return false;
  return new Promise((resolve) => UIKit.showEdifyResourceChangeDialog(page, resolve));
}
