import { WEB_PAGES } from '../utils/addresses';

/** Web pages that screens open in the host's web container. */
export const JumpConsts = {
  PAY_CONFIRM_URL: WEB_PAGES.paymentNotes,
  RECOMMAND_FRIEND_URL: WEB_PAGES.friendRecommendation,
  ACCOUNT_CANCELLATION_URL: WEB_PAGES.accountCancellation,
  USER_PROTOCAL_URL: WEB_PAGES.userAgreement,
  NFC_FUNCTION_URL: WEB_PAGES.nfcFunction,
  ACCOUNT_AWARD_EXPRESS_INFO: WEB_PAGES.awardDelivery,
  CLOUD_SPACE_URL: WEB_PAGES.cloudSpace,
  COIN_DETAIL_URL: WEB_PAGES.coinRules,
  IAP_COURSE_URL: WEB_PAGES.appStorePayment,
  GROUP_COURSE_EXPLIAN_URL: WEB_PAGES.coursePurchase,
  UPGRADE_JUMP_MAX_URL: WEB_PAGES.deviceUpgrade,
};
