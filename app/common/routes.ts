import type { RouteTable } from '@/framework/screen/ScreenProps';

/** The common screens of the main entry. */
export const commonRoutes: RouteTable = {
  Example: () =>
    (require('./screens/example/ExampleController') as typeof import('./screens/example/ExampleController'))
      .ExampleController,
  BookCommentList: () =>
    (
      require('./screens/bookCommentList/BookCommentListController') as typeof import('./screens/bookCommentList/BookCommentListController')
    ).BookCommentListController,
  CommentShare: () =>
    (
      require('./screens/commentShare/CommentShareController') as typeof import('./screens/commentShare/CommentShareController')
    ).CommentShareController,
  MakeComment: () =>
    (
      require('./screens/makeComment/MakeCommentController') as typeof import('./screens/makeComment/MakeCommentController')
    ).MakeCommentController,
  BatteryStatsInfomationHome: () =>
    (
      require('./screens/batteryStatsInfomationHome/BatteryStatsInfomationHomeController') as typeof import('./screens/batteryStatsInfomationHome/BatteryStatsInfomationHomeController')
    ).BatteryStatsInfomationHomeController,
  CommonAd: () =>
    (require('./screens/commonAd/CommonAdController') as typeof import('./screens/commonAd/CommonAdController'))
      .CommonAdController,
  CommonDeviceOffline: () =>
    (
      require('./screens/commonDeviceOffline/CommonDeviceOfflineController') as typeof import('./screens/commonDeviceOffline/CommonDeviceOfflineController')
    ).CommonDeviceOfflineController,
  CommonEmpty: () =>
    (
      require('./screens/commonEmpty/CommonEmptyController') as typeof import('./screens/commonEmpty/CommonEmptyController')
    ).CommonEmptyController,
  CommonExchangeResult: () =>
    (
      require('./screens/commonExchangeResult/CommonExchangeResultController') as typeof import('./screens/commonExchangeResult/CommonExchangeResultController')
    ).CommonExchangeResultController,
  CommonFriendRecommend: () =>
    (
      require('./screens/commonFriendRecommend/CommonFriendRecommendController') as typeof import('./screens/commonFriendRecommend/CommonFriendRecommendController')
    ).CommonFriendRecommendController,
  CommonFriendRecommendReport: () =>
    (
      require('./screens/commonFriendRecommendReport/CommonFriendRecommendReportController') as typeof import('./screens/commonFriendRecommendReport/CommonFriendRecommendReportController')
    ).CommonFriendRecommendReportController,
  CommonMessageList: () =>
    (
      require('./screens/commonMessageList/CommonMessageListController') as typeof import('./screens/commonMessageList/CommonMessageListController')
    ).CommonMessageListController,
  CommonPay: () =>
    (require('./screens/commonPay/CommonPayController') as typeof import('./screens/commonPay/CommonPayController'))
      .CommonPayController,
  CommonResourceLevelDetail: () =>
    (
      require('./screens/commonResourceLevelDetail/CommonResourceLevelDetailController') as typeof import('./screens/commonResourceLevelDetail/CommonResourceLevelDetailController')
    ).CommonResourceLevelDetailController,
  CommonResourceLevelSyntax: () =>
    (
      require('./screens/commonResourceLevelSyntax/CommonResourceLevelSyntaxController') as typeof import('./screens/commonResourceLevelSyntax/CommonResourceLevelSyntaxController')
    ).CommonResourceLevelSyntaxController,
  CommonTip: () =>
    (require('./screens/commonTip/CommonTipController') as typeof import('./screens/commonTip/CommonTipController'))
      .CommonTipController,
  CommonVideoPlay: () =>
    (
      require('./screens/commonVideoPlay/CommonVideoPlayController') as typeof import('./screens/commonVideoPlay/CommonVideoPlayController')
    ).CommonVideoPlayController,
  CommonWebHome: () =>
    (
      require('./screens/commonWebHome/CommonWebHomeController') as typeof import('./screens/commonWebHome/CommonWebHomeController')
    ).CommonWebHomeController,
  DynamicCard: () =>
    (
      require('./screens/dynamicCard/DynamicCardController') as typeof import('./screens/dynamicCard/DynamicCardController')
    ).DynamicCardController,
};
