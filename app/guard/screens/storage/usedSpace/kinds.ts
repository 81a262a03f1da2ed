/*
 * Lists the cleanable kinds in the order of their rows; `satisfies` checks each type against the
 * fields of `StorageSpaceInfo`, while `as const` keeps the exact values for `SpaceKind`.
 */
import type { StorageSpaceInfo } from '../../../records/deviceStorage';

/** What fills the device, and can be cleaned. */
export const SPACE_KINDS = [
  { type: 'rereadResource', title: '复读资源', timeoutText: '获取数据超时，请重试' },
  { type: 'myResource', title: '我的资源', timeoutText: '操作超时，请重试' },
  { type: 'bdCloudResource', title: '百度网盘', timeoutText: '操作超时，请重试' },
  { type: 'systemAndOther', title: '系统及其它', timeoutText: '操作超时，请重试' },
  { type: 'temporaryResource', title: '临时音频', timeoutText: '操作超时，请重试' },
] as const satisfies { type: keyof StorageSpaceInfo; title: string; timeoutText: string }[];

export type SpaceKind = (typeof SPACE_KINDS)[number];
