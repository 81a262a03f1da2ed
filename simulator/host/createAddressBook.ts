/*
 * Answers the app's request for contacts with a fixed list, once the permission has been obtained.
 */
import type { AddressBook, PhoneContact } from '@/framework/host';
import type { PhonePermissions } from '../phone/PhonePermissions';
import type { World } from '../world/World';

/**
 * A contact may have no number at all, like 物业, whose list is then empty.
 */
const contact = (familyName: string, givenName: string, ...numbers: string[]): PhoneContact => ({
  familyName,
  givenName,
  phoneNumbers: numbers.map((number) => ({ number })),
});

/** Whom the parent knows. Some of them are written down the way people do. */
const PEOPLE: PhoneContact[] = [
  contact('', '外婆', '138 0000 1003'),
  contact('', '爸爸', '13800001002', '010-6655 0102'),
  contact('陈', '老师', '+86 139-0000-2001', '+86 139-0000-2001'),
  contact('', '社区医院', '010-6655 0199'),
  contact('刘', '小雨妈妈', '13700003005'),
  contact('', '物业'),
  { phoneNumbers: [{ number: '10086' }] },
  { phoneNumbers: [] },
];

/** The contacts of the simulated phone. */
export const createAddressBook = (world: World, permissions: PhonePermissions): AddressBook => ({
  async getContacts() {
    // Comes before the check for an empty world, so a refusal rejects the promise even when there
    // is nobody to read.
    if (!(await permissions.obtain('contacts'))) throw new Error('The contacts may not be read.');
    if (world.isEmpty) return [];
    // A parent who shares only some contacts shows the first two, 外婆 and 爸爸.
    return world.phone.permissions.contacts === 'partly' ? PEOPLE.slice(0, 2) : PEOPLE;
  },
});
