/** The state of one picked file while it is uploaded. */
export const FileStatusType = { uploading: 0, success: 1, error: 2 } as const;
export type FileStatusType = (typeof FileStatusType)[keyof typeof FileStatusType];
