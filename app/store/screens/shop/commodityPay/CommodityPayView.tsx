/*
 * Draws the purchase page from a priced preview: the commodity, its coupons and rights, the sum to
 * pay and the coin balance. No choice is kept here. A press emits an event, and ticks and amounts
 * change only when a new preview comes in through `refreshView`. Whether the pay button works is
 * told separately through `refreshButton`, and both end up in one state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inCoins } from '@/domain/coins/money';
import {
  type Commodity,
  CommodityEntity,
  type CouponCategory,
  NO_CHOICE,
  type SvipRight,
} from '@/domain/coins/records/CommodityEntity';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { type Loaded, Text, ViewProps } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { RichText } from '@/widgets/media/RichText';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

/** One entry of the short list of coupons; no coupon is one, too. */
export interface QuickCoupon {
  title: string;
  /**
   * `NO_CHOICE` for the entry that takes no coupon, so the listener can treat each entry alike.
   */
  uid: Id;
}

interface CommodityPayEvents {
  onEnterPress: [];
  onCouponCellPress: [category: CouponCategory];
  onAllCouponPress: [category: CouponCategory];
  onSelectCellPress: [coupon: QuickCoupon];
  onSelectSvipRightsCellPress: [right: SvipRight];
  onRechargePress: [];
}

/**
 * The loaded value lies flat beside `canPay`, which lets `refreshView` hand its argument to
 * `setState` as it is.
 */
interface CommodityPayState extends Loaded<Commodity> {
  canPay: boolean;
}

/**
 * The entry for no coupon isn't counted. Raising this number isn't enough: `findQuickCoupons` has
 * a branch that names exactly two coupons.
 */
const QUICK_COUPONS = 2;

/**
 * A deduction of 0 counts as none, so the number of usable coupons is shown instead: three coupons
 * give '3张', and with a deduction of 50 the row shows 50 in coins. Without usable coupons the
 * deduction isn't looked at.
 */
function describeCoupons({ usable, deduct }: CouponCategory): string {
  if (!usable?.length) return '无可用优惠券';
  return deduct ? inCoins(deduct) : `${usable.length}张`;
}

/** The first coupons, among them the one that is applied. */
function findQuickCoupons(usable: readonly Coupon[], applied: Id | undefined): QuickCoupon[] {
  // Without a match `place` is -1, which is below 2, so the first two are taken, or the only one.
  // An applied coupon at index 4 gives those at 0 and 4, which keeps it in sight. The assertions
  // hold because that branch needs a `place` of at least 2, hence three coupons or more.
  const place = usable.findIndex(({ uid }) => isSameId(uid, applied));
  const shown = place < QUICK_COUPONS ? usable.slice(0, QUICK_COUPONS) : [usable[0]!, usable[place]!];
  return [{ title: '不使用优惠券', uid: NO_CHOICE }, ...shown.map(({ name, uid = 0 }) => ({ title: name ?? '', uid }))];
}

