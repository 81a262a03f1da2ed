import type { Failure } from '../http/Failure';
import { ENTRY_GONE, removeEntry, replaceEntry } from './entries';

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

  /** The newest list with the entry as it is by now, unless `refuse` says why that can't be. */
  saveIn(rows: readonly Row[], edited: Row, refuse: (changed: Row[]) => string | false): Row[] {
    const changed = replaceEntry(rows, this.findIn(rows), edited, this.keyOf);
    const msg = refuse(changed);
    if (msg) throw { msg } satisfies Failure;
    this.sent = edited;
    return changed;
  }

  removeFrom(rows: readonly Row[]): Row[] {
    const entry = this.findIn(rows);
    return entry ? removeEntry(rows, entry, this.keyOf) : [...rows];
  }
}
