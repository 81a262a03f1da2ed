export interface ScrollFailure {
  index: number;
  averageItemLength: number;
}

/** The list has drawn the rows of a new place by then. */
const DRAWN_MS = 60;
const MOST_TRIES = 10;

/**
 * The platform's lists can't scroll to a row that they never drew. This goes to where the row should be, and from there
 * to the row itself.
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
