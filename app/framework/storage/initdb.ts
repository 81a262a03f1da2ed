import { tableId } from './tableId';

export const SETTINGS_TABLE = 'CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value TEXT)';

/**
 * The tables of the app; every statement can run again on an existing database. NUMERIC columns keep texts
 * that are no numbers as they are, and order numbers as numbers.
 */
export const initdb = {
  commonDb: [
    SETTINGS_TABLE,
    'CREATE TABLE IF NOT EXISTS download_storage (url TEXT PRIMARY KEY, value TEXT)',
    'CREATE TABLE IF NOT EXISTS chat_phrases_storage (id TEXT PRIMARY KEY, text TEXT, json TEXT)',
    `CREATE TABLE IF NOT EXISTS group_storage (
      id TEXT, babyId INTEGER, userId INTEGER, json TEXT, PRIMARY KEY (id, babyId, userId)
    )`,
    `CREATE TABLE IF NOT EXISTS notification_storage (
      id NUMERIC, deviceId INTEGER, userId INTEGER, style TEXT, isRead TEXT, created NUMERIC, json TEXT
    )`,
    'CREATE UNIQUE INDEX IF NOT EXISTS notification_storage_notice ON notification_storage (userId, id)',
    'CREATE INDEX IF NOT EXISTS notification_storage_list ON notification_storage (userId, style, id)',
  ],

  /** For the signed-in user in the current family. */
  accountDb: [
    `CREATE TABLE IF NOT EXISTS chatMessage_{uid}_{familyId} (
      chatId TEXT PRIMARY KEY, userId INTEGER, status TEXT, isDot TEXT, isRead TEXT, avatarUrl TEXT,
      duration NUMERIC, link TEXT, created NUMERIC, json TEXT
    )`,
    `CREATE INDEX IF NOT EXISTS chatMessage_{uid}_{familyId}_created ON chatMessage_{uid}_{familyId} (created)`,
    // Older versions kept the server's times as they came, some with a zone. All are sorted as texts of its own clock.
    `UPDATE chatMessage_{uid}_{familyId}
      SET created = coalesce(datetime(created || '+08:00', '+8 hours'), datetime(created, '+8 hours'), created)
      WHERE created LIKE '%T%'`,
  ],
};

export interface AccountIds {
  uid: number;
  familyId: number;
}

export const fillAccountStatement = (template: string, ids: AccountIds): string =>
  template.replace(/\{(uid|familyId)\}/g, (_, name: keyof AccountIds) => tableId(ids[name]));
