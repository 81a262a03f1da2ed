/** The server's addresses of talking with the device and the AI roles. */
export const chatPaths = {} as const;
