/*
 * Gathers the calls of several domains into one object for the pages. The groups are spread one
 * after another, so a name that occurs twice ends up with the later function.
 */
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { FamilyApi } from '@/domain/families/FamilyApi';
import { guardEarProtectionCalls } from '@/domain/parentRules/earProtectionCalls';
import { ruleCalls } from '@/domain/parentRules/ruleCalls';
import { phoneBookCalls } from '@/domain/phoneBook/phoneBookCalls';
import { appCalls } from './appCalls';
import { entranceCalls } from './entranceCalls';
import { upkeepCalls } from './upkeepCalls';

/**
 * Taken off their objects, these must not rely on `this` being them.
 */
const { getFamilyParentsTime, updateFamily } = FamilyApi;
const { getDevicePhoneInfo } = phoneBookCalls;

/** What the pages about the parents' rules, the device's apps and its upkeep ask the server. */
export const GuardApi = {
  ...ruleCalls,
  ...upkeepCalls,
  ...guardEarProtectionCalls,
  ...appCalls,
  ...entranceCalls,
  getFamilyParentsTime,
  updateFamily,
  getDevicePhoneInfo,
  getDevicedataPlan: deviceSettingCalls.getDevicedataPlan,
};
