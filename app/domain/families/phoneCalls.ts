import { getUserApi } from '@/framework/http/addresses';
import { get, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PhoneBookContact } from '../phoneBook/PhoneBookContact';
import { accountPaths } from './accountPaths';
import type { DeviceCallLogEntity, DeviceSMSEntity } from './DeviceCallLogEntity';
import type { SchoolGuardEntity } from './SchoolGuardEntity';

export interface DevicePhoneInfo {
  name?: string;
  avatarUrl?: string;
  phoneNumber?: string;
  shortPhoneNumber?: string;
}

interface Contacts {
  uids: Id[];
}

/** The device as a phone: its phone book, its calls, and the guard on the way to school. */
export const phoneCalls = {
  /** With `ice` only the emergency contacts, or only the others. */
  getPhoneList: (query?: { ice?: boolean }) =>
    get<PhoneBookContact[] | null>(getUserApi(accountPaths.GET_FUNCTION_PHONE_BOOK, {}, query)),

  postAddPhoneBook: (contact: object) => post(getUserApi(accountPaths.POST_ADD_PHONE_BOOK), contact),

  postUpdatePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(accountPaths.POST_UPDATE_PHONE_BOOK, { uid }), contact),

  postDeletePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(accountPaths.POST_DELETE_PHONE_BOOK, { uid }), contact),

  /** The whole phone book in its new order. */
  postContactsSort: (contacts: Contacts) => post(getUserApi(accountPaths.POST_CONTACTS_SORT), contacts),

  postAddEmergencyContact: (contacts: Contacts) => post(getUserApi(accountPaths.POST_ADD_EMERGENCY_CONTACT), contacts),

  postDeleteEmergencyContact: (contacts: Contacts) =>
    post(getUserApi(accountPaths.POST_DELETE_EMERGENCY_CONTACT), contacts),

  getDevicePhoneInfo: async (query?: QueryParams) =>
    get<DevicePhoneInfo | null>(getUserApi(accountPaths.GET_DEVICE_PHONE_INFO, {}, query)),

  postUpdateDevicePhone: async (body: Pick<DevicePhoneInfo, 'phoneNumber' | 'shortPhoneNumber'>) =>
    post(getUserApi(accountPaths.POST_DEVICE_UPDATE_PHONE), body),

  getDeviceCallLog: (query?: QueryParams) =>
    get<Sent<DeviceCallLogEntity>[] | null>(getUserApi(accountPaths.GET_DEVICE_CALL_LOG, {}, query)),

  getDeviceSMSList: (query?: QueryParams) =>
    get<Sent<DeviceSMSEntity>[] | null>(getUserApi(accountPaths.GET_DEVICE_SMS_LIST, {}, query)),

  getTodayGuardInfo: () => get<Sent<SchoolGuardEntity> | null>(getUserApi(accountPaths.GET_TODAY_GUARD_INFO)),

  getLocationGuardInfo: (query?: { v?: number }) =>
    get<Sent<SchoolGuardEntity> | null>(getUserApi(accountPaths.GET_LOCATION_GUARD_INFO, {}, query)),

  postBabyGuardConfig: (config: object, query?: { v?: number }) =>
    post(getUserApi(accountPaths.POST_BABY_GUARD_CONFIG, {}, query), config),
};
