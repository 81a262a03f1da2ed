import { AppState } from 'react-native';
import {
  askForBluetooth,
  askForLocation,
  MAYBE_REFUSED,
  openBluetoothSettings,
} from '@/domain/bluetooth/askForBluetooth';
import { BleBridge } from '@/domain/bluetooth/BleBridge';
import { BleError } from '@/domain/bluetooth/BleError';
import { findMissingForScan, type ScanRefusal } from '@/domain/bluetooth/findScanRefusal';
import { DApplication } from '@/framework';
import { isAndroidHost, type Subscription, VLKNativePlugin } from '@/framework/host';
import type { ScannedBleDevice } from '@/framework/host/HostModules';
import { BaseConfigStrategy } from './BaseConfigStrategy';
import { BlePairingInfo, BlePairingInfoBuilder } from './BlePairingInfo';
import { BlePairingStep } from './BlePairingStep';
import { DevicePacket } from './DevicePacket';
import { FoundBleDevice } from './FoundBleDevice';
import { PairingStatus, showsProgress } from './PairingStatus';
import { PairingStepLog } from './PairingStepLog';
import { PairingSteps } from './PairingSteps';

const DEVICE_NAME_PREFIX = 'velko';
const SCAN_TIMEOUT_MS = 120_000;
/** Opening the page makes some phones report a return to the foreground. */
const APP_STATE_DELAY_MS = 1000;
/** Bluetooth and the location are often switched on in a panel over the app, of which it isn't told. */
const LOOKS_EVERY_MS = 2000;
const SEARCHING_COLOR = '#929AA3';

const NOTICES: Partial<Record<PairingStatus, string>> = {
  [PairingStatus.BLE_UNABLE]: '蓝牙未开启哦！',
  [PairingStatus.BLE_PERMISSION_DENY]: '未授予查找附近的设备权限哦!',
  [PairingStatus.LOCATION_DISABLE]: '定位服务未开启!',
  [PairingStatus.DEVICE_NOT_FOUND]: '没有找到设备哦！',
};

const textRow = (title: string, color: string) =>
  new BlePairingInfoBuilder().setTitle(title).setTitleColor(color).build();

/** What the user can do about it, and where. */
interface Way {
  text: string;
  open: () => void;
}

function deviceRow({ device, isSeleted, status, errorMsg }: FoundBleDevice): BlePairingInfo {
  const row = new BlePairingInfoBuilder().setTitle(device.deviceName ?? '');
  if (isSeleted) row.setTitleColor(BlePairingInfo.TITLE_COLOR_SELECTED);
  if (status === FoundBleDevice.STATUS_DISCONNECT) row.setButtonRight('选择');
  else if (status === FoundBleDevice.STATUS_CONNECT_ERROR) row.setButtonRight('重试');
  else if (status === FoundBleDevice.STATUS_DEVICE_CLOSE) row.setTitleColor(BlePairingInfo.TITLE_COLOR_ERROR);
  if (errorMsg) row.setChildren([textRow(errorMsg, BlePairingInfo.TITLE_COLOR_ERROR)]);
  return row.build();
}

interface LogLine {
  id?: number;
  text?: string;
  status?: number;
}

/** A run over Bluetooth: looks for devices, connects to the one that the user picks, and takes its packets. */
export abstract class BleDeviceStrategy extends BaseConfigStrategy {
  protected readonly connectingSteps = new PairingSteps();
  private foundDevices: FoundBleDevice[] = [];
  private deviceScanTimeoutTimerId: ReturnType<typeof setTimeout> | undefined;
  /** Looks for devices, or still waits for the user's permission to. */
  private search: { isRunning: boolean } | undefined;
  /** No longer once Bluetooth is off: what fails after that is no news. */
  protected isConnected = false;
  protected isClosed = false;
  private appStateDelay: ReturnType<typeof setTimeout> | undefined;
  private appStateListener: Subscription | undefined;
  private looks: ReturnType<typeof setInterval> | undefined;
  /** What the phone's settings call the permission that is missing. */
  private missingPermission = '';

