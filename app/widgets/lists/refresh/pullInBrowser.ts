import type { Pull } from './Pull';

/** A wheel that stands still this long has been let go. */
const WHEEL_END_MS = 180;

/** Not where something else follows the finger: a row that is sorted, a wheel, or a text that was scrolled down. */
function canPullFrom(target: EventTarget | null, scroller: Element | null): boolean {
  for (let part = target as Element | null; part && part !== scroller; part = part.parentElement) {
    const { touchAction, overscrollBehaviorY } = getComputedStyle(part);
    if (touchAction === 'none' || overscrollBehaviorY === 'contain' || part.scrollTop > 0) return false;
  }
  return true;
}

/** Lets a finger and the mouse wheel pull the scrolling part of an element. Answers how to end that. */
export function pullInBrowser(element: HTMLElement, getScroller: () => Element | null, pull: Pull): () => void {
  const ending = new AbortController();
  const isAtTop = () => (getScroller()?.scrollTop ?? 0) <= 0;
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    handler: (event: HTMLElementEventMap[Name]) => void,
  ) => element.addEventListener(name, handler, { passive: false, signal: ending.signal });

  let start: Touch | undefined;
  listen('touchstart', ({ touches, target }) => {
    start = canPullFrom(target, getScroller()) ? touches[0] : undefined;
  });
  listen('touchmove', (event) => {
    const [touch] = event.touches;
    if (!touch || !start || !pull.canPull) return;
    if (!pull.isPulled && !isAtTop()) start = touch;
    const down = touch.clientY - start.clientY;
    if (!pull.isPulled && down <= Math.abs(touch.clientX - start.clientX)) return;
    if (event.cancelable) event.preventDefault();
    pull.move(down);
  });
  listen('touchend', () => pull.release());
  listen('touchcancel', () => pull.release());

  let turned = 0;
  let lastTurn = 0;
  let wheelEnd: ReturnType<typeof setTimeout> | undefined;
  listen('wheel', (event) => {
    const isNewTurn = event.timeStamp - lastTurn > WHEEL_END_MS;
    lastTurn = event.timeStamp;
    if (!pull.isPulled) {
      // A turn that scrolled the list to its top doesn't go on to pull it.
      if (!pull.canPull || !isNewTurn || !isAtTop() || event.deltaY >= 0) return;
      if (!canPullFrom(event.target, getScroller())) return;
      turned = 0;
    }
    event.preventDefault();
    turned -= event.deltaY;
    pull.move(turned);
    clearTimeout(wheelEnd);
    wheelEnd = setTimeout(() => pull.release(), WHEEL_END_MS);
  });
  return () => {
    clearTimeout(wheelEnd);
    ending.abort();
  };
}
