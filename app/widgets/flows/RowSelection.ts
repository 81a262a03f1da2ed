/**
 * The rows that the user has chosen in a list, by id, in the order of choosing. Every change makes a new selection,
 * so that a view's state can hold it. It outlives loading anew and further pages.
 *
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

  toggle(id: Id): RowSelection<Id> {
    return new RowSelection(this.has(id) ? this.ids.filter((other) => other !== id) : [...this.ids, id]);
  }

  /** Chooses the rows that are still missing; when none is, nothing stays chosen. */
  toggleAll(rows: readonly Id[]): RowSelection<Id> {
    return new RowSelection(this.hasAll(rows) ? [] : [...new Set([...this.ids, ...rows])]);
  }
}
