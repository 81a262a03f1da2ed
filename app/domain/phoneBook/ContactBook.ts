import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';
import type { ContactChange, PhoneBookContact } from './PhoneBookContact';
import { phoneBookCalls, settingPhoneBookCalls } from './phoneBookCalls';

type Id = PhoneBookContact['uid'];
type Uids = { uids: Id[] };

/** A part of the phone book that the parents choose: its members, and who could still join. */
export interface ContactList {
  title: string;
  addText: string;
  nobodyChosenText: string;
  /** Opens the phone book to choose from those who are not on the list. */
  chooseParams: Record<string, boolean>;
  getMembers: () => Promise<PhoneBookContact[]>;
  getOthers: () => Promise<PhoneBookContact[]>;
  add: (body: Uids) => Promise<unknown>;
  remove: (body: Uids) => Promise<unknown>;
}

/** The device's phone book behind one set of the server's addresses, and the routes of the pages over it. */
export interface ContactBook {
  routes: {
    editor: 'MemoryContactsInformation' | 'SettingMemoryContactsInformation';
    order: 'AccountContactsOrder' | 'SettingAccountContactsOrder';
    book: 'MemoryPhoneBook' | 'SettingMemoryPhoneBook';
  };
  getAll: () => Promise<PhoneBookContact[]>;
  add: (contact: ContactChange) => Promise<unknown>;
  update: (uid: Id, contact: PhoneBookContact) => Promise<unknown>;
  remove: (uid: Id, contact: PhoneBookContact) => Promise<unknown>;
  sort: (body: Uids) => Promise<unknown>;
  emergency: ContactList;
  /** Whether the device's state lets its phone book be changed; when not, the parent is told. */
  checkDevice: () => Promise<boolean>;
}

const read = async (answer: Promise<{ data?: PhoneBookContact[] | null }>): Promise<PhoneBookContact[]> =>
  (await answer).data ?? [];

const EMERGENCY_TEXTS = {
  title: '紧急拨打名单',
  addText: '添加紧急联系人',
  nobodyChosenText: '您还没选中要删除的紧急联系人哦！',
  chooseParams: { isAddEmergencyContact: true },
};

/** For the pages of the family. */
export const familyContacts: ContactBook = {
  routes: { editor: 'MemoryContactsInformation', order: 'AccountContactsOrder', book: 'MemoryPhoneBook' },
  getAll: () => read(phoneBookCalls.getPhoneList()),
  add: phoneBookCalls.postAddPhoneBook,
  update: phoneBookCalls.postUpdatePhoneBook,
  remove: phoneBookCalls.postDeletePhoneBook,
  sort: phoneBookCalls.postContactsSort,
  checkDevice: requireConnectedDevice,
  emergency: {
    ...EMERGENCY_TEXTS,
    getMembers: () => read(phoneBookCalls.getPhoneList({ ice: true })),
    getOthers: () => read(phoneBookCalls.getPhoneList({ ice: false })),
    add: phoneBookCalls.postAddEmergencyContact,
    remove: phoneBookCalls.postDeleteEmergencyContact,
  },
};

/** For the setting pages, which don't ask where the device is. */
export const settingContacts: ContactBook & { autoPickUp: ContactList } = {
  routes: {
    editor: 'SettingMemoryContactsInformation',
    order: 'SettingAccountContactsOrder',
    book: 'SettingMemoryPhoneBook',
  },
  getAll: () => read(settingPhoneBookCalls.getSettingPhoneList()),
  add: settingPhoneBookCalls.postSettingAddPhoneBook,
  update: settingPhoneBookCalls.postSettingUpdatePhoneBook,
  remove: settingPhoneBookCalls.postSettingDeletePhoneBook,
  sort: settingPhoneBookCalls.postSettingContactsSort,
  checkDevice: async () => true,
  emergency: {
    ...EMERGENCY_TEXTS,
    getMembers: () => read(settingPhoneBookCalls.getSettingPhoneList({ ice: true })),
    getOthers: () => read(settingPhoneBookCalls.getSettingPhoneList({ ice: false })),
    add: settingPhoneBookCalls.postSettingAddEmergencyContact,
    remove: settingPhoneBookCalls.postSettingDeleteEmergencyContact,
  },
  autoPickUp: {
    title: '自动接听名单',
    addText: '添加自动接听联系人',
    nobodyChosenText: '您还没选中要删除的自动接听联系人哦！',
    chooseParams: { isAddAutoPickUpContact: true },
    getMembers: () => read(settingPhoneBookCalls.getSettingPhoneList({ autoPickUp: true })),
    getOthers: () => read(settingPhoneBookCalls.getSettingPhoneList({ autoPickUp: false })),
    add: settingPhoneBookCalls.postSettingAddAutoPickUpContact,
    remove: settingPhoneBookCalls.postSettingDeleteAutoPickUpContact,
  },
};
