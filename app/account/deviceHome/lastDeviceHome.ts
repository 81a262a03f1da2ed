import type { DeviceHomeState } from './DeviceHomeState';

let last: { subject: string; home: DeviceHomeState } | undefined;

/**
 * What the device home showed when it was left: the parent who comes back sees it again while it loads anew. It holds
 * for one user, child and device, the `subject`.
 */
export const lastDeviceHome = {
  get: (subject: string): DeviceHomeState | undefined => (last?.subject === subject ? last.home : undefined),
  set(subject: string, home: DeviceHomeState): void {
    last = { subject, home };
  },
  forget(): void {
    last = undefined;
  },
};
