/** What the device plays from the net disk. */
const AUDIO = ['mp3', 'm4a', 'wav', 'flac', 'aac', 'ogg', 'wma', 'ape', 'amr', 'opus'];
const VIDEO = ['mp4', 'm4v', 'mkv', 'avi', 'mov', 'flv', 'wmv', '3gp', 'ts', 'mpg', 'mpeg', 'webm', 'rm', 'rmvb'];

/**
 * Only what follows the last dot of the last segment counts, in either case: "a.b/Song.MP3" gives
 * "mp3", while "a.b/song" gives '', which is in no list.
 */
const isOfKind = (path: string, kinds: readonly string[]): boolean =>
  kinds.includes(/\.([^./]+)$/.exec(path)?.[1]?.toLowerCase() ?? '');

export const isSupportBaiduAudio = (path: string): boolean => isOfKind(path, AUDIO);
export const isSupportBaidu = (fileName: string): boolean => isOfKind(fileName, [...AUDIO, ...VIDEO]);
