import { type DownloadAnswer, type TransferProgress, UUIDGenerator } from '../host';
import { DownloadStorage } from '../storage/DownloadStorage';
import type { CacheKind } from '../storage/fileCache';
import { LocalCache } from '../storage/LocalCache';
import { callEach } from '../utils/listeners';
import { HttpDownload } from './HttpDownload';

/** Gets the error alone, or null and the path of the file on the phone. */
type OnDownloaded = (error: unknown, path?: string) => void;

interface Waiter {
  done: OnDownloaded;
  progress?: TransferProgress;
}

/** Who waits for the addresses that are being downloaded. */
const waitersOf = new Map<string, Waiter[]>();

function finish(url: string, error: unknown, path?: string): void {
  const waiters = waitersOf.get(url) ?? [];
  // Before they are called: one of them may ask for the same address again.
  waitersOf.delete(url);
  callEach(waiters, ({ done }) => {
    if (error) done(error);
    else done(null, path);
  });
}

const isWebPage = (text: string): boolean => text.trimStart().startsWith('<');

/**
 * Servers refuse with a status, or with a record where the file should be. A Wi-Fi that wants a sign-in answers
 * everything with its own page.
 */
function findRefusal({ status, text = '' }: DownloadAnswer): unknown {
  if (isWebPage(text)) return text;
  try {
    if (text) return JSON.parse(text) as unknown;
  } catch {
    // A file, not a record.
  }
  return status >= 200 && status < 300 ? null : status;
}

async function download(kind: CacheKind, url: string, extension: string): Promise<void> {
  const fileName = `${(await UUIDGenerator.getRandomUUID()).toLowerCase()}${extension}`;
  await LocalCache.makeDirectory(kind);
  const path = LocalCache.getPathWithType(kind, fileName);

  const onProgress: TransferProgress = (received, total) => {
    callEach(waitersOf.get(url) ?? [], ({ progress }) => progress?.(received, total));
  };
  const onEnd = (error: unknown, response: DownloadAnswer | null) => {
    const failure = error || !response ? error : findRefusal(response);
    if (failure) {
      void LocalCache.deleteFile(path);
      finish(url, failure);
    } else {
      // A file that couldn't be noted down is there all the same; it is only downloaded again next time.
      DownloadStorage.setValue(url, fileName, () => finish(url, null, path));
    }
  };
  HttpDownload.downloadWithType(kind, url, '', onEnd, onProgress, { path });
}

/** Downloads into the caches: once for each address, however many ask for it. */
export const DownloadQueue = {
  /** Answers the address, or nothing when there is nothing to wait for. */
  async downloadTaskWithType(
    kind: CacheKind,
    url: string,
    extension: string,
    done: OnDownloaded,
    progress?: TransferProgress,
  ): Promise<string | undefined> {
    if (!url?.split('/').pop()) {
      done('下载地址错误');
      return undefined;
    }
    const stored = DownloadStorage.getValue(url);
    if (stored && (await LocalCache.fileExistsWithType(kind, stored))) {
      done(null, LocalCache.getPathWithType(kind, stored));
      return undefined;
    }
    const waiters = waitersOf.get(url);
    if (waiters) {
      waiters.push({ done, progress });
    } else {
      waitersOf.set(url, [{ done, progress }]);
      download(kind, url, extension).catch((error: unknown) => finish(url, error));
    }
    return url;
  },

  removeDownlaodListener(url: string, done: OnDownloaded): boolean {
    const waiters = waitersOf.get(url) ?? [];
    const index = waiters.findIndex((waiter) => waiter.done === done);
    if (index >= 0) waiters.splice(index, 1);
    return index >= 0;
  },
};
