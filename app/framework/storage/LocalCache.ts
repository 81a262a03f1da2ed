import { defaultDatabaseDirectory, deleteDatabaseAsync } from 'expo-sqlite';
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

/** What SQLite says of a file that it can't use any more. */
const DAMAGED = /not a database|malformed/;

async function openDatabase(name: string): Promise<LocalDatabase> {
  const opening = new LocalDatabase(name, defaultDatabaseDirectory as string);
  await new Promise<void>((resolve, reject) => {
    opening.open((error) => (error ? reject(error) : resolve()));
  });
  return opening;
}

async function readSettings(): Promise<void> {
  await queryDB(SETTINGS_TABLE);
  const { rows } = await queryDB('SELECT key, value FROM settings');
  settings = new Map(rows.map(({ key, value }) => [String(key), String(value)]));
}

/** Rejects when the database can't be opened, as in a second tab of a browser. */
async function initSqlite(name: string): Promise<void> {
  if (database?.name !== name || !database.isOpen) database = await openDatabase(name);
  try {
    await readSettings();
  } catch (error) {
    if (!DAMAGED.test(String(error))) throw error;
    // It would stay so until the app is installed anew. Most of what was in it, the server has, too.
    Logger.info('The local database is damaged and begins anew.', error);
    await new Promise((resolve) => database?.close(resolve));
    await deleteDatabaseAsync(name, defaultDatabaseDirectory as string);
    database = await openDatabase(name);
    await readSettings();
  }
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
