import { type Failure, GONE, isAboutContent, isLost, isMissing, NO_DATA, reasonOf } from '../http/Failure';
import { findSubject, SWITCHED } from '../http/inNameOf';
import { hasLostList } from './hasLostList';
import { isSame } from './isSame';
import { LatestCall } from './LatestCall';
import { isCovered, type PageNews, type PageOfValues, tellFailure, tellPages, watchPage } from './pageNews';
import { SharedValue } from './SharedValue';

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
  /** Where the server has nothing it answers an empty list or record. To answer nothing is a failure: it must be there. */
  load: (question: Question) => Promise<Value | undefined | null>;
  /**
   * It belongs to the user, as the families do, and not to the child in use. On a page that stays when another one is chosen,
   * it is only read again.
   */
  isOfUser?: boolean;
  /** Called for every change. */
  show: (loaded: Loaded<Value>) => void;
  /** For what follows from the value, such as the choice to begin with: it stays when the same is only read again. */
  follow?: (value: Value) => unknown;
  /** For what other pages show or change, too. */
  shared?: SharedValue<Value>;
  /** Fields, also deep inside, that change by themselves, such as the time left today: they don't tell what was written. */
  movingFields?: readonly string[];
}

/** News may come quicker than answers: nobody waits for a moment without any. */
const MOST_READS = 5;

interface ValueOwner extends PageOfValues {
  /** The user, child and device that the page is for at this moment. */
  readonly belongsTo: Promise<string> | string;
  readonly isAboutOwnThing?: boolean;
  dissmissViewController(): void;
  on(event: 'unmount' | PageNews, handler: (isRefused?: boolean) => void): unknown;
  inItsName<Result>(work: () => Result): Result;
  callWithWait<T>(call: () => Promise<T>, waitText?: string): Promise<T | undefined>;
  waitFor<T>(call: () => Promise<T>, waitText?: string): Promise<T>;
}

type Find<Value, Question> = (question: Question) => Promise<Value>;

/** One write, as a whole or in part. */
interface Sending<Value, Question> {
  /** Finds the value that the new one is made from. */
  find: Find<Value, Question>;
  /** Sends it, and answers what the value has become. */
  write: (value: Value) => Promise<Value>;
  /** Whether it was written although its answer was lost, by what the server has now. */
  hasArrived: (now: Value, before: Value) => boolean;
  /** What the value becomes by it, where that is known before. */
  expect?: (before: Value) => Value;
}

/**
 * One record, list or setting of the server, as `PagedList` is for lists that load by pages:
 *
 *     private readonly periods = new LoadedValue(this, {
 *       load: async () => Period.entitysWithArray((await GuardApi.getPeriods()).data),
 *       show: (loaded) => this.viewPage?.showPeriods(loaded),
 *     });
 *
 *     page.on('onRefresh', this.periods.refresh).on('onReloadPress', this.periods.reload);
 *     this.periods.load();
 *
 * What could not be read is tried again when the parent returns to the page, and when the phone has a network again. What
 * is written whole is written with `change`, so that nothing is lost that another parent has set:
 *
 *     await this.periods.change(async (periods) => {
 *       const changed = replaceEntry(periods, edited, period, keyOfPeriod);
 *       await GuardApi.postPeriods(changed);
 *       return changed;
 *     });
 *
 * `refresh` on a notice of the device or of another page makes every answer that is under way outdated.
 */
export class LoadedValue<Value extends object | string | number | boolean, Question = void> {
  private loaded: Loaded<Value> = { status: 'loading' };
  private followed: Value | undefined;
  private question: Question | undefined;
  /** For whom it was last asked. */
  belongsTo: Promise<string> | string = '';
  /** Counts all that is heard, read or written: an answer that was asked for before the last of it is out of date. */
  private news = 0;
  private isReading = false;
  /** A change was refused since it was read: the other parent may have deleted what it is about. */
  private mayBeGone = false;
  private readonly latest: LatestCall;
  private readonly shared: SharedValue<Value>;

