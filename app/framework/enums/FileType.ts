/** The media kind of a file that is picked or uploaded. */
export const FileType = { image: 0, video: 1, audio: 2 } as const;
export type FileType = (typeof FileType)[keyof typeof FileType];
