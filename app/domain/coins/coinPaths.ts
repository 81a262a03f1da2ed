/** The server's addresses of coins: earning, buying and spending them. */
export const coinPaths = {
  GET_MY_TASK: 'users/{userId}/missions/mine',
  GET_APP_FEATURE: 'operation-app/features',
  GET_MALL_OPTIONS: 'stores/coin-mall/services',
  GET_RECHARGE_OPTIONS: 'stores/recharge/services',
  /** The path of what is sold follows: see `servicePathOf`. */
  GET_SERVICE_DETAIL: 'stores/',
  POST_PAY_ORDER: 'stores/service-packages/{servicePkgId}/orders',
  GET_RECHARGE_RECORD: 'users/{userId}/recharge-records',
  GET_COIN_RECORD: 'users/{userId}/coin-records',
  GET_COUPONS: 'users/{userId}/coupons',
  GET_COUPON_CATEGORIES: 'users/{userId}/coupons/categories',
  GET_COUPON_DETAIL: 'users/{userId}/coupons/by-code',
  POST_COUPON_ACTIVATION: 'users/{userId}/coupons/activation',
} as const;
