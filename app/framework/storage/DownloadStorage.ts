import { withoutSecrets } from '../utils/links';
import { LocalCache } from './LocalCache';

/** The table in memory: the file name of every address that was downloaded. */
let fileNames = new Map<string, string>();

/** Which file of the caches holds which downloaded address. */
export const DownloadStorage = {
  /** A table that can't be read only means that files are downloaded again. */
  async init(): Promise<void> {
    try {
      const { rows } = await LocalCache.queryDB('SELECT url, value FROM download_storage');
      fileNames = new Map(rows.map(({ url, value }) => [String(url), String(value)]));
    } catch (error) {
      Logger.info('The list of downloaded files could not be read.', error);
    }
  },

  getValue: (address: string): string | undefined => fileNames.get(withoutSecrets(address)),

  setValue(address: string, fileName: string, done: (error?: unknown) => void): void {
    const url = withoutSecrets(address);
    fileNames.set(url, fileName);
    const sql = 'INSERT OR REPLACE INTO download_storage (url, value) VALUES (@url, @fileName)';
    LocalCache.queryDB(sql, { url, fileName }, (error) => done(error));
  },

  clearAll(done: (error?: unknown) => void): void {
    LocalCache.queryDB('DELETE FROM download_storage', (error) => done(error));
  },
};
