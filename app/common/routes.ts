/*
 * Maps the name of each common screen to a function that imports its controller. The dynamic
 * import() runs when that function is called, so building this table loads none of the controllers
 * by itself. Paths are written out as literals because the bundler has to find them at build time.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** The common screens of the main entry. */
export const commonRoutes = defineRoutes({
  // The function gives a promise of the whole module, so whoever calls it still has to pick the
  // controller class out of the result.
  Example: () => import('./screens/example/ExampleController'),
  BookCommentList: () => import('./screens/bookCommentList/BookCommentListController'),
  CommentShare: () => import('./screens/commentShare/CommentShareController'),
  // BookCommentListController opens this screen with openPage('MakeComment', params), so a new
  // name for the key has to be carried over to that string.
  MakeComment: () => import('./screens/makeComment/MakeCommentController'),
  BatteryStatsInfomationHome: () => import('./screens/batteryStatsInfomationHome/BatteryStatsInfomationHomeController'),
  CommonAd: () => import('./screens/commonAd/CommonAdController'),
  CommonDeviceOffline: () => import('./screens/commonDeviceOffline/CommonDeviceOfflineController'),
  CommonEmpty: () => import('./screens/commonEmpty/CommonEmptyController'),
  CommonExchangeResult: () => import('./screens/commonExchangeResult/CommonExchangeResultController'),
  CommonFriendRecommend: () => import('./screens/commonFriendRecommend/CommonFriendRecommendController'),
  CommonFriendRecommendReport: () =>
    import('./screens/commonFriendRecommendReport/CommonFriendRecommendReportController'),
  CommonMessageList: () => import('./screens/commonMessageList/CommonMessageListController'),
  CommonPay: () => import('./screens/commonPay/CommonPayController'),
  CommonResourceLevelDetail: () => import('./screens/commonResourceLevelDetail/CommonResourceLevelDetailController'),
  CommonResourceLevelSyntax: () => import('./screens/commonResourceLevelSyntax/CommonResourceLevelSyntaxController'),
  CommonTip: () => import('./screens/commonTip/CommonTipController'),
  CommonVideoPlay: () => import('./screens/commonVideoPlay/CommonVideoPlayController'),
  CommonWebHome: () => import('./screens/commonWebHome/CommonWebHomeController'),
  DynamicCard: () => import('./screens/dynamicCard/DynamicCardController'),
});
