/*
 * Draws the upgrade page of one kind of device, from the search over the running upgrade to its
 * result. The header and the buttons are both chosen by the status that PairingPageView keeps in
 * the state, and this class adds no state of its own. Pictures that need a line of text above them
 * are drawn smaller through renderReduced, the others fill the header. Every button drawn here
 * emits "exitPairing", so the page has one way out whatever the outcome.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { PairingStatus } from '../../protocol/PairingStatus';
import { ConfigGifView } from '../../widgets/ConfigGifView';
import { ConfigStatusBanner } from '../../widgets/ConfigStatusBanner';
import type { PairingButtons } from '../../widgets/PairingButtonRow';
import { type PairingPageState, PairingPageView } from '../../widgets/PairingPageView';
import { PairingProblem } from '../../widgets/PairingProblem';
import { HEADER_HEIGHT, HEADER_WIDTH } from '../../widgets/pairingSizes';
import { TipLine } from '../../widgets/TipLine';

/**
 * "as const" keeps the two file names as literal types instead of plain strings.
 */
const RESULT_PICTURES = { success: 'x3_upgrade_success.png', failure: 'x3_upgrade_fail.png' } as const;

/** Leaves room for a line of text above the picture. */
const REDUCED_HEIGHT = HEADER_HEIGHT - 60;
/**
 * The width shrinks in step with the height, so the picture keeps the header's proportions. A
 * header of 400 by 240, say, would give a height of 180 and a width of 180 * 400 / 240 = 300.
 */
const REDUCED_PICTURE = {
  width: (REDUCED_HEIGHT * HEADER_WIDTH) / HEADER_HEIGHT,
  height: REDUCED_HEIGHT,
  marginTop: 10,
  borderRadius: 10,
} as const;

/**
 * The tip and the picture together have to fit where otherwise a picture stands alone, hence the
 * reduced size.
 */
const renderReduced = (tip: string, picture: ImageName): ReactNode => (
  <View style={{ alignItems: 'center' }}>
    <TipLine text={tip} />
    <ConfigGifView source={picture} style={REDUCED_PICTURE} />
  </View>
);

/** Follows the upgrade of an X3. */
export class ConfigX3UpgradeView extends PairingPageView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('固件升级', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  /**
   * Without a status in the arguments the page starts with neither header nor buttons.
   */
  override state: PairingPageState = { currentStatus: this.props.args.currentStatus, infos: [] };

  protected override renderHeader(): ReactNode {
    switch (this.state.currentStatus) {
      case PairingStatus.BLE_UNABLE:
        return <PairingProblem tips={['当前手机未开启蓝牙！', '请先开启后继续！']} />;
      case PairingStatus.BLE_PERMISSION_DENY:
        return <PairingProblem tips={['当前手机未授予查找附近的设备权限！', '请先开启后继续！']} />;
      case PairingStatus.LOCATION_DISABLE:
        return <PairingProblem tips={['定位服务未开启！', '请在设置中打开定位服务继续！']} />;
      case PairingStatus.DEVICE_NOT_FOUND:
        return <PairingProblem tips={['没有找到设备哦，请重试！']} picture="x3_scan_not_found.png" />;
      case PairingStatus.DEVICE_SCANING:
        return <ConfigGifView source="x3_scaning.png" />;
      case PairingStatus.DEVICE_FOUND:
        return <ConfigGifView source="x3_scan_found.png" />;
      case PairingStatus.DEVICE_CONNECTING:
      case PairingStatus.DEVICE_PAIRING:
      case PairingStatus.DEVICE_WIFI_SETTING_RUNNING:
      case PairingStatus.DEVICE_UPGRADE: {
        const { action } = this.props.args;
        // The two binding actions draw nothing during the work. ConfigX3UpgradeController opens
        // the page with BLE_UPGRADE, so there the upgrading picture appears.
        if (action === ConfigAction.BLE || action === ConfigAction.CODE) return null;
        return renderReduced('升级进行中，请勿远离手机和路由器！', 'x3_upgrading.png');
      }
      case PairingStatus.DEVICE_UPGRADE_SUCCESS:
        return <ConfigStatusBanner status="success" pictures={RESULT_PICTURES} />;
      // No upgrade has run in this case, so it gets the picture of a found device and a line of
      // text instead of the success banner.
      case PairingStatus.DEVICE_UPGRADE_IS_NEWER:
        return renderReduced('已经最新版本', 'x3_scan_found.png');
      case PairingStatus.DEVICE_UPGRADE_FAIL:
        return <ConfigStatusBanner status="failure" tips={['升级失败']} pictures={RESULT_PICTURES} />;
      default:
        return null;
    }
  }

  protected override getButtons(status: PairingStatus | undefined): PairingButtons {
    switch (status) {
      case PairingStatus.BLE_UNABLE:
      case PairingStatus.BLE_PERMISSION_DENY:
      case PairingStatus.LOCATION_DISABLE:
      case PairingStatus.DEVICE_NOT_FOUND:
        return { center: this.button('重新配网', 'exitPairing') };
      // Done and nothing to do end alike: the user confirms and leaves.
      case PairingStatus.DEVICE_UPGRADE_SUCCESS:
      case PairingStatus.DEVICE_UPGRADE_IS_NEWER:
        return { center: this.button('好的', 'exitPairing') };
      // While the device is being searched for or upgraded there is nothing to press.
      default:
        return {};
    }
  }
}
