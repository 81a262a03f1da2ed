import type { DeviceHomeState } from './DeviceHomeState';

let last: { userId: number; home: DeviceHomeState } | undefined;

/** What the device home showed when it was left: the parent who comes back sees it again while it loads anew. */
export const lastDeviceHome = {
  get: (userId: number, babyId: number): DeviceHomeState | undefined =>
    last?.userId === userId && last.home.currentBabyInfo?.uid === babyId ? last.home : undefined,
  set(userId: number, home: DeviceHomeState): void {
    last = { userId, home };
  },
  forget(): void {
    last = undefined;
  },
};
