import { getHost, type StoredFile } from '../host';

export type CacheKind = 'music' | 'video';

const directoryOf = (kind: CacheKind): string => `${getHost().phone.files.cacheDirectory.replace(/\/$/, '')}/${kind}`;

/** Resolves when files of this kind can be written. The phone may have cleared its caches since the last time. */
const makeDirectory = (kind: CacheKind): Promise<void> => getHost().phone.files.makeDirectory(directoryOf(kind));

/** Sounds and videos on the phone that can be fetched or recorded again. */
export const fileCache = {
  MUSIC: 'music',
  VIDEO: 'video',

  makeDirectory,

  getPathWithType(kind: CacheKind, fileName: string): string {
    // Recorders of the host write to this path without asking for the directory.
    makeDirectory(kind).catch((error: unknown) => Logger.info(`The ${kind} cache could not be made.`, error));
    return `${directoryOf(kind)}/${fileName}`;
  },

  listFiles: (kind: CacheKind): Promise<StoredFile[]> => getHost().phone.files.list(directoryOf(kind)),

  fileExistsWithType: (kind: CacheKind, fileName: string): Promise<boolean> =>
    fileCache.fileExists(`${directoryOf(kind)}/${fileName}`),

  fileExists: (path: string): Promise<boolean> => getHost().phone.files.exists(path),

  /** A file that can't be removed only takes up room until the phone clears its caches. */
  deleteFile: (path: string): Promise<void> =>
    getHost()
      .phone.files.remove(path)
      .catch((error: unknown) => Logger.info('A cached file could not be removed.', error)),
} as const;
