/*
 * Shows the account cancellation notice as a web page and holds back the two buttons beneath it
 * until thirty seconds of reading have been counted. The seconds left live in the state: a
 * one-second interval lowers them while the app is in front, and each redraw picks the bottom bar
 * that fits them. Presses leave as events, so the view itself neither signs out nor deletes
 * anything. Mounting starts the interval, a change of the app's state stops or restarts it, and
 * reaching zero or unmounting ends it.
 */
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus, StyleSheet, View } from 'react-native';
import { BasePageView, JumpConsts, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';

interface CancellationArgs {
  /** The user's phone number, masked. */
  handlePhone: string;
  /** Signs the user in on the notice page. */
  getSignIn: () => Promise<string>;
}

interface CancellationEvents {
  onPressLogout: [];
  onPressCancel: [];
}

interface CancellationState {
  /** The seconds of reading that are left. */
  lastTime: number;
}

const READING_SECONDS = 30;

export class AccountCancellationView extends BasePageView<CancellationArgs, CancellationEvents, CancellationState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('注销账号');
  override hasIPhoneXBottom = true;
  override state: CancellationState = { lastTime: READING_SECONDS };

  /**
   * At most one interval is live, because startReading clears the old one before it sets another.
   */
  private timer: ReturnType<typeof setInterval> | undefined;
  /**
   * Subscribed as soon as the view is constructed, so componentWillUnmount has to remove it;
   * otherwise the listener would hold on to a view that has gone.
   */
  private readonly appState = AppState.addEventListener('change', (state) => this.handleAppState(state));

  override componentDidMount(): void {
    this.startReading();
  }

  override componentDidUpdate(): void {
    // State updaters have to stay pure, so the interval is ended here, after the redraw that shows
    // zero, and not in countDown.
    if (this.state.lastTime === 0) this.stopReading();
  }

  override componentWillUnmount(): void {
    this.appState.remove();
    this.stopReading();
  }

  /** Only while the app is in front does anybody read. */
  private handleAppState(state: AppStateStatus): void {
    // The seconds already counted stay in the state, so reading goes on where it stopped; a second
    // that had only begun is counted anew.
    if (state === 'active') this.startReading();
    else this.stopReading();
  }

  private startReading(): void {
    // `active` may come while an interval is running. Without this call its id would be lost, and
    // two intervals would count together.
    this.stopReading();
    // At zero nothing is started again, so coming back to the app leaves the buttons as they are.
    if (this.state.lastTime > 0) this.timer = setInterval(this.countDown, 1000);
  }

  private stopReading(): void {
    clearInterval(this.timer);
  }

  /**
   * An arrow field, because setInterval calls it without `this`.
   */
  private readonly countDown = (): void => {
    this.setState(({ lastTime }) => ({ lastTime: Math.max(0, lastTime - 1) }));
  };

  private renderBottom(): ReactNode {
    const { lastTime } = this.state;
    // Until zero the buttons are not drawn at all, rather than drawn disabled.
    if (lastTime > 0) {
      return (
        <BottomBar>
          <View style={[styles.button, styles.reading]}>
            <Text noFit style={styles.readingText}>
              请仔细阅读（{lastTime}）
            </Text>
          </View>
        </BottomBar>
      );
    }
    return (
      <BottomBar>
        <Button style={[styles.button, styles.leave]} onPress={() => this.emit('onPressLogout')}>
          <Text noFit style={styles.leaveText}>
            申请注销
          </Text>
        </Button>
        <Button style={[styles.button, styles.stay]} onPress={() => this.emit('onPressCancel')}>
          <Text noFit style={styles.stayText}>
            我再想想
          </Text>
        </Button>
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    const { handlePhone, getSignIn } = this.props.args;
    return (
      <Page isFixed bottom={this.renderBottom()}>
        <View style={styles.account}>
          <Text style={ViewProps.TEXT_BODY}>
            注销账号：<Text style={styles.phone}>{handlePhone}</Text>
          </Text>
        </View>
        <WebPage source={{ uri: JumpConsts.ACCOUNT_CANCELLATION_URL }} getSignIn={getSignIn} style={styles.notice} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  account: { paddingVertical: 12, paddingHorizontal: ViewProps.SPACE },
  phone: { fontWeight: 'bold', color: '#ff515f' },
  notice: { flex: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  reading: { backgroundColor: ViewProps.COLOR_SPLIT },
  readingText: { fontSize: 16, color: ViewProps.COLOR_SUBTITLE },
  leave: { borderWidth: 1, borderColor: ViewProps.COLOR_WEAK_TEXT, backgroundColor: ViewProps.BG_COLOR_2 },
  leaveText: { fontSize: 16, color: ViewProps.COLOR_BODY_MINOR },
  stay: { backgroundColor: ViewProps.COLOR_BRAND },
  stayText: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
