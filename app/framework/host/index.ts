export { GuideManager } from './GuideManager';
export type { EntryProps, Host, HostPlatform, Subscription } from './Host';
export { getHost, isAndroidHost } from './Host';
export type { HttpMethod, JumpRecord, RouteEntry, TrackAttributes } from './HostModules';
export type * from './PhoneServices';
export type * from './records';
export { UUIDGenerator } from './UUIDGenerator';
export { VLKNative } from './VLKNative';
export { VLKNativePlugin } from './VLKNativePlugin';
