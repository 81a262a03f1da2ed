import { getCommonIds } from '../http/addresses';
import type { PageOfValues } from './pageNews';

/** The user, device and child that requests are made for at this moment. */
export const findSubject = async (): Promise<string> => JSON.stringify(await getCommonIds());

/**
 * Reads something that a page may ask for again before the answer is there: another day, tab or keyword. Only the
 * latest question is answered. When the user has switched to another device or child in the meantime, it is asked
 * once more for that one.
 *
 *     private readonly dayCall = new LatestCall(this);
 *
 *     const answer = await this.dayCall.run(() => StudyApi.getDay(day));
 *     if (answer) this.viewPage?.showDay(answer.data);
 *
 * `LoadedValue` and `PagedList` do this by themselves.
 */
export class LatestCall {
  /** The user, device and child that the last answer is about. */
  subject = '';
  private latest = 0;

  constructor(private readonly page: Pick<PageOfValues, 'controllerIsActive'>) {}

  /** Answers nothing, and throws nothing, when the answer has come too late. */
  async run<Answer extends object>(call: () => Promise<Answer>): Promise<Answer | undefined> {
    const turn = ++this.latest;
    for (;;) {
      const askedFor = findSubject();
      const outcome = await call().then(
        (answer) => ({ answer }),
        (failure: unknown) => ({ failure }),
      );
      const subject = await findSubject();
      const isOfOther = (await askedFor) !== subject;
      if (turn !== this.latest || !this.page.controllerIsActive) return undefined;
      if (isOfOther) continue;
      if ('failure' in outcome) throw outcome.failure;
      this.subject = subject;
      return outcome.answer;
    }
  }

  /** Drops the answer that is under way. */
  forget(): void {
    this.latest += 1;
  }
}
