import { EdifyApi } from '../../../api/EdifyApi';
import { cellsOfCourses, type WeekCell } from '../../../rules/weekTable';
import { TimetableController } from './TimetableController';

/** The week of a newer device: its courses and when they play. */
export class EdifyTableNewController extends TimetableController {
  override controllerMount(): Promise<void> {
    return this.start(false);
  }

  protected override async readCells(): Promise<WeekCell[]> {
    return cellsOfCourses((await EdifyApi.getEdifyCourseSchedues()).data ?? []);
  }
}
