import { SharedValue } from '@/framework';
import type { DevicePhoneInfo } from '../families/phoneCalls';
import type { PhoneBookContact } from './PhoneBookContact';

/** The device's own numbers, for every page that shows them. */
export const devicePhone = new SharedValue<DevicePhoneInfo>();

/** The phone book and the lists that are chosen from it. What happens to a contact shows in all of them. */
export const contactLists = new SharedValue<PhoneBookContact[]>();
