import { bindValue, type SqlParams } from './bindValue';
import { LocalCache } from './LocalCache';
import type { QueryResult, Row } from './LocalDatabase';
import { tableId } from './tableId';

/** The screen controller that reads and writes through a model. */
export interface ModelOwner {
  readonly controllerIsActive: boolean;
}

type Settle<T> = (error: unknown, answer?: T) => void;
type ResultHandler<T> = (error: unknown, result: QueryResult | undefined, settle: Settle<T>) => void;

/**
 * The base of the table models. Their promises settle only while the owning screen is open, so that nothing
 * after an `await` runs for a screen that has closed.
 */
export class DModel {
  constructor(
    private readonly controller: ModelOwner,
    readonly tableStorageName: string,
  ) {}

  /** The name of a table that is split by ids, such as "chatMessage_<userId>_<familyId>". */
  async tableName(ids: Record<string, number>): Promise<string> {
    return [this.tableStorageName, ...Object.values(ids).map(tableId)].join('_');
  }

  promiseQuery<T = void>(sql: string, params: SqlParams, handler: ResultHandler<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const settle: Settle<T> = (error, answer) => {
        if (!this.controller.controllerIsActive) return;
        if (error) reject(error);
        else resolve(answer as T);
      };
      LocalCache.queryDB(sql, params, (error, result) => {
        try {
          handler(error, result, settle);
        } catch (fault) {
          settle(fault);
        }
      });
    });
  }

  protected write(sql: string, params: SqlParams = {}): Promise<void> {
    return this.promiseQuery(sql, params, (error, _, settle) => settle(error));
  }

  /** Reads the records in the rows' `json`; `complete` adds to a record what the other columns know better. */
  protected read<T>(sql: string, params: SqlParams, complete?: (record: T, row: Row) => void): Promise<T[]> {
    return this.promiseQuery<T[]>(sql, params, (error, result, settle) => {
      const rows = result?.rows ?? [];
      // One text for all of them: parsing row by row takes a third longer.
      const records = JSON.parse(`[${rows.map(({ json }) => json).join()}]`) as T[];
      if (complete) rows.forEach((row, index) => complete(records[index] as T, row));
      settle(error, records);
    });
  }

  /**
   * Stores rows of the same columns in list order, all in one statement. A row whose key is there already is
   * replaced; with the names of the key columns it keeps the columns that aren't given.
   */
  protected async insertRows(table: string, rows: SqlParams[], updateBy?: string): Promise<void> {
    const columns = Object.keys(rows[0] ?? {});
    if (columns.length === 0) return;
    const values = columns.map((_, index) => `value ->> ${index}`).join(', ');
    const insert = `INTO ${table} (${columns.join(', ')}) SELECT ${values} FROM json_each(@rows)`;
    const update = columns.map((column) => `${column} = excluded.${column}`).join(', ');
    await this.write(
      updateBy
        ? `INSERT ${insert} WHERE true ON CONFLICT (${updateBy}) DO UPDATE SET ${update}`
        : `INSERT OR REPLACE ${insert}`,
      { rows: rows.map((row) => columns.map((column) => bindValue(row[column]))) },
    );
  }
}
