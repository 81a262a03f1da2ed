import type { Emit } from '../host/HostEvents';
import { currentDevice, deviceStatus, type World } from '../world/World';
import { type DevicePlayer, playerOf, reporterOf } from './DevicePlayer';

const TICK_MS = 1000;

/** All of these in seconds. */
const PERCENT_LASTS = 45;
const PERCENT_CHARGES = 8;
const REPORTS_EVERY = 3;
const ONLINE_FOR = 600;
const OFFLINE_FOR = 30;
const ASKS_FOR_SETTINGS_EVERY = 2;

const LOW_BATTERY = 8;

/**
 * The current device goes on living while nobody looks: its battery drains and is charged, it plays, it leaves the
 * network and comes back, and it takes over what the parents have changed. The clock runs after `start`; a test lets
 * time pass itself.
 */
export class DeviceLife {
  private seconds = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private hasLeft = false;

  constructor(
    private readonly world: World,
    private readonly emit: Emit,
  ) {
    this.listen();
  }

  /** Also when the world has begun anew. */
  listen(): void {
    reporterOf(this.world).onChange = () => this.report();
  }

  private get player(): DevicePlayer {
    return playerOf(this.world);
  }

  start(): void {
    this.timer ??= setInterval(() => this.pass(1), TICK_MS);
  }

  stop(): void {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  pass(seconds: number): void {
    for (let second = 0; second < seconds; second++) this.tick();
  }

  setOnline(isOnline: boolean): void {
    const device = currentDevice(this.world);
    if (!device || device.isOnline === isOnline) return;
    device.isOnline = isOnline;
    device.lastSeen = Date.now() - REPORTS_EVERY * TICK_MS;
    this.emit('handleConnectStatusChange', { type: 'MQTT', isConnect: isOnline, connect: isOnline });
    const { status: state, desc } = deviceStatus(this.world);
    this.emit('handleDeviceStatusChange', { state, desc });
  }

  private tick(): void {
    this.seconds++;
    this.world.secondsPassed++;
    this.comeAndGo();
    if (!currentDevice(this.world)?.isOnline) return;
    this.useBattery();
    this.player.passSecond();
    if (this.seconds % ASKS_FOR_SETTINGS_EVERY === 0) this.world.settingValues.apply(this.world.currentDeviceId);
    if (this.seconds % REPORTS_EVERY === 0) this.report();
  }

  private comeAndGo(): void {
    const place = this.seconds % (ONLINE_FOR + OFFLINE_FOR);
    if (place === ONLINE_FOR && currentDevice(this.world)?.isOnline) {
      this.hasLeft = true;
      this.setOnline(false);
    }
    // A device that was switched off stays off.
    if (place === 0 && this.hasLeft) {
      this.hasLeft = false;
      this.setOnline(true);
    }
  }

  private useBattery(): void {
    const device = currentDevice(this.world);
    if (!device) return;
    if (this.seconds % (device.isCharging ? PERCENT_CHARGES : PERCENT_LASTS) !== 0) return;
    device.battery += device.isCharging ? 1 : -1;
    if (device.battery <= LOW_BATTERY) device.isCharging = true;
    if (device.battery >= 100) device.isCharging = false;
  }

  /** What the device tells of itself, as the host passes it on. */
  report(): void {
    const device = currentDevice(this.world);
    if (!device?.isOnline) return;
    const { channel, track } = this.player;
    const { uid, name, album } = track;
    const state = this.player.isPlaying ? 'play' : 'stop';
    const data = JSON.stringify({ state, trackId: uid });
    this.emit('deviceMessage', { mqtt: JSON.stringify({ cmd: 'playInfo', data }) });
    this.emit('handleDeivcePlayInfoChange', { state, channel, track: { uid, name, coverUrl: album.coverUrl } });
    this.emit('changeDevicePlayInfoNotify', { power: device.battery, charge: device.isCharging ? 1 : 0 });
  }
}