export class CommodityPayView extends ValuePageView<Commodity, object, CommodityPayEvents, CommodityPayState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('购买');
  override hasIPhoneXBottom = true;
  override state: CommodityPayState = { status: 'loading', canPay: false };

  /**
   * Keys that are left out keep their former value. An `isOutdated` that was once true stays until
   * a later call names it, so callers should pass it each time.
   */
  refreshView(preview: Loaded<Commodity>): void {
    this.setState(preview);
  }

  /**
   * `refreshView` doesn't touch `canPay`: whoever shows another price has to call this as well, or
   * the button keeps the answer given for the former one.
   */
  refreshButton(canPay: boolean): void {
    this.setState({ canPay });
  }

  private renderCommodity(commodity: CommodityEntity): ReactNode {
    return (
      <Card isPadded style={styles.commodity}>
        <ImageView needPlaceholder resizeMode="cover" source={commodity.getIcon()} style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {commodity.getName()}
          </Text>
          <Text style={ViewProps.TEXT_BODY}>{`销售价:${inCoins(commodity.getSalePrice())}`}</Text>
        </View>
      </Card>
    );
  }

  /**
   * Only the first category gets a short list; coupons of the others are reached through their
   * rows in `renderPrice`.
   */
  private renderQuickCoupons(commodity: CommodityEntity): ReactNode {
    const [first] = this.state.value?.coupons ?? [];
    if (!first?.usable?.length) return null;
    // Only the first selected id is compared. With none selected, the entry for no coupon is
    // ticked; with one that belongs to another category, no entry is.
    const [applied] = commodity.getSelectedCouponIds();
    return (
      <>
        {findQuickCoupons(first.usable, applied).map((coupon) => (
          <Row
            key={coupon.uid}
            title={coupon.title}
            isChecked={isSameId(coupon.uid, applied ?? NO_CHOICE)}
            onPress={() => this.emit('onSelectCellPress', coupon)}
          />
        ))}
        <Row title="查看全部" onPress={() => this.emit('onAllCouponPress', first)} />
      </>
    );
  }

  private renderRights(commodity: CommodityEntity): ReactNode {
    const rights = commodity.getSvipRightscategories();
    if (rights.length === 0) return null;
    // The tick below compares objects, not values: it appears only if this is one of the very
    // objects in `rights`, not a copy.
    const chosen = commodity.getSelectedRight();
    return (
      <>
        <Row title="选择权益" right={<Text style={styles.chosen}>{chosen?.name ?? '请选择'}</Text>} />
        {rights.map((right) => (
          <Row
            key={right.value}
            title={right.name}
            isChecked={right === chosen}
            onPress={() => this.emit('onSelectSvipRightsCellPress', right)}
          />
        ))}
      </>
    );
  }

  private renderPrice(commodity: CommodityEntity): ReactNode {
    return (
      <Card>
        <Row title="销售价" value={inCoins(commodity.getSalePrice())} />
        {commodity.getUsableCouponcategories().map((category, index) => {
          // A category without usable coupons keeps its row, which then says so and can't be
          // pressed.
          const isUsable = Boolean(category.usable?.length);
          return (
            <Row
              key={category.categoryCode ?? index}
              title={category.categoryName}
              value={describeCoupons(category)}
              disabled={!isUsable}
              onPress={isUsable ? () => this.emit('onCouponCellPress', category) : undefined}
            />
          );
        })}
        {this.renderQuickCoupons(commodity)}
        {this.renderRights(commodity)}
        <Row title="实际支付" right={<Text style={styles.price}>{inCoins(commodity.getPayPrice())}</Text>} />
      </Card>
    );
  }

  /**
   * The sum on the button and the one in the last row of `renderPrice` both come from
   * `getPayPrice`, so they agree. Recharging is offered by the balance alone, whatever `canPay`
   * says.
   */
  private renderBottom(commodity: CommodityEntity): ReactNode {
    return (
      <View style={styles.bottom}>
        {!commodity.isEnough() && (
          <NButton
            isBordered
            text="余额不足，请充值"
            style={styles.recharge}
            onPress={() => this.emit('onRechargePress')}
          />
        )}
        <BottomBar>
          <NButton
            text={`确认支付  ${inCoins(commodity.getPayPrice())}`}
            disabled={!this.state.canPay}
            onPress={() => this.emit('onEnterPress')}
          />
        </BottomBar>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { value, status, isOutdated } = this.state;
    // The value may be undefined while loading or after a failure, yet the bottom and the content
    // are built before `Page` sees the status. What the render methods read must therefore cope
    // with a missing value. An outdated value stays on display, with a notice above it that asks
    // for the price again.
    const commodity = new CommodityEntity(value);
    return (
      <Page status={status} bottom={this.renderBottom(commodity)} onReloadPress={() => this.emit('onReloadPress')}>
        {isOutdated && <NotLoaded text="价格没有更新成功，更新后才能支付" onPress={() => this.emit('onReloadPress')} />}
        {this.renderCommodity(commodity)}
        {this.renderPrice(commodity)}
        <SectionTitle title="支付方式" />
        <Card>
          <Row
            left={<ImageView source={G_IMAGE('sign_normal.png')} style={styles.coin} />}
            title={`Vel币余额：${commodity.getBalance()}`}
            isChecked
          />
        </Card>
        {commodity.hasTip() && <RichText html={commodity.getTip()} style={styles.tip} />}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  commodity: { flexDirection: 'row' },
  icon: { width: 84, height: 84, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', marginLeft: ViewProps.SPACE, gap: ViewProps.SPACE_SMALL },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  price: { ...ViewProps.TEXT_HEADING, color: ViewProps.COLOR_WARNING },
  chosen: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
  coin: { width: 22, height: 22 },
  tip: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  bottom: { backgroundColor: ViewProps.BG_COLOR_2 },
  recharge: { marginTop: 10, marginBottom: 4, marginHorizontal: ViewProps.SPACE },
});
