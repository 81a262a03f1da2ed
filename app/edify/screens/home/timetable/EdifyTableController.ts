import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { DJumpManager } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { EdifyApi } from '../../../api/EdifyApi';
import { cellsOfTable, type WeekCell } from '../../../rules/weekTable';
import { TimetableController } from './TimetableController';

interface TableParams {
  /** A table to look at that the server doesn't have, also as JSON. */
  tableCells?: TimetableCell[] | string;
}

function readGiven(tableCells: TableParams['tableCells']): TimetableCell[] | undefined {
  if (typeof tableCells !== 'string') return tableCells;
  try {
    const cells = JSON.parse(tableCells) as TimetableCell[];
    if (Array.isArray(cells)) return cells;
  } catch (error) {
    Logger.info('The given timetable could not be read.', error);
  }
  return undefined;
}

/** The week of an older device. */
export class EdifyTableController extends TimetableController<TableParams> {
  private readonly given = readGiven(this.getParams().tableCells);

  override async controllerMount({ tableCells }: TableParams): Promise<void> {
    await this.start(tableCells === undefined);
    this.page?.on('onPressCell', (cell) => this.onPressCell(cell));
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
