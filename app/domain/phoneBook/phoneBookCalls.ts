import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PhoneBookContact } from './PhoneBookContact';
import { phoneBookPaths } from './phoneBookPaths';

export interface DevicePhoneInfo {
  name?: string;
  avatarUrl?: string;
  phoneNumber?: string;
  shortPhoneNumber?: string;
}

interface Contacts {
  uids: Id[];
}

/** The device's number and its phone book. */
export const phoneBookCalls = {
  /** With `ice` only the emergency contacts, or only the others. */
  getPhoneList: (query?: { ice?: boolean }) =>
    getIfAny<PhoneBookContact[]>(getUserApi(phoneBookPaths.GET_FUNCTION_PHONE_BOOK, {}, query)),

  postAddPhoneBook: (contact: object) => post(getUserApi(phoneBookPaths.POST_ADD_PHONE_BOOK), contact),

  postUpdatePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(phoneBookPaths.POST_UPDATE_PHONE_BOOK, { uid }), contact),

  postDeletePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(phoneBookPaths.POST_DELETE_PHONE_BOOK, { uid }), contact),

  /** The whole phone book in its new order. */
  postContactsSort: (contacts: Contacts) => post(getUserApi(phoneBookPaths.POST_CONTACTS_SORT), contacts),

  postAddEmergencyContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_ADD_EMERGENCY_CONTACT), contacts),

  postDeleteEmergencyContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_DELETE_EMERGENCY_CONTACT), contacts),

  getDevicePhoneInfo: (query?: QueryParams) =>
    getIfAny<DevicePhoneInfo>(getUserApi(phoneBookPaths.GET_DEVICE_PHONE_INFO, {}, query)),
};
