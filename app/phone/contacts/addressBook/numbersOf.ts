import type { PhoneContact } from '@/framework/host';

/** Each number once, as the address book has it. */
export const numbersOf = ({ phoneNumbers }: PhoneContact): string[] => [
  ...new Set(phoneNumbers.map(({ number }) => number)),
];

export const nameOf = ({ familyName = '', middleName = '', givenName = '' }: PhoneContact): string =>
  familyName + middleName + givenName;
