import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { DJumpManager } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { EdifyApi } from '../../../api/EdifyApi';
import { cellsOfTable, type WeekCell } from '../../../rules/weekTable';
import { TimetableController } from './TimetableController';

interface TableParams {
  /** A table to look at that the server doesn't have. */
  tableCells?: TimetableCell[];
}

/** The week of an older device. */
export class EdifyTableController extends TimetableController<TableParams> {
  private readonly given = this.getParams().tableCells;

  override async controllerMount({ tableCells }: TableParams): Promise<void> {
    await this.start(tableCells === undefined);
    this.viewPage?.on('onPressCell', (cell) => this.onPressCell(cell));
    if (!this.given) refreshAfterChange(this, this.week.refresh);
  }

  protected override async readCells(): Promise<WeekCell[]> {
    return cellsOfTable(this.given ?? (await EdifyApi.getEdifyCalendar()).cells ?? []);
  }

  @TrackDecorators.selectTrack(['name', 'deviceEdifyId'])
  onPressCell({ deviceEdifyId }: WeekCell): void {
    void DJumpManager.doJump({ code: 'EdifyPlanDetail', params: { uid: 0, deviceEdifyId } }, this);
  }
}
