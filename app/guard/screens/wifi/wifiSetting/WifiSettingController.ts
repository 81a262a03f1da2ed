import { BleBridge } from '@/domain/bluetooth/BleBridge';
import {
  ConfigAction,
  ConfigNotifyAction,
  ConfigWifiChangedEvent,
  type WifiChange,
} from '@/domain/bluetooth/ConfigAction';
import { BaseController, Consts, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { type MqttMessage, readReport } from '@/framework/mqtt/MqttMessage';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { OnlineDevice } from '../../../rules/OnlineDevice';
import { handleWifiChange } from '../handleWifiChange';
import { readNetwork, type SavedNetwork } from '../SavedNetwork';
import { WifiSettingView } from './WifiSettingView';

const GET_LIST = 'getWifiList';
/** The device still works on its answer. */
const RECEIVED = 0;
const MOST_NETWORKS = 10;
const CHANGE_REPLIES = ['AddWifi', 'UpdateWifi', 'DeleteWifi'].map(
  (name) => `reply${Consts.MQTT_CMD[name as 'AddWifi']}`,
);

/** The networks that the device knows. */
export class WifiSettingController extends BaseController<object, WifiSettingView> {
  private networks: SavedNetwork[] = [];
  /** They stand on the page, even if they are none. */
  private areShown = false;
  private currentWifi = '';
  private readonly device = new OnlineDevice(this, () => {
    // It asks whether to reach an offline device over Bluetooth.
    void this.removeModalTaggle();
    void this.load();
  });
  /** Each ends one wait for the list. */
  private waits: (() => void)[] = [];

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(WifiSettingView);
    page
      .on('onPressItem', (network) => void handleWifiChange(this, 'switch', network))
      .on('onPressDetail', (data) => this.openEditor({ isNewAdd: false, data, currentWifi: this.currentWifi }))
      .on('onPressAddWifi', () => this.addNetwork())
      .on('onReloadPress', () => void this.load());
    this.addCallbackListener('ConfigPairingController', ConfigNotifyAction.WifiChanged, (change) =>
      this.takeFromBluetooth(change as WifiChange),
    );
    this.registerMqttReceiver();
    this.endWithScreen(
      listenToHost('NOTIFY_GET_WIFI_SIGNAL', ({ data }) => {
        const { ssid } = readNetwork(data) ?? {};
        if (ssid) this.showCurrentWifi(ssid);
      }),
    );
    this.on('return', () => void this.offerAgain());
    await this.load();
  }

  override async controllerUnmount(): Promise<void> {
    await BleBridge.release();
  }

  private async load(): Promise<void> {
    const isOnline = await this.device.isOnline();
    this.viewPage?.reloadData({ isOffline: !isOnline });
    if (!isOnline) return void this.offerBluetooth();
    VLKNativePlugin.sendGetWifiSignalToDevice();
    const hasAnswered = await this.waitFor(() => this.askForList());
    if (!hasAnswered) DApplication.showToast('获取WiFi列表超时，请重试');
    this.viewPage?.reloadData({ hasFailed: !this.areShown });
  }

  private showCurrentWifi(currentWifi: string): void {
    this.currentWifi = currentWifi;
    this.viewPage?.reloadData({ currentWifi });
  }

  /** The list counts whatever code it comes with, and also as a message of its own. Answers whether the device has replied. */
  private askForList(): Promise<boolean> {
    return new Promise((resolve) => {
      this.waits.push(() => resolve(true));
      const callback = ({ data }: MqttMessage): void => {
        this.takeList(data.ext);
        if (data.code !== RECEIVED) resolve(true);
      };
      void this.sendMqtt({ cmd: GET_LIST, reply: true, callback, onTimeout: () => resolve(false) });
    });
  }

  private takeList(ext?: string): void {
    const list = readReport(ext);
    if (!Array.isArray(list)) return;
    this.showNetworks(list.flatMap((sent) => readNetwork(sent) ?? []));
    this.viewPage?.reloadData({ hasFailed: false });
    for (const end of this.waits.splice(0)) end();
  }

  /** A new list knows better than what the device has said of its network before. */
  private showNetworks(networks: SavedNetwork[]): void {
    this.networks = networks;
    this.areShown = true;
    this.viewPage?.reloadData({ list: networks });
    const inUse = networks.find(({ connect }) => connect);
    if (inUse) this.showCurrentWifi(inUse.ssid);
  }

  override onReceiveMqttMessage({ cmd, data }: MqttMessage): void {
    if (cmd === `reply${GET_LIST}`) this.takeList(data.ext);
    else if (CHANGE_REPLIES.includes(cmd)) void this.load();
  }

  // ---- Over Bluetooth ----

  private async offerBluetooth(): Promise<void> {
    if (!(await confirm(this, '当前设备不在线，是否通过蓝牙配置', { enterTitle: '蓝牙配置' }))) return;
    this.networks = [];
    this.openPage('ConfigDeviceGuide', { action: ConfigAction.BLE_WIFI_LIST });
  }

  /** Whoever comes back without its networks would stand before a page without any button. */
  private async offerAgain(): Promise<void> {
    if (!this.areShown && !(await DeviceUtil.isDeviceOnline())) await this.offerBluetooth();
  }

  /** The device sends its networks one after the other. */
  private takeFromBluetooth({ action, data }: WifiChange): void {
    if (action === ConfigWifiChangedEvent.ClearWifiList) this.networks = [];
    if (action !== ConfigWifiChangedEvent.WifiInfo) return;
    const network = readNetwork(data);
    const isKnown = this.networks.some(
      ({ ssid, security }) => ssid === network?.ssid && String(security) === String(network.security),
    );
    this.showNetworks(network && !isKnown ? [...this.networks, network] : this.networks);
    this.viewPage?.reloadData({ isCollectBle: true });
  }

  // ---- Changes ----

  private openEditor(params: object): void {
    this.openPage('AddNewWifi', { ...params });
  }

  private addNetwork(): void {
    if (this.networks.length < MOST_NETWORKS) this.openEditor({ isNewAdd: true });
    else UIKit.showConfirmDialog(this, '温馨提示', '最多可以添加10个WiFi，可删除后继续添加');
  }
}
