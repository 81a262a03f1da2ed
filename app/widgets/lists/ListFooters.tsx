import { type ReactNode, useContext } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { CoveredEnd } from '@/widgets/basic/Page';

/** Keeps what ends a list above the phone's own bar, be it only the last row. */
export const ListEnd = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingBottom: useContext(CoveredEnd) }}>{children}</View>
);

export function LoadingMoreFooter({ color = ViewProps.COLOR_SUBTITLE }: { color?: string }) {
  return (
    <View style={styles.footer}>
      <ActivityIndicator accessibilityLabel="加载中" color={color} />
    </View>
  );
}

export function NoMoreFooter({ text = '已经到底啦～' }: { text?: string }) {
  return (
    <View style={styles.footer}>
      <Text style={styles.end}>{text}</Text>
    </View>
  );
}

/** The next page did not come. The list doesn't ask again by itself: it would do so without end. */
export function MoreFailedFooter({ refusal, onPress }: { refusal?: string; onPress?: () => void }) {
  return (
    <Button style={styles.footer} onPress={onPress}>
      <Text style={styles.failed}>加载失败，点击重试</Text>
      {refusal && <Text style={styles.failed}>{refusal}</Text>}
    </Button>
  );
}

const styles = StyleSheet.create({
  footer: { height: 50, alignItems: 'center', justifyContent: 'center' },
  end: { fontSize: 12, color: ViewProps.COLOR_WEAK_TEXT },
  failed: { fontSize: 12, color: ViewProps.COLOR_BODY },
});
