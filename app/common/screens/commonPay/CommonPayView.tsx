/*
 * Draws the page on which one product is paid for: what it is, what it costs, a list of payment
 * ways and the button that pays. The product comes in through the page arguments, while the ways,
 * the chosen index and the paid flag live in state, which starts empty and unpaid and is filled
 * through the two refresh methods. Taps change nothing here by themselves. They go out as events,
 * and the look follows once a refresh method has been called in answer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatFen } from '@/domain/coins/money';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';

export interface PayWay {
  /**
   * Used as the React key of the row, so no two ways in one list may share it.
   */
  type: string;
  name: string;
  icon: ImageName;
}

interface CommonPayArgs {
  bannerUrl?: string;
  name?: string;
  describe?: string;
  /** In fen. */
  price: number;
}

interface CommonPayEvents {
  onCellPress: [index: number];
  onPayPress: [];
}

interface CommonPayState {
  payWays: PayWay[];
  /**
   * A position in payWays, not a type. An index outside of the list leaves every row unchecked.
   */
  selectedIndex: number;
  isPaid: boolean;
}

export class CommonPayView extends BasePageView<CommonPayArgs, CommonPayEvents, CommonPayState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('购买');
  override hasIPhoneXBottom = true;
  override state: CommonPayState = { payWays: [], selectedIndex: 0, isPaid: false };

  /**
   * Sets the list and the index in one step, because an index means nothing without the list it
   * was chosen from.
   */
  refreshPayType(payWays: PayWay[], selectedIndex: number): void {
    this.setState({ payWays, selectedIndex });
  }

  /**
   * Nothing in this class sets the flag back, so the button stays disabled from here on.
   */
  refreshPayStateSuccess(): void {
    this.setState({ isPaid: true });
  }

  private renderPayWay({ type, name, icon }: PayWay, index: number): ReactNode {
    return (
      <Row
        key={type}
        left={<ImageView source={G_IMAGE(icon)} style={styles.payIcon} />}
        title={name}
        isChecked={index === this.state.selectedIndex}
        onPress={() => this.emit('onCellPress', index)}
      />
    );
  }

  /**
   * A price that is missing or not a number also fails the comparison with 0 and leaves the button
   * disabled.
   */
  private renderPayButton(priceText: string): ReactNode {
    const { isPaid } = this.state;
    // Without a price nobody knows what would be paid.
    const isPayable = !isPaid && this.props.args.price > 0;
    // The amount comes in already formatted: a price of 100 fen reads 确认支付 ￥1.00.
    const text = isPaid ? '已支付' : `确认支付 ￥${priceText}`;
    return (
      <BottomBar>
        <NButton text={text} disabled={!isPayable} onPress={() => this.emit('onPayPress')} />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { bannerUrl, name, describe, price } = this.props.args;
    // Formatted once, so that the button and the price row cannot show different amounts.
    const priceText = formatFen(price);
    return (
      <Page bottom={this.renderPayButton(priceText)}>
        <Card isPadded style={styles.product}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(bannerUrl)} style={styles.banner} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={2} style={ViewProps.TEXT_NOTE}>
              {describe}
            </Text>
          </View>
        </Card>
        <Card>
          <Row title="价格" right={<Text style={styles.price}>￥{priceText}</Text>} />
        </Card>
        <SectionTitle title="支付方式" />
        <Card>{this.state.payWays.map((payWay, index) => this.renderPayWay(payWay, index))}</Card>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row' },
  banner: { width: 84, height: 84, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', marginLeft: ViewProps.SPACE, gap: ViewProps.SPACE_SMALL },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  price: { ...ViewProps.TEXT_HEADING, color: ViewProps.COLOR_WARNING },
  payIcon: { width: 22, height: 22 },
});
