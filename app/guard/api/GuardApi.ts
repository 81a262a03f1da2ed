import { settingCalls } from '@/account/api/settingCalls';
import { phoneCalls } from '@/account/api/phoneCalls';
import { guardEarProtectionCalls } from '../earProtection/earProtectionCalls';
import { ruleCalls } from './ruleCalls';

const { getFamilyParentsTime, updateFamily } = settingCalls;
const { getDevicePhoneInfo } = phoneCalls;

/** What the pages about the parents' rules, the device's apps and its upkeep ask the server. */
export const GuardApi = {
  ...ruleCalls,
  ...guardEarProtectionCalls,
  getFamilyParentsTime,
  updateFamily,
  getDevicePhoneInfo,
};
