import { appCalls } from './appCalls';
import { deviceCalls } from './deviceCalls';
import { dialCalls } from './dialCalls';
import { launcherCalls } from './launcherCalls';
import { phoneCalls } from './phoneCalls';
import { soundCalls } from './soundCalls';
import { studyCalls } from './studyCalls';
import { valueCalls } from './valueCalls';

/** Every server call of the device settings. It keeps nothing: who asks is read anew for each call. */
export const SettingApi = {
  ...valueCalls,
  ...deviceCalls,
  ...studyCalls,
  ...soundCalls,
  ...dialCalls,
  ...launcherCalls,
  ...phoneCalls,
  ...appCalls,
};
