import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PhoneBookContact } from '../../phoneBook/PhoneBookContact';
import { phoneBookCalls } from '../../phoneBook/phoneBookCalls';
import { settingPaths } from './settingPaths';

/** Alarms, the device's phone book and its network. */
export const phoneCalls = {
  getScheduleAlarmList: () => getIfAny<object[]>(getUserApi(settingPaths.GET_SCHEDULE_ALARM_LIST)),
  postScheduleAddAlarm: (body: object) => post(getUserApi(settingPaths.POST_SCHEDULE_ALARM_ADD), body),
  postScheduleEditAlarm: (uid: Id, body: object) =>
    post(getUserApi(settingPaths.POST_SCHEDULE_ALARM_EDIT, { uid }), body),
  postScheduleDeleteAlarm: (uid: Id) => post(getUserApi(settingPaths.POST_SCHEDULE_ALARM_DELETE, { uid })),

  getDevicePhoneInfo: phoneBookCalls.getDevicePhoneInfo,

  /** All contacts, or the emergency contacts, or those whose calls are picked up by themselves. */
  getSettingPhoneList: (query: { ice?: boolean; autoPickUp?: boolean } = {}) =>
    getIfAny<PhoneBookContact[]>(getUserApi(settingPaths.GET_SETTING_PHONE_BOOK, {}, query)),
  postSettingAddPhoneBook: (body: object) => post(getUserApi(settingPaths.POST_SETTING_ADD_CONTACTS), body),
  postSettingUpdatePhoneBook: (uid: Id, body: object) =>
    post(getUserApi(settingPaths.POST_SETTING_UPDATE_CONTACTS, { uid }), body),
  postSettingDeletePhoneBook: (uid: Id, body: object) =>
    post(getUserApi(settingPaths.POST_SETTING_DELETE_CONTACTS, { uid }), body),
  postSettingContactsSort: (body: { uids: Id[] }) => post(getUserApi(settingPaths.POST_SETTING_CONTACTS_SORT), body),
  postSettingAddEmergencyContact: (body: { uids: Id[] }) =>
    post(getUserApi(settingPaths.POST_ADD_SETTING_EMERGENCY_CONTACT), body),
  postSettingDeleteEmergencyContact: (body: { uids: Id[] }) =>
    post(getUserApi(settingPaths.POST_SETTING_DELETE_EMERGENCY_CONTACT), body),
  postSettingAddAutoPickUpContact: (body: { uids: Id[] }) =>
    post(getUserApi(settingPaths.POST_ADD_SETTING_AUTO_PICK_UP_CONTACT), body),
  postSettingDeleteAutoPickUpContact: (body: { uids: Id[] }) =>
    post(getUserApi(settingPaths.POST_SETTING_DELETE_AUTO_PICK_UP_CONTACT), body),

  getDevicedataPlan: async (query: QueryParams = {}) =>
    getIfAny<{ jump?: JumpRecord }>(getUserApi(settingPaths.GET_DEVICE_DATA_PLAN, {}, query)),
  getSettingPortalNetwork: () => getIfAny<object[]>(getUserApi(settingPaths.GET_SETTING_PORTAL_NETWORK)),
};
