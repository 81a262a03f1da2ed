/** All servers of the maker bear names under this one. */
const DOMAIN = 'velko.example';
/** The maker's web server, and the one that a host of the demo environment uses. */
export const WEB_SERVER = `https://m.${DOMAIN}`;
const DEMO_WEB_SERVER = `https://m-demo.${DOMAIN}`;

/** Nothing may stand between the maker's domain and the path, or the host would be another. */
const OWN_ORIGIN = new RegExp(`^https://(?:[a-z0-9-]+\\.)*${DOMAIN.replace('.', '\\.')}(?=[/?#]|$)`, 'i');

/** The address is the maker's own, and nobody on the way can have changed what comes from there. */
export const isOwnAddress = (address: string): boolean => OWN_ORIGIN.test(address);

/** What a browser calls the page's `location.origin`; empty for any other maker's page. */
export const getOwnOrigin = (address: string): string => OWN_ORIGIN.exec(address)?.[0].toLowerCase() ?? '';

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
  membersArea: webPage('forum/vip/area'),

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
  studyCards: webPage('fh5/help/study-cards'),

  pairingUpgrade: webPage('fh5/pairing/upgrade'),
  pairingDeviceUnfound: webPage('fh5/pairing/device-unfound'),
  pairingBindingFailed: webPage('fh5/pairing/binding-failed'),
  pairingGuide: webPage('fh5/pairing/guide'),
  pairingWifi: webPage('fh5/pairing/wifi'),
};
