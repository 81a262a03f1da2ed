import type { JumpRecord } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { describeStart } from '../rules/describeStart';
import { type BoundCard, type BoundSchedule, GroupDetailEntity } from './GroupDetailEntity';

/** Something that goes with a daily course. */
export interface GroupResource {
  imgUrl?: string;
  jump?: JumpRecord | null;
}

/** What the parent is told at the end of a month. */
export interface FinishAlert {
  title?: string;
  message?: string;
  buttons?: { text?: string; jump?: JumpRecord | null }[] | null;
}

/** The daily course of one month. */
export class DayDetailEntity extends GroupDetailEntity {
  courseId = 0;
  materials: GroupResource[] = [];
  /** For which age it is. */
  fullAgeInfo = '';
  fullAgeImage = '';
  finishAlert: FinishAlert | undefined = undefined;

  override get groupId(): Id {
    return this.courseId;
  }

  override get isShowNfc(): boolean {
    return true;
  }

  override getNFCInfo(): BoundCard | undefined {
    return this.nfcInfo;
  }

  override getScheduleInfo(): BoundSchedule | undefined {
    return this.scheduleInfo;
  }

  override getPunchLastTime(): string {
    return describeStart(this.startDate);
  }
}
