import type { DeviceHomeState } from './DeviceHomeState';

/** The user and the baby that a page belongs to. */
type Owner = string;

let last: { owner: Owner; home: Partial<DeviceHomeState> } | undefined;

/** What the device home showed when it was left: the parent who comes back sees it again while it loads anew. */
export const lastDeviceHome = {
  get: (owner: Owner): Partial<DeviceHomeState> | undefined => (last?.owner === owner ? last.home : undefined),
  set(owner: Owner, home: Partial<DeviceHomeState>): void {
    last = { owner, home };
  },
  forget(): void {
    last = undefined;
  },
};
