import { phoneCalls } from '@/account/api/phoneCalls';
import { settingCalls } from '@/account/api/settingCalls';
import { guardEarProtectionCalls } from '../earProtection/earProtectionCalls';
import { appCalls } from './appCalls';
import { entranceCalls } from './entranceCalls';
import { ruleCalls } from './ruleCalls';
import { upkeepCalls } from './upkeepCalls';

const { getFamilyParentsTime, updateFamily } = settingCalls;
const { getDevicePhoneInfo } = phoneCalls;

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
};
