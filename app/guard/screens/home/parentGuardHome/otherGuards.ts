/*
 * Lists the guards that the home page offers beside use time, each with the jump that opens it.
 * findPages pairs functions with pages, and findOtherGuards drops those the device cannot have and
 * joins the rest with their jumps. The order of the pairs is the order in which they are returned.
 */
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { JumpRecord } from '@/framework/host';
import type { PageCode } from '@/framework/jumps/AppRoutes';
import { GUARD_FUNCTION_MANAGE, type GuardFunction } from '../../../functions';

export interface OtherGuard extends GuardFunction {
  jump: JumpRecord;
}

const {
  APP_MANAGE,
  VISION,
  INDULGE,
  PASSWORD,
  EXCLUSIVEENTRANCE,
  FINDDEVICE,
  PHONE,
  MESSAGE,
  SLEEPMODE,
  LOCATION,
  SCHEDULE,
  UPGRADE,
  SIMPLEMODE,
  EAR_PROTECTION,
  WIFI_SETTING,
  BATTERY_MANAGE,
  DEVICE_BUY_GUARD,
  DEVICE_CACHE_MANAGE,
  RECORD_NOTE,
} = GUARD_FUNCTION_MANAGE;

const MESSAGES_TAB = 1;

/** The page behind each function. */
const findPages = async (): Promise<[GuardFunction, routeName: PageCode, params?: JumpRecord['params']][]> => [
  [APP_MANAGE, 'DeviceAppManage'],
  [UPGRADE, 'ApplicationCenter'],
  [VISION, 'DeviceEyeProtection'],
  [INDULGE, 'DeviceIndulge'],
  [EAR_PROTECTION, 'DeviceEarProtection'],
  [PASSWORD, (await DeviceUtil.isNotSupportNewSettingDevice()) ? 'DeviceParentPassword' : 'MemoryPassword'],
  [EXCLUSIVEENTRANCE, 'ExclusiveEntrance'],
  [FINDDEVICE, 'FindDevice'],
  [SLEEPMODE, 'AccountParentsSleepMode'],
  [SCHEDULE, 'ScheduleSetting'],
  [SIMPLEMODE, 'DeviceSimpleMode'],
  [WIFI_SETTING, 'WifiSetting'],
  [BATTERY_MANAGE, 'GuardBatteryManager'],
  [DEVICE_CACHE_MANAGE, 'DeviceCacheManage'],
  [DEVICE_BUY_GUARD, 'DeviceBuyGuard'],
  [RECORD_NOTE, 'RecordNoteCategory'],
  [PHONE, 'GuardBabyPhone'],
  [MESSAGE, 'AccountPhoneCallLog', { pageIndex: MESSAGES_TAB }],
  [LOCATION, 'LocationHome'],
];

/**
 * Compared by identity: these have to be the very objects that findPages lists, and a copy with
 * the same fields would not be filtered out.
 */
const NEEDS_SIM: GuardFunction[] = [PHONE, MESSAGE, LOCATION];

/** What the current device has beside its use time. */
export async function findOtherGuards(): Promise<OtherGuard[]> {
  // One answer about location decides on calls and messages too. Where it is not supported, three
  // of the nineteen pairs fall away and sixteen remain.
  const hasSim = !(await DeviceUtil.notSurportLocation());
  return (await findPages())
    .filter(([guard]) => hasSim || !NEEDS_SIM.includes(guard))
    .map(([guard, code, params]) => ({ ...guard, jump: { code, params } }));
}
