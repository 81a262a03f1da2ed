import { Animated } from 'react-native';

export type PullStatus = 'waiting' | 'pulling' | 'pullingEnough' | 'refreshing' | 'rebound';

export const PULL_HEADER_HEIGHT = 100;
/** The content follows the finger a little slower than a scrolling list does. */
const FOLLOW = 0.7;
/** How long the finished refresh can be read. */
const REBOUND_MS = 400;
/** A list that doesn't want to refresh just now hasn't begun by then. */
export const ANSWER_MS = 100;

/** A list that is pulled down to be refreshed, wherever the pull comes from. */
export class Pull {
  readonly offset = new Animated.Value(0);
  private status: PullStatus = 'waiting';
  private onRefresh: (() => void) | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly onStatus: (status: PullStatus) => void) {}

  get canPull(): boolean {
    return this.onRefresh !== undefined;
  }

  get isPulled(): boolean {
    return this.status === 'pulling' || this.status === 'pullingEnough';
  }

  setHandler(onRefresh: (() => void) | undefined): void {
    this.onRefresh = onRefresh;
  }

  move(distance: number): void {
    if (this.status === 'refreshing' || (distance <= 0 && !this.isPulled)) return;
    clearTimeout(this.timer);
    const shown = Math.max(0, distance) * FOLLOW;
    this.offset.setValue(shown);
    this.change(shown >= PULL_HEADER_HEIGHT ? 'pullingEnough' : 'pulling');
  }

  release(): void {
    if (!this.isPulled) return;
    if (this.status === 'pulling') {
      this.close();
      return;
    }
    this.onRefresh?.();
    this.timer = setTimeout(() => this.close(), ANSWER_MS);
  }

  /** A list that reads itself again, without having been pulled, stays where it is. */
  setRefreshing(isRefreshing: boolean): void {
    if (isRefreshing) {
      if (!this.isPulled) return;
      clearTimeout(this.timer);
      this.change('refreshing');
      this.slideTo(PULL_HEADER_HEIGHT);
    } else if (this.status === 'refreshing') {
      this.change('rebound');
      this.timer = setTimeout(() => this.close(), REBOUND_MS);
    }
  }

  stop(): void {
    clearTimeout(this.timer);
    this.offset.stopAnimation();
  }

  private close(): void {
    this.slideTo(0, () => this.change('waiting'));
  }

  private slideTo(toValue: number, onEnd?: () => void): void {
    Animated.timing(this.offset, { toValue, duration: 200, useNativeDriver: false }).start(({ finished }) => {
      if (finished) onEnd?.();
    });
  }

  private change(status: PullStatus): void {
    if (status === this.status) return;
    this.status = status;
    this.onStatus(status);
  }
}
