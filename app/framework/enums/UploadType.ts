/** The upload categories of record notes; the server answers with one upload token for each. */
export const UploadType = {
  Track: 'TRACKS',
  Img: 'IMGS',
  Lyric: 'LYRICS',
  Voice: 'VOICE',
  PhotoAblum: 'PHOTOALBUM',
  UserVoices: 'USER_VOICES',
} as const;
export type UploadType = (typeof UploadType)[keyof typeof UploadType];
