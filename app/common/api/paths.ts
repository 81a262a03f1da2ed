/** The server's addresses of the common area. */
export const commonPaths = {} as const;
