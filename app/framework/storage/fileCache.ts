import { getHost, type StoredFile } from '../host';

export type CacheKind = 'music' | 'video';
type FileKind = CacheKind | 'recordings';

/** What was recorded is nowhere else: it doesn't lie where the phone makes room for itself. */
function directoryOf(kind: FileKind): string {
  const { cacheDirectory, documentDirectory } = getHost().phone.files;
  return `${kind === 'recordings' ? documentDirectory : cacheDirectory}/${kind}`;
}

/** Resolves when files of this kind can be written. The phone may have cleared its caches since the last time. */
const makeDirectory = (kind: FileKind): Promise<void> => getHost().phone.files.makeDirectory(directoryOf(kind));

/** Sounds and videos on the phone, by their paths. */
export const fileCache = {
  MUSIC: 'music',
  VIDEO: 'video',
  RECORDINGS: 'recordings',

  makeDirectory,

  getPathWithType(kind: FileKind, fileName: string): string {
    // Recorders of the host write to this path without asking for the directory.
    makeDirectory(kind).catch((error: unknown) => Logger.info(`The directory for ${kind} could not be made.`, error));
    return `${directoryOf(kind)}/${fileName}`;
  },

  listFiles: (kind: FileKind): Promise<StoredFile[]> => getHost().phone.files.list(directoryOf(kind)),

  fileExistsWithType: (kind: FileKind, fileName: string): Promise<boolean> =>
    fileCache.fileExists(`${directoryOf(kind)}/${fileName}`),

  fileExists: (path: string): Promise<boolean> => getHost().phone.files.exists(path),

  /** A file that can't be removed only takes up room until the next clean-up. */
  deleteFile: (path: string): Promise<void> =>
    getHost()
      .phone.files.remove(path)
      .catch((error: unknown) => Logger.info('A file could not be removed.', error)),
} as const;
