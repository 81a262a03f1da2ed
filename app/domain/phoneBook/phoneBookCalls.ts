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

  // The server has this, too. No page asks for it yet.
  getPhoneBookTags: (query?: QueryParams) =>
    getIfAny<object[]>(getUserApi(phoneBookPaths.GET_CONTROL_PHONEBOOK_TAGS, {}, query)),
};

/** For the setting pages, which have their own addresses for the same phone book. */
export const settingPhoneBookCalls = {
  /** All contacts, or the emergency contacts, or those whose calls are picked up by themselves. */
  getSettingPhoneList: (query: { ice?: boolean; autoPickUp?: boolean } = {}) =>
    getIfAny<PhoneBookContact[]>(getUserApi(phoneBookPaths.GET_SETTING_PHONE_BOOK, {}, query)),
  postSettingAddPhoneBook: (contact: object) => post(getUserApi(phoneBookPaths.POST_SETTING_ADD_CONTACTS), contact),
  postSettingUpdatePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(phoneBookPaths.POST_SETTING_UPDATE_CONTACTS, { uid }), contact),
  postSettingDeletePhoneBook: (uid: Id, contact: object) =>
    post(getUserApi(phoneBookPaths.POST_SETTING_DELETE_CONTACTS, { uid }), contact),
  postSettingContactsSort: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_SETTING_CONTACTS_SORT), contacts),
  postSettingAddEmergencyContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_ADD_SETTING_EMERGENCY_CONTACT), contacts),
  postSettingDeleteEmergencyContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_SETTING_DELETE_EMERGENCY_CONTACT), contacts),
  postSettingAddAutoPickUpContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_ADD_SETTING_AUTO_PICK_UP_CONTACT), contacts),
  postSettingDeleteAutoPickUpContact: (contacts: Contacts) =>
    post(getUserApi(phoneBookPaths.POST_SETTING_DELETE_AUTO_PICK_UP_CONTACT), contacts),
};
