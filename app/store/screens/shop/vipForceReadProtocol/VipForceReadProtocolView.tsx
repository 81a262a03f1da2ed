/*
 * Shows a web page with one button below it, which opens under two conditions: the seconds sent by
 * the controller have run out, and the script in the page has reported its end. They may come in
 * either order, as each sets only its own part of the state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { REACHED_END, reportEndScript } from '@/domain/articles/reportEndScript';
import { BasePageView, ViewProps } from '@/framework';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';

interface ProtocolState {
  seconds: number;
  isReadToEnd: boolean;
}

export class VipForceReadProtocolView extends BasePageView<object, { onPressOK: [] }, ProtocolState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('会员服务协议');
  override hasIPhoneXBottom = true;
  /**
   * Starts at 1 and not 0, so the wait isn't over before the controller's first number, which is
   * 9: it counts down from 10 once before it sends.
   */
  override state: ProtocolState = { seconds: 1, isReadToEnd: false };

  refreshSeconds(seconds: number): void {
    this.setState({ seconds });
  }

  private renderButton(): ReactNode {
    const { seconds, isReadToEnd } = this.state;
    const isReady = seconds <= 0 && isReadToEnd;
    // With 3 seconds left the countdown shows even if the end was reached; at 0 without the end,
    // the hint asks to scroll.
    const hint = seconds > 0 ? `请仔细阅读（${seconds}）` : '请滑动阅读全部内容';
    return (
      <BottomBar>
        <NButton text={isReady ? '确认支付' : hint} disabled={!isReady} onPress={() => this.emit('onPressOK')} />
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed bottom={this.renderButton()}>
        <WebPage
          source={{ uri: WEB_PAGES.membershipAgreement }}
          style={styles.agreement}
          script={reportEndScript}
          onReport={(text) => {
            // Nothing sets it back, so scrolling up again leaves the button open.
            if (text === REACHED_END) this.setState({ isReadToEnd: true });
          }}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({ agreement: { flex: 1 } });
