import { type AccountIds, fillAccountStatement, initdb } from './initdb';
import { LocalCache } from './LocalCache';

/** The accounts whose tables are there, or are being made. */
const made = new Map<string, Promise<void>>();

async function create(ids: AccountIds): Promise<void> {
  for (const template of initdb.accountDb) await LocalCache.queryDB(fillAccountStatement(template, ids));
}

/** The tables of a user in a family. Both may change long after the start. */
export const accountTables = {
  make(ids: AccountIds): Promise<void> {
    const account = `${ids.uid}/${ids.familyId}`;
    const making = made.get(account) ?? create(ids);
    made.set(account, making);
    making.catch(() => made.delete(account));
    return making;
  },

  /** For a database that was opened or emptied. */
  forget: (): void => made.clear(),
};
