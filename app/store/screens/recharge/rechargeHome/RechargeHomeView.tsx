/*
 * Draws the balance, the grid of coin offers, the rules and the pay button. The controller pushes
 * loaded options in through `refreshView`; everything drawn is then derived from the state.
 * Presses go back as events, and only the selection is changed here directly. The selection is a
 * position in the list, so it has to be worked out anew whenever the list is replaced.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatYuan, inYuan } from '@/domain/coins/money';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PriceLine } from '@/widgets/basic/PriceLine';
import { RichText } from '@/widgets/media/RichText';
import type { RechargeOption, RechargeOptions } from '../../../api/CoinApi';
import { TutorialLine } from '../../../widgets/TutorialLine';

interface RechargeHomeEvents {
  onEnterPress: [option: RechargeOption];
  onItemChange: [option: RechargeOption];
  onCoursePress: [];
  onReloadPress: [];
}

interface RechargeHomeState {
  options: Loaded<RechargeOptions>;
  /** The app store takes the payment, and has rules of its own. */
  isAppStore: boolean;
  /**
   * An index into the current `services`, not an id. It means nothing without the list it was set
   * for.
   */
  selecteIndex: number;
}

/**
 * These end at number 3 because `renderRules` adds the fourth itself, as a line with a link.
 */
const STORE_RULES = [
  '1、虚拟商品必须使用苹果系统充值购买，充值金额不可自定义；',
  '2、充值成功后，到账可能有一定的延迟，请耐心等候；',
  '3、Vel币充值成功后无法退款、提现或转增他人；',
];

export class RechargeHomeView extends BasePageView<object, RechargeHomeEvents, RechargeHomeState> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('Vel币充值'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * Until the first `refreshView`, `isAppStore` is false and the list is empty, so there is
   * neither a store rule nor a pay button.
   */
  override state: RechargeHomeState = { options: { status: 'loading' }, isAppStore: false, selecteIndex: 0 };

  /** What was chosen stays chosen, wherever it stands among new offers. */
  refreshView(options: Loaded<RechargeOptions>, isAppStore: boolean): void {
    // Has to be read before `setState`, while `services` still gives the old list.
    const chosen = this.services[this.state.selecteIndex];
    // With offers 11, 12, 13 and index 2 chosen, a new list 13, 11 gives place 0, so 13 stays
    // chosen. If 13 is gone, `findIndex` gives -1, which `Math.max` turns into 0, the first offer.
    // Without any list the place is 0 as well.
    const place = options.value?.services?.findIndex(({ uid }) => isSameId(uid, chosen?.uid)) ?? 0;
    this.setState({ options, isAppStore, selecteIndex: Math.max(0, place) });
  }

  /**
   * An empty list stands in while nothing is loaded, so callers can map or index it without
   * checks, but an indexed entry may be undefined.
   */
  private get services(): RechargeOption[] {
    return this.state.options.value?.services ?? [];
  }

  /**
   * The balance comes with the offers and reads 0 until they are there. It is held to one line and
   * shrinks to fit, so that a long number isn't cut off.
   */
  private renderBalance(): ReactNode {
    return (
      <View style={styles.balance}>
        <ImageView source={G_IMAGE('coin_recharge.png')} resizeMode="stretch" style={StyleSheet.absoluteFill} />
        <View style={styles.balanceLine}>
          <Text style={styles.balanceLabel}>Vel币余额</Text>
          <Button
            accessibilityLabel="充值记录"
            style={styles.records}
            // The bar has no button of its own: this one is at its place.
            onPress={() => this.emit('navRightButtonPress')}
          >
            <Text style={styles.recordsText}>充值记录</Text>
            <ImageView source={G_IMAGE('icon_right_2.png')} style={styles.arrow} />
          </Button>
        </View>
        <Text noFit numberOfLines={1} adjustsFontSizeToFit style={styles.points}>
          {this.state.options.value?.pointsAmount ?? 0}
        </Text>
      </View>
    );
  }

  /**
   * An arrow function in a field, because `map` calls it without `this`. It reads the selection
   * from the state on each render, so a press redraws both the old and the new choice.
   */
  private readonly renderOption = (option: RechargeOption, index: number): ReactNode => {
    const { name, price, originPrice, attr } = option;
    const isSelected = index === this.state.selecteIndex;
    // The mark moves at once, without waiting for the controller, which gets the event for
    // tracking. Nothing is paid or loaded by choosing.
    const select = () => {
      this.setState({ selecteIndex: index });
      this.emit('onItemChange', option);
    };
    // The tag is a sibling of the button rather than its child, and lies over the button's upper
    // edge. With `pointerEvents` set to none, a touch on the tag still reaches the offer beneath.
    // An offer without a uid falls back to its index as key.
    return (
      <View key={option.uid ?? index} style={styles.place}>
        <Button
          role="radio"
          aria-checked={isSelected}
          accessibilityLabel={`${name ?? ''}，${inYuan(price ?? 0)}`}
          pressInOpacity={1}
          style={[styles.option, isSelected && styles.selected]}
          onPress={select}
        >
          <Text noFit numberOfLines={1} style={[styles.name, isSelected && styles.bold]}>
            {name}
          </Text>
          <PriceLine
            price={price ?? 0}
            originPrice={originPrice ?? 0}
            format={inYuan}
            style={styles.price}
            textStyle={[styles.priceText, isSelected && styles.bold]}
          />
        </Button>
        {attr?.tag ? (
          <View pointerEvents="none" style={styles.tag}>
            <Text noFit numberOfLines={1} style={styles.tagText}>
              {attr.tag}
            </Text>
          </View>
        ) : null}
      </View>
    );
  };

  /**
   * Outside the app store the rules are the server's own text, taken from the first offer
   * whichever one is chosen. For the app store they are the fixed lines above plus the tutorial
   * link.
   */
  private renderRules(): ReactNode {
    if (!this.state.isAppStore) return <RichText html={this.services[0]?.describe} style={styles.rules} />;
    return (
      <View style={styles.rules}>
        {STORE_RULES.map((rule) => (
          <Text key={rule} style={styles.rule}>
            {rule}
          </Text>
        ))}
        <TutorialLine
          lead="4、查阅"
          link="《App Store 绑定支付宝/微信支付教程》"
          onPress={() => this.emit('onCoursePress')}
        />
      </View>
    );
  }

  /**
   * Pays for the offer at the selected index, handing the whole option to the controller, which
   * later compares its price with the fresh order. A missing price or a price of 0 leaves the bar
   * out altogether.
   */
  private renderButton(): ReactNode {
    const option = this.services[this.state.selecteIndex];
    if (!option?.price) return null;
    return (
      <BottomBar>
        <NButton text={`确认支付  ￥${formatYuan(option.price)}`} onPress={() => this.emit('onEnterPress', option)} />
      </BottomBar>
    );
  }

  /**
   * The page gets the loading status and offers a reload. The content is built in every status,
   * which is why each part above copes with missing options.
   */
  override renderChildren(): ReactNode {
    return (
      <Page
        status={this.state.options.status}
        bottom={this.renderButton()}
        style={styles.page}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {this.renderBalance()}
        <View style={styles.options}>{this.services.map(this.renderOption)}</View>
        {this.renderRules()}
      </Page>
    );
  }
}

