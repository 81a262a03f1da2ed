/** The maker's web server, and the one that a host of the demo environment uses. */
export const WEB_SERVER = 'https://m.velko.example';
const DEMO_WEB_SERVER = 'https://m-demo.velko.example';

const webPage = (path: string, isDemo = false): string => `${isDemo ? DEMO_WEB_SERVER : WEB_SERVER}/${path}`;

export const getArticleAddress = (articleId: number | string): string => webPage(`fh5/article/${articleId}`);

export const getMembershipAddress = (vipType: 'vip' | 'svip', isDemo: boolean): string =>
  webPage(`fh5/vip?vipType=${vipType}`, isDemo);

export const getKnowledgePointAddress = (uid: number | string, isDemo: boolean): string =>
  webPage(`fh5/starve/${uid}`, isDemo);

/** The maker's web pages that the app opens. */
export const WEB_PAGES = {
  baiduMembership: webPage('fh5/cards/baiduVIPactivityPage'),
  firmwareUpgrade: webPage('ts/U3/Upgrade'),
  earProtection: getArticleAddress(24197),
  membershipAgreement: getArticleAddress(20867),

  paymentNotes: webPage('fh5/help/payment'),
  friendRecommendation: webPage('fh5/help/recommend'),
  accountCancellation: webPage('fh5/agreement/account-cancellation'),
  userAgreement: webPage('fh5/agreement/user'),
  nfcFunction: webPage('fh5/help/nfc'),
  awardDelivery: webPage('fh5/help/award-delivery'),
  cloudSpace: webPage('fh5/help/cloud-space'),
  coinRules: webPage('fh5/help/coins'),
  appStorePayment: webPage('fh5/help/app-store-payment'),
  coursePurchase: webPage('fh5/help/course-purchase'),
  deviceUpgrade: webPage('fh5/help/device-upgrade'),

  pairingUpgrade: webPage('fh5/pairing/upgrade'),
  pairingDeviceUnfound: webPage('fh5/pairing/device-unfound'),
  pairingBindingFailed: webPage('fh5/pairing/binding-failed'),
  pairingGuide: webPage('fh5/pairing/guide'),
  pairingWifi: webPage('fh5/pairing/wifi'),
};
