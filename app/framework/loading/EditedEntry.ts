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
  /** As it was sent, the last one first, and as it was opened. Where answers got lost, the list may have any of them. */
  private readonly known: Row[];

  constructor(
    /** Nothing for a new one. */
    readonly opened: Row | undefined,
    private readonly keyOf: (row: Row) => string | number,
  ) {
    this.known = opened === undefined ? [] : [opened];
  }

  private findIn(rows: readonly Row[]): Row | undefined {
    const { known, keyOf } = this;
    const [found] = known.flatMap((entry) => rows.filter((row) => keyOf(row) === keyOf(entry)));
    this.isGone = this.opened !== undefined && found === undefined;
    if (this.isGone) throw ENTRY_GONE;
    return found;
  }

  /**
   * The newest list with the entry as it is by now, unless `refuse` says why that can't be. It gets the entry as it would
   * stand there.
   */
  saveIn(rows: readonly Row[], edited: Row, refuse: (changed: Row[], entry: Row) => string | false): Row[] {
    const found = this.findIn(rows);
    // What was changed back after it had been sent is a change, too. Of a new one, everything is.
    const entry = found && this.opened ? mergeFields(found, this.known, edited) : edited;
    const changed = replaceEntry(rows, found, entry, this.keyOf);
    const msg = refuse(changed, entry);
    if (msg) throw { msg } satisfies Failure;
    this.known.unshift(edited);
    return changed;
  }

  removeFrom(rows: readonly Row[]): Row[] {
    const entry = this.findIn(rows);
    return entry ? removeEntry(rows, entry, this.keyOf) : [...rows];
  }
}
