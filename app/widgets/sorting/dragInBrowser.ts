import { type Drag, HANDLE_WIDTH } from './Drag';

/** Whoever moves further before the row is picked up wants to scroll. */
const SLOP = 8;

type Press = MouseEvent | TouchEvent;

const pointOf = (event: Press): { clientX: number; clientY: number } =>
  'touches' in event ? (event.touches[0] ?? event.changedTouches[0]!) : event;

const isTouch = (event: Press): event is TouchEvent => 'touches' in event;

/** The row's own buttons don't take the end of a drag for a press. */
function swallowClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, true);
  setTimeout(() => window.removeEventListener('click', swallow, true));
}

/** Lets the mouse and a finger drag the rows of an element. Answers how to end that. */
export function dragInBrowser(element: HTMLElement, pressMs: number, getDrag: () => Drag): () => void {
  const ending = new AbortController();
  let endPress = () => {};

  const press = (event: Press): void => {
    endPress();
    if (isTouch(event) ? event.touches.length > 1 : event.button !== 0) return;
    const start = pointOf(event);
    const area = element.getBoundingClientRect();
    const pressing = new AbortController();
    let isLifted = false;
    let hasMoved = false;

    const lift = () => {
      isLifted = getDrag().lift(start.clientY - area.top, start.clientY);
    };
    const timer = setTimeout(lift, pressMs);
    endPress = () => {
      clearTimeout(timer);
      pressing.abort();
      if (isLifted) getDrag().drop();
      isLifted = false;
    };
    if (area.right - start.clientX < HANDLE_WIDTH) {
      clearTimeout(timer);
      lift();
    }

    const move = (moved: Press): void => {
      const { clientX, clientY } = pointOf(moved);
      const isFar = Math.hypot(clientX - start.clientX, clientY - start.clientY) > SLOP;
      if (!isLifted) {
        if (isFar) endPress();
        return;
      }
      hasMoved ||= isFar;
      // The browser would scroll, and the list be pulled.
      moved.preventDefault();
      moved.stopPropagation();
      getDrag().move(clientY);
    };
    const release = (): void => {
      if (isLifted && hasMoved) swallowClick();
      endPress();
    };
    // A finger's events go to what it touched first, even when that has been scrolled out of the list meanwhile.
    const source = isTouch(event) ? (event.target as HTMLElement) : window;
    const options = { passive: false, signal: pressing.signal };
    for (const name of ['touchmove', 'mousemove']) source.addEventListener(name, move as EventListener, options);
    for (const name of ['touchend', 'touchcancel', 'mouseup']) source.addEventListener(name, release, options);
  };

  const { signal } = ending;
  element.addEventListener('touchstart', press, { passive: true, signal });
  element.addEventListener('mousedown', press, { signal });
  // A browser would drag the row's pictures themselves.
  element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  return () => {
    endPress();
    ending.abort();
  };
}
