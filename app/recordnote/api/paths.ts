/** The server's addresses of record notes. */
export const recordNotePaths = {} as const;
