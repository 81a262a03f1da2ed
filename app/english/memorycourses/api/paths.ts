/** The server's addresses of Memoro courses. */
export const memoryCoursePaths = {} as const;
