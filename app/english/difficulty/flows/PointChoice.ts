import type { Id } from '@/framework/records/Id';
import { RowSelection } from '@/widgets/flows/RowSelection';

/** The points that a parent has chosen for something, one by one or all that are shown. */
export class PointChoice {
  selected = new RowSelection<Id>();
  /** All were chosen at once, and not all of them were left out since. */
  isWhole = false;

  constructor(private readonly show: (fields: { selected: RowSelection<Id> }) => void) {}

  readonly toggle = (uid: Id): void => this.change(this.selected.toggle(uid), this.isWhole);

  /** Chooses all, or none when some are chosen. */
  toggleAll(uids: readonly Id[]): void {
    const hasSome = this.selected.count > 0;
    this.change(new RowSelection(hasSome ? [] : [...uids]), true);
  }

  private change(selected: RowSelection<Id>, isWhole: boolean): void {
    this.selected = selected;
    this.isWhole = isWhole && selected.count > 0;
    this.show({ selected });
  }
}
