/*
 * Finds the current device by its Bluetooth name, connects to it and sends the command that the
 * page was opened with. The callbacks are set on mount, a press starts the scan, and the event of
 * a made connection sends the command. An answer to a network change makes the page ask for the
 * network list, and the arrival of that list leads back to the Wi-Fi page. `isScaned` and the
 * timers tie the steps together, so each start resets them.
 */
import { askForBluetooth, askForLocation } from '@/domain/bluetooth/askForBluetooth';
import { BleBridge } from '@/domain/bluetooth/BleBridge';
import { BleError } from '@/domain/bluetooth/BleError';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { findMissingForScan, type ScanRefusal } from '@/domain/bluetooth/findScanRefusal';
import { BaseController, DApplication } from '@/framework';
import { isAndroidHost, type Subscription, VLKNativePlugin } from '@/framework/host';
import type { ScannedBleDevice } from '@/framework/host/HostModules';
import { openDialog } from '@/widgets/facade/overlays';
import { confirm } from '@/widgets/flows/confirm';
import { OpenBluetoothView } from './OpenBluetoothView';
import { TransferDialog } from './TransferDialog';

interface TransferParams {
  /** The Bluetooth command that the device shall get, and its data. */
  cmd?: string;
  datas?: string;
}

/**
 * The limit of one search, two minutes, which `TransferDialog` names in its text.
 */
const SCAN_MS = 120_000;
/** Until then only the device's own name counts. */
const EXACT_MS = 20_000;
const MAKER = 'velko';

const { BLE_ADD_WIFI, BLE_UPDATE_WIFI, BLE_DELETE_WIFI, BLE_SWITCH_WIFI, BLE_WIFI_LIST } = ConfigAction;
/**
 * Typed as plain strings so that `includes` takes whatever command a packet names.
 */
const CHANGES: string[] = [BLE_ADD_WIFI, BLE_UPDATE_WIFI, BLE_DELETE_WIFI, BLE_SWITCH_WIFI];

/** Carries one Wi-Fi command to the current device over Bluetooth. */
export class OpenBluetoothController extends BaseController<TransferParams> {
  override readonly whenSwitched = 'close';
  /**
   * The device shall get the very string that the page was opened with, not an object read from
   * it.
   */
  static override readonly textParams = ['datas'];
  private deviceName = '';
  private isScaned = false;
  private isNotMatchTimeOut = false;
  private timers: Subscription[] = [];

  override async controllerMount({ cmd = '', datas = '' }: TransferParams): Promise<void> {
    const page = await this.initPageView(OpenBluetoothView);
    // Set before the button gets its handler: every name starts with an empty text, so a scan
    // without it would match the first device found.
    this.deviceName = `${MAKER}-${await DApplication.getCurrentDeviceId()}`;
    page.on('onPressSave', () => void this.start());
    BleBridge.initBle();
    BleBridge.setScanCallback((device) => void this.tryDevice(device));
    BleBridge.setErrorCallback(({ error }) => {
      if (error === BleError.ERROR_APP_SCAN_FAIL) this.stopScan();
      else if (error === BleError.ERROR_APP_CONNECT_SUCCESS) this.send(cmd, datas);
      else if (error === BleError.ERROR_APP_CONNECT_FAIL) this.fail('蓝牙连接超时');
    });
    BleBridge.setReceiveCallback(({ data }) => this.receive(data));
  }

  override controllerUnmount(): void {
    // Timers are held from the start of a scan until `stopScan`; with none there is no search to
    // end.
    if (this.timers.length > 0) this.stopScan();
  }

  private async start(): Promise<void> {
    this.isScaned = false;
    // Ends an earlier search with its timers, or its old limit would break off the new one.
    this.stopScan();
    this.isNotMatchTimeOut = false;
    if (!(await BleBridge.isBleEnable())) {
      // A true answer closes the page; otherwise it stays, and the button has to be pressed again.
      if (await askForBluetooth(this, '退出')) this.quit();
      return;
    }
    const refusal = await BleBridge.startScan(this);
    if (refusal) return this.explain(refusal);
    this.showTransfer();
    // Both count from the same moment: after 20 seconds other names of the maker are accepted,
    // after 120 the search is given up.
    this.timers = [
      this.startTimer(() => {
        this.stopScan();
        this.fail('蓝牙连接失败');
      }, SCAN_MS),
      this.startTimer(() => {
        this.isNotMatchTimeOut = true;
      }, EXACT_MS),
    ];
  }

  /**
   * Removes the timers together with the scan. A device found after 100 seconds would otherwise
   * still be followed by the failure message at 120.
   */
  private stopScan(): void {
    BleBridge.stopScan();
    for (const timer of this.timers) timer.remove();
    this.timers = [];
  }

  private fail(text: string): void {
    DApplication.showErrorToast(text);
    void this.removeModalTaggle();
  }

  private quit(): void {
    this.stopScan();
    void BleBridge.cancelConnecting();
    this.dissmissViewController();
  }

  /** Android has named the permission by then. */
  private async explain(refusal: ScanRefusal): Promise<void> {
    if (refusal === 'location_disabled') {
      await askForLocation(this);
    } else if (!isAndroidHost()) {
      const message = `请在手机设置中允许Velko使用${(await findMissingForScan()) ?? ''}`;
      if (await confirm(this, message, { enterTitle: '去设置' })) VLKNativePlugin.gotoSetting();
    }
  }

  private showTransfer(): void {
    openDialog(this, (closing) => <TransferDialog onQuit={closing({ before: () => this.stopScan() })} />, {
      closesOnOutsidePress: true,
    });
  }

  private async tryDevice(device: ScannedBleDevice): Promise<void> {
    const { deviceName = '' } = device;
    // If the current id were 12, 'velko-12' would fit at once and 'velko-7' only after 20 seconds.
    // A device without a name never fits.
    const isWanted = deviceName.startsWith(this.deviceName) || (this.isNotMatchTimeOut && deviceName.startsWith(MAKER));
    if (this.isScaned || !isWanted) return;
    // Set before the wait for the connection, so that a further scan result arriving meanwhile is
    // dropped.
    this.isScaned = true;
    this.stopScan();
    DApplication.showToast('正在连接蓝牙');
    try {
      await BleBridge.connect(device);
    } catch {
      this.fail('蓝牙连接超时');
    }
  }

  private send(cmd: string, data: string): void {
    // A failed packet is only logged; the caller is not told.
    BleBridge.sendData({ cmd, data }).catch((code: unknown) => Logger.info('A packet was not sent.', code));
  }

  private receive(text = ''): void {
    try {
      const { cmd = '' } = JSON.parse(text) as { cmd?: string };
      // The reply to `BLE_ADD_WIFI`, for example, sends the request for the list, and the packet
      // with the list closes the round. An empty or unreadable text throws in `JSON.parse` and is
      // dropped below.
      if (cmd === BLE_WIFI_LIST) void this.popToViewController('WifiSetting');
      else if (CHANGES.includes(cmd)) this.send(BLE_WIFI_LIST, '');
    } catch (error) {
      Logger.info('A packet of the device was dropped.', error);
    }
  }
}
