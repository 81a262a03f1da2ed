/*
 * Fetches files through the phone's transfer client and reports the end to a callback, error first
 * and answer second. The ready-made getters fix the method and the `Accept` header and hand
 * everything else to `download`. A method or kind that isn't known ends in the same callback, at
 * once and before any transfer starts.
 */
import { type DownloadAnswer, getHost, type TransferProgress } from '../host';
import { stayAwake } from '../screen/StayAwake';
import type { CacheKind } from '../storage/fileCache';

type DownloadCallback = (error: unknown, response: DownloadAnswer | null) => void;

interface DownloadConfig {
  /** Where to store the file. */
  path?: string;
}

function download(
  url: string,
  method: string,
  headers: Record<string, string>,
  extra: unknown,
  done: DownloadCallback,
  progress?: TransferProgress,
  config?: DownloadConfig,
): void {
  const verb = method.toUpperCase();
  if (verb !== 'GET' && verb !== 'POST') return done(`${verb} is no way to download.`, null);
  // For GET a truthy `extra` becomes one more step of the path, unencoded: '/songs' and '5' ask
  // for '/songs/5'. For POST it is the body.
  const target = verb === 'GET' ? { url: extra ? `${url}/${String(extra)}` : url, ...config } : { url, body: extra };
  const onProgress: TransferProgress = (received, total) => progress?.(Math.round(received), Math.round(total));
  const letSleep = stayAwake();
  // `finally` stands before `then`, so `letSleep` has run before the caller hears of the end, good
  // or bad. Both handlers sit in one `then`: a `done` that throws on success isn't called again
  // with its own error.
  getHost()
    .phone.transfer.download({ method: verb, headers, ...target, onProgress })
    .finally(letSleep)
    .then(
      (response) => done(null, response),
      (error: unknown) => done(error, null),
    );
}

const getter =
  (accept: string) =>
  (url: string, extra: string, done: DownloadCallback, progress?: TransferProgress, config?: DownloadConfig): void =>
    download(url, 'GET', { Accept: accept }, extra, done, progress, config);

const downloadMusic = getter('audio/*');
const downloadVideo = getter('video/*');
const downloadText = getter('text/*');

function downloadWithType(kind: CacheKind, ...[url, extra, done, progress, config]: Parameters<typeof downloadMusic>) {
  if (kind === 'music') downloadMusic(url, extra, done, progress, config);
  else if (kind === 'video') downloadVideo(url, extra, done, progress, config);
  else done('(downloadWithType)指定的下载文件类型无效', null);
}

export const HttpDownload = {
  download,
  downloadMusic,
  downloadTestMuisc: downloadMusic,
  downloadVideo,
  downloadText,
  downloadWithType,
};
