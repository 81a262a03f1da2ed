import { AppState } from 'react-native';
import type { BaseController } from '@/framework';
import { getHost, isAndroidHost, type Subscription } from '@/framework/host';
import type { BleModule, BlePacket, HostEventName, ScannedBleDevice } from '@/framework/host/HostModules';
import { listenToHost } from '@/framework/host/listenToHost';
import { readAnswer } from '@/framework/host/readAnswer';
import type { BleError } from './BleError';
import { findScanRefusal, type ScanRefusal } from './findScanRefusal';

const subscriptions = new Map<string, Subscription>();

/** One handler for each event in the whole app: the screen that sets it last hears of everything. */
const handlerOf =
  <Payload>(eventName: HostEventName) =>
  (handler: (payload: Payload) => void): void => {
    subscriptions.get(eventName)?.remove();
    subscriptions.set(
      eventName,
      listenToHost(eventName, (payload) => handler(payload as Payload)),
    );
  };

const findModule = (): Partial<BleModule> | null | undefined => {
  const { Ble, BlePlugin } = getHost().modules;
  return isAndroidHost() ? Ble : BlePlugin;
};

/** The host's module with this function; a host without it was built wrongly. */
function moduleWith<Name extends keyof BleModule>(name: Name): Pick<BleModule, Name> {
  const module = findModule();
  if (!module?.[name]) throw `NATIVE UNFOUND METHOD '${name}'`;
  return module as Pick<BleModule, Name>;
}

/**
 * An iPhone only finds out after the start whether Bluetooth is on, and says "off" until then. The first time it asks the
 * user whether the app may use it: while the question stands, the app is inactive.
 */
const LOOKS = 5;
const NEXT_LOOK_MS = 200;
let looksLeft = 0;

const askIsEnabled = (): Promise<boolean> =>
  new Promise((resolve) => {
    const module = findModule();
    if (module?.isBleEnable) module.isBleEnable(resolve);
    else resolve(false);
  });

/** The phone's Bluetooth. It carries packets and knows nothing of what they mean. */
export const BleBridge = {
  initBle(): void {
    moduleWith('initBle').initBle();
    looksLeft = LOOKS;
  },

  async isBleEnable(): Promise<boolean> {
    const isStarting = () => !isAndroidHost() && (looksLeft-- > 0 || AppState.currentState === 'inactive');
    let isEnabled = await askIsEnabled();
    while (!isEnabled && isStarting()) {
      await new Promise((resolve) => setTimeout(resolve, NEXT_LOOK_MS));
      isEnabled = await askIsEnabled();
    }
    return isEnabled;
  },

  isBleConnect(callback: (isConnected: boolean) => void): void {
    const module = findModule();
    if (module?.isBleConnect) return module.isBleConnect(callback);
    Logger.info('The host has no isBleConnect.');
    callback(false);
  },

  setScanCallback: handlerOf<ScannedBleDevice>('Notification_BLE_SCAN_EVENT'),
  setErrorCallback: handlerOf<BleError>('Notification_BLE_ERROR_EVENT'),
  setReceiveCallback: handlerOf<{ data?: string }>('Notification_BLE_RECEIVE_EVENT'),

  /** Asks for the permissions first, over the screen of the controller. Nothing in the answer: the scan runs. */
  async startScan(controller: BaseController): Promise<ScanRefusal | undefined> {
    const module = moduleWith('startScan');
    const refusal = await findScanRefusal(controller);
    if (refusal) return refusal;
    module.startScan();
    return undefined;
  },

  stopScan: (): void => moduleWith('stopScan').stopScan(),

  /** The host tries to connect; how it went comes as an error event. */
  connect: (device: ScannedBleDevice): Promise<void> =>
    new Promise((resolve, reject) => {
      const module = findModule();
      if (module?.connect) module.connect(device, (error) => (error ? reject('连接失败') : resolve()));
      else resolve();
    }),

  async cancelConnecting(): Promise<void> {
    moduleWith('cancelConnecting').cancelConnecting();
  },

  /** Rejects with the host's code when the packet was not sent. */
  async sendData(packet: BlePacket): Promise<0> {
    const module = moduleWith('sendData');
    return new Promise((resolve, reject) => {
      module.sendData(packet, (answer) => {
        const code = readAnswer<{ code?: number }>(answer)?.code;
        if (code === 0) resolve(0);
        else reject(code);
      });
    });
  },

  /** Ends the connection, and with it everybody's handlers. */
  async release(): Promise<void> {
    for (const subscription of subscriptions.values()) subscription.remove();
    subscriptions.clear();
    if (isAndroidHost()) moduleWith('release').release();
    else moduleWith('releaseBle').releaseBle();
  },

  gotoBleSetting: (): Promise<void> =>
    new Promise((resolve, reject) => {
      const module = findModule();
      if (module?.gotoBleSetting) module.gotoBleSetting((error) => (error ? reject() : resolve()));
      else resolve();
    }),
};
