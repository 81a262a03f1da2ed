import { type BaseController, DApplication } from '@/framework';

/**
 * Reads and writes of one record, each after the one before: an answer is never older than what the page shows, and
 * of two quick changes the last one stays. What fails changes nothing and says nothing.
 */
export class CallsInOrder {
  private latest: Promise<unknown> = Promise.resolve();
  private waiting = 0;

  constructor(private readonly controller: BaseController) {}

  /** Answers whether all of the work went well. */
  run(work: () => Promise<void>): Promise<boolean> {
    const turn = this.latest.then(async () => {
      try {
        await work();
        return true;
      } catch (failure) {
        Logger.info('The settings stay as they were.', failure);
        return false;
      }
    });
    this.latest = turn;
    return turn;
  }

  /** The same behind the wait indicator, which stays until nothing is left to do. */
  async runWithWait(work: () => Promise<void>): Promise<boolean> {
    this.waiting++;
    DApplication.showWait('', this.controller);
    const isDone = await this.run(work);
    this.waiting--;
    if (this.waiting === 0) DApplication.hideWait(this.controller);
    return isDone;
  }
}
