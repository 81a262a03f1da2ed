/** Settings of the contents. A build can set its own through the environment. */
export const contentSettings = {
  /** The picture of a shared series. */
  SERIES_SHARE_THUMBNAIL:
    process.env.EXPO_PUBLIC_SERIES_SHARE_THUMBNAIL || 'https://files.velko.example/share/book-series.png',
};
