import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import type { AlbumCombine, SaleOption } from '../../../records/AlbumCombine';

interface AlbumCombineSaleBarProps {
  collection: AlbumCombine;
  onPress: (option: SaleOption) => void;
}

/** What a collection costs, and the ways to buy it. */
export function AlbumCombineSaleBar({ collection: { saleDetail, saleList }, onPress }: AlbumCombineSaleBarProps) {
  if (saleList.length === 0) return null;
  const { normalPrice = 0, originPrice = 0 } = saleDetail;
  return (
    <BottomBar>
      <View style={styles.prices}>
        <Text noFit numberOfLines={1} style={styles.price}>{`听单价:${normalPrice}Vel币`}</Text>
        <Text noFit numberOfLines={1} style={styles.former}>{`原价:${originPrice}Vel币`}</Text>
      </View>
      {saleList.toReversed().map((option, index) => (
        <NButton
          key={index}
          text={option.title ?? ''}
          isBordered={index === 0}
          style={styles.button}
          onPress={() => onPress(option)}
        />
      ))}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  prices: { flex: 1.2, justifyContent: 'center' },
  price: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
  former: { ...ViewProps.TEXT_SMALL, textDecorationLine: 'line-through' },
  button: { flex: 1 },
});
