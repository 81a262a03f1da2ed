import { accountTables } from './accountTables';
import { initdb } from './initdb';
import { LocalCache } from './LocalCache';

function readRecord<T extends object>(key: string): Partial<T> {
  try {
    return (JSON.parse(LocalCache.getValueDB(key) ?? '{}') ?? {}) as Partial<T>;
  } catch {
    return {};
  }
}

/** Something that the app remembers to have shown, or that the user has switched. */
const flag = (key: string, initially: boolean) => ({
  set: (value?: boolean | number): void => LocalCache.setValueDB(key, value === false || value === 0 ? 'no' : 'yes'),
  get: (): boolean => (initially ? LocalCache.getValueDB(key) !== 'no' : LocalCache.getValueDB(key) === 'yes'),
});

const firstChat = flag('isFirstChat', true);
const firstCloudSpaceDetail = flag('isFirstCloudSpaceDetail', true);
const firstPictureBook = flag('isFirstPictureBook', true);
const firstNodeOral = flag('isFirstNodeOral', true);
const missionSignAlert = flag('missionSignAlert', false);

/** Goes on after a failed statement: one missing table must not take the others with it. */
async function runAll(statements: string[]): Promise<void> {
  for (const sql of statements) {
    try {
      await LocalCache.queryDB(sql);
    } catch (error) {
      Logger.info(`A statement of the local database failed: ${sql}`, error);
    }
  }
}

/** The set-up of the local database, and the flags that outlive everything else in it. */
export const CommonModel = {
  initCommonDataBaseTable(): Promise<void> {
    accountTables.forget();
    return runAll(initdb.commonDb);
  },

  initUserDataBaseTable(userId: number, deviceId: number, familyId: number, done: () => void): void {
    Logger.info('initUserDataBaseTable', { userId, deviceId, familyId });
    accountTables
      .make({ uid: userId, familyId })
      .then(done, (error: unknown) => Logger.info("The account's tables could not be created.", error));
  },

  /** Empties the database but for the settings; the next start creates the tables again. */
  async clearAllDataBaseTable(): Promise<void> {
    try {
      const { rows } = await LocalCache.queryDB(
        "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT GLOB 'sqlite_*' AND name <> 'settings'",
      );
      const statements = rows.map(({ name }) => `DROP TABLE "${String(name)}"`);
      for (const sql of statements) {
        Logger.info(sql);
        await runAll([sql]);
      }
    } catch {
      // Without a database there is nothing to clear.
    }
    accountTables.forget();
  },

  setUserInfo: (user: object): void => LocalCache.setValueDB('userInfo', user),
  getUserInfo: <T extends object>(key: string): Partial<T> => readRecord<T>(key),
  setDeviceInfo: (deviceId: number | string, device: object): void => LocalCache.setValueDB(String(deviceId), device),
  getDeviceInfo: <T extends object>(deviceId: number | string): Partial<T> => readRecord<T>(String(deviceId)),

  setFirstChatValue: firstChat.set,
  getFirstChatValue: firstChat.get,
  setFirstCloudSpaceDetail: firstCloudSpaceDetail.set,
  getFirstCloudSpaceDetail: firstCloudSpaceDetail.get,
  setFirstPictureBookValue: firstPictureBook.set,
  getFirstPictureBookValue: firstPictureBook.get,
  setFirstNodeOral: firstNodeOral.set,
  getFirstNodeOral: firstNodeOral.get,
  setMissionSignAlert: missionSignAlert.set,
  getMissionSignAlert: missionSignAlert.get,
};
