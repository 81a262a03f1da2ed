/*
 * Draws one order as a card: its number and date on top, what was bought below. The goods are
 * built once and then placed either in a button or bare, depending on whether the trade has a jump
 * with a code. The same condition decides about the arrow, so what looks like a link can also be
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { inCoins } from '@/domain/coins/money';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import type { PayTrade } from '../../records/PayTrade';

interface PayRecordCellProps {
  trade: PayTrade;
  /**
   * Reached only through the button, so it isn't called for a trade without a jump code.
   */
  onPress: () => void;
}

/** One order. It leads on when there is a page for what was bought. */
export function PayRecordCell({ trade, onPress }: PayRecordCellProps) {
  const { tradeNo, created, name, bannerUrl, totalFee, remark, jump } = trade;
  // A remark takes the place of the price, and an empty one counts as none. Without a remark, a
  // totalFee of 190 shows as 190Vel币, and a missing one is taken as 0.
  const detail = remark || inCoins(totalFee ?? 0);
  const goods = (
    <View style={styles.goods}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(bannerUrl)} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
          {name ?? ''}
        </Text>
        <Text numberOfLines={2} style={ViewProps.TEXT_NOTE}>
          {detail}
        </Text>
      </View>
      {jump?.code && <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />}
    </View>
  );
  // The head stays outside the button, so the order number can be selected without leading away.
  // The button is read out as name and detail, for example 海边的故事，190Vel币.
  return (
    <Card>
      <View style={styles.head}>
        <Text noFit selectable style={ViewProps.TEXT_SMALL}>
          {`订单编号:${tradeNo ?? ''}`}
        </Text>
        <Text noFit style={ViewProps.TEXT_SMALL}>
          {formatDateString(created, 'yyyy年mm月dd日')}
        </Text>
      </View>
      {jump?.code ? (
        <Button accessibilityLabel={`${name ?? ''}，${detail}`} onPress={onPress}>
          {goods}
        </Button>
      ) : (
        goods
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  // On narrow phones the date goes under the number, which is needed whole.
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: ViewProps.SPACE_SMALL,
    minHeight: 40,
    paddingVertical: 6,
    marginHorizontal: ViewProps.SPACE,
    borderBottomWidth: BORDER_SIZE_1,
    borderColor: ViewProps.COLOR_SPLIT,
  },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: ViewProps.SPACE },
  picture: { width: 80, height: 80, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, gap: 6 },
  arrow: { width: 8, height: 11 },
});
