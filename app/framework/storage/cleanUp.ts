import { AppState } from 'react-native';
import { type CacheKind, fileCache } from './fileCache';
import { LocalCache } from './LocalCache';

const DAY_MS = 24 * 60 * 60 * 1000;

/** What the phone keeps of what the server has as well. */
export const KEPT = {
  /** The newest of each list of notices. */
  notices: 500,
  /** Downloaded and recorded sounds and videos. */
  filesMs: 30 * DAY_MS,
  /** Of the sounds and of the videos. */
  bytes: 300_000_000,
};

const LAST_CLEAN_UP = 'lastCleanUp';

const OLD_NOTICES = `
  DELETE FROM notification_storage WHERE rowid IN (
    SELECT notice FROM (
      SELECT rowid AS notice, row_number() OVER (PARTITION BY userId, style ORDER BY id DESC) AS place
      FROM notification_storage
    ) WHERE place > @notices
  )`;

async function removeOldFiles(kind: CacheKind): Promise<void> {
  const files = await fileCache.listFiles(kind);
  files.sort((one, other) => other.changedAt - one.changedAt);
  let bytes = 0;
  for (const file of files) {
    bytes += file.bytes;
    if (bytes <= KEPT.bytes && Date.now() - file.changedAt <= KEPT.filesMs) continue;
    await fileCache.deleteFile(file.path);
    const fileName = file.path.split('/').pop();
    await LocalCache.queryDB('DELETE FROM download_storage WHERE value = @fileName', { fileName });
  }
}

export async function cleanUp(): Promise<void> {
  if (Date.now() - Number(LocalCache.getValueDB(LAST_CLEAN_UP) ?? 0) < DAY_MS) return;
  LocalCache.setValueDB(LAST_CLEAN_UP, String(Date.now()));
  try {
    await LocalCache.queryDB(OLD_NOTICES, { notices: KEPT.notices });
    await removeOldFiles('music');
    await removeOldFiles('video');
  } catch (error) {
    Logger.info('Old data could not be removed.', error);
  }
}

let isWatching = false;

/** Once a day, when nobody looks: it takes the script's time. */
export function cleanUpInBackground(): void {
  if (isWatching) return;
  isWatching = true;
  AppState.addEventListener('change', (state) => {
    if (state === 'background') void cleanUp();
  });
}
