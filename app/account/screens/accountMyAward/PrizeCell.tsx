/*
 * Turns a won prize into an award card whose button follows the state of the delivery. The status
 * picks the button's text, and having such a text is also what enables the button. A prize with an
 * express number gets a strip above it with that number and the carrier.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PrizeEntity } from '../../records/PrizeEntity';
import { AwardCard } from './AwardCard';

interface PrizeCellProps {
  prize: PrizeEntity;
  isFirst: boolean;
  onPress: (prize: PrizeEntity) => void;
}

/**
 * A status listed here has something to press. Adding one enables its button too, so onPress must
 * then know how to handle it.
 */
const BUTTON_TEXTS: Partial<Record<string, string>> = { LackAddress: '填写地址', Delivered: '查看物流' };

export function PrizeCell({ prize, isFirst, onPress }: PrizeCellProps) {
  const { image, awardName, remark, status, expressNumber, expressName } = prize;
  // LackAddress gives an enabled 填写地址. WaitDelivery isn't in the table, so the text is undefined
  // and the card shows a disabled 等待发货.
  const buttonText = BUTTON_TEXTS[status];
  const parcel = (
    <View style={styles.parcel}>
      <Text noFit numberOfLines={1} style={styles.number}>
        订单编号:{expressNumber}
      </Text>
      <Text noFit numberOfLines={1} style={styles.carrier}>
        {expressName}
      </Text>
    </View>
  );
  return (
    <AwardCard
      image={image}
      name={awardName}
      detail={`来自于${remark}`}
      buttonText={buttonText ?? '等待发货'}
      disabled={!buttonText}
      isFirst={isFirst}
      header={expressNumber ? parcel : undefined}
      onPress={() => onPress(prize)}
    />
  );
}

const styles = StyleSheet.create({
  parcel: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  number: { flex: 1, fontSize: 12, color: ViewProps.COLOR_BODY },
  carrier: { maxWidth: '35%', marginLeft: 12, fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
});
