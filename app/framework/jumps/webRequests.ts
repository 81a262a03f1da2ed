import { findEntry } from '../entry/knownRoutes';
import { JUMP_CODES } from './jumpCodes';

/** What web pages may ask the host for. */
export const WEB_CALLS = new Set(['execCmd', 'getPlayingUid']);

/**
 * The entries whose pages web pages may open. Pairing is none of them: its pages change the device's networks and its
 * firmware with what they are opened with.
 */
const ENTRIES = new Set([
  'vlk',
  'account',
  'album',
  'baiduNet',
  'chat',
  'coin',
  'difficultyLib',
  'edify',
  'english',
  'group',
  'growthMap',
  'guard',
  'medal',
  'memoryCourse',
  'notification',
  'oled',
  'payRecord',
  'recordNote',
  'schedule',
  'search',
  'setting',
  'simpleMode',
]);

/** Single pages beside those: the host's own, and where a parent begins to bind a device. */
const PAGES = new Set<string>([
  ...Object.values(JUMP_CODES),
  'BaiduDiskHome',
  'CommentDetail',
  'ConfigWifiConnect',
  'DeviceModeHome',
  'DeviceSettingWeeks',
  'DynamicCardHome',
  'MineAlbumHome',
]);

export const mayWebOpen = (code: string): boolean => PAGES.has(code) || ENTRIES.has(findEntry(code) ?? '');
