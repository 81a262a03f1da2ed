import { SharedValue } from '@/framework';
import type { PhoneBookContact } from './PhoneBookContact';
import type { DevicePhoneInfo } from './phoneBookCalls';

/** The device's own numbers, for every page that shows them. */
export const devicePhone = new SharedValue<DevicePhoneInfo>();

/** The phone book and the lists that are chosen from it. What happens to a contact shows in all of them. */
export const contactLists = new SharedValue<PhoneBookContact[]>();
