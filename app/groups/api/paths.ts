/** The server's addresses of study groups. */
export const groupPaths = {} as const;