  /** How the run ends when the connection is lost. */
  protected abstract readonly failureStatus: PairingStatus;
  /** Somebody else decides how the run ends: what becomes of the connection no longer counts. */
  protected get isDecidedElsewhere(): boolean {
    return false;
  }

  protected abstract onConnected(): void | Promise<void>;
  protected abstract onReceivePacket(packet: DevicePacket): void | Promise<void>;

  initPageView(): void {
    const { page } = this.controller;
    page.on('onPressRefresh', () => void this.startScan());
    page.on('onPressInfoItem', (row, index) => void this.onPressInfoItem(row, index));
    page.on('jumpToSettings', () => void this.jumpToSettings());
    this.initBle();
    this.appStateDelay = setTimeout(() => {
      this.appStateListener = AppState.addEventListener('change', (state) => void this.handleAppChangeState(state));
    }, APP_STATE_DELAY_MS);
    this.looks = setInterval(() => void this.lookAgain(), LOOKS_EVERY_MS);
  }

  initPage(): void | Promise<void> {
    return this.startScan();
  }

  override controllerUnmount(): void {
    this.isClosed = true;
    clearTimeout(this.appStateDelay);
    this.appStateListener?.remove();
    clearInterval(this.looks);
    this.stopScan();
    if (this.controller.currentStatus === PairingStatus.DEVICE_CONNECTING) void BleBridge.cancelConnecting();
  }

  private initBle(): void {
    BleBridge.initBle();
    BleBridge.setScanCallback((device) => this.handleBleScanResult(device));
    BleBridge.setErrorCallback((error) => this.handleBleError(error));
    BleBridge.setReceiveCallback(({ data }) => this.handleBleReceive(data));
  }

  // ---- Looking for devices ----

  protected async startScan(): Promise<void> {
    // While one start still waits for the user's permission, another would only ask again.
    if (this.search && !this.search.isRunning) return;
    this.stopScan();
    this.foundDevices = [];
    this.connectingSteps.clear();
    this.isConnected = false;
    const search = { isRunning: false };
    this.search = search;
    const isBleEnable = await BleBridge.isBleEnable();
    if (this.search !== search) return;
    if (!isBleEnable) {
      this.search = undefined;
      this.controller.updatePairingStatus(PairingStatus.BLE_UNABLE);
      void this.showBleUnableDialog();
      return;
    }
    const refusal = await BleBridge.startScan(this.controller);
    if (refusal === 'permission_deny') this.missingPermission = (await findMissingForScan()) ?? '';
    // Meanwhile the device has connected by itself, or the user has left: nothing may bring the search back.
    if (this.search === search) this.handleScanStart(search, refusal);
    else if (!refusal && !this.search) BleBridge.stopScan();
  }

  private handleScanStart(search: { isRunning: boolean }, refusal: ScanRefusal | undefined): void {
    if (refusal) this.search = undefined;
    if (refusal === 'permission_deny') {
      this.controller.updatePairingStatus(PairingStatus.BLE_PERMISSION_DENY);
    } else if (refusal === 'location_disabled') {
      void askForLocation(this.controller);
      this.controller.updatePairingStatus(PairingStatus.LOCATION_DISABLE);
    } else {
      search.isRunning = true;
      this.controller.updatePairingStatus(PairingStatus.DEVICE_SCANING);
      this.deviceScanTimeoutTimerId = setTimeout(() => {
        this.stopScan();
        this.controller.updatePairingStatus(PairingStatus.DEVICE_NOT_FOUND);
      }, SCAN_TIMEOUT_MS);
    }
  }

  private stopScan(): void {
    this.search = undefined;
    BleBridge.stopScan();
    this.clearScanTimeout();
  }

  private clearScanTimeout(): void {
    clearTimeout(this.deviceScanTimeoutTimerId);
  }

