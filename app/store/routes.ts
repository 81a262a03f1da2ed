/*
 * Maps the names of pages to functions that import their controllers, in five groups by subject.
 * An import runs only when its function is called, so reading these tables loads no page. Other
 * code opens a page by its name: the coupon list, for example, asks for 'MallHome' and
 * 'CouponCode'. Renaming a key therefore breaks such calls, even though the import behind it still
 * works.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Earning and spending coins: tasks, the mall, coupons, recharging and paying. */
export const coinRoutes = defineRoutes({
  // The paths are written out as literals because the bundler looks for them when it builds; a
  // path put together at run time would not be found.
  CoinHome: () => import('./screens/earn/coinHome/CoinHomeController'),
  // Can be opened without parameters, as the coupon list does, or with `codes` to begin with and a
  // `callback`.
  CouponCode: () => import('./screens/coupons/couponCode/CouponCodeController'),
  CouponHome: () => import('./screens/coupons/couponHome/CouponHomeController'),
  CoinRecord: () => import('./screens/history/coinRecord/CoinRecordController'),
  RechargeRecord: () => import('./screens/history/rechargeRecord/RechargeRecordController'),
  RechargeHome: () => import('./screens/recharge/rechargeHome/RechargeHomeController'),
  RechargePay: () => import('./screens/recharge/rechargePay/RechargePayController'),
  // The coupon list passes a `callback` here, by which it notes that a coupon was used.
  MallHome: () => import('./screens/shop/mallHome/MallHomeController'),
  CommodityDetail: () => import('./screens/shop/commodityDetail/CommodityDetailController'),
  CommodityPay: () => import('./screens/shop/commodityPay/CommodityPayController'),
  SelectCoupon: () => import('./screens/coupons/selectCoupon/SelectCouponController'),
  PayResult: () => import('./screens/shop/payResult/PayResultController'),
  TMPVIPHome: () => import('./screens/shop/tmpVipHome/TMPVIPHomeController'),
  VipForceReadProtocol: () => import('./screens/shop/vipForceReadProtocol/VipForceReadProtocolController'),
});

/** The child's medals. */
export const medalRoutes = defineRoutes({
  MedalMain: () => import('./screens/medals/medalMain/MedalMainController'),
  MedalWall: () => import('./screens/medals/medalWall/MedalWallController'),
  MedalDetail: () => import('./screens/medals/medalDetail/MedalDetailController'),
});

/** The tasks that bring coins. */
export const missionRoutes = defineRoutes({
  MissionScoreAllTask: () => import('./screens/missions/allTask/MissionScoreAllTaskController'),
  MissionScorePublicizeTask: () => import('./screens/missions/publicizeTask/MissionScorePublicizeTaskController'),
  MissionScoreProductExchange: () => import('./screens/missions/productExchange/MissionScoreProductExchangeController'),
  MissionScoreProductReport: () => import('./screens/missions/productReport/MissionScoreProductReportController'),
  MissionScoreRule: () => import('./screens/missions/rule/MissionScoreRuleController'),
});

/** The notices for the parent. */
export const notificationRoutes = defineRoutes({
  Notification: () => import('./screens/notices/NotificationController'),
});

/** What was paid. */
export const payRecordRoutes = defineRoutes({
  PayRecord: () => import('./screens/payRecords/PayRecordController'),
});
