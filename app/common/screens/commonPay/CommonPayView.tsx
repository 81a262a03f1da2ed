import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { BottomButton } from '@/widgets/common/BottomButton';
import { formatFen } from '../../records/money';

export interface PayWay {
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
  selectedIndex: number;
  isPaid: boolean;
}

export class CommonPayView extends BasePageView<CommonPayArgs, CommonPayEvents, CommonPayState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('购买');
  override hasIPhoneXBottom = true;
  override state: CommonPayState = { payWays: [], selectedIndex: 0, isPaid: false };

  refreshPayType(payWays: PayWay[], selectedIndex: number): void {
    this.setState({ payWays, selectedIndex });
  }

  refreshPayStateSuccess(): void {
    this.setState({ isPaid: true });
  }

  private renderPayWay({ type, name, icon }: PayWay, index: number): ReactNode {
    const isSelected = index === this.state.selectedIndex;
    return (
      <Button
        key={type}
        accessibilityRole="radio"
        accessibilityLabel={name}
        accessibilityState={{ checked: isSelected }}
        style={styles.row}
        onPress={() => this.emit('onCellPress', index)}
      >
        <ImageView source={G_IMAGE(icon)} style={styles.payIcon} />
        <Text numberOfLines={1} style={[styles.label, styles.payName]}>
          {name}
        </Text>
        <ImageView
          source={G_IMAGE(isSelected ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
          style={styles.mark}
        />
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    const { bannerUrl, name, describe, price } = this.props.args;
    const { payWays, isPaid } = this.state;
    const priceText = formatFen(price);
    return (
      <View style={ViewProps.CONTAINER_NORMAL_STYLE}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={[styles.card, styles.product]}>
            <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(bannerUrl)} style={styles.banner} />
            <View style={styles.texts}>
              <Text numberOfLines={2} style={styles.name}>
                {name}
              </Text>
              <Text numberOfLines={2} style={styles.describe}>
                {describe}
              </Text>
            </View>
          </View>
          <View style={[styles.card, styles.row]}>
            <Text style={styles.label}>价格</Text>
            <Text style={styles.price}>￥{priceText}</Text>
          </View>
          <View style={styles.card}>
            <Text accessibilityRole="header" style={styles.header}>
              支付方式
            </Text>
            {payWays.map((payWay, index) => this.renderPayWay(payWay, index))}
          </View>
        </ScrollView>
        <BottomButton
          text={isPaid ? '已支付' : `确认支付 ￥${priceText}`}
          disabled={isPaid}
          onPress={() => this.emit('onPayPress')}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { padding: 15, gap: 12 },
  card: { paddingHorizontal: 15, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  product: { flexDirection: 'row', paddingVertical: 15 },
  banner: { width: 84, height: 84, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', marginLeft: 14, gap: 8 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  describe: { fontSize: 12, lineHeight: 18, color: ViewProps.COLOR_SUBTITLE },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 54 },
  label: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  price: { fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_WARNING },
  header: { paddingTop: 15, fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  payIcon: { width: 22, height: 22 },
  payName: { flex: 1, marginHorizontal: 10 },
  mark: { width: 17, height: 17 },
});
