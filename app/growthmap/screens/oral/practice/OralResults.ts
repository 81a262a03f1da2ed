import { type BaseController, DApplication } from '@/framework';
import { UUIDGenerator } from '@/framework/host';
import { GrowthMapApi } from '../../../api/GrowthMapApi';
import { SUBJECT_ORAL_FINISHED } from '../../../events';
import type { OralResult } from '../../../records/OralResultRecord';

/**
 * Brings to the server how the child has read. What could not be stored waits and goes with the next result: a level
 * only counts with all of its sentences.
 */
export class OralResults {
  /** The id under which the server keeps the practice: one for each run, also when it comes late. */
  private run = UUIDGenerator.getRandomUUID();
  private waiting: { result: OralResult; run: Promise<string> }[] = [];
  private sending: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly page: BaseController,
    /** The child is at the last sentence: what it can do next may change with it. */
    private readonly isAtEnd: () => boolean,
  ) {}

  /** A new run begins. Without a new id it is kept under the last one. */
  doResetUUID(): void {
    const last = this.run;
    this.run = GrowthMapApi.getOralUUID().then(
      (answer) => answer?.uuid || last,
      () => last,
    );
  }

  doPostOralResult(result: OralResult): void {
    this.waiting.push({ result, run: this.run });
    void this.send();
  }

  /** Answers the reason when something still could not be stored. */
  send(): Promise<unknown> {
    this.sending = this.sending.then(() => this.sendAll());
    return this.sending;
  }

  private async sendAll(): Promise<unknown> {
    const all = [...this.waiting];
    const stored = new Set<object>();
    let reason: unknown;
    for (const entry of all) {
      try {
        const uuid = await entry.run;
        await this.page.inItsName(() => GrowthMapApi.postOralResult({ uuid, ...entry.result }));
        stored.add(entry);
      } catch (failure) {
        Logger.info('An attempt could not be stored yet.', failure);
        reason = failure;
      }
    }
    this.waiting = this.waiting.filter((entry) => !stored.has(entry));
    if (stored.size > 0 && this.isAtEnd()) DApplication.emit(SUBJECT_ORAL_FINISHED);
    return reason;
  }
}