  constructor(
    private readonly owner: ValueOwner,
    private readonly options: LoadedValueOptions<Value, Question>,
  ) {
    this.latest = new LatestCall(owner);
    this.shared = options.shared ?? new SharedValue();
    watchPage(owner, {
      doubt: (isRefused) => this.doubt(isRefused),
      look: (isSilent) => this.checkAgain(isSilent),
      startAnew: () => {
        if (this.value !== undefined || this.isReading) (options.isOfUser ? this.refresh : this.reload)();
      },
    });
    owner.on('unmount', () => this.shared.leave(this));
  }

  /** Nothing while it isn't known. */
  get value(): Value | undefined {
    return this.loaded.value;
  }

  /** There is nothing to show, and nothing on its way. */
  get hasFailed(): boolean {
    return this.loaded.status === 'failed';
  }

  get isOpen(): boolean {
    return this.owner.controllerIsActive;
  }

  /** Asks for the value of another day, tab or card; the one shown so far goes at once. */
  load(question: Question): void {
    this.question = question;
    this.reload();
  }

  /** For an editor, which doesn't show the value of this day or card: it is only read when it is changed. */
  about(question: Question): void {
    this.question = question;
  }

  /** Starts anew, as after a failure. */
  readonly reload = (): void => {
    this.show({ status: 'loading' });
    void this.read();
  };

  /** Reads the value again and keeps the one shown until the answer is there. */
  readonly refresh = (): void => this.readAgain();

  /** Shows a newer value of the server that came by itself, as in a message of the device. */
  take(value: Value): void {
    this.keep(value);
    this.show(this.loaded);
  }

  /** Shows a part that has become known otherwise, where the answer that is under way knows it, too. */
  patch(change: (value: Value) => Value): void {
    if (this.value !== undefined) this.show({ ...this.loaded, value: change(this.value) });
  }

  /**
   * Shows at once what has changed in part, as an editor hands it back, and reads the whole again. What was written is saved:
   * when that fails, nothing is said, and it is read later.
   */
  adjust(change: (value: Value) => Value): void {
    this.readAgain(true, this.value === undefined ? undefined : change(this.value));
  }

  /** Shows what the device reports. An answer that is under way may be older than that: it is asked for once more. */
  hear(change: (value: Value) => Value): void {
    if (this.isReading) this.adjust(change);
    else if (this.value !== undefined) this.take(change(this.value));
  }

  /**
   * Writes the whole value: `write` gets it as the server has it at that moment, and answers what it has become. That may
   * be newer than what the page shows: put only the parent's own change into it, found by its id or content, not by its
   * place. Changes wait for each other.
   *
   * Answers whether it was written, for those who are still in use. What was refused is said, and the page shows what
   * holds. Where the answer was lost, the value is read again, which tells.
   */
  change(write: (value: Value) => Promise<Value>, waitText?: string): Promise<boolean> {
    // It was read just before: what is different now has come from the write whose answer was lost.
    const hasArrived = (now: Value, before: Value) => !isSame(now, before, this.options.movingFields);
    return this.send({ find: this.readNewest, write, hasArrived }, waitText);
  }

  /**
   * Writes a part for which the server has a call of its own, as `PagedList.write` does for a row: nothing needs to be read
   * before. `change` makes the new value from the one known.
   */
  write(call: () => Promise<unknown>, change: (value: Value) => Value, waitText?: string): Promise<boolean> {
    const write = (value: Value) => call().then(() => change(value));
    const hasArrived = (now: Value) => isSame(change(now), now);
    return this.send({ find: this.findKnown, write, hasArrived, expect: change }, waitText);
  }

  /**
   * The server also refuses what the other parent has done before, such as deleting the same entry. Then the value is as it
   * was to become, and the parent has what was asked for. Anything else stays a refusal.
   */
  private async findDone(failure: unknown, question: Question, expected: Value | undefined): Promise<Value> {
    const isAsked = expected !== undefined && isAboutContent(failure);
    const now = isAsked ? await this.ask(question).catch(() => undefined) : undefined;
    if (now === undefined || !isSame(now, expected, this.options.movingFields)) throw failure;
    return now;
  }

