import { coinPaths } from '@/domain/coins/coinPaths';

/** The server's addresses of coins, the store and rewards. */
export const storePaths = {
  ...coinPaths,

  GET_ALL_MEDALS: 'users/{userId}/medals',
  GET_FINISHED_MEDALS: 'users/{userId}/medals/finished',
  GET_MEDAL_DETAIL: 'users/{userId}/medals/{medalId}',

  GET_MISSION_ALL_TASK_BY_TYPE: 'users/{userId}/missions/tasks/{type}',
  GET_MISSION_SCORE_POINTS_LIST: 'users/{userId}/missions/points',
  GET_MISSION_EXCHANGE_PRODUCT_DETAIL: 'stores/exchange/products/{productId}',
  POST_MISSION_STORE_BUY_PRODUCT: 'stores/exchange/products/{productId}/orders',

  GET_SYSTEM_NOTIFICATION: 'users/{userId}/notifications',

  GET_PAY_TRADES_CATS: 'users/{userId}/trades/categories',
  GET_PAY_TRADES: 'users/{userId}/trades',
} as const;
