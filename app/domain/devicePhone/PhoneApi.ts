/*
 * Pairs each request with its path from `phonePaths` and the type of its answer. `getUserApi`
 * builds the address, then `getIfAny` or `post` sends the request, and callers get the result as
 * it comes.
 */
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { DevicePhoneInfo } from '../phoneBook/phoneBookCalls';
import type { DeviceCallLogEntity, DeviceSMSEntity } from './DeviceCallLogEntity';
import { phonePaths } from './phonePaths';
import type { SchoolGuardEntity } from './SchoolGuardEntity';

/** The device's calls and messages, and the guard on the way to school. */
export const PhoneApi = {
  // The path contains `{deviceId}`, but no value for it is passed here; that is left to
  // `getUserApi`.
  postUpdateDevicePhone: async (body: Pick<DevicePhoneInfo, 'phoneNumber' | 'shortPhoneNumber'>) =>
    post(getUserApi(phonePaths.POST_DEVICE_UPDATE_PHONE), body),

  getDeviceCallLog: (query?: QueryParams) =>
    getIfAny<Sent<DeviceCallLogEntity>[]>(getUserApi(phonePaths.GET_DEVICE_CALL_LOG, {}, query)),

  getDeviceSMSList: (query?: QueryParams) =>
    getIfAny<Sent<DeviceSMSEntity>[]>(getUserApi(phonePaths.GET_DEVICE_SMS_LIST, {}, query)),

  getTodayGuardInfo: () => getIfAny<Sent<SchoolGuardEntity>>(getUserApi(phonePaths.GET_TODAY_GUARD_INFO)),

  // Reads from the same path that `postBabyGuardConfig` posts to.
  getLocationGuardInfo: (query?: { v?: number }) =>
    getIfAny<Sent<SchoolGuardEntity>>(getUserApi(phonePaths.GET_LOCATION_GUARD_INFO, {}, query)),

  // Takes what `SchoolGuardEntity.toBody` returns, which leaves out a `babyId` of 0.
  postBabyGuardConfig: (config: object, query?: { v?: number }) =>
    post(getUserApi(phonePaths.POST_BABY_GUARD_CONFIG, {}, query), config),
};
