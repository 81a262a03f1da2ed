import { BleBridge } from '@/domain/bluetooth/BleBridge';
import { ConfigNotifyAction, ConfigWifiChangedEvent, type WifiChange } from '@/domain/bluetooth/ConfigAction';
import { failureText } from '@/framework';
import type { BlePacket } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { findBound, isDoubtful } from '../api/bindDevice';
import { pairingSettings } from '../settings';
import type { PairingController } from './BaseConfigStrategy';
import { BleAction } from './BleAction';
import { BleCommand } from './BleCommand';
import { BleDeviceStrategy } from './BleDeviceStrategy';
import { BlePairingStep } from './BlePairingStep';
import type { DevicePacket } from './DevicePacket';
import { PairingStatus } from './PairingStatus';
import { PairingStepLog } from './PairingStepLog';

const ALREADY_BOUND_CODE = 10020;
const ALREADY_BOUND_STATE = 9;
const ALREADY_BOUND_TEXT =
  '该设备已被绑定！\n1、换绑家庭或宝宝，请在绑定账号的APP上先进行解绑后重新绑定！\n2、可申请加入该设备家庭！';

const { STATUS_NORMAL, STATUS_SUCCESS, STATUS_FAIL } = PairingStepLog;

/** What the device's states tell the user. Those with a failure end the run. */
const DEVICE_STATES: Record<number, { id?: number; text?: string; status: number }> = {
  1: { id: PairingStepLog.ID_VERIFY_RESULT, status: STATUS_SUCCESS },
  2: { id: PairingStepLog.ID_DEVICE_CONNECT_WIFI, status: STATUS_NORMAL },
  3: { id: PairingStepLog.ID_DEVICE_CONNECT_WIFI, status: STATUS_SUCCESS },
  4: { id: PairingStepLog.ID_DEVICE_GET_CODE, status: STATUS_NORMAL },
  5: { id: PairingStepLog.ID_DEVICE_GET_CODE, status: STATUS_SUCCESS },
  6: { id: PairingStepLog.ID_DEVICE_CONNECT_WIFI, status: STATUS_FAIL },
  7: { id: PairingStepLog.ID_DEVICE_GET_CODE, status: STATUS_FAIL },
  8: { id: PairingStepLog.ID_VERIFY_RESULT, status: STATUS_FAIL },
  [ALREADY_BOUND_STATE]: { text: ALREADY_BOUND_TEXT, status: STATUS_FAIL },
};

const saysBound = ({ cmd, fields, state }: DevicePacket): boolean =>
  (cmd === BleCommand.REPLY_DEVICE_DETAIL && fields.code === ALREADY_BOUND_CODE) ||
  (cmd === BleCommand.REPLY_DEVICE_STATUS && state === ALREADY_BOUND_STATE);

interface BindCommand {
  logId: number;
  /** Without this command the device can't go on. */
  isVital?: boolean;
  followUp?: string;
}

const BIND_COMMANDS = {
  [BleCommand.SEND_VERTIFY]: {
    logId: PairingStepLog.ID_SEND_VERIFY,
    isVital: true,
    followUp: '等待设备回复校验信息',
  },
  [BleCommand.SEND_WIFI]: { logId: PairingStepLog.ID_SEND_WIFI, isVital: true },
  [BleCommand.SEND_BIND]: { logId: PairingStepLog.ID_SEND_NOTIFY_BINDING },
  [BleCommand.SEND_BOUND]: { logId: PairingStepLog.ID_SEND_BOUND_RESULT },
} satisfies Partial<Record<BleCommand, BindCommand>>;

interface WifiCommand {
  sendStep: number;
  waitStep: number;
}

