import { LocalCache } from '../storage/LocalCache';
import { DownloadQueue } from '../transfer/DownloadQueue';

const REMOTE_ADDRESS = /https?:\/\/[\w-]+(\.[\w-]+)+/;

/** Turns what is to be played into a file on the phone. */
export class MediaDownloadManager {
  async getCachePathOrDownload(source: string, extension = ''): Promise<string> {
    if (!REMOTE_ADDRESS.test(source)) return source;
    return new Promise((resolve, reject) => {
      void DownloadQueue.downloadTaskWithType(LocalCache.MUSIC, source, extension, (error, path) => {
        if (path === undefined) reject(error);
        else resolve(path);
      });
    });
  }
}
