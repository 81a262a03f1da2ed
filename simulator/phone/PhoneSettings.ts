import type { World } from '../world/World';
import type { AppFront } from './AppFront';
import type { PhonePermissions } from './PhonePermissions';
import type { PhoneState } from './PhoneState';

interface Switch {
  title: string;
  apply: () => void;
}

/** The phone's settings, another app. The pages that the app sends its user to, each with the switches that matter there. */
export class PhoneSettings {
  constructor(
    private readonly world: World,
    private readonly phone: PhoneState,
    private readonly front: AppFront,
    private readonly permissions: PhonePermissions,
  ) {}

  private open(name: string, switches: Switch[], app = '手机设置'): void {
    const choices = switches.map(({ title, apply }) => ({
      title,
      onPress: () => {
        apply();
        this.front.comeBack();
      },
    }));
    const leave = () => this.front.comeBack();
    this.front.leave(app);
    this.phone.showDialog(app, name, [{ title: '返回', onPress: leave }, ...choices], leave);
  }

  /** The phone's dialler calls nobody: the samples' numbers may be somebody's. */
  openDialler = (number: string): void => this.open(number, [], '电话');

  openBluetooth = (): void =>
    this.open('蓝牙', [{ title: '打开蓝牙', apply: () => (this.world.phone.isBluetoothOn = true) }]);

  openLocation = (): void =>
    this.open('定位服务', [{ title: '打开定位', apply: () => (this.world.phone.isLocationOn = true) }]);

  openApp = (): void => {
    const { permissions } = this;
    const switches = permissions.missing.map((name) => ({
      title: `允许${permissions.titleOf(name)}`,
      apply: () => permissions.allow(name),
    }));
    this.open('Velko 的权限', switches);
  };

  openNotifications = (): void => {
    const { permissions } = this.world.phone;
    this.open('Velko 的通知', [
      { title: '不允许', apply: () => (permissions.notifications = 'refusedForGood') },
      { title: '允许', apply: () => (permissions.notifications = 'allowed') },
    ]);
  };

  /** The next network in the list, and the first one when Wi-Fi is off. */
  openWifi = (): void => {
    const { networks, phone } = this.world;
    const next = networks[(networks.findIndex(({ ssid }) => ssid === phone.ssid) + 1) % networks.length];
    if (!next) return;
    const apply = () => void Object.assign(phone, { isWifiOn: true, ssid: next.ssid });
    this.open(`Wi-Fi：${phone.ssid || '未连接'}`, [{ title: `连接 ${next.ssid}`, apply }]);
  };
}
