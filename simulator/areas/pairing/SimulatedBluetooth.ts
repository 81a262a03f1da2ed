import type { HostPlatform } from '@/framework/host';
import type { BleModule, BlePacket } from '@/framework/host/HostModules';
import type { Emit } from '../../host/HostEvents';
import type { PhonePermissions } from '../../phone/PhonePermissions';
import type { World } from '../../world/World';
import { FrameJoiner, toFrames } from './frames';
import { PairingFirmware } from './PairingFirmware';

const SIGHTING_MS = 1000;
/** Until then an iPhone says that Bluetooth is off. */
const STARTS_WITHIN_MS = 200;
/** A connection without a sign of life counts as lost. */
const SUPERVISION_MS = 5000;
/** A device that was carried away is brought back, so that the parent can try again. */
const AWAY_MS = 2 * SUPERVISION_MS;

const CONNECTED = { error: -16, msg: '' };
const CONNECT_FAILED = { error: -6, msg: '' };
const SWITCHED_OFF = { error: -100, msg: '' };

interface Options {
  world: World;
  emit: Emit;
  /** The device on which the parent has switched Bluetooth on. */
  getDeviceInHand: () => number;
  openSettings: () => void;
  platform: HostPlatform;
  permissions: PhonePermissions;
}

/** The phone's Bluetooth, and the devices around it. */
export class SimulatedBluetooth {
  /** Every packet that the app has sent. */
  readonly sent: BlePacket[] = [];
  /** What happens to the frames of one packet on their way to the phone. */
  disturb: (frames: Uint8Array[]) => Uint8Array[] = (frames) => frames;

  private isConnected = false;
  private isStarted = false;
  private connecting: ReturnType<typeof setTimeout> | undefined;
  private scan: ReturnType<typeof setInterval> | undefined;
  private supervision: ReturnType<typeof setTimeout> | undefined;
  private readonly joiner = new FrameJoiner((data) => this.emit('RECEIVE', { data }));
  private readonly firmware: PairingFirmware;

  constructor(private readonly options: Options) {
    this.firmware = new PairingFirmware(options.world, (cmd, data) => this.sendToPhone(cmd, data));
  }

  get isScanning(): boolean {
    return this.scan !== undefined;
  }

  get isLinked(): boolean {
    return this.isConnected;
  }

  /** An iPhone says the same when the user has switched it off and when he has refused it to the app. */
  private get isUsable(): boolean {
    const { platform, permissions } = this.options;
    return (
      this.world.phone.isBluetoothOn && (platform === 'android' || (this.isStarted && permissions.has('bluetooth')))
    );
  }

  private start(): void {
    if (this.options.platform === 'android') return;
    void this.options.permissions.obtain('bluetooth');
    setTimeout(() => (this.isStarted = true), STARTS_WITHIN_MS);
  }

  /** From the panel over the app, of which the app isn't told. */
  switch(isOn: boolean): void {
    this.world.phone.isBluetoothOn = isOn;
    if (isOn) return;
    this.stopScan();
    this.loseConnection(SWITCHED_OFF);
  }

  private get world(): World {
    return this.options.world;
  }

  private emit(kind: 'SCAN' | 'ERROR' | 'RECEIVE', payload: object): void {
    this.options.emit(`Notification_BLE_${kind}_EVENT`, payload);
  }

  /** The device's packets reach the phone only while there is a connection. */
  sendToPhone(cmd: string, data?: unknown): void {
    if (!this.isConnected || !this.world.newDevice.isInReach) return;
    const packet = JSON.stringify({ cmd, ...(data !== undefined && { data: JSON.stringify(data) }) });
    for (const frame of this.disturb(toFrames(packet))) this.joiner.receive(frame);
  }

  carryAway(): void {
    this.world.newDevice.isInReach = false;
    if (this.isConnected) this.supervision = setTimeout(() => this.loseConnection(CONNECT_FAILED), SUPERVISION_MS);
  }

  carryBack(): void {
    this.world.newDevice.isInReach = true;
    clearTimeout(this.supervision);
  }

  private loseConnection(reason: object): void {
    this.disconnect();
    this.emit('ERROR', reason);
  }

  private disconnect(): void {
    this.isConnected = false;
    clearTimeout(this.connecting);
    clearTimeout(this.supervision);
  }

  /** Android hides them from an app that may not know where it is. */
  private get canSeeDevices(): boolean {
    const { platform, permissions } = this.options;
    const { isLocationOn, permissions: grants } = this.world.phone;
    const knowsPlace = isLocationOn && permissions.has('location') && grants.location !== 'partly';
    return platform === 'ios' || (knowsPlace && permissions.has('bluetooth'));
  }

  private startScan(): void {
    this.stopScan();
    const lookAround = () => {
      if (!this.isUsable || !this.canSeeDevices) return;
      this.emit('SCAN', { deviceName: 'Living room speaker', rssi: -70 });
      if (!this.world.newDevice.isInReach) return;
      this.emit('SCAN', { deviceName: `velko-${this.options.getDeviceInHand()}`, rssi: -48 });
    };
    this.scan = setInterval(lookAround, SIGHTING_MS);
  }

  private stopScan(): void {
    clearInterval(this.scan);
    this.scan = undefined;
  }

  private connect(): void {
    this.connecting = setTimeout(() => {
      this.isConnected = this.world.newDevice.isInReach;
      this.emit('ERROR', this.isConnected ? CONNECTED : CONNECT_FAILED);
    }, this.world.latency * 5);
  }

  private send(packet: BlePacket, callback: (answer: { code: number }) => void): void {
    this.sent.push(packet);
    setTimeout(() => {
      callback({ code: this.isConnected ? 0 : 1 });
      if (!this.isConnected) return;
      const { newDevice } = this.world;
      if (packet.cmd !== newDevice.leavesReachOn) {
        setTimeout(() => void this.firmware.receive(packet.cmd, packet.data), this.world.latency);
        return;
      }
      newDevice.leavesReachOn = undefined;
      this.carryAway();
      setTimeout(() => this.carryBack(), AWAY_MS);
    }, this.world.latency);
  }

  readonly module: BleModule = {
    initBle: () => this.start(),
    isBleEnable: (callback) => callback(this.isUsable),
    isBleConnect: (callback) => callback(this.isConnected),
    startScan: () => this.startScan(),
    stopScan: () => this.stopScan(),
    connect: (_device, callback) => {
      callback(null);
      this.connect();
    },
    cancelConnecting: () => this.disconnect(),
    sendData: (packet, callback) => this.send(packet, callback),
    release: () => this.disconnect(),
    releaseBle: () => this.disconnect(),
    gotoBleSetting: (callback) => {
      callback(null);
      this.options.openSettings();
    },
  };
}
