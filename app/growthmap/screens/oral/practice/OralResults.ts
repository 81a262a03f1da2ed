import { type BaseController, DApplication } from '@/framework';
import { UUIDGenerator } from '@/framework/host';
import { GrowthMapApi } from '../../../api/GrowthMapApi';
import { SUBJECT_ORAL_FINISHED } from '../../../events';
import type { OralResult } from '../../../records/OralResultRecord';

/** Once through the exercise. */
interface OralRun {
  /** Under which the server keeps it, also when it comes late. */
  id: Promise<string>;
  /** Up to the last sentence: with what is stored from now on the level may be done. */
  isRead: boolean;
}

/**
 * Brings to the server how the child has read. What could not be stored waits and goes with the next result: a level
 * only counts with all of its sentences.
 */
export class OralResults {
  private run: OralRun = { id: UUIDGenerator.getRandomUUID(), isRead: false };
  private waiting: { result: OralResult; run: OralRun }[] = [];
  private sending: Promise<unknown> = Promise.resolve();

  constructor(private readonly page: BaseController) {}

  /** A new run begins. Without a new id it is kept under the last one. */
  doResetUUID(): void {
    const { id: last } = this.run;
    const id = GrowthMapApi.getOralUUID().then(
      (answer) => answer?.uuid || last,
      () => last,
    );
    this.run = { id, isRead: false };
  }

  doPostOralResult(result: OralResult, isLast: boolean): void {
    this.run.isRead ||= isLast;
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
    const stored = new Set<(typeof all)[number]>();
    let reason: unknown;
    for (const entry of all) {
      try {
        const uuid = await entry.run.id;
        await this.page.inItsName(() => GrowthMapApi.postOralResult({ uuid, ...entry.result }));
        stored.add(entry);
      } catch (failure) {
        Logger.info('An attempt could not be stored yet.', failure);
        reason = failure;
      }
    }
    this.waiting = this.waiting.filter((entry) => !stored.has(entry));
    if ([...stored].some(({ run }) => run.isRead)) DApplication.emit(SUBJECT_ORAL_FINISHED);
    return reason;
  }
}