const WIFI_COMMANDS: Record<string, WifiCommand> = {
  [BleCommand.SWTICH_WIFI]: {
    sendStep: BlePairingStep.ID_SWITCH_WIFI,
    waitStep: BlePairingStep.ID_WAIT_SWITCH_WIFI,
  },
  [BleCommand.ADD_WIFI]: { sendStep: BlePairingStep.ID_ADD_WIFI, waitStep: BlePairingStep.ID_WAIT_ADD_WIFI },
  [BleCommand.UPDATE_WIFI]: {
    sendStep: BlePairingStep.ID_UPDATE_WIFI,
    waitStep: BlePairingStep.ID_WAIT_UPDATE_WIFI,
  },
  [BleCommand.DELETE_WIFI]: {
    sendStep: BlePairingStep.ID_DELETE_WIFI,
    waitStep: BlePairingStep.ID_WAIT_DELETE_WIFI,
  },
  [BleCommand.WIFI_LIST]: {
    sendStep: BlePairingStep.ID_GET_WIFI_LIST,
    waitStep: BlePairingStep.ID_WAIT_GET_WIFI_LIST,
  },
};

const COMMAND_OF_ACTION: Partial<Record<BleAction, BleCommand>> = {
  [BleAction.SWITCH_WIFI]: BleCommand.SWTICH_WIFI,
  [BleAction.ADD_WIFI]: BleCommand.ADD_WIFI,
  [BleAction.UPDATE_WIFI]: BleCommand.UPDATE_WIFI,
  [BleAction.DELETE_WIFI]: BleCommand.DELETE_WIFI,
  [BleAction.WIFI_LIST]: BleCommand.WIFI_LIST,
};

/** A device sends each network that it has stored. After this silence it has none: a lost connection is told before. */
const LIST_SILENCE_MS = 10_000;

/** How far device and app have come with the binding. A packet that belongs to another moment changes nothing. */
type BindStage = 'verifying' | 'joining' | 'binding' | 'bound';

/** Binds a new device, or changes the Wi-Fi networks that a device has stored. */
export class BleConfigStrategy extends BleDeviceStrategy {
  protected readonly failureStatus: PairingStatus;
  private bindStage: BindStage = 'verifying';
  private awaitedReply: string | undefined;
  /** The opener empties its list before the first network of the new one arrives. */
  private listCleared: Promise<void> = Promise.resolve();
  private listSilence: ReturnType<typeof setTimeout> | undefined;

  constructor(
    controller: PairingController,
    private readonly bleAction: BleAction,
  ) {
    super(controller);
    this.failureStatus = this.isBinding ? PairingStatus.DEVICE_PAIRED_FAIL : PairingStatus.DEVICE_WIFI_SETTING_FAIL;
  }

  private get isBinding(): boolean {
    return this.bleAction === BleAction.BIND_DEVICE;
  }

  /** The server binds the device, whether or not the phone still reaches it. */
  protected override get isDecidedElsewhere(): boolean {
    return this.bindStage === 'binding';
  }

  override initPageView(): void {
    super.initPageView();
    const { controller } = this;
    controller.page.on('repairing', () => void controller.jumpBack('ConfigWifiConnect'));
    controller.page.on('onWifiSettingResult', () => void controller.jumpBack('WifiSetting'));
  }

  override initPage(): void {
    if (this.isBinding) {
      void this.startScan();
      return;
    }
    BleBridge.isBleConnect((isConnected) => void (isConnected ? this.startExchange() : this.startScan()));
  }

  /** After a Wi-Fi change the connection stays, so that the next change finds it. */
  override controllerUnmount(): void {
    super.controllerUnmount();
    if (this.isBinding) void BleBridge.release();
  }

  protected async onConnected(): Promise<void> {
    if (!this.isBinding) {
      await this.initWifiSettingCmdOnConnected();
      return;
    }
    this.bindStage = 'verifying';
    this.updateStep(BlePairingStep.ID_PAIRING, undefined, PairingStatus.DEVICE_PAIRING);
    await this.sendBleData(BleCommand.SEND_VERTIFY, { sign: pairingSettings.verifySign });
  }

