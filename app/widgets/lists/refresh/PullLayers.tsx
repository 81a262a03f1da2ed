import type { ReactNode, Ref } from 'react';
import { Animated, type HostInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LargeListRefreshHeader } from '../LargeListRefreshHeader';
import { PULL_HEADER_HEIGHT, type PullStatus } from './Pull';

interface PullLayersProps {
  ref?: Ref<HostInstance>;
  offset: Animated.Value;
  status: PullStatus;
  /** How much of the list's top lies under something else. */
  top?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The refresh header, and over it the list that is pulled down to show it. */
export function PullLayers({ ref, offset, status, top = 0, style, children }: PullLayersProps) {
  return (
    <View ref={ref} style={[styles.area, style]}>
      {status !== 'waiting' && (
        <Animated.View style={[styles.header, { top: top - PULL_HEADER_HEIGHT, transform: [{ translateY: offset }] }]}>
          <LargeListRefreshHeader status={status} />
        </Animated.View>
      )}
      <Animated.View style={[styles.list, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  header: { position: 'absolute', left: 0, right: 0, height: PULL_HEADER_HEIGHT },
  list: { flex: 1 },
});
