import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

interface StrengthMode {
  modeId: Id;
  strengthMode: string;
  choose?: boolean | null;
}

/** How much the child learns a day in a course, and how often it comes again. */
export class LearningModel extends Entity {
  /** New knowledge points a day. */
  dailyLeaningCnt = 0;
  modes: StrengthMode[] = [];
  /** Until all of the course has been learned. */
  predictDays = 0;
  completed = false;

  getMode(): StrengthMode | undefined {
    return this.modes.findLast(({ choose }) => choose);
  }
}
