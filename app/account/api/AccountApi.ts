/*
 * Joins the call groups of several domains into one object, so that the account pages need a
 * single import. The groups are spread in order, so a later one replaces an earlier call of the
 * same name. From the device settings and the parent rules only the named calls are taken.
 */
import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { FamilyApi } from '@/domain/families/FamilyApi';
import type { DisablePeriod, FamilySettings } from '@/domain/parentRules/FamilySettings';
import { ruleCalls } from '@/domain/parentRules/ruleCalls';
import { phoneBookCalls } from '@/domain/phoneBook/phoneBookCalls';
import { getUserApi } from '@/framework/http/addresses';
import { post } from '@/framework/http/requests';
import { accountPaths } from './accountPaths';
import { deviceHomeCalls } from './deviceHomeCalls';
import { familyCalls } from './familyCalls';
import { userCalls } from './userCalls';

/** The server calls of the account area, and those of the device's phone. */
export const AccountApi = {
  ...FamilyApi,
  ...familyCalls,
  ...userCalls,
  ...deviceHomeCalls,
  ...phoneBookCalls,
  ...PhoneApi,
  postSettingFetch: deviceSettingCalls.postSettingFetch,
  patchSettingItems: deviceSettingCalls.patchSettingItems,
  getParentGuardConfig: ruleCalls.getParentGuardConfig,
  posteyeProtectSetting: ruleCalls.posteyeProtectSetting,
  // Sends only the periods in `weeks`; the reply is typed to carry `onceLock` too, so a caller can
  // take both from it.
  postDeviceSetting: (change: { weeks: DisablePeriod[] }) =>
    post<Pick<FamilySettings, 'weeks' | 'onceLock'>>(getUserApi(accountPaths.POST_DEVICE_SETTING), change),
};
