/*
 * Draws a coupon in one of three looks and decides whether it can be tapped. The record picks the
 * look: `exchange` with the type `album` gives AlbumVoucher, any other `exchange` GiftVoucher, and
 * the rest OrdinaryCoupon. GiftVoucher brings its own card; the other two return only the content,
 * which CouponCell puts into a Button or, without `onPress`, into a plain View. Each look reads
 * its texts through a CouponEntity of its own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type Coupon, CouponEntity } from '@/domain/coins/records/CouponEntity';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Dotted } from '@/widgets/common/Dotted';

interface CouponCellProps {
  coupon: Coupon;
  /**
   * Handed back with the coupon on a tap, 0 if it was left out.
   */
  index?: number;
  /** Without it the coupon can only be looked at. */
  onPress?: (pressed: { coupon: Coupon; index: number }) => void;
  /**
   * Draws its mark on ordinary coupons only. For an album voucher it reaches just the
   * accessibility state of the button, and a gift voucher doesn't use it.
   */
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * The three text styles stand last in their lists, so a colour given here wins over the one
   * chosen by validity. Gift vouchers take none of them.
   */
  nameStyle?: StyleProp<TextStyle>;
  infoStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/**
 * Used by ordinary coupons only; the two vouchers keep the colours of the style sheet.
 */
const COLORS = {
  valid: { name: ViewProps.COLOR_TITLE, info: ViewProps.COLOR_BODY, worth: ViewProps.COLOR_WARNING, limits: '#98A5B3' },
  invalid: { name: '#98A5B3', info: '#B8C2CC', worth: '#FFB399', limits: '#B8C2CC' },
};

/**
 * Returns a fragment without a box of its own: the stamp and the mark are placed absolutely,
 * against the box that CouponCell puts around them.
 */
function OrdinaryCoupon({ coupon, isSelected = false, nameStyle, infoStyle, valueStyle }: CouponCellProps) {
  const entity = new CouponEntity(coupon);
  // Decides the colours, the stamp and the lower right corner. A valid coupon has a label there
  // that only looks like a button, as the tap belongs to the card. An invalid one has an empty box
  // of 60 by 24, which keeps the text of the limits away from the edge where the stamp lies.
  const isValid = entity.isValid();
  const colors = isValid ? COLORS.valid : COLORS.invalid;
  return (
    <>
      <View style={styles.upper}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.name, { color: colors.name }, nameStyle]}>
            {entity.getName()}
          </Text>
          <Text numberOfLines={2} style={[styles.info, { color: colors.info }, infoStyle]}>
            {entity.getInfo()}
          </Text>
        </View>
        <Text noFit numberOfLines={1} style={[styles.value, { color: colors.worth }, valueStyle]}>
          {entity.getType()}
        </Text>
      </View>
      <Dotted autoFlex style={styles.line} />
      <View style={styles.lower}>
        <Text numberOfLines={2} style={[styles.limits, { color: colors.limits }]}>
          {entity.getDetail()}
        </Text>
        {isValid ? (
          <Text noFit style={styles.use}>
            去使用
          </Text>
        ) : (
          <View style={styles.noUse} />
        )}
      </View>
      {!isValid && entity.getStatus() !== '' && (
        <ImageView
          accessibilityLabel={coupon.invalidReason ?? ''}
          source={entity.getInvailImage()}
          style={styles.stamp}
        />
      )}
      {isSelected && <ImageView source={G_IMAGE('coupon_selected.png')} style={styles.mark} />}
    </>
  );
}

/** Is swapped for an album. */
function AlbumVoucher({ coupon, nameStyle, infoStyle, valueStyle }: CouponCellProps) {
  // Validity isn't asked for here, so the voucher looks the same whatever its state.
  const entity = new CouponEntity(coupon);
  return (
    <View style={styles.upper}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coupon.coverUrl)} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.name, nameStyle]}>
          {entity.getName()}
        </Text>
        <Text numberOfLines={2} style={[styles.info, infoStyle]}>
          {entity.getInfo()}
        </Text>
      </View>
      <Text noFit style={[styles.value, styles.free, valueStyle]}>
        免费
      </Text>
    </View>
  );
}

/** Is swapped for something that isn't chosen in the app. */
function GiftVoucher({ coupon, style }: CouponCellProps) {
  // Sets the card style and the caller's `style` itself, since CouponCell returns it unwrapped.
  // Nothing in it takes a touch, so `onPress` is never called for a gift.
  const entity = new CouponEntity(coupon);
  return (
    <View style={[styles.card, styles.gift, style]}>
      <ImageView source={G_IMAGE('couponRight.png')} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <Text numberOfLines={1} style={styles.name}>
        {entity.getName()}
      </Text>
      <Text numberOfLines={2} style={styles.info}>
        {entity.getInfo()}
      </Text>
    </View>
  );
}

/** One coupon as a card. */
export function CouponCell(props: CouponCellProps): ReactNode {
  const { coupon, index = 0, onPress, isSelected, style } = props;
  const isExchange = coupon.categoryType === 'exchange';
  // Has to come before the wrapping below, or the gift would be a card within a card.
  if (isExchange && coupon.type !== 'album') return <GiftVoucher {...props} />;
  const content = isExchange ? <AlbumVoucher {...props} /> : <OrdinaryCoupon {...props} />;
  // Only `onPress` counts here, not validity: an invalid coupon with a handler can still be
  // tapped, and the caller gets it like any other.
  if (!onPress) return <View style={[styles.card, style]}>{content}</View>;
  // The spoken value is `couponType`, or `valueDesc` where that is missing or empty. The `||`
  // matters: `??` would stop at an empty text.
  const { name, valueDesc, couponType } = coupon;
  return (
    <Button
      pressInOpacity={1}
      accessibilityLabel={name ?? ''}
      accessibilityValue={{ text: couponType || valueDesc || '' }}
      accessibilityState={{ selected: isSelected }}
      style={[styles.card, style]}
      onPress={() => onPress({ coupon, index })}
    >
      {content}
    </Button>
  );
}

/**
 * Heights are minimums, so two lines of text can make a part taller. An ordinary coupon is at
 * least 76 + 1 + 48 = 125 high: upper part, dotted line, lower part.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
  upper: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76, padding: ViewProps.SPACE },
  texts: { flex: 1, gap: 4 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: '600' },
  info: ViewProps.TEXT_NOTE,
  value: { fontSize: 22, lineHeight: 30, fontWeight: '600' },
  free: { fontSize: 16, color: ViewProps.COLOR_WARNING },
  line: { height: 1, marginHorizontal: ViewProps.SPACE },
  lower: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: ViewProps.SPACE,
  },
  limits: { ...ViewProps.TEXT_SMALL, flex: 1 },
  use: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    fontSize: 12,
    color: '#fff',
    backgroundColor: ViewProps.COLOR_MAIN,
    overflow: 'hidden',
  },
  noUse: { width: 60, height: 24 },
  stamp: { position: 'absolute', right: 10, bottom: 6, width: 64, height: 64 },
  mark: { position: 'absolute', top: 0, right: 0, width: 28, height: 28 },
  cover: { width: 60, height: 60, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  gift: { minHeight: 84, justifyContent: 'center', gap: 4, padding: ViewProps.SPACE },
});
