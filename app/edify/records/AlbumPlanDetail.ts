import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import type { Id } from '@/framework/records/Id';
import type { SyllabusDay } from '../rules/planDays';
import { AlgorithmModel } from './AlgorithmModel';

/** An album that an older device plays. */
export class AlbumPlanDetail extends AlgorithmModel {
  albumId: Id = 0;
  name = '';
  /** Shown until the whole timetable is there. */
  cells: TimetableCell[] = [];
  syllabusLessons: SyllabusDay[] = [];
}
