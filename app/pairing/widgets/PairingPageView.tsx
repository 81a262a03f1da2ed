/*
 * Lays out a pairing page from its state and reports presses as events, without changing the state
 * itself. Subclasses supply the header, the buttons and, if needed, an input. The current status
 * then selects the subheader, the buttons and whether the screen stays awake, while `infos` fills
 * the list. For Wi-Fi actions, the buttons defined here are laid over those of the subclass.
 */
import { createRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { Consts, Text, ViewProps } from '@/framework';
import { StayAwake } from '@/framework/screen/StayAwake';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { Page } from '@/widgets/basic/Page';
import { Dotted } from '@/widgets/common/Dotted';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { PairingEvents } from '../protocol/BaseConfigStrategy';
import { type BleAction, isWifiAction } from '../protocol/BleAction';
import type { BlePairingInfo } from '../protocol/BlePairingInfo';
import { isRunning, PairingStatus, showsProgress } from '../protocol/PairingStatus';
import { type PairingButton, PairingButtonRow, type PairingButtons } from './PairingButtonRow';
import { PairingRow } from './PairingRow';
import { HEADER_HEIGHT, HEADER_WIDTH } from './pairingSizes';

export interface PairingPageArgs {
  /**
   * Not read by this class, which decides about the Wi-Fi buttons by `bleAction` alone.
   */
  action: ConfigAction;
  /** 0 for a run without Bluetooth. */
  bleAction: BleAction | 0;
  currentStatus?: PairingStatus;
}

/**
 * Without a status the page shows the device list with its refresh button and does not keep the
 * screen awake.
 */
export interface PairingPageState {
  currentStatus?: PairingStatus;
  infos: BlePairingInfo[];
}

/**
 * Names of the events that carry no arguments. The mapped type turns each other name into `never`,
 * which vanishes from the union, so `button` cannot be given `onJumpWeb`, whose address it would
 * not pass on.
 */
type PlainEvent = { [Name in keyof PairingEvents]: PairingEvents[Name] extends [] ? Name : never }[keyof PairingEvents];

/** A page that follows a run: picture, rows and buttons all come from the run's status. */
export abstract class PairingPageView<
  Args extends PairingPageArgs = PairingPageArgs,
  State extends PairingPageState = PairingPageState,
> extends StatePageView<Args, PairingEvents, State> {
  private readonly list = createRef<ScrollViewInstance>();

  protected abstract renderHeader(): ReactNode;
  /**
   * Also called before there is a status, so implementations must cope with `undefined`.
   */
  protected abstract getButtons(status: PairingStatus | undefined): PairingButtons;

  /**
   * Returning null means no input, which also makes the page fixed. It can run twice in one
   * render, so an override should have no side effects.
   */
  protected renderInput(): ReactNode {
    return null;
  }

  /**
   * An arrow field keeps `this` bound when the list calls it. It runs on changes of content and of
   * layout, so the newest row stays in view; with one row or none it does nothing.
   */
  private readonly scrollToEnd = (): void => {
    if (this.state.infos.length > 1) this.list.current?.scrollToEnd();
  };

  protected button(title: string, event: PlainEvent): PairingButton {
    return { title, onPress: () => this.emit(event) };
  }

  protected helpButton(title: string, page: keyof typeof Consts.NET_CONFIG_URL): PairingButton {
    return { title, onPress: () => this.emit('onJumpWeb', Consts.NET_CONFIG_URL[page]) };
  }

  /** Changes of a device's Wi-Fi end where they began, at the list of its networks. */
  private getWifiButtons(status: PairingStatus | undefined): PairingButtons {
    const retry = this.button('重试', 'onWifiSettingResult');
    switch (status) {
      case PairingStatus.BLE_UNABLE:
      case PairingStatus.BLE_PERMISSION_DENY:
      case PairingStatus.LOCATION_DISABLE:
        // The explicit `undefined` matters: when spread over the subclass's buttons it removes
        // their `center`, whereas a missing key would leave it in place.
        return { left: this.button('去开启', 'jumpToSettings'), right: retry, center: undefined };
      case PairingStatus.DEVICE_NOT_FOUND:
        return { right: retry, center: undefined };
      case PairingStatus.DEVICE_WIFI_SETTING_FAIL:
        return { left: this.helpButton('查看帮助', 'WIFI_SETTINGS_Y1'), right: retry };
      case PairingStatus.DEVICE_WIFI_SETTING_SUCCESS:
        return { left: undefined, right: undefined, center: this.button('完成', 'onWifiSettingResult') };
      default:
        // An empty object overrides nothing, so for these statuses the subclass's buttons stand.
        return {};
    }
  }

  private renderSubHeader(): ReactNode {
    const { currentStatus } = this.state;
    // Checked before progress, so an input keeps its own title. If the status asks for a code but
    // there is no input, the later cases decide.
    if (currentStatus === PairingStatus.CODE_INPUT && this.renderInput())
      return <GroupHeader title="输入配对码" style={styles.title} />;
    // Compared with `undefined`, not tested for truth, so a status with the value 0 would count
    // too.
    if (currentStatus !== undefined && showsProgress(currentStatus))
      return <GroupHeader title="进度" style={styles.title} />;
    const refresh = (
      <Button style={styles.refresh} onPress={() => this.emit('onPressRefresh')}>
        <Image source={G_IMAGE('icon_config_refresh.png') as number} style={styles.refreshIcon} />
        <Text style={styles.refreshText}>刷新</Text>
      </Button>
    );
    return <GroupHeader title="可用设备" style={styles.title} component={refresh} />;
  }

  override renderChildren(): ReactNode {
    const { currentStatus, infos } = this.state;
    // On small phones the keyboard leaves no room for both the picture and the input.
    const input = this.renderInput();
    // The order decides: later keys win. If the subclass gives `center` and the status is
    // BLE_UNABLE, the result is `left` and `right` only. For other actions `false` is spread,
    // which adds nothing.
    const buttons = {
      ...this.getButtons(currentStatus),
      ...(isWifiAction(this.props.args.bleAction) && this.getWifiButtons(currentStatus)),
    };
    return (
      <Page isFixed={input === null} bottom={<PairingButtonRow {...buttons} />}>
        {currentStatus !== undefined && isRunning(currentStatus) && <StayAwake />}
        <View style={styles.content}>
          <View style={styles.header}>{this.renderHeader()}</View>
          <Dotted unitWidth={4} color="#BDBDBD" style={styles.line} />
          <View style={styles.subHeader}>{this.renderSubHeader()}</View>
          {input}
          <ScrollView
            ref={this.list}
            style={styles.list}
            contentContainerStyle={styles.rows}
            onContentSizeChange={this.scrollToEnd}
            onLayout={this.scrollToEnd}
          >
            {infos.map((info, index) => (
              <PairingRow key={index} info={info} onPress={() => this.emit('onPressInfoItem', info, index)} />
            ))}
          </ScrollView>
        </View>
      </Page>
    );
  }
}

/**
 * The header has a fixed size and clips its picture to the rounded corners; the list takes the
 * height that remains.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1, paddingTop: G_DP(15), paddingHorizontal: G_DP(15) },
  header: {
    width: HEADER_WIDTH,
    height: HEADER_HEIGHT,
    borderRadius: G_DP(12),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { width: HEADER_WIDTH, height: 1, marginTop: G_DP(24) },
  title: { backgroundColor: 'transparent' },
  subHeader: { marginTop: G_DP(13) },
  list: { flex: 1, width: HEADER_WIDTH, marginTop: G_DP(5) },
  rows: { paddingBottom: 12 },
  refresh: { flexDirection: 'row', alignItems: 'center', height: 40, paddingLeft: 12 },
  refreshIcon: { width: G_DP(16), height: G_DP(16) },
  refreshText: { ...ViewProps.TEXT_BODY, marginLeft: 4 },
});
