import { getUserApi } from '@/framework/http/addresses';
import { get, patch, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { DisablePeriod, FamilySettings, FamilySettingsChange } from '../parentRules/FamilySettings';
import { ruleCalls } from '../parentRules/ruleCalls';
import { accountPaths } from './accountPaths';

export interface SettingItem {
  /** An `OptionID`. */
  id: Id;
  value: unknown;
}

/** What the family has set for its current device. */
export const settingCalls = {
  /** A record of `FamilySettings`. */
  getFamilyParentsTime: (query?: QueryParams) =>
    get<Partial<FamilySettings> | null>(getUserApi(accountPaths.GET_PARENTS_TIME, {}, query)),

  /** Answers with the whole record after the change. */
  updateFamily: (change: FamilySettingsChange) =>
    post<Partial<FamilySettings> | null>(getUserApi(accountPaths.POST_UPDATE_FAMILY), change),

  postDeviceSetting: (change: { weeks: DisablePeriod[] }) =>
    post<Pick<FamilySettings, 'weeks' | 'onceLock'> | null>(getUserApi(accountPaths.POST_DEVICE_SETTING), change),

  getParentGuardConfig: ruleCalls.getParentGuardConfig,
  posteyeProtectSetting: ruleCalls.posteyeProtectSetting,

  /** `waiting` values are written, but the device hasn't applied them yet. */
  postSettingFetch: (body: { data: SettingItem['id'][] }) =>
    postQuestion<(SettingItem & { waiting?: boolean })[] | null>(getUserApi(accountPaths.POST_SETTING_FETCH), body),

  patchSettingItems: (body: { data: (SettingItem & { ts?: number })[] }) =>
    patch(getUserApi(accountPaths.PATCH_SETTING_ITEMS), body),
};
