import type { Failure } from '../http/Failure';
import { ENTRY_GONE, mergeFields, removeEntry, replaceEntry } from './entries';

/**
 * One entry of a list that is written whole, as its editor knows it:
 *
 *     const isSaved = await this.periods.change((periods) => write(this.entry.saveIn(periods, period, findConflict)));
 *     if (isSaved || this.entry.isGone) this.dissmissViewController();
 */
export class EditedEntry<Row> {
  /** Another parent has changed it, or taken it out: there is nothing left to edit. */
  isGone = false;
  /** As it was sent last. The list may have it already, where the answer got lost. */
  private sent: Row | undefined;

  constructor(
    /** Nothing for a new one. */
    readonly opened: Row | undefined,
    private readonly keyOf: (row: Row) => string | number,
  ) {}

  private findIn(rows: readonly Row[]): Row | undefined {
    const { sent, opened, keyOf } = this;
    const find = (entry: Row | undefined) => entry && rows.find((row) => keyOf(row) === keyOf(entry));
    const found = find(sent) ?? find(opened);
    this.isGone = opened !== undefined && found === undefined;
    if (this.isGone) throw ENTRY_GONE;
    return found;
  }

  /**
   * The newest list with the entry as it is by now, unless `refuse` says why that can't be. It gets the entry as it would
   * stand there.
   */
  saveIn(rows: readonly Row[], edited: Row, refuse: (changed: Row[], entry: Row) => string | false): Row[] {
    const found = this.findIn(rows);
    const { opened, sent } = this;
    // What was changed back after it had been sent is a change, too.
    const before = opened === undefined ? [] : [opened, sent ?? opened];
    const entry = found === undefined ? edited : mergeFields(found, before, edited);
    const changed = replaceEntry(rows, found, entry, this.keyOf);
    const msg = refuse(changed, entry);
    if (msg) throw { msg } satisfies Failure;
    this.sent = edited;
    return changed;
  }

  removeFrom(rows: readonly Row[]): Row[] {
    const entry = this.findIn(rows);
    return entry ? removeEntry(rows, entry, this.keyOf) : [...rows];
  }
}
