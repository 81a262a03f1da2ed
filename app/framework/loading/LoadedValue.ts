import type { Failure } from '../http/Failure';
import { type AnswerOwner, findSubject, LatestCall } from './LatestCall';

/** `refreshing`: the value is read again while the old one stays. */
export type LoadedStatus = 'loading' | 'refreshing' | 'ready' | 'failed';

/** What a page shows of a value. Without a value it is unknown, which is neither off nor empty. */
export interface Loaded<Value> {
  value?: Value;
  status: LoadedStatus;
  /** The value could not be read anew: it may have changed. */
  isOutdated?: boolean;
}

interface LoadedValueOptions<Value, Question> {
  load: (question: Question) => Promise<Value>;
  /** Called for every change. */
  show: (loaded: Loaded<Value>) => void;
}

interface ValueOwner extends AnswerOwner {
  on(event: 'return', handler: () => void): unknown;
  showErrorToast(failure: Failure): void;
  callWithWait<T>(call: () => Promise<T>, waitText?: string): Promise<T | undefined>;
}

/**
 * One record, list or setting of the server, as `PagedList` is for lists that load by pages:
 *
 *     private readonly periods = new LoadedValue(this, {
 *       load: async () => Period.entitysWithArray((await GuardApi.getPeriods()).data),
 *       show: (loaded) => this.page?.showPeriods(loaded),
 *     });
 *
 *     page.on('onRefresh', this.periods.refresh).on('onReloadPress', this.periods.reload);
 *     this.periods.load();
 *
 * What could not be read is tried again when the user returns to the page. What is written whole is written with
 * `change`, so that nothing is lost that the page has not read:
 *
 *     await this.periods.change(async (periods) => {
 *       const changed = [...periods, period];
 *       await GuardApi.postPeriods(changed);
 *       return changed;
 *     });
 */
export class LoadedValue<Value extends object | string | number | boolean, Question = void> {
  private loaded: Loaded<Value> = { status: 'loading' };
  private question: Question | undefined;
  private failure: unknown;
  private reading: Promise<void> | undefined;
  private writes: Promise<unknown> = Promise.resolve();
  private readonly latest: LatestCall;

  constructor(
    private readonly owner: ValueOwner,
    private readonly options: LoadedValueOptions<Value, Question>,
  ) {
    this.latest = new LatestCall(owner);
    owner.on('return', () => {
      if (this.loaded.status === 'failed' || this.loaded.isOutdated) this.refresh();
    });
  }

  /** Nothing while it isn't known. */
  get value(): Value | undefined {
    return this.loaded.value;
  }

  /** Asks for the value of another day, tab or card; the one shown so far goes at once. */
  load(question: Question): void {
    this.question = question;
    this.reload();
  }

  /** Starts anew, as after a failure. */
  readonly reload = (): void => {
    this.show({ status: 'loading' });
    void this.read();
  };

  /** Reads the value again and keeps the one shown until the answer is there. */
  readonly refresh = (): void => {
    if (this.value === undefined) this.reload();
    else {
      this.show({ value: this.value, status: 'refreshing' });
      void this.read();
    }
  };

  /** Shows a newer value that came by itself, as in a message of the device. */
  take(value: Value): void {
    this.latest.forget();
    this.show({ value, status: 'ready' });
  }

  /**
   * Writes the whole value: `write` gets it as it is on the server and answers what it has become. An unknown value is
   * read first. A failure is said, and the page shows the old value again. Changes wait for each other. Answers
   * whether it was written.
   */
  change(write: (value: Value) => Promise<Value>, waitText?: string): Promise<boolean> {
    const turn = this.writes.then(() => this.write(write, waitText));
    this.writes = turn;
    return turn;
  }

  private show(loaded: Loaded<Value>): void {
    this.loaded = loaded;
    if (this.owner.controllerIsActive) this.options.show(loaded);
  }

  private read(): Promise<void> {
    const reading = this.request();
    this.reading = reading;
    return reading;
  }

  private async request(): Promise<void> {
    const question = this.question as Question;
    void this.hideOther();
    try {
      const answer = await this.latest.run(async () => ({ value: await this.options.load(question) }));
      if (answer) this.show({ value: answer.value, status: 'ready' });
    } catch (failure) {
      this.failure = failure;
      if (this.value === undefined) this.show({ status: 'failed' });
      else {
        this.owner.showErrorToast(failure as Failure);
        this.show({ value: this.value, status: 'ready', isOutdated: true });
      }
    }
  }

  /** What belongs to another device or child is gone before the new answer comes. */
  private async hideOther(): Promise<void> {
    if (await this.isOfOther()) this.show({ status: 'loading' });
  }

  private async isOfOther(): Promise<boolean> {
    return this.value !== undefined && (await findSubject()) !== this.latest.subject;
  }

  private async write(write: (value: Value) => Promise<Value>, waitText?: string): Promise<boolean> {
    if (await this.isOfOther()) {
      // The user has changed what another device or child had.
      this.reload();
      return false;
    }
    const written = await this.owner.callWithWait(async () => {
      const before = await this.need();
      const { question } = this;
      return { question, value: await write(before) };
    }, waitText);

    if (!written) this.show(this.loaded);
    else if (this.value !== undefined && written.question === this.question) this.take(written.value);
    // The answer that is under way may be older than what was written.
    else void this.read();
    return written !== undefined;
  }

  /** The value, read now if it isn't known. */
  private async need(): Promise<Value> {
    if (this.value === undefined) await this.reading;
    if (this.value === undefined) {
      this.show({ status: 'loading' });
      await this.read();
    }
    if (this.value === undefined) throw this.failure;
    return this.value;
  }
}
