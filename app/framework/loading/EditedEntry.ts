import type { Failure } from '../http/Failure';
import { removeEntry, replaceEntry } from './entries';

/** One entry of a list that is written whole, as its editor knows it. */
export class EditedEntry<Row> {
  /** As it was sent last. The list may have it already, where the answer got lost. */
  private sent: Row | undefined;

  constructor(
    /** Nothing for a new one. */
    readonly opened: Row | undefined,
    private readonly keyOf: (row: Row) => string | number,
  ) {}

  private findIn(rows: readonly Row[]): Row | undefined {
    const { sent, keyOf } = this;
    return rows.find((row) => sent && keyOf(row) === keyOf(sent)) ?? this.opened;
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
