/*
 * Puts the whole native side together from one `simulation`. Each `create…Calls` function gives a
 * group of functions, which are merged into the single VLKNativePlugin; smaller modules stand
 * beside it. The groups don't call each other here but meet in the shared simulation, and the
 * usage trackers and the content calls write to the same `reports`. Last of all the platform
 * decides which Bluetooth module is added.
 */
import type { NativeModules } from '@/framework/host/HostModules';
import type { SimulatedBluetooth } from '../areas/pairing/SimulatedBluetooth';
import { createAccountCalls } from './accountCalls';
import { createContentCalls } from './contentCalls';
import { createDeviceCalls } from './deviceCalls';
import { createGuideManager } from './guideManager';
import { createNoticeCalls } from './noticeCalls';
import { createPageCalls } from './pageCalls';
import { createPhoneCalls } from './phoneCalls';
import { createPictureCalls } from './pictureCalls';
import { createPlanCalls } from './planCalls';
import type { Report } from './Report';
import { createRechargePlugin } from './rechargePlugin';
import { type Simulation, speak } from './Simulation';
import { createServerCalls } from './serverCalls';
import { createSpeechCalls } from './speechCalls';
import { createVoiceModules } from './voiceModules';

/** The native side: tests change what it does, or take something away from it as from an older host. */
type NativeSide = { VLKNativePlugin: Partial<NativeModules['VLKNativePlugin']> } & {
  /**
   * Every module and every function may be absent, so whoever uses the result has to reckon with
   * that.
   */
  [Name in keyof NativeModules]?: Partial<NativeModules[Name]>;
};

/**
 * The modules that both platforms have. The three left out depend on the platform and are added at
 * the end.
 */
type EveryHost = Omit<NativeModules, 'Ble' | 'BlePlugin' | 'SnapshotAndroidPlugin'>;

/** Phones tell an app of their network only if it may know exactly where they are. */
function phoneWifi({ world: { phone, networks } }: Simulation) {
  // Permission given for one time counts like a lasting one, but location must be switched on as
  // well.
  const isTold = phone.isLocationOn && ['allowed', 'once'].includes(phone.permissions.location);
  // If the phone may not tell, or its network isn't among `networks`, the app gets `connected:
  // false` and an empty name, though `enable` still says that Wi-Fi is on.
  const network = phone.isWifiOn && isTold ? networks.find(({ ssid }) => ssid === phone.ssid) : undefined;
  return {
    enable: phone.isWifiOn,
    connected: network !== undefined,
    ssid: network?.ssid ?? '',
    encrypted: true,
    frequency: network?.frequency ?? 0,
  };
}

/** The native host app's modules, all of them: each group of functions lies in a file of its own. */
export function createHostModules(
  simulation: Simulation,
  bluetooth: SimulatedBluetooth,
  reports: Report[],
): NativeSide {
  const { platform, settings, permissions } = simulation;
  // Binds the name now and gathers the arguments at each call, so all trackers share one list in
  // the order of their calls.
  const track =
    (name: string) =>
    (...args: unknown[]) =>
      reports.push({ name, args });

  // Names must differ between the groups: where two give the same one, the later spread wins.
  const modules: EveryHost = {
    VLKNativePlugin: {
      ...createAccountCalls(simulation),
      ...createServerCalls(simulation),
      ...createDeviceCalls(simulation),
      ...createContentCalls(simulation, reports),
      ...createPlanCalls(simulation),
      ...createPageCalls(simulation),
      ...createNoticeCalls(simulation),
      ...createPhoneCalls(simulation),
      ...createPictureCalls(simulation),
      ...createSpeechCalls(simulation),
    },
    VLKNative: { webAct: () => {}, executeNativeFunc: () => {} },
    DTracker: {
      trackLoad: track('trackLoad'),
      trackUnload: track('trackUnload'),
      trackClick: track('trackClick'),
      trackTabShow: track('trackTabShow'),
      trackItemShow: track('trackItemShow'),
      trackItemHidden: track('trackItemHidden'),
    },
    UUIDGenerator: { getRandomUUID: (callback) => callback(crypto.randomUUID()) },
    WifiInfo: {
      // Looks at the phone anew for each call, so a change of network or permission shows in the
      // next answer.
      getWifiInfo: (callback) => callback(speak(simulation, phoneWifi(simulation))),
      goToWifiSetting: settings.openWifi,
      checkAuthorizationStatus: async () => permissions.lookAtLocation(),
    },
    GuideManager: createGuideManager(simulation),
    RechargePlugin: createRechargePlugin(simulation),
    ...createVoiceModules(simulation),
  };
  // The same Bluetooth module goes by the name BlePlugin on iOS and Ble on Android, and only
  // Android gets the snapshot module.
  if (platform === 'ios') return { ...modules, BlePlugin: bluetooth.module };
  return {
    ...modules,
    Ble: bluetooth.module,
    SnapshotAndroidPlugin: { takeSnapshot: async () => '/cache/view.png' },
  };
}
