import type { HostPlatform } from '../../../app/framework/host/index.ts';

export interface Screen {
  width: number;
  height: number;
  /** What lies under the phone's own bars. */
  insets: { top: number; right: number; bottom: number; left: number };
}

/** In points: a common Android phone, whose bars lie over the app, and the smallest iPhone. */
export const screens: Record<HostPlatform, Screen> = {
  android: { width: 360, height: 780, insets: { top: 24, right: 0, bottom: 48, left: 0 } },
  ios: { width: 320, height: 568, insets: { top: 20, right: 0, bottom: 0, left: 0 } },
};

/** The host's tabs keep above their bar on Android; on an iPhone it lies over them. */
export const androidTab: Screen = { width: 360, height: 676, insets: { top: 24, right: 0, bottom: 0, left: 0 } };
