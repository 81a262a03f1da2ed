/** The server's addresses of the growth map. */
export const growthMapPaths = {} as const;
