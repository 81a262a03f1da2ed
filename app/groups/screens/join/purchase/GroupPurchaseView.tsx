/*
 * Draws the last page before joining a group in one of two forms: a free join with its notes, or
 * an order with its price, coupons and notes. The controller fills the state through
 * reloadFreeInfo or reloadPayInfo, and whichever of free and order is set decides the texts and
 * the body. Ticks are drawn from selectedIds and not kept here: a press goes out as onPressCoupon,
 * and the row changes once the controller passes new ids back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import type { FreeJoinInfo } from '../../../api/GroupApi';
import type { OrderEntity, PunchCoupon } from '../../../records/OrderEntity';
import { NotesText } from '../../../widgets/NotesText';

interface PurchaseEvents {
  onReloadPress: [];
  onPressPay: [];
  onPressBuyCoupon: [];
  onPressCoupon: [coupon: PunchCoupon];
}

/** Either what a free join needs, or an order to pay. */
interface PurchaseState {
  free?: Loaded<FreeJoinInfo>;
  /**
   * Drawn whenever it has a value, whatever its status. The status counts only while the value is
   * missing.
   */
  order?: Loaded<OrderEntity>;
  /** The coupons that the parent wants to pay with. */
  selectedIds: readonly Id[];
  canPay: boolean;
}

interface CouponRowProps {
  coupon: PunchCoupon;
  isSelected: boolean;
  onPress: () => void;
}

const CouponRow = ({ coupon: { name, limitDescribe }, isSelected, onPress }: CouponRowProps) => (
  <Button role="checkbox" aria-checked={isSelected} accessibilityLabel={name} style={styles.coupon} onPress={onPress}>
    <View style={styles.texts}>
      <Text style={ViewProps.TEXT_TITLE}>{name}</Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
        {limitDescribe}
      </Text>
    </View>
    <ImageView source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect2.png')} style={styles.tick} />
  </Button>
);

/** Leads to more coupons. */
const BuyCouponLink = ({ name }: { name?: string | null }) => (
  <View accessibilityLabel={name ?? ''} style={styles.link}>
    <ImageView source={G_IMAGE('group_coupon.png')} style={styles.ticket} />
    <Text noFit numberOfLines={1} style={styles.linkText}>
      {name}
    </Text>
  </View>
);

export class GroupPurchaseView extends BasePageView<object, PurchaseEvents, PurchaseState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('购买');
  override hasIPhoneXBottom = true;
  /**
   * With neither free nor order set, renderChildren falls back to the status 'loading', so the
   * page opens as loading and with its button disabled.
   */
  override state: PurchaseState = { selectedIds: [], canPay: false };

  reloadFreeInfo(free: Loaded<FreeJoinInfo>): void {
    this.setState({ free });
  }

  /**
   * The ids come apart from the order because the ticks follow what the parent wants to pay with,
   * which can differ from the coupons that the order is priced for.
   */
  reloadPayInfo(pay: Pick<PurchaseState, 'order' | 'selectedIds' | 'canPay'>): void {
    const { sufficient, buyCouponTips } = pay.order?.value ?? {};
    this.setState(pay);
    // The link is for an order that has enough coupons. Where there aren't enough, renderCoupons
    // offers the same tips as a row, so one order doesn't show both. Passing undefined keeps a
    // link of an earlier order from staying in the bar.
    this.setNavBarRight(sufficient && buyCouponTips ? <BuyCouponLink name={buyCouponTips.name} /> : undefined);
  }

  /**
   * Shared by both forms. The price comes as finished text, since only the caller knows whether
   * the join is free or counted in coupons.
   */
  private renderGroup(name: string, picture: string, price: string): ReactNode {
    return (
      <Card isPadded style={styles.group}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(picture)} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Text style={ViewProps.TEXT_BODY}>{price}</Text>
        </View>
      </Card>
    );
  }

  /**
   * Puts the way to more coupons above the usable ones. A coupon without a uid takes its index as
   * key, so the order of the list matters for such rows.
   */
  private renderCoupons({ sufficient, buyCouponTips, usableCoupons }: OrderEntity): ReactNode {
    const { selectedIds } = this.state;
    const canBuy = !sufficient && buyCouponTips;
    // Avoids an empty card. With sufficient true and no usable coupons there is no row to show,
    // even if buyCouponTips is set, because the link is then in the navigation bar.
    if (!canBuy && usableCoupons.length === 0) return null;
    return (
      <Card>
        {canBuy && (
          <Row
            left={<ImageView source={G_IMAGE('group_coupon.png')} style={styles.ticket} />}
            title={buyCouponTips.name}
            onPress={() => this.emit('onPressBuyCoupon')}
          />
        )}
        {usableCoupons.map((coupon, index) => (
          <CouponRow
            key={coupon.uid ?? index}
            coupon={coupon}
            isSelected={selectedIds.some((uid) => isSameId(uid, coupon.uid))}
            onPress={() => this.emit('onPressCoupon', coupon)}
          />
        ))}
      </Card>
    );
  }

  private renderFree({ title, coverUrl, tips }: FreeJoinInfo): ReactNode {
    return (
      <>
        {this.renderGroup(title ?? '', coverUrl ?? '', '报名费用:免费')}
        <View style={styles.notes}>
          <NotesText notes={tips} />
        </View>
      </>
    );
  }

  /**
   * The price counts punch coupons, not money: a price of 3 reads "报名费用:3张打卡券".
   */
  private renderOrder(order: OrderEntity): ReactNode {
    const { trade, price, confirmTips } = order;
    return (
      <>
        {this.renderGroup(trade.name ?? '', trade.icon ?? '', `报名费用:${price}张打卡券`)}
        {this.renderCoupons(order)}
        <View style={styles.notes}>
          <NotesText notes={confirmTips} />
        </View>
      </>
    );
  }

  /**
   * Loading and failure take over the page only while there is no value. If a second read fails
   * with an order still held, both flags are false and that order stays visible, with canPay
   * deciding about the button. For a free join the button is enabled as soon as free is set, even
   * before its value is there; the controller ignores a press until then.
   */
  override renderChildren(): ReactNode {
    const { free, order, canPay } = this.state;
    // Until an order has arrived, the price in the button falls back to 0.
    const text = free ? '免费加入' : `确认支付${order?.value?.price ?? 0}张打卡券`;
    const { value, status = 'loading' } = free ?? order ?? {};
    return (
      <Page
        isLoading={!value && status !== 'failed'}
        isFailed={!value && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text={text} disabled={!free && !canPay} onPress={() => this.emit('onPressPay')} />
          </BottomBar>
        }
      >
        {free?.value && this.renderFree(free.value)}
        {order?.value && this.renderOrder(order.value)}
      </Page>
    );
  }
}

/**
 * The style texts serves both the group card and the coupon rows, so a change to it shows in both.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: { flexShrink: 1, fontSize: 13, color: ViewProps.COLOR_BODY },
  ticket: { width: 16, height: 16 },
  group: { flexDirection: 'row', gap: 12 },
  picture: { width: 80, height: 100, borderRadius: ViewProps.CORNER_SMALL },
  texts: { flex: 1, justifyContent: 'center', gap: 6 },
  name: { ...ViewProps.TEXT_HEADING },
  coupon: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12, paddingHorizontal: 15 },
  tick: { width: 22, height: 22 },
  notes: { padding: ViewProps.SPACE, gap: 6 },
});
