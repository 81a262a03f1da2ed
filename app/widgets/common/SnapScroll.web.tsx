import {
  type CSSProperties,
  type PointerEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import type { SnapScrollHandle, SnapScrollProps } from './SnapScrollProps';

/** Less than this is a click, not a drag. */
const DRAG_START = 4;
/** A mouse wheel turns in notches of 100 or more, each one step; a touchpad sends smaller ways and scrolls freely. */
const WHEEL_NOTCH = 50;
/** How far a drag that is let go runs on: the way it would make in this time. */
const THROW_MS = 180;

/**
 * The browser's scroll views know neither a first offset nor steps to rest on, which its own scroll snapping does.
 * A mouse drags the content as a finger does.
 */
export function SnapScroll({ ref, ...props }: SnapScrollProps & { ref?: Ref<SnapScrollHandle> }) {
  const { horizontal = false, interval, count, startIndex = 0, onScroll, position, style, children } = props;
  const scroller = useRef<HTMLDivElement>(null);
  const side = horizontal ? 'left' : 'top';
  const [startPlace] = useState(startIndex * interval);

  const scrollTo = (offset: number, animated: boolean): void => {
    scroller.current?.scrollTo({ [side]: offset, behavior: animated ? 'smooth' : 'instant' });
  };
  const readOffset = (): number => scroller.current?.[horizontal ? 'scrollLeft' : 'scrollTop'] ?? 0;

  useImperativeHandle(ref, () => ({ scrollTo: (index, animated) => scrollTo(index * interval, animated) }));
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ [side]: startPlace, behavior: 'instant' });
  }, [side, startPlace]);

  useEffect(() => {
    const node = scroller.current;
    if (!node || horizontal) return undefined;
    let target: number | undefined;
    const handleWheel = (event: WheelEvent): void => {
      if (Math.abs(event.deltaY) < WHEEL_NOTCH) return;
      event.preventDefault();
      const way = Math.round(event.deltaY / (2 * WHEEL_NOTCH)) || Math.sign(event.deltaY);
      const from = target ?? Math.round(node.scrollTop / interval) * interval;
      target = Math.min(Math.max(from + way * interval, 0), node.scrollHeight - node.clientHeight);
      node.scrollTo({ top: target, behavior: 'smooth' });
    };
    const handleEnd = () => {
      target = undefined;
    };
    node.addEventListener('wheel', handleWheel, { passive: false });
    node.addEventListener('scrollend', handleEnd);
    return () => {
      node.removeEventListener('wheel', handleWheel);
      node.removeEventListener('scrollend', handleEnd);
    };
  }, [horizontal, interval]);

  const restingPlaces = useMemo(
    () =>
      Array.from({ length: count }, (_, index) => (
        <div key={index} style={{ ...restingPlace, [side]: index * interval }} />
      )),
    [count, interval, side],
  );

  const handlePointerDown = (down: PointerEvent<HTMLDivElement>): void => {
    const node = scroller.current;
    if (!node || down.pointerType !== 'mouse' || down.button !== 0) return;
    const positionOf = (event: { clientX: number; clientY: number }) => (horizontal ? event.clientX : event.clientY);
    const from = positionOf(down) + readOffset();
    const ending = new AbortController();
    const options = { signal: ending.signal };
    let isDragged = false;
    let last = { offset: readOffset(), time: down.timeStamp };
    let speed = 0;

    const handleMove = (move: globalThis.PointerEvent): void => {
      const offset = from - positionOf(move);
      if (!isDragged && Math.abs(offset - last.offset) < DRAG_START) return;
      isDragged = true;
      node.style.scrollSnapType = 'none';
      speed = (offset - last.offset) / Math.max(1, move.timeStamp - last.time);
      last = { offset, time: move.timeStamp };
      scrollTo(offset, false);
    };
    const handleUp = (up: globalThis.PointerEvent): void => {
      ending.abort();
      if (!isDragged) return;
      // The click that follows at once belongs to the drag. There is none here when it ends beside the slides.
      const dropClick = (click: MouseEvent): void => click.stopPropagation();
      node.addEventListener('click', dropClick, { capture: true });
      setTimeout(() => node.removeEventListener('click', dropClick, { capture: true }));
      const wayOn = up.timeStamp - last.time < 50 ? speed * THROW_MS : 0;
      const target = Math.round((readOffset() + wayOn) / interval) * interval;
      const snapAgain = () => {
        node.style.scrollSnapType = snapping(horizontal);
      };
      if (target === readOffset()) snapAgain();
      else node.addEventListener('scrollend', snapAgain, { once: true });
      scrollTo(target, true);
    };
    window.addEventListener('pointermove', handleMove, options);
    window.addEventListener('pointerup', handleUp, options);
  };

  return (
    <View style={[styles.box, style]}>
      <div
        ref={scroller}
        tabIndex={-1}
        style={{
          ...scrollerStyle,
          scrollSnapType: snapping(horizontal),
          flexDirection: horizontal ? 'row' : 'column',
          // At its end it doesn't scroll the page; across it, the page scrolls as always.
          [horizontal ? 'overscrollBehaviorX' : 'overscrollBehaviorY']: 'contain',
        }}
        onScroll={() => {
          position?.setValue(readOffset());
          onScroll?.(readOffset());
        }}
        onPointerDown={handlePointerDown}
        // A browser would carry a picture off.
        onDragStart={(event) => event.preventDefault()}
      >
        {restingPlaces}
        {children}
      </div>
    </View>
  );
}

const snapping = (horizontal: boolean): string => (horizontal ? 'x mandatory' : 'y mandatory');

const scrollerStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  overflow: 'auto',
  scrollbarWidth: 'none',
  userSelect: 'none',
  outline: 'none',
};
const restingPlace: CSSProperties = { position: 'absolute', width: 1, height: 1, scrollSnapAlign: 'start' };

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
});
