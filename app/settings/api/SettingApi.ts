import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { phoneBookCalls, settingPhoneBookCalls } from '@/domain/phoneBook/phoneBookCalls';
import { alarmCalls } from '@/domain/weekPlan/alarmCalls';
import { appCalls } from './appCalls';
import { deviceCalls } from './deviceCalls';
import { dialCalls } from './dialCalls';
import { launcherCalls } from './launcherCalls';
import { soundCalls } from './soundCalls';
import { studyCalls } from './studyCalls';
import { valueCalls } from './valueCalls';

/**
 * Every server call of the device settings: the setting pages' own, and those that other areas need, too. It keeps
 * nothing: who asks is read anew for each call.
 */
export const SettingApi = {
  ...deviceSettingCalls,
  ...alarmCalls,
  ...settingPhoneBookCalls,
  getDevicePhoneInfo: phoneBookCalls.getDevicePhoneInfo,
  ...valueCalls,
  ...deviceCalls,
  ...studyCalls,
  ...soundCalls,
  ...dialCalls,
  ...launcherCalls,
  ...appCalls,
};
