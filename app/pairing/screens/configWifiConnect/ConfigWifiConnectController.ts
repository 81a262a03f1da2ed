import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { BaseController, DApplication } from '@/framework';
import { isAppInFront } from '@/framework/application/inFront';
import { WifiInfo } from '@/framework/device/WifiInfo';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import { hintOnIphones } from '@/widgets/permission/hintOnIphones';
import { PermissionKit } from '@/widgets/permission/PermissionKit';
import { ConfigWifiConnectView } from './ConfigWifiConnectView';
import { is5GHz, NO_WIFI, type PhoneWifi } from './PhoneWifi';

interface ConfigWifiConnectParams {
  /** The baby whose device the new one replaces. */
  babyId?: Id;
  codeName?: string;
}

const GO_ON = { enterTitle: '继续' };
const SHORTEST_PASSWORD = 8;
const LOOKS_EVERY_MS = 2000;
const PERMISSIONS = ['ACCESS_FINE_LOCATION', 'ACCESS_WIFI_STATE', 'ACCESS_COARSE_LOCATION'] as const;
/** An iPhone tells of no network to an app that knows the place only roughly. */
const MAYBE_ROUGH = '如果已连接，请在手机设置中为Velko打开“精确位置”，或直接填写Wi-Fi名称';

interface Problem {
  message: ReactNode;
  openSettings: () => void;
}

/** Asks for the home Wi-Fi that a new device is to join. */
export class ConfigWifiConnectController extends BaseController<ConfigWifiConnectParams, ConfigWifiConnectView> {
  override readonly whenSwitched = 'stay';

