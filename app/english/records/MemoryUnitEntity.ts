import { Entity } from '@/framework/records/Entity';
import type { Sent } from '@/framework/records/Sent';

export interface ReportFigure {
  name: string;
  value: number;
  unit: string;
}

/** One block of a report. */
export class MemoryUnitEntity extends Entity {
  title = '';
  /** The kind of knowledge that the block is about. */
  typeTitle = '';
  items: ReportFigure[] = [];

  protected override complete(): void {
    const items: Sent<ReportFigure[]> = this.items;
    this.items = items.map(({ name, value, unit }) => ({ name: name ?? '', value: value ?? 0, unit: unit ?? '' }));
  }
}
