import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { readTimetable } from '../../../flows/timetable';
import { cellsOfTable, type WeekCell } from '../../../rules/weekTable';
import { TimetableController } from './TimetableController';

interface TableParams {
  /** A table to look at that the server doesn't have. */
  tableCells?: TimetableCell[] | string;
}

/** The week of an older device. */
export class EdifyTableController extends TimetableController<TableParams> {
  override async controllerMount({ tableCells }: TableParams): Promise<void> {
    await this.start(tableCells === undefined);
    this.viewPage?.on('onPressCell', (cell) => this.onPressCell(cell));
    if (!this.given) refreshAfterChange(this, this.week.refresh);
  }

  /** A text that is still one here is broken: then the device's own week is shown. */
  private get given(): TimetableCell[] | undefined {
    const { tableCells } = this.getParams();
    return Array.isArray(tableCells) ? tableCells : undefined;
  }

  protected override async readCells(): Promise<WeekCell[]> {
    return cellsOfTable(this.given ?? (await readTimetable()).cells);
  }

  @TrackDecorators.selectTrack(['name', 'deviceEdifyId'])
  onPressCell({ deviceEdifyId }: WeekCell): void {
    this.openPage('EdifyPlanDetail', { uid: 0, deviceEdifyId });
  }
}
