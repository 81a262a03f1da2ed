import type { AddressBook } from '../PhoneServices';

export const phoneAddressBook: AddressBook = {
  async getContacts() {
    // Only one page needs it.
    const { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } = await import('expo-contacts');
    const known = await getPermissionsAsync();
    const { granted } = known.granted ? known : await requestPermissionsAsync();
    if (!granted) throw new Error('The contacts may not be read.');
    // An iPhone may show the app only those that were chosen once: here the user can add the one that is looked for.
    if (known.accessPrivileges === 'limited') await Contact.presentAccessPicker().catch(() => []);
    const { FAMILY_NAME, MIDDLE_NAME, GIVEN_NAME, PHONES } = ContactField;
    const contacts = await Contact.getAllDetails([FAMILY_NAME, MIDDLE_NAME, GIVEN_NAME, PHONES]);
    return contacts.map(({ familyName, middleName, givenName, phones }) => ({
      familyName: familyName ?? undefined,
      middleName: middleName ?? undefined,
      givenName: givenName ?? undefined,
      phoneNumbers: (phones ?? []).flatMap(({ number }) => (number ? [{ number }] : [])),
    }));
  },
};
