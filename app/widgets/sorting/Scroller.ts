import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { uptime } from '@/framework/utils/uptime';

/** So near to an edge the list scrolls on: so many pixels a millisecond, and ever faster. */
const EDGE = 70;
const FIRST_SPEED = 0.3;
const FASTER_EACH_MS = 0.001;
const TOP_SPEED = 6;
const FRAME_MS = 16;

/** What scrolls around rows that are sorted. It goes on by itself while a row is held at one of its edges. */
export class Scroller {
  offset = 0;

  private view: ScrollViewInstance | null = null;
  private top = 0;
  private height = 0;
  private contentHeight = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private direction = 0;

  /** For the scroll view. */
  readonly attach = (view: ScrollViewInstance | null): void => {
    this.view = view;
  };

  /** Something in it is dragged another way. A browser's view lacks the method, and stays by itself. */
  setEnabled(scrollEnabled: boolean): void {
    this.view?.setNativeProps?.({ scrollEnabled });
  }

  readonly handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    if (!this.timer) this.offset = nativeEvent.contentOffset.y;
  };

  readonly handleContentSize = (_width: number, height: number): void => {
    this.contentHeight = height;
  };

  /** A row is lifted. */
  start(): void {
    this.view?.measureInWindow((_left, top, _width, height) => Object.assign(this, { top, height }));
  }

  /** The row is held at this height of the window. */
  hold(finger: number, onScrolled: () => void): void {
    const direction = this.height === 0 ? 0 : this.findDirection(finger - this.top);
    if (direction === this.direction) return;
    this.stop();
    this.direction = direction;
    if (direction === 0) return;
    const startedAt = uptime();
    let steppedAt = startedAt;
    this.timer = setInterval(() => {
      const now = uptime();
      const speed = Math.min(TOP_SPEED, FIRST_SPEED + FASTER_EACH_MS * (now - startedAt));
      this.scrollBy(direction * speed * (now - steppedAt));
      steppedAt = now;
      onScrolled();
    }, FRAME_MS);
  }

  stop(): void {
    clearInterval(this.timer);
    this.timer = undefined;
    this.direction = 0;
  }

  private findDirection(finger: number): number {
    // Of a low window the middle is left.
    const edge = Math.min(EDGE, this.height / 4);
    if (finger < edge) return -1;
    return finger > this.height - edge ? 1 : 0;
  }

  private scrollBy(step: number): void {
    const longest = Math.max(0, this.contentHeight - this.height);
    this.offset = Math.min(longest, Math.max(0, this.offset + step));
    this.view?.scrollTo({ y: this.offset, animated: false });
  }
}
