import { Component, type ReactNode } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, StyleSheet, View } from 'react-native';
import { type BaseController, DJumpManager, HWContext, Text, ViewProps } from '@/framework';
import { JumpConsts } from '@/framework/jumps/JumpConsts';
import { Button } from '../basic/Button';
import { NButton } from '../basic/NButton';
import { DialogCloseButton } from './DialogCloseButton';
import { DialogScroll } from './DialogScroll';

export interface PayConfirmLayout {
  /** The card in the window. */
  container: LayoutRectangle;
  /** The confirm button in the card, with the gap of 50 above it. */
  payButton: LayoutRectangle;
}

interface PayConfirmViewProps {
  /** Opens the page with further notes. */
  controller?: BaseController;
  /** Lines, or one text with tags when `isHtmlText`. */
  tips?: readonly string[] | string;
  isHtmlText?: boolean;
  /** The user may confirm at once. */
  noLastTime?: boolean;
  onFinished?: () => void;
  onClosePress?: () => void;
  onLayout?: (layout: PayConfirmLayout) => void;
}

const SECONDS_TO_READ = 3;
/** Title, buttons and the close button under the card. */
const HEIGHT_BESIDE_TIPS = 390;

/** What to know before paying. It can only be confirmed after there was time to read it. */
export class PayConfirmView extends Component<PayConfirmViewProps, { lastTime: number }> {
  static override contextType = HWContext;

  override state = { lastTime: this.props.noLastTime ? 0 : SECONDS_TO_READ };

  private timer: ReturnType<typeof setInterval> | undefined;
  private readonly layout: Partial<PayConfirmLayout> = {};

  override componentDidMount(): void {
    this.timer = setInterval(() => {
      if (this.state.lastTime > 0) this.setState(({ lastTime }) => ({ lastTime: Math.max(0, lastTime - 1) }));
      else clearInterval(this.timer);
    }, 1000);
  }

  override componentWillUnmount(): void {
    clearInterval(this.timer);
  }

  private readonly reportLayout =
    (part: keyof PayConfirmLayout) =>
    ({ nativeEvent }: LayoutChangeEvent): void => {
      this.layout[part] = nativeEvent.layout;
      const { container, payButton } = this.layout;
      if (container && payButton) this.props.onLayout?.({ container, payButton });
    };

  private readonly handleMorePress = (): void => {
    const { controller } = this.props;
    if (!controller) return;
    const params = { title: '付款注意事项', linkUrl: JumpConsts.PAY_CONFIRM_URL };
    controller.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  };

  private renderTips(): ReactNode {
    const { tips = [], isHtmlText = false } = this.props;
    if (isHtmlText) {
      // Most notes are plain lines, which don't need the parser.
      const { HtmlText } = require('../media/HtmlText') as typeof import('../media/HtmlText');
      return <HtmlText htmlText={[tips].flat().join('')} />;
    }
    return [tips].flat().map((line, index) => (
      <Text key={index} style={styles.line}>
        {line}
      </Text>
    ));
  }

  override render(): ReactNode {
    const { lastTime } = this.state;
    return (
      <View style={styles.dialog}>
        <View style={[styles.card, { width: G_PD_WIDTH(282) }]} onLayout={this.reportLayout('container')}>
          <Text accessibilityRole="header" style={styles.title}>
            温馨提示
          </Text>
          <DialogScroll style={[styles.tips, { maxHeight: G_WIN_HEIGHT - HEIGHT_BESIDE_TIPS }]}>
            {this.renderTips()}
          </DialogScroll>
          <View style={styles.payButton} onLayout={this.reportLayout('payButton')}>
            <NButton
              text={`我已确认 (${lastTime})`}
              disabled={lastTime > 0}
              style={{ width: G_PD_WIDTH(250), height: 45 }}
              onPress={this.props.onFinished}
            />
          </View>
          <Button style={styles.more} onPress={this.handleMorePress}>
            <Text style={styles.moreText}>了解更多注意事项</Text>
          </Button>
        </View>
        <DialogCloseButton icon="group_item_delete.png" onPress={this.props.onClosePress} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Fills the window, so that the card's place in it is its place in the window.
  dialog: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { paddingHorizontal: 20, paddingBottom: 20, borderRadius: 10, backgroundColor: ViewProps.BG_COLOR_2 },
  title: {
    marginTop: 25,
    marginBottom: 16,
    textAlign: 'center',
    fontSize: 20,
    fontWeight: 'bold',
    color: ViewProps.COLOR_TITLE,
  },
  tips: { flexGrow: 0 },
  line: { marginTop: 5, fontSize: 14, lineHeight: 22, color: ViewProps.COLOR_TITLE },
  payButton: { paddingTop: 50, alignSelf: 'center' },
  more: { marginTop: 11, height: 20, alignSelf: 'center', justifyContent: 'center' },
  moreText: { fontSize: 13, color: ViewProps.COLOR_MAIN },
});
