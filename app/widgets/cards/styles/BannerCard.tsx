/*
 * Hands the card's items to HomeBanner and draws each as a pressable picture, centred at the width
 * of the other cards' boxes. A card without items gives it an empty list.
 */
import { View } from 'react-native';
import { Button } from '../../basic/Button';
import { HomeBanner } from '../../common/HomeBanner';
import { CardPicture } from '../CardPicture';
import type { CardItem, CardViewProps } from '../CardRecord';
import { BOX_WIDTH, cardStyles } from '../cardLayout';

/** Banners that turn by themselves. */
export function BannerCard({ card, onPressItem }: CardViewProps) {
  // Follows the window, 150 for a width of 375; banner and pictures share it so that they fit.
  const height = G_WIN_WIDTH * 0.4;
  return (
    <View style={cardStyles.card}>
      <HomeBanner
        data={card.ceil ?? []}
        bannerHeight={height}
        renderItem={(item: CardItem) => (
          <Button
            accessibilityLabel={item.title || '活动图片'}
            style={{ width: BOX_WIDTH, alignSelf: 'center' }}
            onPress={() => onPressItem?.(item)}
          >
            <CardPicture isStretched address={item.image} width={BOX_WIDTH} height={height} radius={12} />
          </Button>
        )}
      />
    </View>
  );
}
