import { defaultDatabaseDirectory } from 'expo-sqlite';
import { bindValue, type SqlParams } from './bindValue';
import { fileCache } from './fileCache';
import { SETTINGS_TABLE } from './initdb';
import { type Completion, LocalDatabase, QUERY_WITHOUT_OPEN, type QueryResult } from './LocalDatabase';

let database: LocalDatabase | undefined;
/** The table `settings` in memory, so that its values can be read without waiting. */
let settings = new Map<string, string>();

function runQuery(sql: string, params: SqlParams, done: Completion<QueryResult>): void {
  if (database) database.query(sql, params, done);
  else done(QUERY_WITHOUT_OPEN);
}

function queryDB(sql: string, params?: SqlParams): Promise<QueryResult>;
function queryDB(sql: string, done: Completion<QueryResult>): void;
function queryDB(sql: string, params: SqlParams, done: Completion<QueryResult>): void;
function queryDB(
  sql: string,
  params: SqlParams | Completion<QueryResult> = {},
  done?: Completion<QueryResult>,
): Promise<QueryResult> | void {
  if (typeof params === 'function') return runQuery(sql, {}, params);
  if (done) return runQuery(sql, params, done);
  return new Promise((resolve, reject) => {
    runQuery(sql, params, (error, result) => (result ? resolve(result) : reject(error)));
  });
}

/** Rejects when the database can't be opened, as in a second tab of a browser. */
async function initSqlite(name: string): Promise<void> {
  if (database?.name !== name || !database.isOpen) {
    const opening = new LocalDatabase(name, defaultDatabaseDirectory as string);
    await new Promise<void>((resolve, reject) => {
      opening.open((error) => (error ? reject(error) : resolve()));
    });
    database = opening;
  }
  await queryDB(SETTINGS_TABLE);
  const { rows } = await queryDB('SELECT key, value FROM settings');
  settings = new Map(rows.map(({ key, value }) => [String(key), String(value)]));
}

function setValueDB(key: string, value: string | object): void {
  const text = String(bindValue(value));
  settings.set(key, text);
  queryDB('INSERT OR REPLACE INTO settings (key, value) VALUES (@key, @text)', { key, text }, (error) => {
    if (error) Logger.info('A setting could not be stored.', error);
  });
}

/** The way to the local database and to the cached files. */
export const LocalCache = {
  ...fileCache,
  initSqlite,
  queryDB,
  setValueDB,
  getValueDB: (key: string): string | undefined => settings.get(key),
};
