/** Where the user takes pictures or a video from. */
export const MediaSource = { photos: 1, video: 2, camera: 3 } as const;
export type MediaSource = (typeof MediaSource)[keyof typeof MediaSource];
