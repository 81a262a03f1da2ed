/*
 * Shows small outlined labels for a point that has been read, is in the Mirelo library, or both.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { KnowledgePointEntity } from '../records/KnowledgePointEntity';

/**
 * One colour serves for both the letters and the border.
 */
const Badge = ({ text, color }: { text: string; color: ColorValue }) => (
  <Text noFit style={[styles.badge, { color, borderColor: color }]}>
    {text}
  </Text>
);

/** What has been done with a point; nothing when that is nothing. */
export function PointBadges({ point }: { point: KnowledgePointEntity }) {
  // Returns before the wrapping View, which would otherwise leave its margin and the parent's gap
  // under a point without badges.
  if (!point.isRead && !point.isInMirelo()) return null;
  return (
    <View style={styles.badges}>
      {point.isRead && <Badge text="已听写" color="#2AC82E" />}
      {point.isInMirelo() && <Badge text="已加入Mirelo" color="#F99902" />}
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 2 },
  badge: { paddingVertical: 1, paddingHorizontal: 8, borderWidth: 1, borderRadius: 12, fontSize: 12, lineHeight: 17 },
});
