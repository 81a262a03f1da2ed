/*
 * Draws the prices of a course beside the button that buys it; the press is handed to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import type { PurchaseInfo } from '../../records/MemoryCourseEntity';

/** What the course costs, and where it is bought. */
export function PurchaseBar({ purchaseInfo, onPressBuy }: { purchaseInfo: PurchaseInfo; onPressBuy: () => void }) {
  const { marketPrice, price } = purchaseInfo;
  // A price that is missing, null, empty or the number 0 is left out: a marketPrice of 0 with a
  // price of 120 shows only 单价：120Vel币. With neither price the whole block goes, and the button
  // stands alone in the bar.
  return (
    <BottomBar>
      {marketPrice || price ? (
        <View style={styles.prices}>
          {marketPrice ? <Text noFit style={[styles.price, styles.former]}>{`市场价：${marketPrice}`}</Text> : null}
          {price ? <Text noFit style={styles.price}>{`单价：${price}Vel币`}</Text> : null}
        </View>
      ) : null}
      <NButton text="购买课程" onPress={onPressBuy} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  prices: { minHeight: 48, justifyContent: 'center' },
  price: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: ViewProps.COLOR_WARNING },
  former: { fontSize: 12, lineHeight: 18, fontWeight: 'normal', textDecorationLine: 'line-through' },
});