  protected async onReceivePacket(packet: DevicePacket): Promise<void> {
    // What the server has bound, a late packet doesn't undo.
    if (this.bindStage === 'bound') return;
    if (this.isBinding && saysBound(packet) && isDoubtful(this.deviceName) && (await this.isOwn())) {
      await this.handleBound();
    } else if (packet.cmd === BleCommand.REPLY_DEVICE_DETAIL) this.handleBleDeviceReplyDetails(packet);
    else if (packet.cmd === BleCommand.REPLY_DEVICE_STATUS) this.handleBleReplyStatus(packet);
    else if (this.isBinding) await this.handleBleReplyCmd(packet);
    else if (packet.cmd === this.awaitedReply) await this.handleBleWifiSettingResult(packet);
  }

  /** The server may have bound it to this very child after the last try had been given up. */
  private isOwn(): Promise<boolean> {
    return findBound(this.controller.args).then(Boolean, () => false);
  }

  private handleBleDeviceReplyDetails({ fields: { code, msg } }: DevicePacket): void {
    if (code === 0) this.updateStepLog({ text: msg, status: STATUS_SUCCESS });
    else this.fail(msg, code === ALREADY_BOUND_CODE ? PairingStatus.DEVICE_PAIRED_FAIL_ALREAY_BOUND : undefined);
  }

  private handleBleReplyStatus({ state }: DevicePacket): void {
    const line = DEVICE_STATES[state];
    if (line) this.updateStepLog(line, line.status === STATUS_FAIL ? this.failureStatus : undefined);
  }

  // ---- Binding ----

  private async handleBleReplyCmd({ cmd, fields }: DevicePacket): Promise<void> {
    if (cmd === BleCommand.REPLAY_VERTIFY && this.bindStage === 'verifying') {
      this.bindStage = 'joining';
      const { ssid, password } = this.controller.args.wifiInfo ?? {};
      await this.sendBleData(BleCommand.SEND_WIFI, { ssid, password });
    } else if (cmd === BleCommand.REPLAY_WIFI && this.bindStage === 'joining') {
      this.updateStepLog({ text: '设备连接Wi-Fi成功' });
      this.updateStepLog({ text: '手机等待接收绑定信息' });
    } else if (cmd === BleCommand.REPLAY_BIND && this.bindStage === 'joining' && fields.code) {
      this.bindStage = 'binding';
      this.updateStepLog({ text: '手机接收到绑定信息，开始绑定设备' });
      await this.sendBleData(BleCommand.SEND_BIND, { code: 0, msg: '已接收到绑定信息，设备请等待' });
      if (!this.isClosed) await this.bindDevice(fields.code, fields.deviceId);
    }
  }

  private async sendBleData(cmd: keyof typeof BIND_COMMANDS, data: object): Promise<void> {
    if (this.isClosed) return;
    const { logId, isVital, followUp }: BindCommand = BIND_COMMANDS[cmd];
    this.updateStepLog({ id: logId });
    if (await this.trySend({ cmd, data: JSON.stringify(data) })) {
      this.updateStepLog({ id: logId, status: STATUS_SUCCESS });
      if (followUp) this.updateStepLog({ text: followUp });
    } else if (this.isConnected) {
      this.updateStepLog({ id: logId, status: STATUS_FAIL }, isVital ? this.failureStatus : undefined);
    }
  }

  private async bindDevice(code: number | string, deviceId?: Id): Promise<void> {
    this.updateStep(BlePairingStep.ID_BIND_DEVICE);
    const { babyId, child } = this.controller.args;
    try {
      await this.controller.postBindDevice({ code, deviceId, babyId, child });
    } catch (failure) {
      // The device may send new bind information.
      this.bindStage = 'joining';
      this.fail(failureText(failure));
      return;
    }
    await this.handleBound();
  }

