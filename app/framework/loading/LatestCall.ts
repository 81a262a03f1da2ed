import type { PageOfValues } from './pageNews';

/**
 * Reads something that a page may ask for again before the answer is there: another day, tab or keyword. Only the
 * latest question is answered.
 *
 *     private readonly dayCall = new LatestCall(this);
 *
 *     const answer = await this.dayCall.run(() => StudyApi.getDay(day));
 *     if (answer) this.viewPage?.showDay(answer.data);
 *
 * `LoadedValue` and `PagedList` do this by themselves.
 */
export class LatestCall {
  private latest = 0;

  constructor(private readonly page: Pick<PageOfValues, 'controllerIsActive'>) {}

  /**
   * Answers nothing, and throws nothing, when the answer has come too late. What asks several times can stop by then.
   */
  async run<Answer extends object>(call: (isLate: () => boolean) => Promise<Answer>): Promise<Answer | undefined> {
    const turn = ++this.latest;
    const isLate = (): boolean => turn !== this.latest || !this.page.controllerIsActive;
    try {
      const answer = await call(isLate);
      return isLate() ? undefined : answer;
    } catch (failure) {
      if (isLate()) return undefined;
      throw failure;
    }
  }

  /** Drops the answer that is under way. */
  forget(): void {
    this.latest += 1;
  }
}
