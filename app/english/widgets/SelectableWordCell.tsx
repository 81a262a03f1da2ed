/*
 * Draws a word's card in one of two rows. To look at, the card itself takes the tap; to choose,
 * the whole row is a check button with a tick, and the card in it gets no handler. The choice is
 * kept by the owner, which hears of a tap and passes the new state back down.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Tick } from '@/widgets/basic/Tick';
import { CARD_SPACE } from '../records/StudyItem';
import type { WordEntity } from '../records/WordEntity';
import { LetterCardContent } from './LetterCardContent';

interface SelectableWordCellProps {
  data: WordEntity;
  style?: StyleProp<ViewStyle>;
  /** The word can be chosen. */
  isEdit?: boolean;
  isSelected?: boolean;
  /** Gets the word as it was before the tap. */
  onPressSelectItem?: (data: WordEntity, isSelected: boolean) => void;
  onPress?: (data: WordEntity) => void;
}

const WordCardContent = ({ data, ...card }: { data: WordEntity; style: ViewStyle; onPress?: () => void }) => (
  <LetterCardContent
    {...card}
    title={data.getTitle()}
    content={data.translate}
    contentLines={2}
    image={G_URI_IMAGE(data.imageUrl)}
  />
);

/** A word in a list, to look at or to choose. */
export function SelectableWordCell(props: SelectableWordCellProps) {
  const { data, style, isEdit = false, isSelected = false, onPressSelectItem, onPress } = props;
  // Both rows give the card this height, so that changing to choosing doesn't move the list.
  const height = data.pureCellHeight;
  if (!isEdit) {
    // Without a handler the card gets undefined instead of a function that does nothing.
    return (
      <View style={[styles.row, style]}>
        <WordCardContent data={data} style={{ flex: 1, height }} onPress={onPress && (() => onPress(data))} />
      </View>
    );
  }
  return (
    <CheckButton
      isChecked={isSelected}
      accessibilityLabel={`${data.word} ${data.translate}`}
      style={[styles.row, style]}
      onPress={() => onPressSelectItem?.(data, isSelected)}
    >
      <Tick isSelected={isSelected} />
      <WordCardContent data={data} style={{ flex: 1, height }} />
    </CheckButton>
  );
}

/**
 * Half the space above and half below puts two neighbouring cards a whole CARD_SPACE apart. The
 * caller's style comes after this one and can replace it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: CARD_SPACE / 2,
    paddingBottom: CARD_SPACE / 2,
    paddingHorizontal: ViewProps.SPACE,
  },
});
