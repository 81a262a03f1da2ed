import { deviceHomeCalls } from './deviceHomeCalls';
import { familyCalls } from './familyCalls';
import { phoneCalls } from './phoneCalls';
import { settingCalls } from './settingCalls';
import { userCalls } from './userCalls';

/** The server calls of the account area. */
export const AccountApi = { ...familyCalls, ...userCalls, ...settingCalls, ...phoneCalls, ...deviceHomeCalls };