/**
 * Three offers fit in a line: the 60 taken from the window width is two paddings and two gaps of
 * 15 each. A width of 375 gives places of 105. Changing the gap or padding in `options` means
 * changing that 60 too. The tag's radius of 9 is half its height of 18, which rounds its ends,
 * except for the square corner at the bottom left.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  balance: {
    minHeight: 130,
    margin: ViewProps.SPACE,
    padding: 20,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
  },
  balanceLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  balanceLabel: { fontSize: 14, color: '#fff' },
  records: { flexDirection: 'row', alignItems: 'center' },
  recordsText: { fontSize: 13, color: '#fff' },
  arrow: { width: 12, height: 12 },
  points: { marginTop: 12, fontSize: 40, lineHeight: 50, fontWeight: '600', color: '#fff' },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 15, paddingHorizontal: 15 },
  place: { width: (G_WIN_WIDTH - 60) / 3 },
  // As high as the others in its line, whose prices may need two lines on small phones.
  option: {
    flexGrow: 1,
    minHeight: 75,
    paddingVertical: 12,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: ViewProps.CORNER_SMALL,
    borderColor: ViewProps.COLOR_RECHARGE_BORDER,
  },
  selected: { borderColor: ViewProps.COLOR_MAIN, backgroundColor: ViewProps.COLOR_LETTER_DATABG },
  name: { ...ViewProps.TEXT_TITLE, fontSize: 15 },
  price: { justifyContent: 'center', columnGap: 4 },
  priceText: { fontSize: 13, fontWeight: 'normal', color: ViewProps.COLOR_BODY },
  bold: { fontWeight: 'bold' },
  tag: {
    position: 'absolute',
    top: -8,
    left: 0,
    maxWidth: '100%',
    height: 18,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 9,
    borderBottomLeftRadius: 0,
    backgroundColor: ViewProps.COLOR_WARNING,
  },
  tagText: { fontSize: 10, color: '#fff' },
  rules: { margin: ViewProps.SPACE, marginTop: 24 },
  rule: { ...ViewProps.TEXT_NOTE, marginBottom: 4 },
});