  /** Phones report a few more devices after a scan has ended: they must not bring the search back. */
  private handleBleScanResult(device: ScannedBleDevice): void {
    if (!this.search?.isRunning) return;
    if (device.deviceName?.startsWith(DEVICE_NAME_PREFIX)) {
      this.clearScanTimeout();
      const known = this.foundDevices.find((found) => found.device.deviceName === device.deviceName);
      if (known) known.refresh(device);
      else this.foundDevices.push(new FoundBleDevice(device));
    }
    this.foundDevices = this.foundDevices.filter((found) => found.isSeleted || !found.isExpired());
    if (this.controller.currentStatus >= PairingStatus.DEVICE_CONNECTING) return;
    this.controller.updatePairingStatus(
      this.foundDevices.length > 0 ? PairingStatus.DEVICE_FOUND : PairingStatus.DEVICE_SCANING,
    );
  }

  private async handleAppChangeState(state: string): Promise<void> {
    if (state !== 'active') return;
    const { currentStatus } = this.controller;
    const isIdle = currentStatus >= PairingStatus.NONE && currentStatus <= PairingStatus.DEVICE_NOT_FOUND;
    if (!isIdle) await this.lookAgain();
    else if (await BleBridge.isBleEnable()) await this.startScan();
  }

  /** Goes on as soon as what was missing is there: the phone may then ask for the next permission. */
  private async lookAgain(): Promise<void> {
    const { currentStatus } = this.controller;
    const isPermissionMended = async () => {
      const missing = await findMissingForScan();
      return !missing || missing !== this.missingPermission;
    };
    const isMended =
      (currentStatus === PairingStatus.BLE_UNABLE && (await BleBridge.isBleEnable())) ||
      (currentStatus === PairingStatus.LOCATION_DISABLE && (await VLKNativePlugin.isLocationServiceEnable())) ||
      (currentStatus === PairingStatus.BLE_PERMISSION_DENY && (await isPermissionMended()));
    // A search that still waits for the user's answer goes on by itself, and its refusal has to stay on the screen.
    if (!isMended || this.search || this.isClosed || this.controller.currentStatus !== currentStatus) return;
    // A dialog may still complain of it.
    void this.controller.removeModalTaggle();
    await this.startScan();
  }

  // ---- Connecting ----

  private async onPressInfoItem(_row: BlePairingInfo, index: number): Promise<void> {
    const { currentStatus } = this.controller;
    const device = this.foundDevices[index];
    if (currentStatus === PairingStatus.DEVICE_FOUND && device) await this.connectBleDevice(device);
    // They stand below the notice.
    this.findWays(currentStatus)[index - 1]?.open();
  }

  private async connectBleDevice(device: FoundBleDevice): Promise<void> {
    if (device.isExpired()) {
      DApplication.showToast('该设备信息已过期，请刷新重试');
      return;
    }
    for (const found of this.foundDevices) found.isSeleted = found === device;
    device.status = FoundBleDevice.STATUS_CONNECTING;
    this.updateStep(BlePairingStep.ID_CONNECTING, undefined, PairingStatus.DEVICE_CONNECTING);
    this.stopScan();
    try {
      await BleBridge.connect(device.device);
    } catch {
      // Nothing else will come of it: without a result the user would wait for ever.
      DApplication.showToast('连接设备失败');
      this.controller.updatePairingStatus(this.failureStatus);
    }
  }

  /** The connection is up: the run goes on with its first command. */
  protected async startExchange(): Promise<void> {
    if (this.isConnected) return;
    this.isConnected = true;
    this.updateStep(BlePairingStep.ID_CONNECTING, BlePairingStep.STATUS_SUCCESS);
    await this.onConnected();
  }

  private handleBleError({ error, msg }: BleError): void {
    if (this.controller.currentStatus >= PairingStatus.RESULT_STATUES || this.isDecidedElsewhere) return;
    switch (error) {
      case BleError.ERROR_APP_SCAN_FAIL:
        this.stopScan();
        this.controller.updatePairingStatus(PairingStatus.DEVICE_NOT_FOUND);
        break;
      case BleError.ERROR_APP_CONNECT_SUCCESS:
        this.stopScan();
        this.updateDeviceStatus(FoundBleDevice.STATUS_CONNECTED);
        void this.startExchange();
        break;
      case BleError.ERROR_APP_CONNECT_FAIL:
      case BleError.EROOR_APP_CONNECT_TIMEOUT:
        // A device whose Wi-Fi was changed before may only now let go of its connection.
        if (this.search) break;
        void BleBridge.cancelConnecting();
        this.fail('蓝牙连接超时或断开连接，请重试');
        break;
      case BleError.ERROR_APP_BLE_CLOSE:
        this.clearScanTimeout();
        this.search = undefined;
        this.isConnected = false;
        this.controller.updatePairingStatus(PairingStatus.BLE_UNABLE);
        break;
      default:
        this.fail(msg);
    }
  }

