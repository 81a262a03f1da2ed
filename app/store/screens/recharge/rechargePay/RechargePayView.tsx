import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inYuan } from '@/domain/coins/money';
import { type Commodity, CommodityEntity, type PayWay } from '@/domain/coins/records/CommodityEntity';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { TutorialLine } from '../../../widgets/TutorialLine';

export interface ShownPayWay extends PayWay {
  logo: ImageName;
}

interface RechargePayEvents {
  onEnterPress: [payWay: ShownPayWay];
  onItemPress: [index: number];
  onCoursePress: [];
  onReloadPress: [];
}

interface RechargePayState {
  order: Loaded<Commodity>;
  selectedIndex: number;
}

const APP_STORE = 'IAP';

const LOGOS: Partial<Record<string, ImageName>> = {
  WX: 'pay_way_wechat.png',
  ALIPAY: 'pay_way_ali.png',
  [APP_STORE]: 'pay_way_apple.png',
};

/** Where the server names none. */
const USUAL_WAYS: PayWay[] = [
  { code: 'WX', name: '微信支付' },
  { code: 'ALIPAY', name: '支付宝' },
];

export class RechargePayView extends BasePageView<object, RechargePayEvents, RechargePayState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币充值');
  override hasIPhoneXBottom = true;
  override state: RechargePayState = { order: { status: 'loading' }, selectedIndex: 0 };

  refreshView(order: Loaded<Commodity>): void {
    this.setState({ order });
  }

  /** Ways that the app doesn't know can't be paid from here. */
  private get payWays(): ShownPayWay[] {
    const ways = this.state.order.value?.payWays ?? USUAL_WAYS;
    return ways.flatMap((way) => {
      const logo = LOGOS[way.code];
      return logo ? [{ ...way, logo }] : [];
    });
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

  private readonly renderPayWay = ({ code, name, logo }: ShownPayWay, index: number): ReactNode => (
    <Row
      key={code}
      left={<ImageView source={G_IMAGE(logo)} style={styles.logo} />}
      title={name}
      isChecked={index === this.state.selectedIndex}
      onPress={() => {
        this.setState({ selectedIndex: index });
        this.emit('onItemPress', index);
      }}
    />
  );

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
