/*
 * Draws one item for sale as a button with picture, name and prices, all read through a
 * ServiceEntity that is made anew on each render. A tap hands back the plain record from the
 * props, not the entity.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { inCoins } from '@/domain/coins/money';
import { type Service, ServiceEntity } from '@/domain/coins/records/ServiceEntity';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { CommodityPicture } from './CommodityPicture';

interface CommodityCardProps {
  service: Service;
  style?: StyleProp<ViewStyle>;
  onPress: (service: Service) => void;
}

/** One thing of the coin mall. */
export function CommodityCard({ service, style, onPress }: CommodityCardProps) {
  const entity = new ServiceEntity(service);
  // Changes the picture and the spoken label only. The button isn't disabled, so a tap on
  // something sold out still calls `onPress`.
  const isSoldOut = entity.isSoldOut();
  const [price, originPrice] = [entity.getSalePrice(), entity.getOriginalPrice()];
  return (
    <Button
      accessibilityLabel={[entity.getName(), inCoins(price), isSoldOut && '售罄'].filter(Boolean).join('，')}
      style={[styles.card, style]}
      onPress={() => onPress(service)}
    >
      <CommodityPicture
        source={entity.getCover()}
        saleTag={entity.getSaleTag()}
        isSoldOut={isSoldOut}
        style={styles.picture}
      />
      <Text numberOfLines={1} style={styles.name}>
        {entity.getName()}
      </Text>
      <PriceLine price={price} originPrice={originPrice} format={inCoins} />
    </Button>
  );
}

/**
 * Shared by card and picture: the picture is a square as wide as the card, and a name that needs
 * more than this width is cut to one line.
 */
const SIDE = 126;

const styles = StyleSheet.create({
  card: { width: SIDE },
  picture: { width: SIDE, height: SIDE },
  name: { marginTop: 8, fontSize: 13, lineHeight: 19, fontWeight: '600', color: ViewProps.FONT_COLOR_1 },
});
