import type { World } from '../world/World';
import type { PhoneState } from './PhoneState';

interface Switch {
  title: string;
  apply: () => void;
}

/** Coming back from the phone's settings brings the app to the foreground; browsers only say so for tabs. */
const announceForeground = () => globalThis.document?.dispatchEvent(new Event('visibilitychange'));

/** The pages of the phone's settings that the app sends its user to, each with the switch that matters there. */
export class PhoneSettings {
  constructor(
    private readonly world: World,
    private readonly phone: PhoneState,
  ) {}

  private open(code: string, name: string, switches: Switch[]): void {
    this.phone.openNative({ code });
    const leave = () => {
      this.phone.close();
      announceForeground();
    };
    const choices = switches.map(({ title, apply }) => ({
      title,
      onPress: () => {
        apply();
        leave();
      },
    }));
    this.phone.showDialog('手机设置', name, [{ title: '返回', onPress: leave }, ...choices], leave);
  }

  openBluetooth = (): void =>
    this.open('PhoneBluetoothSettings', '蓝牙', [
      { title: '打开蓝牙', apply: () => (this.world.phone.isBluetoothOn = true) },
    ]);

  openLocation = (): void =>
    this.open('PhoneLocationSettings', '定位服务', [
      { title: '打开定位', apply: () => (this.world.phone.isLocationOn = true) },
    ]);

  openApp = (): void =>
    this.open('PhoneSettings', 'Velko 的权限', [
      { title: '允许', apply: () => (this.world.phone.arePermissionsRefused = false) },
    ]);

  /** The next network in the list, and the first one when Wi-Fi is off. */
  openWifi = (): void => {
    const { networks, phone } = this.world;
    const next = networks[(networks.findIndex(({ ssid }) => ssid === phone.ssid) + 1) % networks.length];
    if (!next) return;
    const apply = () => void Object.assign(phone, { isWifiOn: true, ssid: next.ssid });
    this.open('PhoneWifiSettings', `Wi-Fi：${phone.ssid || '未连接'}`, [{ title: `连接 ${next.ssid}`, apply }]);
  };
}
