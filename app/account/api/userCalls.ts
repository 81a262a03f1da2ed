import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import { accountPaths } from './accountPaths';

export interface PhoneNumber {
  callingCode?: string;
  phoneNumber?: string;
}

interface AwardQuery {
  offset: number;
  limit: number;
  type: 'goods' | 'chip';
}

interface AwardPage {
  datas?: object[] | null;
  /** How many rows this type has in all. */
  count?: number;
  /** Where the user changes the delivery address. */
  addressJump?: JumpRecord;
}

/** The user's own account and what they have won. */
export const userCalls = {
  sendMsgCode: (phone: PhoneNumber) => post(getUserApi(accountPaths.POST_SEND_MSG_CODE), phone),

  /** `token` is the code from the text message. The account is gone once this has succeeded. */
  cancelAccount: (confirmation: PhoneNumber & { token: string }) =>
    post(getUserApi(accountPaths.POST_CANCEL_ACCOUNT), confirmation),

  getAccountMyAwards: (query: AwardQuery) =>
    getIfAny<AwardPage>(getUserApi(accountPaths.GET_ACCOUNT_MY_AWARDS, {}, query)),

  /** What the chips have become. */
  getAccountAwardComposeChip: (query: { awardId: number; activityId: number }) =>
    getIfAny<{ image?: string; name?: string }>(getUserApi(accountPaths.GET_ACCOUNT_AWARD_COMPOSE_CHIP, {}, query)),
};
