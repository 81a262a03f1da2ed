import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { QueryParams } from '@/framework/utils/queryString';
import type { DisablePeriod, FamilySettings, FamilySettingsChange } from '../parentRules/FamilySettings';
import { ruleCalls } from '../parentRules/ruleCalls';
import { accountPaths } from './accountPaths';

export interface SettingItem {
  /** An `OptionID`. */
  id: number | string;
  value: unknown;
}

/** What the family has set for its current device. */
export const settingCalls = {
  /** A record of `FamilySettings`. */
  getFamilyParentsTime: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<Partial<FamilySettings> | null>(await getUserApi(accountPaths.GET_PARENTS_TIME, {}, query)),

  /** Answers with the whole record after the change. */
  updateFamily: async (change: FamilySettingsChange) =>
    HttpWrap.promiseNewPost<Partial<FamilySettings> | null>(await getUserApi(accountPaths.POST_UPDATE_FAMILY), change),

  postDeviceSetting: async (change: { weeks: DisablePeriod[] }) =>
    HttpWrap.promiseNewPost<Pick<FamilySettings, 'weeks' | 'onceLock'> | null>(
      await getUserApi(accountPaths.POST_DEVICE_SETTING),
      change,
    ),

  getParentGuardConfig: ruleCalls.getParentGuardConfig,
  posteyeProtectSetting: ruleCalls.posteyeProtectSetting,

  /** `waiting` values are written, but the device hasn't applied them yet. */
  postSettingFetch: async (body: { data: SettingItem['id'][] }) =>
    HttpWrap.promiseNewPost<(SettingItem & { waiting?: boolean })[] | null>(
      await getUserApi(accountPaths.POST_SETTING_FETCH),
      body,
    ),

  patchSettingItems: async (body: { data: (SettingItem & { ts?: number })[] }) =>
    HttpWrap.promiseNewPatch(await getUserApi(accountPaths.PATCH_SETTING_ITEMS), body),
};
