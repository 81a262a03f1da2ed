/** By then the platform's list has laid out new rows and told which of them are seen. */
const SETTLED_MS = 100;
/** A screen may announce more rows again and again without handing any over. */
const MOST_FRUITLESS = 3;

/**
 * The platform's lists report their end once for each length, also while nobody could ask for more just then; a list
 * that doesn't fill its window never gets there again. This one asks as long as the last row can be seen.
 */
export class EndInSight {
  private count = 0;
  private ask: () => boolean = () => false;
  private lastSeen = -1;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private askedAt = 0;
  private fruitless = 0;

  /**
   * Takes how many rows there are after every change of the list, and what asks for more if the list can do so now. That
   * answers whether it did.
   */
  update(count: number, ask: () => boolean): void {
    this.count = count;
    this.ask = ask;
    this.checkSoon();
  }

  /** Takes the place of the last row that can be seen. */
  see(place: number): void {
    this.lastSeen = place;
    if (this.isSeen) this.checkSoon();
  }

  stop(): void {
    clearTimeout(this.timer);
  }

  private get isSeen(): boolean {
    return this.count > 0 && this.lastSeen >= this.count - 1;
  }

  private checkSoon(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.check(), SETTLED_MS);
  }

  private check(): void {
    if (this.count !== this.askedAt) this.fruitless = 0;
    if (!this.isSeen || this.fruitless >= MOST_FRUITLESS || !this.ask()) return;
    this.askedAt = this.count;
    this.fruitless += 1;
  }
}
