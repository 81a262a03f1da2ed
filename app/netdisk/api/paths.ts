/** The server's addresses of the net disk. */
export const netDiskPaths = {} as const;
