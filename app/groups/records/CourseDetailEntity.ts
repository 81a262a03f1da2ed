import type { Id } from '@/framework/records/Id';
import { describeStart } from '../rules/describeStart';
import { GroupDetailEntity } from './GroupDetailEntity';

/** What can be done with a course that has ended. */
export interface EndedCourseButton {
  text: string;
  type: 'edify' | 'joined' | 'over';
}

/** A course with punch-in that runs on a schedule. */
export class CourseDetailEntity extends GroupDetailEntity {
  courseId = 0;
  /** The run of the course that the child is in. */
  scheduleId = 0;
  /** A later run, which the child can join, too. */
  nextScheduleId = 0;
  enrollInfo = '';

  override get groupId(): Id {
    return this.courseId;
  }

  override getPunchLastTime(): string {
    return describeStart(this.startDate);
  }

  getButtomInfo(): EndedCourseButton[] {
    const { edifyAlbum, nextScheduleId, needBindSchedule } = this;
    if (!edifyAlbum && !nextScheduleId) return [{ text: '课程已结束', type: 'over' }];
    return [
      // What is bound to a schedule is there already.
      ...(edifyAlbum && !needBindSchedule ? [{ text: '一键熏陶', type: 'edify' } as const] : []),
      ...(nextScheduleId ? [{ text: '再次加入', type: 'joined' } as const] : []),
    ];
  }
}
