import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { QueryParams } from '@/framework/utils/queryString';
import { accountPaths } from './accountPaths';

export interface DevicePhoneInfo {
  name?: string;
  avatarUrl?: string;
  phoneNumber?: string;
  shortPhoneNumber?: string;
}

interface Contacts {
  uids: (number | string)[];
}

const currentDevice = async () => ({ deviceId: (await getCommonIds()).deviceId ?? 0 });

/** The device as a phone: its phone book, its calls, and the guard on the way to school. */
export const phoneCalls = {
  /** With `ice` only the emergency contacts, or only the others. */
  getPhoneList: async (query?: { ice?: boolean }) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(accountPaths.GET_FUNCTION_PHONE_BOOK, {}, query)),

  getPhoneBookTags: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(accountPaths.GET_CONTROL_PHONEBOOK_TAGS, {}, query)),

  postAddPhoneBook: async (contact: object) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_ADD_PHONE_BOOK), contact),

  postUpdatePhoneBook: async (uid: number | string, contact: object) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_UPDATE_PHONE_BOOK, { uid }), contact),

  postDeletePhoneBook: async (uid: number | string, contact: object) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_DELETE_PHONE_BOOK, { uid }), contact),

  /** The whole phone book in its new order. */
  postContactsSort: async (contacts: Contacts) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_CONTACTS_SORT), contacts),

  postAddEmergencyContact: async (contacts: Contacts) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_ADD_EMERGENCY_CONTACT), contacts),

  postDeleteEmergencyContact: async (contacts: Contacts) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_DELETE_EMERGENCY_CONTACT), contacts),

  getDevicePhoneInfo: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<DevicePhoneInfo | null>(
      await getUserApi(accountPaths.GET_DEVICE_PHONE_INFO, await currentDevice(), query),
    ),

  postUpdateDevicePhone: async (body: Pick<DevicePhoneInfo, 'phoneNumber' | 'shortPhoneNumber'>) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_DEVICE_UPDATE_PHONE, await currentDevice()), body),

  getDeviceCallLog: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(accountPaths.GET_DEVICE_CALL_LOG, {}, query)),

  getDeviceSMSList: async (query?: QueryParams) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(accountPaths.GET_DEVICE_SMS_LIST, {}, query)),

  getTodayGuardInfo: async () =>
    HttpWrap.promiseNewGet<object | null>(await getUserApi(accountPaths.GET_TODAY_GUARD_INFO)),

  getLocationGuardInfo: async (query?: { v?: number }) =>
    HttpWrap.promiseNewGet<object | null>(await getUserApi(accountPaths.GET_LOCATION_GUARD_INFO, {}, query)),

  postBabyGuardConfig: async (config: object, query?: { v?: number }) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_BABY_GUARD_CONFIG, {}, query), config),
};
