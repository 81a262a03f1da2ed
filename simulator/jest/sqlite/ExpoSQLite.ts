import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';

type ColumnValues = unknown[];

/** Every database by its path. They live in memory and outlive their connections, as files do. */
const files = new Map<string, DatabaseSync>();

function changeTables(change: string): void {
  for (const database of files.values()) {
    const tables = database.prepare("SELECT name FROM sqlite_master WHERE type = 'table'").all();
    for (const { name } of tables) database.exec(`${change} "${name}"`);
  }
}

/** An empty phone for the next test. Connections that are open stay so, without tables. */
export const eraseDatabases = (): void => changeTables('DROP TABLE');

/** The same for an app that goes on running. */
export const emptyDatabases = (): void => changeTables('DELETE FROM');

/** A phone that was switched off while it wrote. */
export function damageDatabase(name: string): void {
  const path = join(mkdtempSync(join(tmpdir(), 'damaged-')), 'file');
  writeFileSync(path, 'this was a database once '.repeat(100));
  files.set(`/databases/${name}`, new DatabaseSync(path));
}

/** Node's errors come from outside of Jest's world, where they are no `Error` of the app's. */
async function run<T>(work: () => T): Promise<T> {
  try {
    return work();
  } catch (error) {
    throw new Error((error as Error).message);
  }
}

class NativeDatabase {
  private readonly databasePath: string;

  constructor(databasePath: string) {
    this.databasePath = databasePath;
  }

  get file(): DatabaseSync {
    const file = files.get(this.databasePath) ?? new DatabaseSync(':memory:');
    files.set(this.databasePath, file);
    return file;
  }

  async initAsync(): Promise<void> {}
  async closeAsync(): Promise<void> {}

  execAsync = (source: string): Promise<void> => run(() => this.file.exec(source));

  prepareAsync = (statement: NativeStatement, source: string): Promise<void> =>
    run(() => {
      statement.prepared = this.file.prepare(source);
      statement.prepared.setReturnArrays(true);
      statement.prepared.setAllowUnknownNamedParameters(true);
      statement.prepared.setAllowBareNamedParameters(false);
    });
}

/** Like the library's native statements: `run` answers the first row, `getAll` and `step` the others. */
class NativeStatement {
  prepared!: StatementSync;
  private rows: ColumnValues[] = [];

  runAsync = (_database: NativeDatabase, values: Record<string, SQLInputValue>, _blobs: unknown, isList: boolean) =>
    run(() => this.execute(values, isList));

  private execute(values: Record<string, SQLInputValue>, isList: boolean) {
    const params = isList ? Object.values(values) : [values as unknown as SQLInputValue];
    if (this.prepared.columns().length === 0) {
      const { lastInsertRowid, changes } = this.prepared.run(...params);
      return { lastInsertRowId: Number(lastInsertRowid), changes: Number(changes), firstRowValues: [] };
    }
    this.rows = this.prepared.all(...params) as unknown as ColumnValues[];
    return { lastInsertRowId: 0, changes: 0, firstRowValues: this.rows.shift() ?? [] };
  }

  stepAsync = async (): Promise<ColumnValues | null> => this.rows.shift() ?? null;
  getAllAsync = async (): Promise<ColumnValues[]> => this.rows.splice(0);
  getColumnNamesAsync = async (): Promise<string[]> => this.prepared.columns().map(({ name }) => name);
  resetAsync = async (): Promise<void> => {};
  finalizeAsync = async (): Promise<void> => {};
}

/** The native half of expo-sqlite, as far as the app's asynchronous calls need it. */
export default {
  defaultDatabaseDirectory: '/databases',
  bundledExtensions: {},
  NativeDatabase,
  NativeStatement,
  ensureDatabasePathExistsAsync: async (): Promise<void> => {},
  deleteDatabaseAsync: async (path: string): Promise<void> => {
    files.delete(path);
  },
};
