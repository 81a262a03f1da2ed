import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { accountPaths } from './accountPaths';

export interface PhoneNumber {
  callingCode?: string;
  phoneNumber?: string;
}

export interface AwardQuery {
  offset: number;
  limit: number;
  type: 'goods' | 'chip';
}

export interface AwardPage {
  datas?: object[] | null;
  /** How many rows this type has in all. */
  count?: number;
  /** Where the user changes the delivery address. */
  addressJump?: JumpRecord;
}

/** The user's own account and what they have won. */
export const userCalls = {
  sendMsgCode: async (phone: PhoneNumber) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_SEND_MSG_CODE), phone),

  /** `token` is the code from the text message. The account is gone once this has succeeded. */
  cancelAccount: async (confirmation: PhoneNumber & { token: string }) =>
    HttpWrap.promiseNewPost(await getUserApi(accountPaths.POST_CANCEL_ACCOUNT), confirmation),

  getAccountMyAwards: async (query: AwardQuery) =>
    HttpWrap.promiseNewGet<AwardPage | null>(await getUserApi(accountPaths.GET_ACCOUNT_MY_AWARDS, {}, { ...query })),

  /** What the chips have become. */
  getAccountAwardComposeChip: async (query: { awardId: number; activityId: number }) =>
    HttpWrap.promiseNewGet<{ image?: string; name?: string } | null>(
      await getUserApi(accountPaths.GET_ACCOUNT_AWARD_COMPOSE_CHIP, {}, query),
    ),
};
