import { useEffect, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import type { DragAreaProps } from './Drag';
import { dragInBrowser } from './dragInBrowser';

/** A long press must not mark texts. */
const UNMARKED = { userSelect: 'none', WebkitTouchCallout: 'none' } as object;

/** Where rows are dragged, by the mouse or a finger. */
export function DragArea({ drag, isEnabled, pressMs, style, children }: DragAreaProps) {
  const area = useRef<HostInstance>(null);
  const newest = useRef(drag);
  useLayoutEffect(() => {
    newest.current = drag;
  });
  useEffect(
    () =>
      isEnabled ? dragInBrowser(area.current as unknown as HTMLElement, pressMs, () => newest.current) : undefined,
    [isEnabled, pressMs],
  );
  return (
    <View ref={area} style={[style, isEnabled && UNMARKED]}>
      {children}
    </View>
  );
}
