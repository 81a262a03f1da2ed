import { type CourseSlot, completeSlots } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import {
  keepLearning,
  LEARNING_TYPE,
  learningNameOf,
  learnWeekdaysOf,
  lessonDaysOf,
  lessonModeNameOf,
} from './learning';

/** One course: its settings and its times, also while it is set up. */
export class EdifyCoursePlanModel extends Entity {
  uid: Id = 0;
  name = '';
  lessonModeDesc = '';
  lessonMode = '';
  /** Official courses come with one recommended time in these fields. */
  startTime = '';
  duration = 0;
  weekdays = [1, 2, 3, 4, 5, 6, 7];
  newLearningNum = 0;
  newLearningWeekdays: number[] = [];
  learnDays = 0;
  cycleNum = 0;
  repeatNum = 0;
  learningMode = '';
  tracksCnt = 0;
  planDays = 0;
  sessionId: Id = -1;
  coverUrl = '';
  courseId: Id = 0;
  albumId: Id = 0;
  skipHeadAndTail = false;
  speedTimes = 1;
  schedules: CourseSlot[] = [];
  /** Of a course that the device has had. */
  sourceType = '';

  protected override complete(): void {
    this.schedules = completeSlots(this.schedules);
    const { weekdays, startTime, duration, schedules } = this;
    if (schedules.length > 0 || !startTime || weekdays.length === 0) return;
    this.schedules = [{ weekdays, startTime, duration, showTime: startTime, conflictTimeArr: [] }];
  }

  get learnWeekdays(): number[] {
    return learnWeekdaysOf(keepLearning(this.newLearningWeekdays, lessonDaysOf(this.schedules)));
  }

  /** How it learns and when, as the server takes it. */
  get settings() {
    const { learningMode, cycleNum, repeatNum, newLearningNum, lessonMode, speedTimes, schedules } = this;
    const newLearningWeekdays = this.learnWeekdays;
    return {
      learningMode,
      cycleNum,
      repeatNum,
      newLearningNum,
      lessonMode,
      speedTimes,
      schedules,
      newLearningWeekdays,
    };
  }

  /** Some of its times are taken. */
  get hasConflict(): boolean {
    return this.schedules.some(({ conflictTimeArr = [] }) => conflictTimeArr.length > 0);
  }

  get isEbbinghaus(): boolean {
    return this.learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
  }

  getName(): string {
    return learningNameOf(this.learningMode);
  }

  getLessonMode(): string {
    return lessonModeNameOf(this.lessonMode);
  }

  getNewLearningWeekdays(): string {
    return EdifyTableUtil.handleDayArray(this.newLearningWeekdays);
  }
}
