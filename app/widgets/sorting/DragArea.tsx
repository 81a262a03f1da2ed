/*
 * Turns two competing pan gestures over the rows into calls of `drag`: one starts at once on the
 * handles, the other after a long press anywhere. The first to become active cancels the other.
 */
import { View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture } from 'react-native-gesture-handler';
import { type DragAreaProps, HANDLE_WIDTH } from './Drag';

export const PRESS_ON_ROWS = 'press on rows';

/** Where rows are dragged. */
export function DragArea({ drag, isEnabled, pressMs, style, children }: DragAreaProps) {
  const dragging = {
    runOnJS: true,
    enabled: isEnabled,
    maxPointers: 1,
    // `y` within the area finds the row, while `absoluteY` in the window is what later moves are
    // measured by. The answer is dropped, so `move` and `drop` also follow a lift that found no
    // row.
    onActivate: ({ y, absoluteY }: { y: number; absoluteY: number }) => void drag.lift(y, absoluteY),
    onUpdate: ({ absoluteY }: { absoluteY: number }) => drag.move(absoluteY),
    onDeactivate: () => drag.drop(),
  };
  // `right: 0` with a width limits this gesture to a strip along the right edge, so elsewhere a
  // quick movement can still scroll.
  const byHandle = usePanGesture({ ...dragging, minDistance: 1, hitSlop: { right: 0, width: HANDLE_WIDTH } });
  const byPress = usePanGesture({ ...dragging, activateAfterLongPress: pressMs, testID: PRESS_ON_ROWS });
  return (
    <GestureDetector gesture={useCompetingGestures(byHandle, byPress)}>
      <View style={style}>{children}</View>
    </GestureDetector>
  );
}
