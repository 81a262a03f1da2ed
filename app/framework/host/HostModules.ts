import type { AccountCalls } from './contract/AccountCalls';
import type { BleModule } from './contract/BleModule';
import type { ContentCalls } from './contract/ContentCalls';
import type { DeviceCalls } from './contract/DeviceCalls';
import type { GuideManagerModule } from './contract/GuideManagerModule';
import type { NoticeCalls } from './contract/NoticeCalls';
import type { PageCalls } from './contract/PageCalls';
import type { PhoneCalls } from './contract/PhoneCalls';
import type { PictureCalls } from './contract/PictureCalls';
import type { PlanCalls } from './contract/PlanCalls';
import type { RechargePluginModule } from './contract/RechargePluginModule';
import type { ServerCalls } from './contract/ServerCalls';
import type { SpeechCalls } from './contract/SpeechCalls';
import type {
  DTrackerModule,
  SnapshotAndroidPluginModule,
  UUIDGeneratorModule,
  VLKNativeModule,
  WifiInfoModule,
} from './contract/smallModules';
import type {
  AudioRecordPluginModule,
  AudioRecordSpeexPluginModule,
  SpeexPlayerPluginModule,
} from './contract/VoiceModules';

export type * from './contract/answers';
export type * from './contract/BleModule';
export type * from './contract/ContentCalls';
export type * from './contract/DeviceCalls';
export type * from './contract/GuideManagerModule';
export type * from './contract/HostEvents';
export type * from './contract/PageCalls';
export type * from './contract/PictureCalls';
export type * from './contract/PlanCalls';
export type * from './contract/RechargePluginModule';
export type * from './contract/ServerCalls';
export type * from './contract/smallModules';
export type * from './contract/VoiceModules';

/** The host's main module. */
export interface VLKNativePluginModule
  extends AccountCalls,
    ServerCalls,
    DeviceCalls,
    ContentCalls,
    PlanCalls,
    PageCalls,
    NoticeCalls,
    PhoneCalls,
    PictureCalls,
    SpeechCalls {}

/**
 * The native side. What passes is plain data: a function is called once, and stands as an argument of its own. Android
 * refuses a call with more or fewer arguments than the host's function has, so none of them is optional.
 */
export interface NativeModules {
  VLKNativePlugin: VLKNativePluginModule;
  VLKNative: VLKNativeModule;
  DTracker: DTrackerModule;
  UUIDGenerator: UUIDGeneratorModule;
  WifiInfo: WifiInfoModule;
  GuideManager: GuideManagerModule;
  RechargePlugin: RechargePluginModule;
  AudioRecordPlugin: AudioRecordPluginModule;
  AudioRecordSpeexPlugin: AudioRecordSpeexPluginModule;
  SpeexPlayerPlugin: SpeexPlayerPluginModule;
  /** Android hosts. */
  SnapshotAndroidPlugin: SnapshotAndroidPluginModule;
  /** Bluetooth of Android hosts, and of iOS hosts. */
  Ble: BleModule;
  BlePlugin: BleModule;
}

/**
 * The host's modules, as the app finds them: an older host may lack a module or a function. Only the wrappers beside
 * this file call them; they read JSON texts and stand in for what is missing.
 */
export type HostModules = { readonly [Name in keyof NativeModules]?: Readonly<Partial<NativeModules[Name]>> | null };
