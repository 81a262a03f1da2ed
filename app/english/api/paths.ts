/** The server's addresses of English words, letters and Memoro studies. */
export const englishPaths = {} as const;
