import type { BaseController, Failure } from '@/framework';
import { NO_DATA } from '@/framework/http/Failure';

/**
 * Shows on a report what the host knows or draws for it. Where it hands over nothing, or refuses, the parent is told, and
 * the rest of the report stands.
 */
export async function askHost<Answer>(
  page: BaseController,
  ask: () => Promise<Answer | null | ''>,
  show: (answer: Answer) => void,
): Promise<void> {
  try {
    const answer = await ask();
    if (!answer) throw NO_DATA;
    if (page.controllerIsActive) show(answer);
  } catch (failure) {
    if (page.controllerIsActive) page.showErrorToast(failure as Failure);
  }
}
