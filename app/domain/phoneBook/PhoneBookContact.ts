import type { Id } from '@/framework/records/Id';
/** Somebody in the device's phone book, as the server has it. What else it sends goes back unchanged. */
export interface PhoneBookContact {
  uid: Id;
  name?: string;
  phoneNumber?: string;
  /** The number of a family's calling plan, 2 to 6 digits; empty when there is none. */
  shortPhoneNumber?: string;
  avatarUrl?: string;
  [field: string]: unknown;
}

/** What the editor writes; `avatar` is the storage's key of a new picture. */
export type ContactChange = Pick<PhoneBookContact, 'name' | 'phoneNumber' | 'shortPhoneNumber'> & { avatar?: string };