  /** Another one may be chosen before the device is bound. */
  private readonly child = DApplication.getCurrentBabyInfo();
  private wifiInfo: PhoneWifi = NO_WIFI;
  /** The phone's network that the name was last taken from. */
  private joined = '';
  /** The one that it had when the user last saw the page; nothing until the page could look. */
  private seen: string | undefined;
  /** The user was elsewhere, and may have chosen another one there: until the phone has one, or he types. */
  private isBack = false;
  /** Until the phone has joined the network that the user is choosing: the password of the old one. */
  private oldPassword: string | undefined = '';
  private isAsking = false;
  /** The notice stands that the phone has no network. */
  private isComplaining = false;
  /** What the phone's settings call the permission without which it doesn't tell its network. */
  private missingPermission: string | undefined;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ConfigWifiConnectView, { wifiInfo: this.wifiInfo });
    page.on('onSsidChange', (text) => {
      this.oldPassword = undefined;
      this.change({ ssid: text.trim(), frequency: 0 });
    });
    page.on('onPasswordChange', (text) => this.change({ password: text.trim() }));
    page.on('onPressSetWifi', () => this.goToWifiSetting());
    page.on('onPressNext', () => void this.onPressNext());
    page.on('onPressPermission', () => VLKNativePlugin.gotoSetting());
    // Nobody tells what is changed in the phone's settings, and a phone takes some seconds to join a network.
    this.startInterval(() => isAppInFront() && !this.isCovered && void this.look(), LOOKS_EVERY_MS);
    this.endWithScreen(AppState.addEventListener('change', () => (this.isBack = true)));
  }

  /** The phone's question for a permission may count as another page: it isn't asked once more after itself. */
  override viewDidAppear(): void {
    this.isBack = true;
    if (this.isAsking) return;
    this.isAsking = true;
    void this.readPhoneWifi().finally(() => {
      this.isAsking = false;
    });
  }

  private async readPhoneWifi(): Promise<void> {
    const isGranted = await PermissionKit.isGranted(this, ...PERMISSIONS);
    this.missingPermission = await PermissionKit.findMissing(...PERMISSIONS);
    await this.look();
    if (!isGranted) return;
    const problem = await this.findProblem(this.wifiInfo);
    if (!problem) return;
    this.isComplaining = true;
    const goesThere = await confirm(this, problem.message, { enterTitle: '去设置' });
    this.isComplaining = false;
    if (goesThere) problem.openSettings();
  }

  private async look(): Promise<void> {
    // An iPhone that was allowed it only once would ask for it again, whatever page the user is on by then.
    if (this.missingPermission) this.missingPermission = await PermissionKit.findMissing(...PERMISSIONS);
    if (!this.missingPermission) this.takePhoneWifi({ ...NO_WIFI, ...(await WifiInfo.getWifiInfo()) });
    this.viewPage?.reloadData({ wifiInfo: this.wifiInfo, missingPermission: this.missingPermission });
    if (!this.isComplaining || !this.wifiInfo.connected) return;
    // The notice goes by itself, and nobody answers it any more.
    this.isComplaining = this.isAsking = false;
    void this.removeModalTaggle();
  }

  /** Why the phone can't tell its network, and where that can be changed. */
  private async findProblem({ enable, connected }: PhoneWifi): Promise<Problem | undefined> {
    const openSettings = () => this.goToWifiSetting();
    if (!enable) return { message: '当前手机Wi-Fi未开启，请前往设置开启吧', openSettings };
    if (connected) return undefined;
    if (!(await VLKNativePlugin.isLocationServiceEnable())) {
      const message = '定位服务未开启，请在设置中打开定位服务以使用该功能';
      return { message, openSettings: VLKNativePlugin.gotoLocationSetting };
    }
    return { message: hintOnIphones('当前手机Wi-Fi未连接，请前往设置连接吧', MAYBE_ROUGH), openSettings };
  }

  private goToWifiSetting(): void {
    this.oldPassword = this.wifiInfo.password ?? '';
    WifiInfo.goToWifiSetting();
  }

  /**
   * The name is that of the phone's network until the user types one, or a password for it: a phone also changes its
   * network by itself. Who goes to choose another one gets the next that the phone joins, and who comes back to the page
   * the one that it has joined meanwhile.
   */
  private takePhoneWifi(phoneWifi: PhoneWifi): void {
    const { ssid, password } = this.wifiInfo;
    const isOther = phoneWifi.ssid !== '' && phoneWifi.ssid !== this.joined;
    const isUntouched = ssid === this.joined && password === undefined;
    // A phone goes to the 5 GHz band by itself, where no device can follow.
    const hasMoved = this.isBack && this.seen !== undefined && phoneWifi.ssid !== this.seen && !is5GHz(phoneWifi);
    if (isOther && (isUntouched || hasMoved || this.oldPassword !== undefined)) {
      const isOld = phoneWifi.ssid !== ssid && (hasMoved || password === this.oldPassword);
      this.wifiInfo = { ...phoneWifi, password: isOld ? undefined : password };
      this.joined = phoneWifi.ssid;
      this.oldPassword = undefined;
    } else {
      this.wifiInfo = { ...phoneWifi, ssid, password, frequency: phoneWifi.ssid === ssid ? phoneWifi.frequency : 0 };
    }
    this.seen = phoneWifi.ssid || this.seen || '';
    if (phoneWifi.ssid) this.isBack = false;
  }

  private change(changes: Partial<PhoneWifi>): void {
    this.isBack = false;
    this.wifiInfo = { ...this.wifiInfo, ...changes };
    this.viewPage?.reloadData({ wifiInfo: this.wifiInfo });
  }

  /** The user may go on in spite of each doubt. */
  private async onPressNext(): Promise<void> {
    const { ssid, password = '' } = this.wifiInfo;
    if (password.length < SHORTEST_PASSWORD) {
      const doubt = password
        ? '一般WiFi密码不少于8位，请确认密码是否正确'
        : '还没有输入密码哦！如果当前WiFi无设置密码，请点击继续';
      if (!(await confirm(this, doubt, GO_ON))) return;
    }
    if (is5GHz(this.wifiInfo) && !(await confirm(this, '当前设备不支持5G Wi-Fi，请选择其他Wi-Fi', GO_ON))) return;
    const { babyId, codeName } = this.getParams();
    const params = {
      action: ConfigAction.BLE,
      wifiInfo: { ssid, password },
      babyId,
      codeName,
      child: await this.child,
    };
    this.openPage('ConfigDeviceGuide', params);
  }
}