  /** A packet that is damaged, or that comes before there is a connection, is not meant for this run. */
  private handleBleReceive(text?: string): void {
    if (!text) return;
    const packet = DevicePacket.parse(text);
    if (packet && this.isConnected) void this.onReceivePacket(packet);
  }

  // ---- What the page shows ----

  protected updateStep(id: number, stepStatus?: number, screenStatus?: PairingStatus): void {
    this.connectingSteps.update(id, stepStatus);
    this.controller.updatePairingStatus(screenStatus);
  }

  protected updateStepLog({ id, text, status }: LogLine, screenStatus?: PairingStatus): void {
    if (id) this.connectingSteps.log(PairingStepLog.fromId(id, status));
    else if (text) this.connectingSteps.log(PairingStepLog.fromText(text, status));
    this.controller.updatePairingStatus(screenStatus);
  }

  /** Ends the run with the reason under the last step. */
  protected fail(reason: string | undefined, screenStatus = this.failureStatus): void {
    this.updateStepLog({ text: reason, status: PairingStepLog.STATUS_FAIL }, screenStatus);
  }

  private get chosenDevice(): FoundBleDevice | undefined {
    return this.foundDevices.find(({ isSeleted }) => isSeleted);
  }

  protected get deviceName(): string {
    return this.chosenDevice?.device.deviceName ?? '';
  }

  private updateDeviceStatus(status: number): void {
    if (this.chosenDevice) this.chosenDevice.status = status;
  }

  onUpdatePairingStatus(status: PairingStatus, rows: BlePairingInfo[]): void {
    const notice = NOTICES[status];
    if (notice) {
      rows.push(textRow(notice, BlePairingInfo.TITLE_COLOR_ERROR));
      for (const { text } of this.findWays(status)) {
        rows.push(new BlePairingInfoBuilder().setTitle(text).setButtonRight('去设置').build());
      }
    } else if (showsProgress(status)) {
      this.connectingSteps.close(status);
      rows.push(...this.connectingSteps.toRows());
    } else if (status === PairingStatus.DEVICE_SCANING || status === PairingStatus.DEVICE_FOUND) {
      if (this.foundDevices.length === 0) rows.push(textRow('正在搜索中......', SEARCHING_COLOR));
      else rows.push(...this.foundDevices.map(deviceRow));
    }
  }

  // ---- The phone's settings ----

  private async jumpToSettings(): Promise<void> {
    if (this.controller.currentStatus === PairingStatus.LOCATION_DISABLE) VLKNativePlugin.gotoLocationSetting();
    else if (await BleBridge.isBleEnable()) VLKNativePlugin.gotoSetting();
    else await openBluetoothSettings();
  }

  private findWays(status: PairingStatus): Way[] {
    const openApp = () => VLKNativePlugin.gotoSetting();
    switch (status) {
      case PairingStatus.BLE_PERMISSION_DENY:
        return [{ text: `请在手机设置中允许Velko使用${this.missingPermission}`, open: openApp }];
      case PairingStatus.LOCATION_DISABLE:
        return [{ text: '请打开手机的定位服务', open: () => VLKNativePlugin.gotoLocationSetting() }];
      case PairingStatus.BLE_UNABLE: {
        const bluetooth = { text: '请打开手机蓝牙', open: () => void openBluetoothSettings() };
        return isAndroidHost() ? [bluetooth] : [bluetooth, { text: MAYBE_REFUSED, open: openApp }];
      }
      default:
        return [];
    }
  }

  private async showBleUnableDialog(): Promise<void> {
    if (await askForBluetooth(this.controller, '退出配网')) this.controller.dissmissViewController();
  }
}
