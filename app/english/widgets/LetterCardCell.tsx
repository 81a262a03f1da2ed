import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CARD_SPACE, type StudyItem } from '../records/StudyItem';
import { WordEntity } from '../records/WordEntity';
import { CardStyle } from './CardStyle';
import { LetterCardContent } from './LetterCardContent';

interface ShareCellProps {
  type: CardStyle;
  entity: StudyItem;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The card alone, as it stands on a picture. */
export function ShareCell({ type, entity, onPress, style }: ShareCellProps) {
  const { source, maskUrl } = entity instanceof WordEntity ? entity : {};
  return (
    <LetterCardContent
      title={entity.getTitle()}
      content={entity.getContent()}
      source={source}
      maskUrl={maskUrl}
      desc={type === CardStyle.CardStyleWordToday ? '' : entity.getDescription()}
      image={G_URI_IMAGE(entity.imageUrl)}
      onPress={onPress}
      style={[{ height: entity.pureCellHeight }, style]}
    />
  );
}

/** Above the first card of a list stands as much room as between two. */
const FIRST_ROW_SPACE = CARD_SPACE / 2;

export const cardRowHeight = ({ cellHeight }: { cellHeight: number }, index: number): number =>
  cellHeight + (index === 0 ? FIRST_ROW_SPACE : 0);

/** A card as a row of a list. */
export const LetterCardCell = ({ index, entity, style, ...card }: ShareCellProps & { index: number }) => (
  <View style={[styles.row, { height: cardRowHeight(entity, index) }, style]}>
    <ShareCell {...card} entity={entity} />
  </View>
);

const styles = StyleSheet.create({
  row: { justifyContent: 'flex-end', paddingBottom: CARD_SPACE / 2, paddingHorizontal: CARD_SPACE },
});
