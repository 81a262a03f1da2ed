export interface ScrollFailure {
  index: number;
  averageItemLength: number;
}

/** The list has drawn some more rows by then. */
const DRAWN_MS = 60;
/** Enough for some hundred rows. Who waits longer has begun to scroll. */
const MOST_TRIES = 40;

/**
 * The platform's lists can't scroll to a row that they never drew, and end shortly behind those they did. This goes
 * towards the row until it is drawn.
 */
export class RowFinder {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private wanted = -1;
  private tries = 0;

  find({ index, averageItemLength }: ScrollFailure, scrollNear: (offset: number) => void, scroll: () => void): void {
    this.tries = index === this.wanted ? this.tries + 1 : 0;
    this.wanted = index;
    this.stop();
    if (this.tries >= MOST_TRIES) return;
    scrollNear(index * averageItemLength);
    this.timer = setTimeout(scroll, DRAWN_MS);
  }

  stop(): void {
    clearTimeout(this.timer);
  }
}
