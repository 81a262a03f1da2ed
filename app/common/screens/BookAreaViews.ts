/** The page views of the main entry by their names. Each is loaded when its controller asks for it. */
export const BookAreaViews = {
  // A getter runs on every read, but require() evaluates a module once and keeps it, so later
  // reads give the same class.
  get CommonAdView() {
    // require() is untyped, and the cast gives the class its type back. typeof import(...) exists
    // for the type checker alone and loads nothing. The two paths must stay equal, or the type
    // would describe another module than the one that is loaded.
    return (require('./commonAd/CommonAdView') as typeof import('./commonAd/CommonAdView')).CommonAdView;
  },
  get CommonEmptyView() {
    return (require('./commonEmpty/CommonEmptyView') as typeof import('./commonEmpty/CommonEmptyView')).CommonEmptyView;
  },
  get CommonTipView() {
    return (require('./commonTip/CommonTipView') as typeof import('./commonTip/CommonTipView')).CommonTipView;
  },
  get CommonVideoPlayView() {
    return (require('./commonVideoPlay/CommonVideoPlayView') as typeof import('./commonVideoPlay/CommonVideoPlayView'))
      .CommonVideoPlayView;
  },
  get CommonWebHomeView() {
    return (require('./commonWebHome/CommonWebHomeView') as typeof import('./commonWebHome/CommonWebHomeView'))
      .CommonWebHomeView;
  },
  get BatteryStatsInfomationHomeView() {
    // The path is a literal in each getter because the bundler collects require() calls by their
    // literal strings. A shared helper that took the path as a parameter would leave it nothing to
    // find.
    return (
      require('./batteryStatsInfomationHome/BatteryStatsInfomationHomeView') as typeof import('./batteryStatsInfomationHome/BatteryStatsInfomationHomeView')
    ).BatteryStatsInfomationHomeView;
  },
  get CommonDeviceOfflineView() {
    return (
      require('./commonDeviceOffline/CommonDeviceOfflineView') as typeof import('./commonDeviceOffline/CommonDeviceOfflineView')
    ).CommonDeviceOfflineView;
  },
  // If a view's module throws while it is evaluated, the error comes up at this read and not when
  // BookAreaViews itself is imported.
  get CommonPayView() {
    return (require('./commonPay/CommonPayView') as typeof import('./commonPay/CommonPayView')).CommonPayView;
  },
  get CommonExchangeResultView() {
    return (
      require('./commonExchangeResult/CommonExchangeResultView') as typeof import('./commonExchangeResult/CommonExchangeResultView')
    ).CommonExchangeResultView;
  },
  get MakeCommentView() {
    return (require('./makeComment/MakeCommentView') as typeof import('./makeComment/MakeCommentView')).MakeCommentView;
  },
  get CommentShareView() {
    return (require('./commentShare/CommentShareView') as typeof import('./commentShare/CommentShareView'))
      .CommentShareView;
  },
  // Spreading this object or calling Object.values on it would run all the getters and so load all
  // the views at once. Read the one property that is needed.
  get BookCommentListView() {
    return (require('./bookCommentList/BookCommentListView') as typeof import('./bookCommentList/BookCommentListView'))
      .BookCommentListView;
  },
  get CommonResourceLevelDetailView() {
    return (
      require('./commonResourceLevelDetail/CommonResourceLevelDetailView') as typeof import('./commonResourceLevelDetail/CommonResourceLevelDetailView')
    ).CommonResourceLevelDetailView;
  },
  get CommonResourceLevelSyntaxView() {
    return (
      require('./commonResourceLevelSyntax/CommonResourceLevelSyntaxView') as typeof import('./commonResourceLevelSyntax/CommonResourceLevelSyntaxView')
    ).CommonResourceLevelSyntaxView;
  },
  get CommonFriendRecommendView() {
    return (
      require('./commonFriendRecommend/CommonFriendRecommendView') as typeof import('./commonFriendRecommend/CommonFriendRecommendView')
    ).CommonFriendRecommendView;
  },
  get CommonFriendRecommendReportView() {
    return (
      require('./commonFriendRecommendReport/CommonFriendRecommendReportView') as typeof import('./commonFriendRecommendReport/CommonFriendRecommendReportView')
    ).CommonFriendRecommendReportView;
  },
  // There is no setter here, as with the other entries, so a view can't be swapped by assignment.
  get CommonMessageListView() {
    return (
      require('./commonMessageList/CommonMessageListView') as typeof import('./commonMessageList/CommonMessageListView')
    ).CommonMessageListView;
  },
  get DynamicCardView() {
    return (require('./dynamicCard/DynamicCardView') as typeof import('./dynamicCard/DynamicCardView')).DynamicCardView;
  },
  get ExampleView() {
    return (require('./example/ExampleView') as typeof import('./example/ExampleView')).ExampleView;
  },
};
