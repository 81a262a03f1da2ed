/*
 * Shows the card's first item as a centred, pressable picture without a header. SizeImage is given
 * only a width limit, so no height is set here.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../basic/Button';
import { SizeImage } from '../../common/SizeImage';
import type { CardViewProps } from '../CardRecord';
import { cardStyles } from '../cardLayout';

const WIDTH = G_PD_WIDTH(340);

/** One picture of any height. */
export function SinglePictureCard({ card, onPressItem }: CardViewProps) {
  // Further items are ignored, and a card with none draws nothing.
  const item = card.ceil?.[0];
  if (!item) return null;
  return (
    <View style={[cardStyles.card, styles.row]}>
      <Button accessibilityLabel={item.title || '活动图片'} style={styles.picture} onPress={() => onPressItem?.(item)}>
        <SizeImage source={G_URI_IMAGE(item.image)} limitWidth={WIDTH} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  picture: { borderRadius: 14 },
});
