/*
 * Shows the boxes for the code and a button for another code, which stays shut for sixty seconds
 * after each request. The state is either waiting with some seconds left or ready, and the button
 * and the text beside the number are both drawn from it. The controller restarts the wait through
 * onPressSendCode and ends it early through stopTimeBtnDisable. The time left is worked out from a
 * fixed end, not by counting ticks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { uptime } from '@/framework/utils/uptime';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import { SmsCodeInput } from './SmsCodeInput';

interface VerifyArgs {
  /** Masked. */
  phoneNumber: string;
}

interface VerifyEvents {
  completeCode: [code: string];
  reSendCode: [];
}

interface VerifyState {
  /** The seconds until the user may ask for another code. */
  lastCount: number;
  codeBtnEnabled: boolean;
}

const SECONDS_BETWEEN_CODES = 60;
const WAITING: VerifyState = { lastCount: SECONDS_BETWEEN_CODES, codeBtnEnabled: false };
const READY: VerifyState = { lastCount: 0, codeBtnEnabled: true };

export class AccountVerifyView extends BasePageView<VerifyArgs, VerifyEvents, VerifyState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('请输入验证码', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  /**
   * The first code is asked for as the page opens, so it starts with the button shut.
   */
  override state = WAITING;

  private timer: ReturnType<typeof setInterval> | undefined;
  /**
   * When the wait ends, in milliseconds on the scale of uptime.
   */
  private readyAt = 0;

  override componentDidMount(): void {
    this.startWaiting();
  }

  /**
   * Both ways to get ready, a finished countdown and a failed request, end the timer here. If it
   * ran on after a failure at 40 seconds left, the next tick would shut the button again.
   */
  override componentDidUpdate(): void {
    if (this.state.codeBtnEnabled) clearInterval(this.timer);
  }

  override componentWillUnmount(): void {
    clearInterval(this.timer);
  }

  private startWaiting(): void {
    // A timer from an earlier wait must go first, or two would run and only the newer could still
    // be cleared.
    clearInterval(this.timer);
    this.readyAt = uptime() + SECONDS_BETWEEN_CODES * 1000;
    this.timer = setInterval(this.countDown, 1000);
  }

  /** A code is on its way: the next one has to wait. */
  onPressSendCode(): void {
    // Shows 60 at once, as the first tick comes a whole second later.
    this.setState(WAITING);
    this.startWaiting();
  }

  /** No code is on its way: the user may ask again at once. */
  stopTimeBtnDisable(): void {
    this.setState(READY);
  }

  /** By the clock: in the background the timer stands still, while the user looks for the code there. */
  private readonly countDown = (): void => {
    // Rounded up, so that the last part of a second still counts: 58,200 ms left show 59, 300 ms
    // show 1, and at 0 or below the button opens.
    const lastCount = Math.ceil((this.readyAt - uptime()) / 1000);
    this.setState(lastCount > 0 ? { ...WAITING, lastCount } : READY);
  };

  override renderChildren(): ReactNode {
    const { lastCount, codeBtnEnabled } = this.state;
    return (
      <Page>
        <SmsCodeInput completeCode={(code) => this.emit('completeCode', code)} />
        <View style={styles.line}>
          <Text style={ViewProps.TEXT_NOTE}>
            已发送至手机{this.props.args.phoneNumber}
            {'  '}
            {lastCount > 0 && `${lastCount}秒后`}
          </Text>
          <Button
            disabled={!codeBtnEnabled}
            disabledOpacity={1}
            accessibilityLabel="重新发送"
            style={styles.send}
            onPress={() => this.emit('reSendCode')}
          >
            <Text style={[ViewProps.TEXT_NOTE, codeBtnEnabled && styles.enabled]}>重新发送</Text>
          </Button>
        </View>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', margin: ViewProps.SPACE },
  send: { height: 40, justifyContent: 'center' },
  enabled: { fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
