/** Where the server hands out an upload token and a file key. */
export const uploadPaths = {
  IMAGE_TOKEN: '/uploads/image-token',
  AUDIO_TOKEN: '/uploads/audio-token',
  VIDEO_TOKEN: '/uploads/video-token',
} as const;
