import { deviceHomeCalls } from './deviceHomeCalls';
import { familyCalls } from './familyCalls';
import { phoneCalls } from './phoneCalls';
import { settingCalls } from './settingCalls';
import { userCalls } from './userCalls';

/**
 * The server calls of the account area. Those that take a callback answer in the older envelope; `callbackAnswer`
 * waits for one of them as for the others.
 */
export const AccountApi = { ...familyCalls, ...userCalls, ...settingCalls, ...phoneCalls, ...deviceHomeCalls };
