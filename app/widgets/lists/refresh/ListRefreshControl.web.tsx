import { cloneElement, type ReactElement } from 'react';
import { type RefreshControlProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PullArea } from './PullArea.web';

interface ScrollerProps {
  style?: StyleProp<ViewStyle>;
}

/**
 * In the browser a scroll view is handed to its refresh control as its child, and both with the style that the
 * screen gave. Only the outer one may keep it, or margins would count twice.
 */
export function ListRefreshControl({
  progressViewOffset,
  style,
  children,
  onRefresh,
  refreshing,
}: RefreshControlProps) {
  return (
    <PullArea
      refreshing={refreshing}
      onRefresh={onRefresh && (() => void onRefresh())}
      top={progressViewOffset}
      style={[style, styles.area]}
    >
      {cloneElement(children as ReactElement<ScrollerProps>, { style: scrollerStyle })}
    </PullArea>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
});

// Names that only browsers know.
const scrollerStyle = { flex: 1, overflowX: 'hidden', overflowY: 'auto' } as ViewStyle;
