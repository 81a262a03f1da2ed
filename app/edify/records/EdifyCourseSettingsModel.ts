import { type CourseSlot, completeSlots } from '@/domain/weekPlan/CourseSlot';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { LEARNING_TYPE, learningNameOf, learnWeekdaysOf, lessonModeNameOf, SourceType } from './learning';

/** A course that the device has, as the server keeps it. */
export class EdifyCourseSettingsModel extends Entity {
  name = '';
  uid: Id = 0;
  /** The schedule of the device that plays the course: without it the course has ended. */
  alarmId: Id = 0;
  learningMode = '';
  newLearningNum = 0;
  newLearningWeekdays: number[] = [];
  cycleNum = 0;
  repeatNum = 0;
  lessonMode = '';
  speedTimes = 1;
  contentCnt = 0;
  learnDays = 0;
  skipHeadAndTail = false;
  schedules: CourseSlot[] = [];
  sourceType = '';
  status = '';

  protected override complete(): void {
    this.schedules = completeSlots(this.schedules);
  }

  get learnWeekdays(): number[] {
    return learnWeekdaysOf(this.newLearningWeekdays);
  }

  /** The phone can't play what lies on the family's net disk. */
  get isOutSource(): boolean {
    return this.sourceType === SourceType.BAIDU_PAN;
  }

  getAlgorithmName(): string {
    return this.learningMode === LEARNING_TYPE.SUBSCRIBE ? '订阅播放' : learningNameOf(this.learningMode);
  }

  getLessonMode(): string {
    return lessonModeNameOf(this.lessonMode);
  }
}
