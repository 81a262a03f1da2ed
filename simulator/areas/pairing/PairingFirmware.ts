/*
 * Plays the device in a pairing over Bluetooth: receive takes a command from the phone and hands
 * it to a method, which answers through the given send function. Pairing itself goes from verify
 * to join, which reports its states one by one and ends with the bind code or a failure. The other
 * commands manage stored networks and upgrades. Waits scale with the world's latency, and known
 * networks are read from and written to the world.
 */
import { pairingSettings } from '@/pairing/settings';
import type { World } from '../../world/World';
import { getBindCode } from './bindCode';
import { isNewDeviceBound } from './isNewDeviceBound';

type Send = (cmd: string, data?: unknown) => void;

interface WifiAccount {
  ssid?: string;
  password?: string;
}

/** States of "replyDeviceStatus". */
const State = {
  verified: 1,
  joining: 2,
  joined: 3,
  gettingBindInfo: 4,
  hasBindInfo: 5,
  joinFailed: 6,
  verifyFailed: 8,
  alreadyBound: 9,
} as const;

/** 2.4 GHz is all that the devices' radio knows. */
const isOfKnownBand = (frequency: number) => frequency < 5000;

/** The device's side of pairing. */
export class PairingFirmware {
  constructor(
    private readonly world: World,
    private readonly send: Send,
  ) {}

  async receive(cmd: string, text?: string): Promise<void> {
    // The data arrives as JSON text of its own. A command without it gets an empty object, so the
    // methods can read fields without a check; malformed text makes the promise reject.
    const data = text ? (JSON.parse(text) as Record<string, unknown>) : {};
    switch (cmd) {
      case 'verify':
        return this.verify(data.sign);
      case 'wifiInfo':
        return this.join(data);
      case 'bindDevice':
        return this.send('replyBindDevice', { code: 0 });
      case 'replyBindInfo':
        // The phone's reply needs no answer; the case keeps it from being logged as unknown.
        return undefined;
      case 'switchWifi':
      case 'addWifi':
      case 'updateWifi':
      case 'deleteWifi':
        return this.changeNetworks(cmd, data);
      case 'wifiList':
        return this.sendNetworks();
      case 'queryUpgradeStatus':
        return this.send('upgradeInfo', { ver: '1.2.0.5' });
      case 'upgrade':
        return this.upgrade();
      default:
        console.error(`The simulated device doesn't know the Bluetooth command ${cmd}.`);
    }
  }

  private report(state: number): void {
    this.send('replyDeviceStatus', { ext: state });
  }

  /** A device takes its time, as many server calls long as given. */
  private pause(times: number): Promise<void> {
    // With a latency of 100 ms, join waits 1200 ms for the network and another 800 ms for the bind
    // information.
    return new Promise((resolve) => setTimeout(resolve, times * this.world.latency));
  }

  private verify(sign: unknown): void {
    if (sign !== pairingSettings.verifySign) return this.report(State.verifyFailed);
    this.report(State.verified);
    this.send('replyVerify', { code: 0 });
  }

  /**
   * Returns the first obstacle, in this order: the network is unknown, its band is too high, the
   * password is wrong. A network without a password accepts whatever was typed, and undefined
   * means that the device can join.
   */
  private findProblem({ ssid, password }: WifiAccount): string | undefined {
    const network = this.world.networks.find((known) => known.ssid === ssid);
    if (!network) return '设备没有找到这个Wi-Fi，请检查Wi-Fi名称';
    if (!isOfKnownBand(network.frequency)) return '设备不支持5G频段的Wi-Fi，请使用2.4G频段的Wi-Fi';
    if (network.password && network.password !== password) return 'Wi-Fi密码错误，请检查密码后重新配网';
    return undefined;
  }

  private async join(account: WifiAccount): Promise<void> {
    this.report(State.joining);
    await this.pause(12);
    const problem = this.findProblem(account);
    if (problem) {
      this.report(State.joinFailed);
      this.send('replyDeviceDetailStatus', { code: 10001, msg: problem });
      return;
    }
    this.report(State.joined);
    this.send('replyWifiInfo', { code: 0 });
    this.report(State.gettingBindInfo);
    await this.pause(8);
    // Asked only after the wait, so a binding that happens in the meantime still counts. A bound
    // device then sends no bind code.
    if (isNewDeviceBound(this.world)) return this.report(State.alreadyBound);
    const { uid } = this.world.newDevice;
    this.report(State.hasBindInfo);
    this.send('bindInfo', { code: getBindCode(uid), deviceId: uid });
  }

  /**
   * Changes the world's own array in place, so the next wifiList shows the result. Adding needs no
   * known network, while the other commands answer -1 without one. Switching marks the known
   * network as connected and clears the mark on the rest.
   */
  private async changeNetworks(cmd: string, change: Record<string, unknown>): Promise<void> {
    await this.pause(5);
    const networks = this.world.storedNetworks;
    // An id decides alone when there is one; the name counts only without it.
    const known = networks.find(({ id, ssid }) => (change.id ? id === change.id : ssid === change.ssid));
    if (cmd === 'addWifi') {
      // The 0 makes the first id 1 in an empty list, where Math.max would otherwise give
      // -Infinity. Ids 1 and 4 lead to 5.
      const id = Math.max(0, ...networks.map((network) => network.id)) + 1;
      // What stands after the spread wins: the command may replace the security, but not the new
      // id or the unconnected state.
      networks.push({ security: '2', ...change, id, ssid: String(change.ssid), connect: false });
    } else if (!known) return this.send(cmd, -1);
    else if (cmd === 'deleteWifi') networks.splice(networks.indexOf(known), 1);
    else if (cmd === 'updateWifi') Object.assign(known, change);
    else for (const network of networks) network.connect = network === known;
    this.send(cmd, { code: 0 });
  }

  private async sendNetworks(): Promise<void> {
    await this.pause(3);
    // One packet for each network, so an empty list sends nothing at all.
    for (const network of this.world.storedNetworks) this.send('wifiList', network);
  }

  private async upgrade(): Promise<void> {
    this.send('upgradeInfo', { ver: '1.2.0.5' });
    // Each report follows a wait of its own, so at a latency of 100 ms the last one comes after
    // 3.2 seconds.
    for (const report of [
      { upgradeState: 8 },
      { upgradeState: 1, speed: '320KB/s', progress: 50 },
      { upgradeState: 2 },
      { upgradeState: 3 },
    ]) {
      await this.pause(8);
      this.send('systemUpgradeState', report);
    }
  }
}
