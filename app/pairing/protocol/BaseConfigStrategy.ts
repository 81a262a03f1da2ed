import type { ConfigAction, ConfigNotifyAction, WifiChange } from '@/domain/bluetooth/ConfigAction';
import type { BaseController } from '@/framework';
import type { BabyInfo } from '@/framework/host/records';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import type { Id } from '@/framework/records/Id';
import type { Emitter } from '@/framework/screen/EmitterMixin';
import type { BlePairingInfo } from './BlePairingInfo';
import type { PairingStatus } from './PairingStatus';

/** What the user does on the pairing page. */
export interface PairingEvents {
  onPressRefresh: [];
  onPressInfoItem: [row: BlePairingInfo, index: number];
  onPressVerifyCode: [code: string];
  exitPairing: [];
  repairing: [];
  onJumpWeb: [address: string];
  onPressBoundSuccess: [];
  onUpgradeSuccess: [];
  jumpToSettings: [];
  onWifiSettingResult: [];
}

/** Who gets a new device. */
export interface DeviceOwner {
  /** The baby whose device the new one replaces; without it the device comes in addition. */
  babyId?: Id;
  /** Whose it is then: the child for whom the pairing began. Without one, the child in use when the device is bound. */
  child?: Partial<BabyInfo> | null;
}

export interface PairingArgs extends DeviceOwner {
  action: ConfigAction;
  /** To bind: the home Wi-Fi. Otherwise the network that the device is to change, which only the device reads. */
  wifiInfo?: Record<string, unknown>;
  /** The offer of an upgrade as JSON text. */
  ext?: string;
  codeName?: string;
  /** The model whose pictures are shown. */
  type?: string;
  /** Hears what the device tells of its networks. */
  [ConfigNotifyAction.WifiChanged]?: (change: WifiChange) => void;
}

export interface DeviceBinding extends DeviceOwner {
  code: number | string;
  deviceId?: Id;
}

/** What a run needs of the screen that shows it. */
export interface PairingController extends BaseController<PairingArgs> {
  readonly currentStatus: PairingStatus;
  readonly args: PairingArgs;
  readonly page: Emitter<PairingEvents>;
  /** Draws the run anew; without a status it stays where it is. */
  updatePairingStatus(status?: PairingStatus): void;
  postBindDevice(binding: DeviceBinding): Promise<unknown>;
}

/** One kind of run on the pairing page. The page's controller only knows these calls. */
export abstract class BaseConfigStrategy {
  constructor(protected readonly controller: PairingController) {}

  controllerMount(): void {}
  abstract initPageView(): void;
  /** Starts the run. */
  abstract initPage(): void | Promise<void>;
  /** Adds the rows that a status shows. */
  abstract onUpdatePairingStatus(status: PairingStatus, rows: BlePairingInfo[]): void;
  onReceiveMqttMessage(_message: MqttMessage): void {}
  controllerUnmount(): void {}
}
