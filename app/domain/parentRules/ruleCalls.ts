import { getDeviceApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import { guardPaths } from './guardPaths';
import type { DayType, EyeProtectSetting, GuardChange, UseSetting } from './ParentGuardConfig';

/** The lock password as the device has told it. */
export interface DevicePassword {
  passcode?: string;
  /** "pt": a drawn pattern. */
  type?: string;
  updated?: number;
}

/** The parents' rules for the current device. Each write answers with the record, or the part of it, that now holds. */
export const ruleCalls = {
  getParentGuardConfig: () => getIfAny<GuardChange>(getDeviceApi(guardPaths.GET_PARENT_GUARD_CONFIG)),

  postParentGuardConfig: (change: GuardChange) =>
    post<GuardChange>(getDeviceApi(guardPaths.POST_MODIFY_PARENT_GUARD), change),

  postParentGuardUserSeting: (change: Partial<UseSetting>, type: DayType) =>
    post<GuardChange>(getDeviceApi(guardPaths.POST_MODIFY_PARENT_USE_GUARD, { type }), change),

  posteyeProtectSetting: (change: EyeProtectSetting) =>
    post<GuardChange>(getDeviceApi(guardPaths.POST_EYE_PROTECT_SETTING), change),

  /** Removes all schedules of the device. */
  postScheduleClear: () => post(getDeviceApi(guardPaths.POST_SCHEDULE_CLEAR)),

  /** Nothing while the device has none. */
  getDeviceSystemPassword: () => getIfAny<DevicePassword>(getDeviceApi(guardPaths.GET_DEVICE_SYSTEM_PASSWORD)),
};
