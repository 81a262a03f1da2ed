/*
 * Describes, as types only, what five small host modules can be called with and how they answer.
 * Where hostCalls gets such an interface as its `M`, it derives from it the arguments and the
 * answer of each wrapper, and the count of arguments that has to be stated. A parameter added here
 * thus asks for another count there: trackClick has 5.
 */
import type { AnswerCallback } from './answers';

/** Functions that take a record as JSON text and a callback that nobody reads. */
export interface VLKNativeModule {
  webAct(message: string, callback: () => void): void;
  executeNativeFunc(message: string, callback: () => void): void;
}

export type TrackAttributes = Record<string, unknown>;

export interface DTrackerModule {
  trackLoad(fromPage: string, pageName: string, attributes: TrackAttributes): void;
  trackUnload(fromPage: string, pageName: string, duration: number, attributes: TrackAttributes): void;
  trackClick(fromPage: string, pageName: string, moduleCode: string, name: string, attributes: TrackAttributes): void;
  trackTabShow(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
  trackItemShow(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
  trackItemHidden(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
}

export interface UUIDGeneratorModule {
  getRandomUUID(callback: (uuid: string) => void): void;
}

/** The phone's own Wi-Fi, not the device's. */
export interface WifiInfoModule {
  getWifiInfo(callback: AnswerCallback): void;
  goToWifiSetting(): void;
  /**
   * It answers with a promise, which hostCalls' `ask` can await, while getWifiInfo hands its
   * answer to a callback.
   */
  checkAuthorizationStatus(): Promise<string>;
}

/** Takes pictures of views on Android. */
export interface SnapshotAndroidPluginModule {
  takeSnapshot(
    viewTag: number,
    options: { width?: number; height?: number; format: string; quality: number },
  ): Promise<string>;
}
