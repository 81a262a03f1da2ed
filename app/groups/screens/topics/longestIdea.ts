/** In units of UTF-16, as the server counts: most emoji are two. */
export const LONGEST_IDEA = 520;
