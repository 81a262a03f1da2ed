import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { bindParams, type SqlParams, type SqlValue } from './bindValue';

export type Row = Record<string, SqlValue>;

export interface QueryResult {
  rows: Row[];
  count: number;
}

/** Gets null and the result, or the error alone. */
export type Completion<T> = (error: unknown, result?: T) => void;

const ALREADY_OPEN = '数据库已被打开';
const CLOSE_WITHOUT_OPEN = 'CLOSE数据库未打开';
export const QUERY_WITHOUT_OPEN = 'QUERY数据库未打开';

/** The connection to one database file. */
export class LocalDatabase {
  readonly path: string;
  private connection: SQLiteDatabase | undefined;
  private lastWork: Promise<unknown> = Promise.resolve();

  constructor(
    readonly name: string,
    private readonly directory: string,
  ) {
    this.path = `${directory}/${name}`;
  }

  get isOpen(): boolean {
    return this.connection !== undefined;
  }

  open(done: Completion<SQLiteDatabase>): void {
    this.enqueue(async () => {
      if (this.connection) {
        Logger.info(ALREADY_OPEN);
        return Promise.reject(ALREADY_OPEN);
      }
      this.connection = await openDatabaseAsync(this.name, {}, this.directory);
      // After a restart of the script the connection before may still be writing.
      await this.connection.execAsync('PRAGMA busy_timeout = 3000');
      return this.connection;
    }, done);
  }

  close(done: Completion<void>): void {
    this.enqueue(async () => {
      if (!this.connection) return Promise.reject(CLOSE_WITHOUT_OPEN);
      await this.connection.closeAsync();
      this.connection = undefined;
    }, done);
  }

  query(sql: string, done: Completion<QueryResult>): void;
  query(sql: string, params: SqlParams, done: Completion<QueryResult>): void;
  query(sql: string, ...rest: [Completion<QueryResult>] | [SqlParams, Completion<QueryResult>]): void {
    const [params, done] = rest.length === 1 ? [{}, rest[0]] : rest;
    // Bound now: the caller may change its records while the statement waits.
    const values = bindParams(params);
    this.enqueue(async () => {
      if (!this.connection) return Promise.reject(QUERY_WITHOUT_OPEN);
      const rows = await this.connection.getAllAsync<Row>(sql, values);
      return { rows, count: rows.length };
    }, done);
  }

  /** The library would mix the steps of two statements: here each one ends before the next begins. */
  private enqueue<T>(work: () => Promise<T>, done: Completion<T>): void {
    const result = this.lastWork.then(work);
    this.lastWork = result.catch(() => undefined);
    void result.then((answer) => done(null, answer), done);
  }
}