  private async handleBound(): Promise<void> {
    if (this.bindStage === 'bound') return;
    this.bindStage = 'bound';
    this.updateStep(BlePairingStep.ID_BIND_DEVICE, BlePairingStep.STATUS_SUCCESS, PairingStatus.DEVICE_PAIRED_SUCCESS);
    await this.sendBleData(BleCommand.SEND_BOUND, { code: 0, msg: '绑定成功' });
  }

  // ---- Stored Wi-Fi networks ----

  private async initWifiSettingCmdOnConnected(): Promise<void> {
    const cmd = COMMAND_OF_ACTION[this.bleAction];
    if (!cmd) throw `未知的蓝牙操作类型，请开发者排查 bleAction:${this.bleAction}`;
    const { wifiInfo } = this.controller.args;
    await this.sendWifiSettingCmd(cmd, wifiInfo ? JSON.stringify(wifiInfo) : '');
  }

  /** Answers whether the command went out. */
  private async sendWifiSettingCmd(cmd: string, data?: string): Promise<boolean> {
    const steps = WIFI_COMMANDS[cmd];
    if (!steps) throw `未知的蓝牙操作指令，请开发者排查 cmd:${cmd}`;
    this.awaitedReply = cmd;
    this.updateStep(steps.sendStep, BlePairingStep.STATUS_RUNNING, PairingStatus.DEVICE_WIFI_SETTING_RUNNING);
    if (!(await this.trySend({ cmd, data }))) {
      this.awaitedReply = undefined;
      if (this.isConnected) this.updateStep(steps.sendStep, BlePairingStep.STATUS_FAIL, this.failureStatus);
      return false;
    }
    this.updateStep(steps.sendStep, BlePairingStep.STATUS_SUCCESS);
    // The reply may have been faster than the host's receipt.
    this.updateStep(steps.waitStep);
    if (cmd === BleCommand.WIFI_LIST) this.listSilence = setTimeout(() => void this.takeEmptyList(), LIST_SILENCE_MS);
    return true;
  }

  private async handleBleWifiSettingResult({ cmd, data, isWifiFailure }: DevicePacket): Promise<void> {
    const isList = cmd === BleCommand.WIFI_LIST;
    // The list comes as one packet for each network.
    if (!isList || isWifiFailure) this.awaitedReply = undefined;
    this.connectingSteps.update(
      WIFI_COMMANDS[cmd]!.waitStep,
      isWifiFailure ? BlePairingStep.STATUS_FAIL : BlePairingStep.STATUS_SUCCESS,
    );
    if (isWifiFailure) {
      this.controller.updatePairingStatus(this.failureStatus);
    } else if (isList) {
      clearTimeout(this.listSilence);
      await this.handleNetwork(data);
    } else {
      this.listCleared = this.requestNewList();
      await this.listCleared;
    }
  }

  private async handleNetwork(network: unknown): Promise<void> {
    await this.listCleared;
    this.notifyWifiChanged(ConfigWifiChangedEvent.WifiInfo, network);
    this.controller.updatePairingStatus(PairingStatus.DEVICE_WIFI_SETTING_SUCCESS);
  }

  private async takeEmptyList(): Promise<void> {
    if (this.controller.currentStatus >= PairingStatus.RESULT_STATUES) return;
    await this.handleNetwork({});
  }

  private async requestNewList(): Promise<void> {
    if (await this.sendWifiSettingCmd(BleCommand.WIFI_LIST)) {
      this.notifyWifiChanged(ConfigWifiChangedEvent.ClearWifiList);
    }
  }

  private notifyWifiChanged(action: ConfigWifiChangedEvent, data?: unknown): void {
    this.controller.emitCallbackListener(ConfigNotifyAction.WifiChanged, { action, data } satisfies WifiChange);
  }

  private async trySend(packet: BlePacket): Promise<boolean> {
    try {
      await BleBridge.sendData(packet);
      return true;
    } catch {
      return false;
    }
  }
}
