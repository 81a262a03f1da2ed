import { keepName } from '../http/inNameOf';

type Owner = Promise<string> | string;

/** One page's copy. */
interface Copy<Value> {
  /** The user, child and device that it was asked for. */
  readonly belongsTo: Owner;
  valueFor(question: unknown): Value | undefined;
  takeWritten(value: Value, question: unknown): void;
  adjust(change: (value: Value) => Value): void;
}

/**
 * One value of the server that several pages show or change. Their changes wait for each other, also when a page has
 * closed meanwhile, and what one page has written the others show at once. Each child and device has its own:
 *
 *     export const usePeriods = new SharedValue<Period[]>();
 *
 *     private readonly periods = new LoadedValue(this, { shared: usePeriods, load, show });
 */
export class SharedValue<Value> {
  private readonly copies = new Set<Copy<Value>>();
  /** The last turn of each owner. */
  private readonly turns = new Map<string, Promise<unknown>>();

  join(copy: Copy<Value>): void {
    this.copies.add(copy);
  }

  leave(copy: Copy<Value>): void {
    this.copies.delete(copy);
  }

  /** The copies of the same user, child and device. */
  private async copiesOf(owner: Owner): Promise<Copy<Value>[]> {
    const copies = [...this.copies];
    const [own, ...owners] = await Promise.all([owner, ...copies.map(({ belongsTo }) => belongsTo)]);
    return copies.filter((_, index) => owners[index] === own);
  }

  /** What an open page shows of it. */
  async find(owner: Owner, question: unknown): Promise<Value | undefined> {
    const values = (await this.copiesOf(owner)).map((copy) => copy.valueFor(question));
    return values.find((value) => value !== undefined);
  }

  /** Runs the work after all that came before it for the same owner. */
  async inTurn<Answer>(owner: Owner, work: () => Promise<Answer>): Promise<Answer> {
    const run = keepName(work);
    const own = await owner;
    const turn = (this.turns.get(own) ?? Promise.resolve()).then(run, run);
    this.turns.set(own, turn);
    try {
      return await turn;
    } finally {
      if (this.turns.get(own) === turn) this.turns.delete(own);
    }
  }

  /** Hands on what one page has written as a whole. */
  async tell(writer: Copy<Value>, owner: Owner, value: Value, question: unknown): Promise<void> {
    for (const copy of await this.copiesOf(owner)) if (copy !== writer) copy.takeWritten(value, question);
  }

  /**
   * For a page that has written only a part, such as one entry of a list: the pages that show it follow at once, and read
   * the whole again.
   */
  adjust({ belongsTo }: { belongsTo: Owner }, change: (value: Value) => Value): void {
    void this.copiesOf(belongsTo).then((copies) => copies.forEach((copy) => copy.adjust(change)));
  }
}
