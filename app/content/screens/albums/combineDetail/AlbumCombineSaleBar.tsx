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
      <View style={styles.row}>
        <View>
          <Text noFit numberOfLines={1} style={styles.price}>{`听单价:${normalPrice}Vel币`}</Text>
          <Text noFit numberOfLines={1} style={styles.former}>{`原价:${originPrice}Vel币`}</Text>
        </View>
        {saleList.toReversed().map((option, index) => (
          <NButton
            key={index}
            text={option.title ?? ''}
            isBordered={index === 0}
            style={styles.button}
            containerStyle={styles.buttonInside}
            textStyle={styles.buttonText}
            onPress={() => onPress(option)}
          />
        ))}
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  // The price is never cut: the buttons share what it leaves.
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  price: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
  former: { ...ViewProps.TEXT_SMALL, textDecorationLine: 'line-through' },
  button: { flex: 1, height: 44 },
  buttonInside: { paddingHorizontal: 4 },
  buttonText: { fontSize: 15 },
});
