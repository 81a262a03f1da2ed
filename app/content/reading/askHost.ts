import type { BaseController, Failure } from '@/framework';

/** Shows on a report what the host knows or draws for it. When that fails, the parent is told, and the rest stands. */
export async function askHost<Answer>(
  page: BaseController,
  ask: () => Promise<Answer>,
  show: (answer: Answer) => void,
): Promise<void> {
  try {
    const answer = await ask();
    if (page.controllerIsActive) show(answer);
  } catch (failure) {
    if (page.controllerIsActive) page.showErrorToast(failure as Failure);
  }
}
