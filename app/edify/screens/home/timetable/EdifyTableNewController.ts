/*
 * Fills the shared timetable page with the courses that the server has for the device, and hooks
 * its refresh to timetable changes.
 */
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { EdifyApi } from '../../../api/EdifyApi';
import { cellsOfCourses, type WeekCell } from '../../../rules/weekTable';
import { TimetableController } from './TimetableController';

/** The week of a newer device: its courses and when they play. */
export class EdifyTableNewController extends TimetableController {
  override async controllerMount(): Promise<void> {
    // With false the view gives the table no press handler.
    await this.start(false);
    refreshAfterChange(this, this.week.refresh);
  }

  protected override async readCells(): Promise<WeekCell[]> {
    return cellsOfCourses((await EdifyApi.getEdifyCourseSchedues()).data ?? []);
  }
}
