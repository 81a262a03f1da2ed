/*
 * Draws the page for binding, a Wi-Fi change or an upgrade, choosing what stands on it by the
 * current status and, in a few places, by the action it was opened with. PairingPageView supplies
 * the frame, and the class overrides three of its parts: the header, the input and the row of
 * buttons. Each of them tests the status by itself, so a new status has to be considered in all
 * three. The typed code is the only thing kept beyond the base state: it goes from the input
 * through the state to the confirm button and leaves as an event.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { ViewProps } from '@/framework';
import { BleAction } from '../../protocol/BleAction';
import { PairingStatus } from '../../protocol/PairingStatus';
import { ConfigGifView } from '../../widgets/ConfigGifView';
import { ConfigStatusBanner } from '../../widgets/ConfigStatusBanner';
import type { PairingButtons } from '../../widgets/PairingButtonRow';
import { type PairingPageArgs, type PairingPageState, PairingPageView } from '../../widgets/PairingPageView';
import { PairingProblem } from '../../widgets/PairingProblem';
import { VerifyCodeInput } from '../../widgets/VerifyCodeInput';
import { ConfigGifModel } from './ConfigGifModel';

interface ConfigPairingArgs extends PairingPageArgs {
  title: string;
  /** The model whose pictures are shown. */
  type?: string;
}

interface ConfigPairingState extends PairingPageState {
  /**
   * Lives in the state because the confirm button is drawn from it: each keystroke has to redraw
   * the row, or the button would stay disabled.
   */
  verifyCode: string;
}

/**
 * Shared by the number of boxes, the closing of the keyboard and the confirm button, which have to
 * agree: with 4, "ABC" keeps the button disabled and "ABC9" enables it.
 */
const CODE_LENGTH = 4;

/** Binding a device, changing its Wi-Fi, upgrading it: one page follows them all. */
export class ConfigPairingView extends PairingPageView<ConfigPairingArgs, ConfigPairingState> {
  /**
   * Built once with the instance, so a title that changes in the arguments later doesn't reach the
   * bar from here.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  /**
   * A page opened without a status begins with an empty header and no buttons, as both switches
   * then end in their default.
   */
  override state: ConfigPairingState = {
    currentStatus: this.props.args.currentStatus,
    infos: [],
    verifyCode: '',
  };

  /**
   * Keeps the model that was given when the page was created; the pictures of connecting, success
   * and failure all come from this one object.
   */
  private readonly pictures = new ConfigGifModel(this.props.args.type);

  /**
   * Bluetooth and code both bind. Any other action gets the plain running banner instead of the
   * model's picture.
   */
  private get isBinding(): boolean {
    const { action } = this.props.args;
    return action === ConfigAction.BLE || action === ConfigAction.CODE;
  }

  protected override renderHeader(): ReactNode {
    switch (this.state.currentStatus) {
      case PairingStatus.CODE_INPUT:
        return <ConfigGifView source="icon_config_code_input.png" />;
      case PairingStatus.BLE_UNABLE:
        return <PairingProblem tips={['当前手机未开启蓝牙！', '请先开启后继续配网！']} />;
      case PairingStatus.BLE_PERMISSION_DENY:
        return <PairingProblem tips={['当前手机未授予查找附近的设备权限！', '请先开启后继续配网！']} />;
      case PairingStatus.LOCATION_DISABLE:
        return <PairingProblem tips={['定位服务未开启！', '请在设置中打开定位服务继续配网！']} />;
      case PairingStatus.DEVICE_SCANING:
        return <ConfigGifView source="gif_config_scaning.gif" />;
      case PairingStatus.DEVICE_NOT_FOUND:
        // Only a search that was to bind gets the picture. Any other value of bleAction, also a
        // missing one, gets the line of text.
        if (this.props.args.bleAction !== BleAction.BIND_DEVICE) {
          return <PairingProblem isRed={false} tips={['没有找到设备哦，请重试！']} />;
        }
        return <ConfigGifView source="gif_config_device_not_found.gif" />;
      case PairingStatus.DEVICE_FOUND:
        return <ConfigGifView source="icon_config_found_y1.jpeg" />;
      case PairingStatus.DEVICE_CONNECTING:
      case PairingStatus.DEVICE_PAIRING:
      case PairingStatus.DEVICE_WIFI_SETTING_RUNNING:
      // Four statuses share one look, so the header doesn't change while the work passes from
      // connecting to pairing to Wi-Fi.
      case PairingStatus.DEVICE_UPGRADE:
        if (this.isBinding) return <ConfigGifView source={this.pictures.connectingSource} />;
        return <ConfigStatusBanner status="running" tips={['请勿远离手机和路由器']} />;
      case PairingStatus.DEVICE_WIFI_SETTING_SUCCESS:
        return <ConfigStatusBanner status="success" tips={['操作成功']} />;
      case PairingStatus.DEVICE_WIFI_SETTING_FAIL:
        return <ConfigStatusBanner status="failure" tips={['操作失败']} />;
      case PairingStatus.DEVICE_PAIRED_SUCCESS:
        return <ConfigGifView source={this.pictures.bindSuccessSource} />;
      case PairingStatus.DEVICE_PAIRED_FAIL:
      case PairingStatus.DEVICE_PAIRED_FAIL_ALREAY_BOUND:
        return <ConfigGifView source={this.pictures.bindFailureSource} />;
      case PairingStatus.DEVICE_UPGRADE_SUCCESS:
        return <ConfigStatusBanner status="success" tips={['升级成功']} />;
      case PairingStatus.DEVICE_UPGRADE_FAIL:
        return <ConfigStatusBanner status="failure" tips={['升级失败']} />;
      default:
        return null;
    }
  }

