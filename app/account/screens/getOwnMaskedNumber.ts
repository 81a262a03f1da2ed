import type { UserInfo } from '@/framework/host';
import { maskPhoneNumber } from './maskPhoneNumber';

/** The user's own number as the pages that delete the account show it. */
export function getOwnMaskedNumber(user: UserInfo | null): string {
  const { phoneNumber = '' } = user ?? {};
  return phoneNumber.length > 3 ? maskPhoneNumber(phoneNumber) : '0';
}
