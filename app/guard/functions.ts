/*
 * Lists the parents' functions as constants, with a code, a title and a picture for each. `as
 * const` keeps the codes as literal types, while `satisfies` checks the shape of the entries, so a
 * picture that isn't an `ImageName` fails to compile.
 */
import type { ImageName } from '@/resources/images';

export interface GuardFunction {
  /**
   * Compare by this and not by the key of the list, since the two can differ: EXCLUSIVEENTRANCE
   * has `exclusiveEntranced`. The codes mix their ways of writing (`app_manage`, `findDevice`,
   * `WifiSetting`), so they have to be matched letter for letter.
   */
  code: string;
  /** Its title. */
  name: string;
  /**
   * Doesn't identify a function: VISION, INDULGE and several others share `guard_eye_guard.png` or
   * `guard_ear_protection.png`.
   */
  iconName: ImageName;
}

/** What the parents can look after. */
export const GUARD_FUNCTION_MANAGE = {
  APP_MANAGE: { code: 'app_manage', name: '应用管理', iconName: 'guard_app_manage.png' },
  VISION: { code: 'vision', name: '视力保护', iconName: 'guard_eye_guard.png' },
  INDULGE: { code: 'indulge', name: '防沉迷', iconName: 'guard_eye_guard.png' },
  PASSWORD: { code: 'password', name: '家长密码', iconName: 'guard_password.png' },
  EXCLUSIVEENTRANCE: { code: 'exclusiveEntranced', name: '专属入口', iconName: 'guard_exclusive.png' },
  FINDDEVICE: { code: 'findDevice', name: '找回设备', iconName: 'guard_device_find.png' },
  PHONE: { code: 'phone', name: '电话', iconName: 'guard_phone.png' },
  MESSAGE: { code: 'message', name: '短信', iconName: 'guard_messages.png' },
  SLEEPMODE: { code: 'sleepMode', name: '睡眠模式', iconName: 'guard_sleep.png' },
  LOCATION: { code: 'location', name: '定位守护', iconName: 'guard_location.png' },
  SCHEDULE: { code: 'schedule', name: '日程设置', iconName: 'guard_schedule.png' },
  UPGRADE: { code: 'upgrade', name: '应用中心', iconName: 'guard_application_center.png' },
  SIMPLEMODE: { code: 'simpleMode', name: '极简模式', iconName: 'guardSimpleMode.png' },
  EAR_PROTECTION: { code: 'ear_protection', name: '智能护耳', iconName: 'guard_ear_protection.png' },
  WIFI_SETTING: { code: 'WifiSetting', name: '网络设置', iconName: 'guard_ear_protection.png' },
  BATTERY_MANAGE: { code: 'BatteryManage', name: '电池管理', iconName: 'guard_ear_protection.png' },
  DEVICE_BUY_GUARD: { code: 'DeviceBuyGuard', name: '设备保障', iconName: 'guard_ear_protection.png' },
  DEVICE_CACHE_MANAGE: { code: 'DeviceCacheManage', name: '缓存管理', iconName: 'guard_ear_protection.png' },
  RECORD_NOTE: { code: 'RecordNote', name: 'Cantavo', iconName: 'guard_record_note.png' },
} as const satisfies Record<string, GuardFunction>;
