import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';

/**
 * Tells when the end of the page has come into sight. What fits into the window is seen without scrolling, and a page can
 * grow while its pictures load.
 */
const END_SCRIPT = `(function () {
  function report() {
    var page = document.documentElement;
    var top = window.pageYOffset || page.scrollTop;
    var visible = window.innerHeight || page.clientHeight;
    var isEnd = top + visible >= page.scrollHeight - 100;
    window.ReactNativeWebView.postMessage(isEnd ? 'bottom' : 'not_bottom');
  }
  function begin() {
    report();
    window.addEventListener('scroll', report);
    window.addEventListener('resize', report);
  }
  if (document.readyState === 'complete') begin();
  else window.addEventListener('load', begin);
})(); true;`;

interface ProtocolState {
  seconds: number;
  isReadToEnd: boolean;
}

export class VipForceReadProtocolView extends BasePageView<object, { onPressOK: [] }, ProtocolState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('会员服务协议');
  override hasIPhoneXBottom = true;
  override state: ProtocolState = { seconds: 1, isReadToEnd: false };

  refreshSeconds(seconds: number): void {
    this.setState({ seconds });
  }

  private renderButton(): ReactNode {
    const { seconds, isReadToEnd } = this.state;
    const isReady = seconds <= 0 && isReadToEnd;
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
          script={END_SCRIPT}
          onReport={(text) => {
            if (text === 'bottom') this.setState({ isReadToEnd: true });
          }}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({ agreement: { flex: 1 } });
