import { AppState } from 'react-native';
import { fileCache } from './fileCache';
import { LocalCache } from './LocalCache';

/** How long downloaded and recorded files stay. What is asked for again is downloaded again. */
export const FILES_STAY_MS = 30 * 24 * 60 * 60 * 1000;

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

/** The server has the message by now; another one may say the same and still wait. */
export async function removeSentVoice(link = ''): Promise<void> {
  if (link.startsWith('/') && !(await findUnsentVoices()).has(nameOf(link))) await fileCache.deleteFile(link);
}

export async function cleanUp(): Promise<void> {
  try {
    const unsent = await findUnsentVoices();
    for (const kind of [fileCache.MUSIC, fileCache.VIDEO, fileCache.RECORDINGS]) {
      for (const { path, changedAt } of await fileCache.listFiles(kind)) {
        if (Date.now() - changedAt > FILES_STAY_MS && !unsent.has(nameOf(path))) await fileCache.deleteFile(path);
      }
    }
  } catch (error) {
    Logger.info('Old files could not be removed.', error);
  }
}

let isWatching = false;

/**
 * Once, when nobody looks: it takes the script's time. An Android also tells of the background whenever another container
 * opens, and that page would wait.
 */
export function cleanUpInBackground(): void {
  if (isWatching) return;
  isWatching = true;
  const watching = AppState.addEventListener('change', (state) => {
    if (state !== 'background') return;
    watching.remove();
    void cleanUp();
  });
}
