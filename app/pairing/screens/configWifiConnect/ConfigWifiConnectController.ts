import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { BaseController, DApplication } from '@/framework';
import { WifiInfo } from '@/framework/device/WifiInfo';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { uptime } from '@/framework/utils/uptime';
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
/** A phone takes some seconds to join the network that was chosen in its settings. */
const JOINING_MS = 10_000;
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
  /** What the phone said last: its frequency is not that of a network that the user has typed. */
  private phoneWifi: PhoneWifi = NO_WIFI;
  private isReading = false;
  /** The user was asked to change something in the phone's settings. */
  private isSentAway = false;
  private joinsUntil = 0;
  /** What the user has typed since he came back from there: it is meant for the network that he has chosen. */
  private typed: { ssid?: boolean; password?: boolean } = {};
  /** What the phone's settings call the permission without which it doesn't tell its network. */
  private missingPermission: string | undefined;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ConfigWifiConnectView, { wifiInfo: this.wifiInfo });
    page.on('onSsidChange', (text) => this.onSsidChange(text));
    page.on('onPasswordChange', (text) => this.onPasswordChange(text));
    page.on('onPressSetWifi', () => {
      this.isSentAway = true;
      WifiInfo.goToWifiSetting();
    });
    page.on('onPressNext', () => void this.onPressNext());
    page.on('onPressPermission', () => VLKNativePlugin.gotoSetting());
    this.endWithScreen(AppState.addEventListener('change', (state) => state === 'active' && void this.lookAgain()));
  }

  override viewDidAppear(): void {
    void this.readPhoneWifi();
  }

  /**
   * The phone's settings are another app, and only some hosts tell of the return. Not after every one: on Android the
   * question for a permission is one, too, and would be asked without end.
   */
  private async lookAgain(): Promise<void> {
    const isMended = this.missingPermission !== undefined && !(await PermissionKit.findMissing(...PERMISSIONS));
    if (this.isSentAway || isMended) await this.readPhoneWifi();
  }

  private async readPhoneWifi(): Promise<void> {
    if (this.isSentAway) {
      void this.removeModalTaggle();
      this.joinsUntil = uptime() + JOINING_MS;
    }
    this.isSentAway = false;
    this.typed = {};
    if (this.isReading) return;
    this.isReading = true;
    try {
      const isGranted = await PermissionKit.isGranted(this, ...PERMISSIONS);
      this.missingPermission = isGranted ? undefined : await PermissionKit.findMissing(...PERMISSIONS);
      this.viewPage?.reloadData({ wifiInfo: this.wifiInfo, missingPermission: this.missingPermission });
      if (!isGranted) return;
      await this.lookAtNetwork();
      while (uptime() < this.joinsUntil) {
        await new Promise((resolve) => setTimeout(resolve, LOOKS_EVERY_MS));
        if (!this.controllerIsActive) return;
        await this.lookAtNetwork();
      }
      // Who types the name himself needs no network on the phone.
      if (!this.typed.ssid) void this.explain(this.phoneWifi);
    } finally {
      this.isReading = false;
    }
  }

  private async lookAtNetwork(): Promise<void> {
    this.takePhoneWifi({ ...NO_WIFI, ...(await WifiInfo.getWifiInfo()) });
  }

  /** Why the phone can't tell its network, and where that can be changed. */
  private async findProblem({ enable, connected }: PhoneWifi): Promise<Problem | undefined> {
    const { goToWifiSetting } = WifiInfo;
    if (!enable) return { message: '当前手机Wi-Fi未开启，请前往设置开启吧', openSettings: goToWifiSetting };
    if (connected) return undefined;
    if (!(await VLKNativePlugin.isLocationServiceEnable())) {
      const message = '定位服务未开启，请在设置中打开定位服务以使用该功能';
      return { message, openSettings: VLKNativePlugin.gotoLocationSetting };
    }
    const message = hintOnIphones('当前手机Wi-Fi未连接，请前往设置连接吧', MAYBE_ROUGH);
    return { message, openSettings: goToWifiSetting };
  }

  private async explain(phoneWifi: PhoneWifi): Promise<void> {
    const problem = await this.findProblem(phoneWifi);
    if (!problem) return;
    this.isSentAway = true;
    const opensSettings = await confirm(this, problem.message, { enterTitle: '去设置' });
    if (opensSettings) return problem.openSettings();
    this.isSentAway = false;
    // Meanwhile the phone may have joined one after all.
    if (opensSettings === false) await this.lookAtNetwork();
  }

  /**
   * What the user has typed stays: a phone on the 5 GHz network can still set up a device for the other one. It goes when
   * the phone has joined another network since.
   */
  private takePhoneWifi(phoneWifi: PhoneWifi): void {
    const { ssid: shown, password } = this.wifiInfo;
    const before = shown || this.phoneWifi.ssid;
    const hasMoved = this.phoneWifi !== NO_WIFI && phoneWifi.ssid !== this.phoneWifi.ssid;
    const isTyped = this.typed.ssid || (shown !== '' && shown !== this.phoneWifi.ssid && !hasMoved);
    const ssid = isTyped ? shown : phoneWifi.ssid || shown;
    // A password belongs to the network that it was typed for.
    const isMeant = this.typed.ssid || this.typed.password;
    const typed = before && ssid !== before && !isMeant ? '' : password;
    this.phoneWifi = phoneWifi;
    this.change({ ...phoneWifi, ssid, frequency: this.frequencyOf(ssid), password: typed || phoneWifi.password });
  }

  private onPasswordChange(text: string): void {
    this.typed.password = true;
    this.change({ password: text.trim() });
  }

  private onSsidChange(text: string): void {
    this.typed.ssid = true;
    const ssid = text.trim();
    this.change({ ssid, frequency: this.frequencyOf(ssid) });
  }

  private frequencyOf(ssid: string): number {
    return ssid === this.phoneWifi.ssid ? this.phoneWifi.frequency : 0;
  }

  private change(changes: Partial<PhoneWifi>): void {
    this.wifiInfo = { ...this.wifiInfo, ...changes };
    this.viewPage?.reloadData({ wifiInfo: this.wifiInfo });
  }

  /** The user may go on in spite of each doubt. */
  private async onPressNext(): Promise<void> {
    if (this.wifiInfo.password.length < SHORTEST_PASSWORD) {
      const doubt = this.wifiInfo.password
        ? '一般WiFi密码不少于8位，请确认密码是否正确'
        : '还没有输入密码哦！如果当前WiFi无设置密码，请点击继续';
      if (!(await confirm(this, doubt, GO_ON))) return;
    }
    if (is5GHz(this.wifiInfo) && !(await confirm(this, '当前设备不支持5G Wi-Fi，请选择其他Wi-Fi', GO_ON))) return;
    const { ssid, password } = this.wifiInfo;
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
