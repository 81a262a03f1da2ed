import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { isLost } from '@/framework/http/Failure';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { uptime } from '@/framework/utils/uptime';
import { bindDevice } from '../../api/bindDevice';
import type {
  BaseConfigStrategy,
  DeviceBinding,
  PairingArgs,
  PairingController,
} from '../../protocol/BaseConfigStrategy';
import { BLE_ACTIONS, type BleAction } from '../../protocol/BleAction';
import { BleConfigStrategy } from '../../protocol/BleConfigStrategy';
import type { BlePairingInfo } from '../../protocol/BlePairingInfo';
import { CodeConfigStrategy } from '../../protocol/CodeConfigStrategy';
import { PairingStatus } from '../../protocol/PairingStatus';
import { UpgradeConfigStrategy } from '../../protocol/UpgradeConfigStrategy';
import type { PairingPageView } from '../../widgets/PairingPageView';
import { ConfigPairingView } from './ConfigPairingView';

/** Who still has no answer then may leave: none may ever come. */
const LONGEST_BINDING_MS = 60_000;

/** The page of every run of the pairing entry. What is done with the device is its strategy's matter. */
export class ConfigPairingController extends BaseController<PairingArgs> implements PairingController {
  /** An upgrade is for one device; the others are about a new one, or any that is near. */
  override readonly whenSwitched = this.getParams().action === ConfigAction.BLE_UPGRADE ? 'close' : 'stay';

  static override readonly textParams = ['ext'];
  currentStatus: PairingStatus = PairingStatus.NONE;
  args: PairingArgs = { action: ConfigAction.BLE };
  bleAction: BleAction | 0 = 0;
  page!: PairingPageView;
  private configStrategy: BaseConfigStrategy | undefined;
  /** When the server was asked to bind the device, as long as it hasn't answered. */
  private bindingSince = 0;

  override async controllerMount(params: PairingArgs): Promise<void> {
    this.args = params;
    const strategy = this.createConfigStrategy();
    this.configStrategy = strategy;
    strategy.controllerMount();
    this.page = await this.drawPage();
    strategy.initPageView();
    this.page.on('exitPairing', () => this.exitPairing());
    this.page.on('onPressBoundSuccess', () => this.onPressBoundSuccess());
    this.page.on('onJumpWeb', (address) => void this.onJumpWeb(address));
    this.initPage();
  }

  override controllerUnmount(): void {
    this.configStrategy?.controllerUnmount();
  }

  override onReceiveMqttMessage(message: MqttMessage): void {
    this.configStrategy?.onReceiveMqttMessage(message);
  }

  getTitle(): string {
    const { action } = this.args;
    if (action === ConfigAction.BLE || action === ConfigAction.CODE) return '绑定设备';
    return action === ConfigAction.BLE_UPGRADE ? '固件升级' : '网络设置';
  }

  createConfigStrategy(): BaseConfigStrategy {
    const { action } = this.args;
    if (action === ConfigAction.CODE) return new CodeConfigStrategy(this);
    if (action === ConfigAction.BLE_UPGRADE) return new UpgradeConfigStrategy(this);
    const bleAction = BLE_ACTIONS[action];
    if (!bleAction) throw `BaseConfigStrategy 未知action：${action}`;
    this.bleAction = bleAction;
    return new BleConfigStrategy(this, bleAction);
  }

  protected drawPage(): Promise<PairingPageView> {
    const { action, type } = this.args;
    return this.initPageView(ConfigPairingView, { action, type, title: this.getTitle(), bleAction: this.bleAction });
  }

  initPage(): void {
    void this.configStrategy?.initPage();
  }

  updatePairingStatus(status: PairingStatus = this.currentStatus): void {
    this.currentStatus = status;
    const infos: BlePairingInfo[] = [];
    this.configStrategy?.onUpdatePairingStatus(status, infos);
    this.page.reloadData({ currentStatus: status, infos });
  }

  async postBindDevice(binding: DeviceBinding): Promise<unknown> {
    this.bindingSince = uptime();
    try {
      const answer = await bindDevice(this, binding);
      // The page has been closed all the same: without a restart nobody would see the new device.
      if (!this.controllerIsActive) this.onPressBoundSuccess();
      return answer;
    } catch (failure) {
      // The device may be the baby's all the same, and the old one no longer.
      if (isLost(failure)) VLKNativePlugin.updateBigBabyData();
      throw failure;
    } finally {
      this.bindingSince = 0;
    }
  }

  /** Who goes back from a result wants the device as it is now, not the guide once more. */
  override canLeave(): boolean {
    if (uptime() - this.bindingSince < LONGEST_BINDING_MS) {
      DApplication.showToast('正在绑定设备，请稍候');
    } else if (this.currentStatus === PairingStatus.DEVICE_PAIRED_SUCCESS) {
      this.onPressBoundSuccess();
    } else if (this.currentStatus === PairingStatus.DEVICE_WIFI_SETTING_SUCCESS) {
      this.page.emit('onWifiSettingResult');
    } else if (this.isNetworkUpgrade && this.currentStatus === PairingStatus.DEVICE_UPGRADE_SUCCESS) {
      this.page.emit('onUpgradeSuccess');
    } else {
      return true;
    }
    return false;
  }

  private get isNetworkUpgrade(): boolean {
    return this.args.action === ConfigAction.BLE_UPGRADE;
  }

  /** While the device upgrades, the introduction below would offer to start it once more. */
  override dissmissViewController(): void {
    const { routes } = this.props.navigation.getState();
    const introduction = routes.findLast(({ name }) => name === 'ConfigIntro');
    const isUpgrading = this.isNetworkUpgrade && this.currentStatus === PairingStatus.DEVICE_UPGRADE;
    if (this.controllerIsActive && isUpgrading && introduction) this.closeFrom(introduction.key);
    else super.dissmissViewController();
  }

  exitPairing(): void {
    this.dissmissViewController();
  }

  /** The restarted app loads everything for the new device. */
  onPressBoundSuccess(): void {
    VLKNativePlugin.restartApp(true);
  }

  async onJumpWeb(address: string): Promise<void> {
    const code = DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE;
    await DJumpManager.doJump({ code, params: { linkUrl: address } }, this);
  }
}
