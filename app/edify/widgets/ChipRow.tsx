/*
 * Offers numbers as a row of round chips that behave like radio buttons. The caller owns the
 * value: a press goes out through `onChoose`, and the highlight moves once the new `value` comes
 * back in. The row works out from the chip sizes how far to scroll, and does so whenever it is
 * laid out.
 */
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ScrollRow } from '@/widgets/lists/ScrollRow';

interface ChipRowProps {
  /** Says what is chosen here. */
  name: string;
  /**
   * Values should be unique, as they serve as React keys and decide which chip is highlighted.
   */
  chips: readonly { value: number; label: string }[];
  value: number;
  /** Larger ones can't be chosen. */
  max?: number;
  onChoose: (value: number) => void;
}

/**
 * Used for both the styles and the scroll offset, so the two stay in step. It is a minimum width:
 * longer labels make wider chips, and the offset is then an estimate.
 */
const CHIP_WIDTH = 44;
const GAP = 8;

/**
 * Counts from 1 up to and including `to`: `countChips(3, '天')` gives the values 1, 2, 3 with the
 * labels 1天, 2天, 3天.
 */
export const countChips = (to: number, unit = ''): { value: number; label: string }[] =>
  Array.from({ length: to }, (_, index) => ({ value: index + 1, label: `${index + 1}${unit}` }));

/** A number from a short range; the row scrolls sideways and opens where the chosen one is. */
export function ChipRow({ name, chips, value, max = Number.POSITIVE_INFINITY, onChoose }: ChipRowProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const chosen = chips.findIndex((chip) => chip.value === value);
  // Leaves two chips visible before the chosen one. Index 5 gives (5 - 2) * 52 = 156, while index
  // 1 would give -52 and is held at 0. A value that isn't among the chips has index -1 and ends at
  // 0 as well.
  const left = Math.max(0, (chosen - 2) * (CHIP_WIDTH + GAP));
  return (
    <ScrollRow
      ref={scroller}
      contentContainerStyle={styles.chips}
      onLayout={() => scroller.current?.scrollTo({ x: left, animated: false })}
    >
      {chips.map((chip) => {
        const isChosen = chip.value === value;
        return (
          <Button
            key={chip.value}
            role="radio"
            aria-checked={isChosen}
            accessibilityLabel={`${name} ${chip.label}`}
            disabled={chip.value > max}
            disabledOpacity={0.4}
            preventDoubleClick={false}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onChoose(chip.value)}
          >
            <Text noFit style={[ViewProps.TEXT_BODY, isChosen && styles.chosenText]}>
              {chip.label}
            </Text>
          </Button>
        );
      })}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  chips: { gap: GAP, paddingVertical: 8 },
  chip: {
    minWidth: CHIP_WIDTH,
    height: 32,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: ViewProps.COLOR_BG,
  },
  chosen: { backgroundColor: '#7ADC64' },
  chosenText: { color: '#FFF' },
});