  /** The answer to a write was lost: what the server has by now tells whether it has arrived. */
  private async findArrived(
    failure: unknown,
    question: Question,
    belongsTo: Promise<string> | string,
    hasArrived: (now: Value) => boolean,
  ): Promise<Value> {
    const now = await this.ask(question).catch(() => undefined);
    if (now === undefined || !(await this.isInUse(belongsTo))) {
      // As long as nobody can tell, all that is shown may have changed.
      tellPages('doubt');
      throw failure;
    }
    if (hasArrived(now)) return now;
    // The page may show another day by now, which keeps its own.
    if (isSame(question, this.question)) this.keep(now);
    throw failure;
  }

  private async send(
    { find, write, hasArrived, expect }: Sending<Value, Question>,
    waitText?: string,
  ): Promise<boolean> {
    const question = this.question as Question;
    const { belongsTo } = this.owner;
    const run = async (): Promise<void> => {
      const before = await find(question);
      const { news } = this;
      // What is being read is dropped when the new value is taken, with all that it would have told.
      const isOutdated = this.loaded.isOutdated || this.isReading;
      const sending = this.owner.inItsName(() => write(before));
      const value = await sending.catch((failure: unknown) =>
        isLost(failure)
          ? this.findArrived(failure, question, belongsTo, (now) => hasArrived(now, before))
          : this.findDone(failure, question, expect?.(before)),
      );
      const hasNews = isOutdated || news !== this.news;
      await this.shared.tell(this, belongsTo, value, question);
      // The page may show another day by now, or another child: it keeps theirs.
      const isShown = isSame(question, this.question) && (await this.belongsTo) === (await belongsTo);
      if (isShown) this.take(value);
      if (hasNews || !isShown) this.readAgain(true);
    };
    try {
      await this.owner.waitFor(() => this.shared.inTurn(belongsTo, run), waitText);
      return await this.isInUse(belongsTo);
    } catch (failure) {
      this.owner.showErrorToast(failure as Failure);
      this.show(this.loaded);
      // Without reading the newest value first, the other parent's change was the reason, maybe: all pages look again.
      if (find === this.findKnown && !isLost(failure)) tellFailure(failure);
      return false;
    }
  }

  /**
   * The value as the server has it at this moment, for what follows from it: a question, a share, and above all an editor
   * that writes the whole. A failure is said, and answers nothing.
   */
  async need(waitText?: string): Promise<Value | undefined> {
    const find = () => this.readNewest(this.question as Question);
    const answer = await this.owner.callWithWait(() => this.shared.inTurn(this.owner.belongsTo, find), waitText);
    this.show(this.loaded);
    return this.isOpen ? answer : undefined;
  }

  valueFor(question: unknown): Value | undefined {
    return isSame(question, this.question) ? this.value : undefined;
  }

  /** Another page has written the whole value: of the day that this one shows, or of another one, which is nothing to it. */
  takeWritten(value: Value, question: unknown): void {
    if (isSame(question, this.question)) this.take(value);
  }

  /** Whether these are still the user, child and device that the app shows. */
  private async isInUse(subject: Promise<string> | string): Promise<boolean> {
    return (await findSubject()) === (await subject);
  }

  /** The newest value there is: what is still being read is older. */
  private keep(value: Value): void {
    this.news += 1;
    this.latest.forget();
    this.isReading = this.mayBeGone = false;
    this.loaded = { value, status: 'ready' };
  }

  private show(loaded: Loaded<Value>): void {
    this.loaded = loaded;
    if (!this.isOpen) return;
    const { show, follow } = this.options;
    show(loaded);
    const { value, status } = loaded;
    if (!follow || (value !== undefined && (status !== 'ready' || isSame(value, this.followed)))) return;
    this.followed = value;
    if (value !== undefined) follow(value);
  }