  protected override renderInput(): ReactNode {
    // The input is mounted only while a code is asked for; any other status removes it together
    // with its focus.
    if (this.state.currentStatus !== PairingStatus.CODE_INPUT) return null;
    return (
      <View style={styles.input}>
        <VerifyCodeInput
          length={CODE_LENGTH}
          boxStyle={styles.box}
          boxTextStyle={styles.boxText}
          onTextChange={this.handleCodeChange}
        />
      </View>
    );
  }

  /**
   * An arrow function in a field keeps its "this" when handed over as a callback, and stays the
   * same function from one render to the next.
   */
  private readonly handleCodeChange = (verifyCode: string): void => {
    this.setState({ verifyCode });
    // Tests the argument, as the state may not hold the new text yet right after setState. The
    // fourth character closes the keyboard, which makes room for the button.
    if (verifyCode.length >= CODE_LENGTH) Keyboard.dismiss();
  };

  protected override getButtons(status: PairingStatus | undefined): PairingButtons {
    const isBluetooth = this.props.args.action === ConfigAction.BLE;
    switch (status) {
      case PairingStatus.CODE_INPUT: {
        // Read once for the render, so the button sends the very code by whose length it was
        // enabled.
        const { verifyCode } = this.state;
        return {
          center: {
            title: '确认',
            disabled: verifyCode.length < CODE_LENGTH,
            onPress: () => this.emit('onPressVerifyCode', verifyCode),
          },
        };
      }
      case PairingStatus.BLE_UNABLE:
      case PairingStatus.BLE_PERMISSION_DENY:
      case PairingStatus.LOCATION_DISABLE:
        return { left: this.button('退出配网', 'exitPairing'), right: this.button('重新配网', 'repairing') };
      case PairingStatus.DEVICE_NOT_FOUND:
        return {
          left: this.helpButton('查看帮助', 'DEVICE_UNFOUND_HELP_Y1'),
          right: this.button('重新配网', 'repairing'),
        };
      // Both failures offer the same two ways out. Bluetooth and code differ in the help they open
      // and in the word on the retry, while the event stays "repairing" for both.
      case PairingStatus.DEVICE_PAIRED_FAIL:
      case PairingStatus.DEVICE_PAIRED_FAIL_ALREAY_BOUND:
        return {
          left: this.helpButton('查看帮助', isBluetooth ? 'DEVICE_UNFOUND_HELP_Y1' : 'DEVICE_UNFOUND_VLKK'),
          right: this.button(isBluetooth ? '重新配网' : '重新绑定', 'repairing'),
        };
      case PairingStatus.DEVICE_PAIRED_SUCCESS:
        return {
          left: this.helpButton('查看使用攻略', 'USAGE_GUIDE'),
          right: this.button('开始使用', 'onPressBoundSuccess'),
        };
      case PairingStatus.DEVICE_UPGRADE_SUCCESS:
        return { center: this.button('好的', 'onUpgradeSuccess') };
      // Work that is under way offers nothing to press, and neither does a page without a status.
      default:
        return {};
    }
  }
}

/**
 * G_DP is a global that is called while the module loads, so it has to be defined before the first
 * import of this module.
 */
const styles = StyleSheet.create({
  input: { marginTop: 8 },
  box: { width: G_DP(75), height: G_DP(75), borderRadius: G_DP(8) },
  boxText: { fontSize: 40, lineHeight: 50, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
