/** The server's addresses of coins, the store and rewards. */
export const storePaths = {} as const;
