import { keepName } from '../http/inNameOf';

/** One page's copy. */
interface Copy<Value> {
  knowsMore(question: unknown): boolean;
  takeWritten(value: Value, question: unknown): void;
  adjust(change: (value: Value) => Value): void;
}

/**
 * One value of the server that several pages show or change. Their changes wait for each other, also when a page has
 * closed meanwhile, and what one page has written the others show at once:
 *
 *     export const usePeriods = new SharedValue<Period[]>();
 *
 *     private readonly periods = new LoadedValue(this, { shared: usePeriods, load, show });
 */
export class SharedValue<Value> {
  private readonly copies = new Set<Copy<Value>>();
  private turns: Promise<unknown> = Promise.resolve();
  private waiting = 0;

  get isBeingChanged(): boolean {
    return this.waiting > 0;
  }

  join(copy: Copy<Value>): void {
    this.copies.add(copy);
  }

  leave(copy: Copy<Value>): void {
    this.copies.delete(copy);
  }

  /** An open page has more to show of it than a family that has nothing yet. */
  isKnown(question: unknown): boolean {
    return [...this.copies].some((copy) => copy.knowsMore(question));
  }

  /** Runs the work after all that came before it. */
  async inTurn<Answer>(work: () => Promise<Answer>): Promise<Answer> {
    this.waiting += 1;
    const turn = this.turns.then(keepName(work));
    this.turns = turn.then(
      () => {},
      () => {},
    );
    try {
      return await turn;
    } finally {
      this.waiting -= 1;
    }
  }

  /** Hands on what one page has written as a whole. */
  tell(writer: Copy<Value>, value: Value, question: unknown): void {
    for (const copy of [...this.copies]) if (copy !== writer) copy.takeWritten(value, question);
  }

  /**
   * For a page that has written only a part, such as one entry of a list: the pages that show it follow at once, and read
   * the whole again.
   */
  adjust(change: (value: Value) => Value): void {
    for (const copy of [...this.copies]) copy.adjust(change);
  }
}
