/*
 * Draws the header above the coin records: the total, the bought coins, and the given coins with a
 * list of when they expire. All numbers come from the `balance` it is handed, and missing ones are
 * shown as 0 or left out. The one thing it remembers itself is whether the list of expiry dates is
 * folded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString, parseDate } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { CoinRecords } from '../../../api/CoinApi';

/**
 * The type of one entry, taken from the optional list so that it follows the API's type.
 */
type Gift = NonNullable<CoinRecords['willExpirePointsDetail']>[number];

/** Coins that were given expire two years later. */
const YEARS_VALID = 2;

/**
 * A `name` wins over everything else. Without one the year is worked out from the expiry:
 * `2029-12-31 23:59:59` with 20 points gives `2027年获赠20Vel币`. A date that can't be read makes the
 * year `NaN`, and then the text does without a year.
 */
function describeGift({ name, expireDate, points }: Gift): string {
  const year = parseDate(expireDate).getFullYear();
  const origin = name || (Number.isNaN(year) ? '获赠' : `${year - YEARS_VALID}年获赠`);
  return `${origin}${points ?? 0}Vel币`;
}

/** All coins, and of which kind they are. */
export function CoinBalance({ balance }: { balance: CoinRecords }) {
  // The list starts open. This state lives as long as the header is mounted, so when the page
  // takes the header away and brings it back, the list is open again.
  const [isFolded, setFolded] = useState(false);
  const { allPoints, purchasePoints, willExpirePoints, willExpirePointsDetail } = balance;
  // The line for bought coins is dropped when the count is 0 or missing. It uses `? : null`
  // because `&&` would leave a bare 0 outside a `Text`, which React Native doesn't allow. The line
  // for given coins stays even at 0.
  return (
    <View>
      <View style={styles.total}>
        <View style={styles.totalTitle}>
          <ImageView source={G_IMAGE('coin_record_total.png')} style={styles.coin} />
          <Text style={ViewProps.TEXT_BODY}>我的Vel币</Text>
        </View>
        <Text noFit numberOfLines={1} adjustsFontSizeToFit style={styles.points}>
          {allPoints ?? 0}
        </Text>
      </View>
      {purchasePoints ? (
        <View style={styles.line}>
          <Text style={styles.kind}>{`购买${purchasePoints}Vel币`}</Text>
          <Text style={ViewProps.TEXT_NOTE}>永久有效</Text>
        </View>
      ) : null}
      <Button
        pressInOpacity={1}
        accessibilityLabel={`获赠${willExpirePoints ?? 0}Vel币，查看有效期`}
        aria-expanded={!isFolded}
        style={styles.line}
        onPress={() => setFolded(!isFolded)}
      >
        <View style={styles.fold}>
          <Text style={styles.kind}>{`获赠${willExpirePoints ?? 0}Vel币`}</Text>
          <Text style={ViewProps.TEXT_NOTE}>查看有效期</Text>
          <ImageView
            source={G_IMAGE(isFolded ? 'icon_cell_down.png' : 'icon_group_up.png')}
            style={isFolded ? styles.down : styles.up}
          />
        </View>
      </Button>
      {!isFolded &&
        willExpirePointsDetail?.map((gift, index) => (
          <View key={index} style={styles.gift}>
            <Text style={styles.giftText}>{describeGift(gift)}</Text>
            <Text style={ViewProps.TEXT_SMALL}>
              {`将于${formatDateString(gift.expireDate, 'yyyy年mm月dd日 HH:MM')} 到期`}
            </Text>
          </View>
        ))}
      <View style={styles.band} />
      <SectionTitle hasBar title="Vel币记录" />
      <View style={styles.end} />
    </View>
  );
}

/**
 * The two arrows have styles of their own because their sizes differ: 10 by 7 for up, 11 by 6 for
 * down.
 */
const styles = StyleSheet.create({
  total: { alignItems: 'center', paddingVertical: 24, paddingHorizontal: ViewProps.SPACE },
  totalTitle: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  coin: { width: 20, height: 20 },
  points: { marginTop: 6, fontSize: 40, lineHeight: 50, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    marginHorizontal: ViewProps.SPACE,
    borderTopWidth: BORDER_SIZE_1,
    borderColor: ViewProps.COLOR_SPLIT,
  },
  fold: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  kind: { ...ViewProps.TEXT_TITLE, flex: 1, fontSize: 15 },
  up: { width: 10, height: 7, marginLeft: 6 },
  down: { width: 11, height: 6, marginLeft: 6 },
  gift: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 10,
    paddingBottom: 10,
    paddingHorizontal: ViewProps.SPACE,
  },
  giftText: ViewProps.TEXT_NOTE,
  band: { height: 10, marginTop: 6, backgroundColor: ViewProps.COLOR_BG },
  end: { height: 8 },
});
