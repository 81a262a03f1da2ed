import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

export const WHEEL_ROW_HEIGHT = 40;
const FONT_SIZE = 20;
const SMALL_FONT_SIZE = 14;

interface WheelLabelProps {
  row: number;
  label: string;
  wheelWidth: number;
  wheelHeight: number;
  onPress: (row: number) => void;
}

const isWide = (character: string): boolean => character > '\u2E7F';

/** Long labels are written smaller, the longest in two lines. */
function fitFont(label: string, width: number) {
  let ems = 0;
  for (const character of label) ems += isWide(character) ? 1 : 0.65;
  const fontSize = Math.min(FONT_SIZE, Math.floor((width - 8) / ems));
  return fontSize >= SMALL_FONT_SIZE ? { fontSize } : styles.twoLines;
}

/** One row of a wheel. It is only drawn again when its text changes, so that a turning wheel drops no frames. */
export const WheelLabel = memo(function WheelLabel({ row, label, wheelWidth, wheelHeight, onPress }: WheelLabelProps) {
  const top = (wheelHeight - WHEEL_ROW_HEIGHT) / 2 + row * WHEEL_ROW_HEIGHT;
  const font = fitFont(label, wheelWidth);
  return (
    <View style={[styles.row, { top }]}>
      <Text
        noFit
        numberOfLines={font === styles.twoLines ? 2 : 1}
        suppressHighlighting
        style={[styles.label, font]}
        onPress={() => onPress(row)}
      >
        {label}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, height: WHEEL_ROW_HEIGHT, justifyContent: 'center' },
  label: {
    lineHeight: WHEEL_ROW_HEIGHT,
    textAlign: 'center',
    color: ViewProps.COLOR_TITLE,
  },
  twoLines: { fontSize: SMALL_FONT_SIZE, lineHeight: 17, paddingHorizontal: 4 },
});
