import { phoneCalls } from '@/domain/families/phoneCalls';
import { settingCalls } from '@/domain/families/settingCalls';
import { guardEarProtectionCalls } from '@/domain/parentRules/earProtectionCalls';
import { ruleCalls } from '@/domain/parentRules/ruleCalls';
import { appCalls } from './appCalls';
import { entranceCalls } from './entranceCalls';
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
