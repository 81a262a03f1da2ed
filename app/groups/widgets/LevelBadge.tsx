/*
 * A coloured tab, flush with the right edge of its container, that hands presses to the caller.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';

interface LevelBadgeProps {
  level?: { name?: string; color?: string };
  /**
   * Comes last in the list of styles, so it can override the badge's own place and even the
   * level's colour.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** How difficult a course is. It hangs on the right edge of the page. */
export function LevelBadge({ level, style, onPress }: LevelBadgeProps) {
  // A level with a colour but a missing or empty name draws nothing.
  if (!level?.name) return null;
  return (
    <Button
      accessibilityLabel={`难度${level.name}`}
      style={[styles.badge, { backgroundColor: level.color }, style]}
      onPress={onPress}
    >
      <Text noFit style={styles.text}>
        {`${level.name} ›`}
      </Text>
    </Button>
  );
}

/**
 * The radius of 13 is half the height of 26, which makes the left end a half circle.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    height: 26,
    paddingLeft: 12,
    paddingRight: 8,
    borderTopLeftRadius: 13,
    borderBottomLeftRadius: 13,
    justifyContent: 'center',
  },
  text: { fontSize: 13, fontWeight: '600', color: '#fff' },
});
