import { coinPaths } from '@/domain/coins/coinPaths';

/** The server's addresses of coins, the store and rewards. */
export const storePaths = { ...coinPaths } as const;
