/*
 * Draws one time of a course as a rounded, pressable strip: words on the left, time and duration
 * on the right, then an arrow. The words come from `weakText` or else from `data`, and also go
 * into the spoken label together with the time.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { FailureMark } from './FailureMark';

interface EdifyTimeSlotCellProps {
  /** The days, or what else the time is called. */
  weakText?: string;
  /** Words that stand there instead. */
  data?: readonly string[];
  /**
   * The mark follows the last word and wraps along with the words.
   */
  showError?: boolean;
  timeText?: string;
  /**
   * Left out or empty, it takes no line and the time stands alone.
   */
  durationText?: string;
  onPressCell?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One of the times of a course. */
export function EdifyTimeSlotCell(props: EdifyTimeSlotCellProps) {
  const { weakText, data = [], showError = false, timeText, durationText, onPressCell, style } = props;
  // An empty `weakText` counts as missing, so `data` is used then. The words double as React keys
  // below and must therefore differ from each other.
  const words = weakText ? [weakText] : data;
  return (
    <Button accessibilityLabel={[...words, timeText].join(' ')} style={[styles.slot, style]} onPress={onPressCell}>
      <View style={styles.words}>
        {words.map((word) => (
          <Text key={word} style={ViewProps.TEXT_BODY}>
            {word}
          </Text>
        ))}
        {showError && <FailureMark />}
      </View>
      <View style={styles.times}>
        <Text noFit style={ViewProps.TEXT_TITLE}>
          {timeText}
        </Text>
        {durationText ? <Text style={ViewProps.TEXT_SMALL}>{durationText}</Text> : null}
      </View>
      <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
    </Button>
  );
}

/**
 * The radius is half of the minimum height, 25 of 50, which gives round ends. The words may wrap,
 * and the strip grows with them.
 */
const styles = StyleSheet.create({
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: 25,
    backgroundColor: ViewProps.COLOR_BG,
  },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  times: { alignItems: 'flex-end' },
  arrow: { width: 8, height: 11 },
});