  private failed(failure: unknown): Loaded<Value> {
    this.owner.refusal = reasonOf(failure);
    return { status: 'failed' };
  }

  /** Keeps showing the value until the answer is there. Where nobody has asked for it, nothing is said when it fails. */
  private readAgain(isSilent = false, value = this.value): void {
    this.show(value === undefined ? { status: 'loading' } : { value, status: 'refreshing' });
    void this.read(isSilent);
  }

  private async read(isSilent = false): Promise<void> {
    if (!this.isOpen) return;
    this.news += 1;
    this.isReading = true;
    this.shared.join(this);
    const question = this.question as Question;
    try {
      const answer = await this.latest.run(async () => {
        // It may have heard of something that concerns the child who is in use meanwhile.
        if (isCovered(this.owner) && !(await this.isInUse(this.owner.belongsTo))) throw SWITCHED;
        return { value: await this.ask(question) };
      });
      if (!answer) return;
      this.isReading = this.mayBeGone = false;
      this.show({ value: answer.value, status: 'ready' });
    } catch (failure) {
      this.isReading = false;
      if (this.value === undefined) this.show(this.failed(failure));
      else {
        const reason = this.mayBeGone ? this.explain(failure) : (failure as Failure);
        this.show({ value: this.value, status: 'ready', isOutdated: true });
        if (isCovered(this.owner)) return;
        // A page closes with what it is about. Where a change was refused for that, the parent is reading why.
        const isTold = isSilent && this.mayBeGone && this.owner.isAboutOwnThing;
        this.mayBeGone = false;
        if (isTold && reason === GONE) this.owner.dissmissViewController();
        else if (!isSilent || reason === GONE) this.owner.showErrorToast(reason);
      }
    }
  }

  /** Asks the server. Where a list had entries and has none, a second answer has to say the same. */
  private async ask(question: Question): Promise<Value> {
    this.belongsTo = this.owner.belongsTo;
    // Taken first: a page of settings already shows the answer while `load` hands it on.
    const own = this.valueFor(question);
    let answer = await this.options.load(question);
    const known = own ?? (await this.shared.find(this.belongsTo, question));
    if (hasLostList(known, answer)) answer = await this.options.load(question);
    if (answer === undefined || answer === null) throw NO_DATA;
    return answer;
  }

  /** What was known, and isn't there any more, the other parent has deleted. */
  private explain(failure: unknown): Failure {
    const isGone = isMissing(failure) && this.value !== undefined;
    return isGone && this.owner.isAboutOwnThing ? GONE : (failure as Failure);
  }

  /** Something has happened that may have changed it. An answer that is under way may be from before. */
  private doubt(isRefused = false): void {
    this.mayBeGone ||= isRefused;
    if (this.isReading) void this.read(true);
    else if (this.value !== undefined) this.loaded = { ...this.loaded, isOutdated: true };
  }

  /** The page is seen, or has a network again: what could not be read, or may have changed, is read now. */
  private checkAgain(isSilent: boolean): void {
    if (this.hasFailed || this.loaded.isOutdated) this.readAgain(isSilent);
  }

  private readonly findKnown: Find<Value, Question> = async (question) =>
    this.valueFor(question) ?? this.readNewest(question);

  /**
   * For what is written whole. What is heard meanwhile makes the answer old, so it is asked for once more. The other pages
   * show it, too, since the change may be refused for what is in it.
   */
  private readonly readNewest: Find<Value, Question> = async (question) => {
    for (let reads = 1; ; reads++) {
      const { news } = this;
      const value = await this.ask(question).catch((failure: unknown) => {
        if (this.value === undefined) this.loaded = this.failed(failure);
        throw this.explain(failure);
      });
      const isOld = news !== this.news;
      if (isOld && reads < MOST_READS) continue;
      await this.shared.tell(this, this.belongsTo, value, question);
      if (isSame(question, this.question)) this.keep(value);
      if (isOld) this.doubt();
      return value;
    }
  };
}
