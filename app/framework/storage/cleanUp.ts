import { AppState } from 'react-native';
import { type FileKind, fileCache } from './fileCache';
import { LocalCache } from './LocalCache';

const DAY_MS = 24 * 60 * 60 * 1000;

/** What the phone keeps of what the server has as well. */
export const KEPT = {
  /** The newest of each list of notices. */
  notices: 500,
  /** Downloaded and recorded sounds and videos, but for voices that wait to be sent. */
  filesMs: 30 * DAY_MS,
  /** Of each kind. */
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

const nameOf = (path: unknown): string => String(path).split('/').pop() ?? '';

/** The voices of all chats that the server doesn't have yet: they can't be fetched again. */
async function findUnsentVoices(): Promise<Set<string>> {
  const chats = await LocalCache.queryDB(
    "SELECT name FROM sqlite_master WHERE type = 'table' AND name GLOB 'chatMessage_*'",
  );
  const names = new Set<string>();
  for (const { name } of chats.rows) {
    const unsent = await LocalCache.queryDB(
      `SELECT link FROM "${String(name)}" WHERE link <> '' AND link NOT LIKE 'http%'`,
    );
    for (const { link } of unsent.rows) names.add(nameOf(link));
  }
  return names;
}

/** Answers the names of those that stay. */
async function removeOldFiles(kind: FileKind, needed?: ReadonlySet<string>): Promise<string[]> {
  const files = (await fileCache.listFiles(kind)).filter(({ path }) => !needed?.has(nameOf(path)));
  files.sort((one, other) => other.changedAt - one.changedAt);
  let bytes = 0;
  const kept: string[] = [];
  for (const file of files) {
    bytes += file.bytes;
    if (bytes <= KEPT.bytes && Date.now() - file.changedAt <= KEPT.filesMs) kept.push(nameOf(file.path));
    else await fileCache.deleteFile(file.path);
  }
  return kept;
}

/** The phone empties the caches, too, when it runs out of room. */
async function removeOldDownloads(): Promise<void> {
  // First, so that what is downloaded meanwhile isn't among them.
  const { rows } = await LocalCache.queryDB('SELECT value FROM download_storage');
  const kept = new Set([...(await removeOldFiles('music')), ...(await removeOldFiles('video'))]);
  const lost = rows.map(({ value }) => String(value)).filter((fileName) => !kept.has(fileName));
  await LocalCache.queryDB('DELETE FROM download_storage WHERE value IN (SELECT value FROM json_each(@lost))', {
    lost,
  });
}

/** The server has the message by now; another one may say the same and still wait. */
export async function removeSentVoice(link = ''): Promise<void> {
  if (link.startsWith('/') && !(await findUnsentVoices()).has(nameOf(link))) await fileCache.deleteFile(link);
}

export async function cleanUp(): Promise<void> {
  if (Date.now() - Number(LocalCache.getValueDB(LAST_CLEAN_UP) ?? 0) < DAY_MS) return;
  LocalCache.setValueDB(LAST_CLEAN_UP, String(Date.now()));
  try {
    await LocalCache.queryDB(OLD_NOTICES, { notices: KEPT.notices });
    await removeOldFiles('recordings', await findUnsentVoices());
    await removeOldDownloads();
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
