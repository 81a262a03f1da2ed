/**
 * The rows that the user has chosen in a list, by id, in the order of choosing. Every change makes a new selection,
 * so that a view's state can hold it. It outlives further pages; what is shown no more is chosen no more:
 *
 *     this.setState({ paged, selected: selected.among(paged.rows.map(uidOf)) });
 *     this.setState({ selected: selected.toggle(album.uid) });
 *     this.emit('onPressDelete', selected.ids);
 */
export class RowSelection<Id = number> {
  constructor(readonly ids: Id[] = []) {}

  get count(): number {
    return this.ids.length;
  }

  has(id: Id): boolean {
    return this.ids.includes(id);
  }

  /** Whether there are rows and all of them are chosen. */
  hasAll(rows: readonly Id[]): boolean {
    const chosen = new Set(this.ids);
    return rows.length > 0 && rows.every((id) => chosen.has(id));
  }

  /** Without those that have gone, or belong to the child whose list was here before. */
  among(rows: readonly Id[]): RowSelection<Id> {
    const shown = new Set(rows);
    const ids = this.ids.filter((id) => shown.has(id));
    return ids.length === this.count ? this : new RowSelection(ids);
  }

  toggle(id: Id): RowSelection<Id> {
    return new RowSelection(this.has(id) ? this.ids.filter((other) => other !== id) : [...this.ids, id]);
  }

  /** Chooses the rows that are still missing; when none is, nothing stays chosen. */
  toggleAll(rows: readonly Id[]): RowSelection<Id> {
    return new RowSelection(this.hasAll(rows) ? [] : [...new Set([...this.ids, ...rows])]);
  }
}
