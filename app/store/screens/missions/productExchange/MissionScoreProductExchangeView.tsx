/*
 * Draws the product page: picture, name and price on top, the explanation below and the exchange
 * button in a bottom bar. The controller pushes the product and the explanation's HTML in
 * separately, and each lands in its own part of the state, so one can change without touching the
 * other. Presses go back to the controller as events; the view decides nothing about the exchange
 * itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inCoins } from '@/domain/coins/money';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { IntroPage } from '@/widgets/media/IntroPage';
import { webSignIn } from '@/widgets/media/webSignIn';
import type { ExchangeProduct } from '../../../records/ExchangeProduct';
import { CommodityPicture } from '../../../widgets/CommodityPicture';

const getSignIn = webSignIn(' ');

interface ProductExchangeEvents {
  onExchangePress: [];
  onReloadPress: [];
}

/**
 * The product carries its load status along with its value, while html is a bare string in which
 * '' stands for no explanation.
 */
interface ProductExchangeState {
  product: Loaded<ExchangeProduct>;
  html: string;
}

/**
 * Rendered only when a product value exists, so its fields are read without checks.
 */
const ProductHeadView = ({ product }: { product: ExchangeProduct }) => (
  <View style={styles.head}>
    <CommodityPicture source={G_URI_IMAGE(product.bannerUrl)} saleTag={product.saleTag} style={styles.picture} />
    <Text numberOfLines={1} style={styles.name}>
      {product.name}
    </Text>
    <PriceLine price={product.salePrice} originPrice={product.originPrice} format={inCoins} textStyle={styles.price} />
  </View>
);

export class MissionScoreProductExchangeView extends BasePageView<object, ProductExchangeEvents, ProductExchangeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('商品兑换');
  override hasIPhoneXBottom = true;
  /**
   * Starts as 'loading' with no HTML, so the first render already has a valid state before the
   * controller has pushed anything.
   */
  override state: ProductExchangeState = { product: { status: 'loading' }, html: '' };

  /**
   * Replaces status and value together. The html stays as it is, so an explanation already on
   * screen survives a refresh of the product.
   */
  refreshProductDetail(product: Loaded<ExchangeProduct>): void {
    this.setState({ product });
  }

  /**
   * Passing '' takes the whole explanation section away, title and band included.
   */
  refreshHTMLContent(html: string): void {
    this.setState({ html });
  }

  /**
   * Status and value are used independently: Page gets the status, while the content depends on
   * the value alone. Without a value the button is disabled too, because !undefined is true; with
   * one, canBeExchanged decides.
   */
  override renderChildren(): ReactNode {
    const { product, html } = this.state;
    const { value, status } = product;
    return (
      <Page
        status={status}
        style={styles.page}
        bottom={
          <BottomBar>
            <NButton text="立即兑换" disabled={!value?.canBeExchanged} onPress={() => this.emit('onExchangePress')} />
          </BottomBar>
        }
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {value ? <ProductHeadView product={value} /> : <Empty />}
        {html !== '' && (
          <>
            <View style={styles.band} />
            <SectionTitle hasBar title="兑换说明" />
            <IntroPage
              acceptsOtherCookies
              getSignIn={getSignIn}
              source={{ html }}
              initHeight={50}
              style={styles.explanation}
            />
          </>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  head: { alignItems: 'center', gap: ViewProps.SPACE_SMALL, padding: 20 },
  picture: { width: 130, height: 130 },
  name: { ...ViewProps.TEXT_HEADING, marginTop: 4, fontWeight: 'bold' },
  price: { fontSize: 18, lineHeight: 25 },
  band: { height: 10, backgroundColor: ViewProps.COLOR_BG },
  explanation: { marginTop: ViewProps.SPACE_SMALL },
});
