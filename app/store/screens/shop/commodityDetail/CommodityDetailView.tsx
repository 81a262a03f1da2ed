/*
 * Draws the commodity page from two sources. The `service` argument, fixed at opening, gives the
 * sale tag and tells whether the thing is sold out; the state holds what the controller hands in
 * later through `refreshView` and `refreshHtml`. The button rests on the argument alone, so it is
 * drawn while the details load and after they failed. Presses leave as events, and nothing is
 * requested from here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inCoins } from '@/domain/coins/money';
import { type Commodity, CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { type Service, ServiceEntity } from '@/domain/coins/records/ServiceEntity';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { IntroPage } from '@/widgets/media/IntroPage';
import { CommodityPicture } from '../../../widgets/CommodityPicture';

interface CommodityDetailEvents {
  onPress: [];
  onReloadPress: [];
}

/**
 * An empty `html` means that there is no description, or none yet; both look the same on the page.
 */
interface CommodityDetailState {
  commodity: Loaded<Commodity>;
  html: string;
}

export class CommodityDetailView extends BasePageView<
  { service: Service },
  CommodityDetailEvents,
  CommodityDetailState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币商城');
  override hasIPhoneXBottom = true;
  /**
   * Starts as loading, so that the cover is shown until the first `refreshView`.
   */
  override state: CommodityDetailState = { commodity: { status: 'loading' }, html: '' };

  /**
   * `setState` merges, so this leaves `html` alone, as `refreshHtml` leaves the commodity: the two
   * answers may come in either order.
   */
  refreshView(commodity: Loaded<Commodity>): void {
    this.setState({ commodity });
  }

  refreshHtml(html: string): void {
    this.setState({ html });
  }

  /**
   * Reading the commodity again doesn't change this button, as it looks only at the argument the
   * page was opened with.
   */
  private renderButton(): ReactNode {
    const isSoldOut = new ServiceEntity(this.props.args.service).isSoldOut();
    return (
      <BottomBar>
        <NButton
          text={isSoldOut ? '商品已售罄' : '立即兑换'}
          disabled={isSoldOut}
          onPress={() => this.emit('onPress')}
        />
      </BottomBar>
    );
  }

  /**
   * Name, picture and prices are those just loaded, while the sale tag comes from the argument,
   * which may be older.
   */
  private renderHeader(commodity: CommodityEntity): ReactNode {
    const service = new ServiceEntity(this.props.args.service);
    return (
      <View style={styles.header}>
        <CommodityPicture source={commodity.getIcon()} saleTag={service.getSaleTag()} style={styles.picture} />
        <Text style={styles.name}>{commodity.getName()}</Text>
        <PriceLine
          price={commodity.getSalePrice()}
          originPrice={commodity.getOriginPrice()}
          format={inCoins}
          textStyle={styles.price}
          formerStyle={styles.former}
        />
      </View>
    );
  }

  /**
   * The description waits for the commodity: HTML that arrives first stays in the state and
   * appears once the status is neither loading nor failed. A failure of the details therefore
   * hides a description that did load.
   */
  private renderCommodity(): ReactNode {
    const { commodity, html } = this.state;
    if (commodity.status === 'loading') return <LoadingCover />;
    if (commodity.status === 'failed') return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
    return (
      <>
        {this.renderHeader(new CommodityEntity(commodity.value))}
        {html !== '' && (
          <>
            <View style={styles.band} />
            <SectionTitle hasBar title="兑换说明" />
            <IntroPage source={{ html }} initHeight={50} style={styles.description} />
          </>
        )}
      </>
    );
  }

  /** What it costs is asked for again where it is paid: the way there is open without it. */
  override renderChildren(): ReactNode {
    return (
      <Page bottom={this.renderButton()} style={styles.page}>
        {this.renderCommodity()}
      </Page>
    );
  }
}

/**
 * `picture` has no height of its own: the ratio of 1 makes it a square as wide as the padded
 * header allows.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  header: { padding: ViewProps.SPACE, gap: ViewProps.SPACE_SMALL },
  picture: { width: '100%', aspectRatio: 1 },
  name: { ...ViewProps.TEXT_HEADING, marginTop: 4 },
  price: { fontSize: 20, lineHeight: 28 },
  former: { fontSize: 13, lineHeight: 19 },
  band: { height: 10, backgroundColor: ViewProps.COLOR_BG },
  description: { marginTop: ViewProps.SPACE_SMALL },
});
