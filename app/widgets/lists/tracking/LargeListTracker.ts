import type { IndexPath } from '../largeListLayout';
import { type RowFields, RowTracker } from './RowTracker';

/** Tracks the rows of a large list. Its reports carry the bare row. */
export class LargeListTracker extends RowTracker {
  protected override hiddenTimes(duration: number): RowFields {
    return { slideTime: String(duration) };
  }

  track({ section, row, rowData }: IndexPath<unknown>, isViewable: boolean, moduleCode = ''): void {
    this.report({ position: `${section}.${row}`, isViewable, moduleCode, fields: rowData as RowFields });
  }
}
