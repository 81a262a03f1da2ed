/*
 * Shows a sentence with its translation below it, in one of four colour themes. The same content
 * is put either into a plain View or into a Button, depending on whether a press can do anything.
 * Theme and style are merged before that choice, so both forms look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { RecordNoteSentenceEntity } from '../records/RecordNoteSentenceEntity';

const themes = {
  dark: { color: '#ffffff', backgroundColor: '#00000033' },
  light: { color: '#4D6680', backgroundColor: '#ffffff' },
  mid: { color: '#4D6680', backgroundColor: '#F2F6FA' },
  dusk: { color: '#FFB526', backgroundColor: '#F2F6FA' },
} as const;

interface RecordNoteSentenceCellProps {
  sentence: Pick<RecordNoteSentenceEntity, 'text' | 'translate'>;
  theme: keyof typeof themes;
  /**
   * True by default, but without onPress the row still can't be pressed.
   */
  clickable?: boolean;
  onPress?: () => void;
  /** At the right end. */
  rightComponent?: ReactNode;
  /** Of the row. A colour takes the place of the theme's for the texts. */
  style?: ViewStyle & Pick<TextStyle, 'color'>;
  /** The row can be ticked. */
  isChecked?: boolean;
}

/** A sentence, and what it means. */
export function RecordNoteSentenceCell(props: RecordNoteSentenceCellProps) {
  const { sentence, theme, clickable = true, onPress, rightComponent, isChecked } = props;
  const { text, translate } = sentence;
  // The colour is taken out because it belongs to the texts; the rest of the style goes to the
  // row.
  const { color, ...style } = props.style ?? {};
  const textColor = { color: color || themes[theme].color };
  // Later entries win, so the theme's background replaces one given in style, while a given colour
  // replaces the theme's.
  const rowStyle = [styles.row, style, { backgroundColor: themes[theme].backgroundColor }];
  const content = (
    <>
      <View style={styles.texts}>
        <Text style={[styles.text, textColor]}>{text}</Text>
        {translate && translate !== text ? <Text style={[styles.translation, textColor]}>{translate}</Text> : null}
      </View>
      {rightComponent}
    </>
  );
  // A row that does nothing isn't announced as a button or a checkbox.
  if (!clickable || !onPress) return <View style={rowStyle}>{content}</View>;
  return (
    <Button
      accessibilityRole={isChecked === undefined ? 'button' : 'checkbox'}
      accessibilityState={{ checked: isChecked }}
      accessibilityLabel={text}
      preventDoubleClick={false}
      style={rowStyle}
      onPress={onPress}
    >
      {content}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 20,
    paddingRight: 12,
    paddingVertical: 12,
    borderRadius: ViewProps.CORNER_SMALL,
  },
  texts: { flex: 1 },
  text: { fontSize: 18, lineHeight: 30 },
  translation: { fontSize: 16, lineHeight: 25 },
});
