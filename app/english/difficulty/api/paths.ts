/** The server's addresses of the difficulty library. */
export const difficultyPaths = {} as const;
