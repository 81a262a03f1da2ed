/*
 * Draws one offer with its price, the ways to pay and the pay button. The order comes in through
 * `refreshView`, and the ways are worked out from it at each render. A press on a way marks it
 * here and tells the controller, which reads the order again for that way. Until that order is
 * ready, the button stays disabled.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inYuan } from '@/domain/coins/money';
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { TutorialLine } from '../../../widgets/TutorialLine';
import { APP_STORE, findPayWays, type ShownPayWay } from './payWays';

interface RechargePayEvents {
  onEnterPress: [payWay: ShownPayWay];
  onItemPress: [payWay: ShownPayWay];
  onCoursePress: [];
  onReloadPress: [];
}

interface RechargePayState {
  order: Loaded<Commodity>;
  /**
   * A position in `payWays`. It starts at 0, in step with the controller, which takes the first
   * way as long as none was pressed.
   */
  selectedIndex: number;
}

export class RechargePayView extends BasePageView<object, RechargePayEvents, RechargePayState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币充值');
  override hasIPhoneXBottom = true;
  override state: RechargePayState = { order: { status: 'loading' }, selectedIndex: 0 };

  /**
   * The selected index is left alone. The controller carries the same list of ways over when the
   * price is read again, so the index still points at the way that was pressed.
   */
  refreshView(order: Loaded<Commodity>): void {
    this.setState({ order });
  }

  /**
   * Goes through the same `findPayWays` as the controller, so both agree on which way is the
   * first.
   */
  private get payWays(): ShownPayWay[] {
    return findPayWays(this.state.order.value?.payWays);
  }

  private renderProduct(order: CommodityEntity): ReactNode {
    return (
      <Card isPadded style={styles.product}>
        <ImageView source={G_IMAGE('icon_vip_recharge.png')} style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>{`充值${order.getName()}`}</Text>
          <PriceLine price={order.getSalePrice()} originPrice={order.getOriginPrice()} format={inYuan} />
        </View>
      </Card>
    );
  }

  /**
   * Kept as an arrow function so that `map` can call it with `this` intact.
   */
  private readonly renderPayWay = (payWay: ShownPayWay, index: number): ReactNode => (
    <Row
      key={payWay.code}
      left={<ImageView source={G_IMAGE(payWay.logo)} style={styles.logo} />}
      title={payWay.name}
      isChecked={index === this.state.selectedIndex}
      onPress={() => {
        // The check mark moves before the new price is known; the price follows with the next
        // `refreshView`.
        this.setState({ selectedIndex: index });
        this.emit('onItemPress', payWay);
      }}
    />
  );

  /**
   * Its link opens the tutorial through the controller, as the view itself opens no pages.
   */
  private renderAppStoreNotes(): ReactNode {
    return (
      <View style={styles.notes}>
        <Text style={styles.note}>1.充值成功后，到账可能有一定的延迟，请耐心等候</Text>
        <Text style={styles.note}>2.Apple Store内可以开通微信/支付宝支付</Text>
        <TutorialLine lead="3.查阅" link="《Apple Store支付教程》" onPress={() => this.emit('onCoursePress')} />
      </View>
    );
  }

  private renderButton(order: CommodityEntity): ReactNode {
    // Undefined if there are no ways to pay, or none at this index. The button is then disabled,
    // and the press handler checks again before it emits.
    const payWay = this.payWays[this.state.selectedIndex];
    return (
      <BottomBar>
        <NButton
          text={`确认支付  ${inYuan(order.getSalePrice())}`}
          disabled={order.isDisableOrder() || !payWay || this.state.order.status !== 'ready'}
          onPress={() => payWay && this.emit('onEnterPress', payWay)}
        />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { value, status } = this.state.order;
    // Wrapped even when nothing is loaded yet, so the parts below get an entity and need no checks
    // of their own.
    const order = new CommodityEntity(value);
    const { payWays } = this;
    return (
      <Page status={status} bottom={this.renderButton(order)} onReloadPress={() => this.emit('onReloadPress')}>
        {this.renderProduct(order)}
        <Card>
          <Row title="价格" right={<Text style={styles.price}>{inYuan(order.getSalePrice())}</Text>} />
        </Card>
        <SectionTitle title="支付方式" />
        <Card>{payWays.map(this.renderPayWay)}</Card>
        {payWays.some(({ code }) => code === APP_STORE) && this.renderAppStoreNotes()}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 70, height: 70 },
  texts: { flex: 1, marginLeft: ViewProps.SPACE, gap: 4 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  price: { ...ViewProps.TEXT_HEADING, color: ViewProps.COLOR_WARNING },
  logo: { width: 22, height: 22 },
  notes: { margin: ViewProps.SPACE },
  note: { ...ViewProps.TEXT_NOTE, marginBottom: 4 },
});
