import { useRef } from 'react';
import {
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { ScrollRow } from '../lists/ScrollRow';

interface ChoiceRowProps<Choice> {
  choices: readonly Choice[];
  /** The place of the one that is chosen. */
  selected: number;
  /** Also told when the chosen one is pressed again. */
  onChoose: (choice: Choice, index: number) => void;
  style?: StyleProp<ViewStyle>;
  /** How a name looks that isn't chosen. */
  nameStyle?: (choice: Choice) => StyleProp<TextStyle>;
  /** The colour of a choice that has one of its own, as "#7ADC64". */
  ownColor?: (choice: Choice) => string | undefined;
  /** Fills the one that is chosen; the others are pale. */
  color?: string;
}

/** Filters or orders of a list side by side, with one of them in force. A long row scrolls, and begins at that one. */
export function ChoiceRow<Choice extends { name?: string }>(props: ChoiceRowProps<Choice>) {
  const { choices, selected, onChoose, style, nameStyle, ownColor, color } = props;
  const row = useRef<ScrollViewInstance>(null);
  /** Known once both have been laid out; then the parent scrolls. */
  const first = useRef<{ x?: number; isSized?: boolean; isShown?: boolean }>({});
  const showFirst = (known: { x?: number; isSized?: boolean }): void => {
    const { x, isSized, isShown } = Object.assign(first.current, known);
    if (isShown || x === undefined || !isSized) return;
    first.current.isShown = true;
    row.current?.scrollTo({ x: x - ViewProps.SPACE, animated: false });
  };
  return (
    <View style={[styles.row, style]}>
      <ScrollRow
        ref={row}
        onContentSizeChange={() => showFirst({ isSized: true })}
        contentContainerStyle={styles.choices}
      >
        {choices.map((choice, index) => {
          const isSelected = index === selected;
          const own = isSelected ? ownColor?.(choice) : undefined;
          return (
            <Button
              key={index}
              accessibilityState={{ selected: isSelected }}
              style={styles.choice}
              onLayout={({ nativeEvent }) => isSelected && showFirst({ x: nativeEvent.layout.x })}
              onPress={() => onChoose(choice, index)}
            >
              <View
                style={[
                  styles.pill,
                  color && styles.pale,
                  isSelected && styles.selectedPill,
                  isSelected && color && { backgroundColor: color },
                  own !== undefined && { backgroundColor: `${own}20` },
                ]}
              >
                <Text
                  noFit
                  numberOfLines={1}
                  style={[
                    styles.name,
                    nameStyle?.(choice),
                    isSelected && styles.selectedName,
                    isSelected && color && styles.filledName,
                    own !== undefined && { color: own },
                  ]}
                >
                  {choice.name}
                </Text>
              </View>
            </Button>
          );
        })}
      </ScrollRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, backgroundColor: ViewProps.BG_COLOR_2 },
  choices: { minWidth: '100%', paddingHorizontal: ViewProps.SPACE_SMALL },
  choice: { height: 48, justifyContent: 'center' },
  pill: { height: 28, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 14 },
  pale: { marginRight: 10, backgroundColor: ViewProps.COLOR_BG_LABEL },
  selectedPill: { backgroundColor: ViewProps.COLOR_LETTER_DATABG },
  name: { fontSize: 14, color: ViewProps.COLOR_BODY_MINOR },
  selectedName: { fontWeight: '600', color: ViewProps.COLOR_MAIN },
  filledName: { color: '#fff' },
});
