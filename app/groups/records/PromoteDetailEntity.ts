import type { Id } from '@/framework/records/Id';
import { GroupDetailEntity } from './GroupDetailEntity';

/** An activity: a promotion with a limited time. */
export class PromoteDetailEntity extends GroupDetailEntity {
  activityId = 0;
  /** Until nobody can punch in any more. */
  lastDays = 0;

  override get groupId(): Id {
    return this.activityId;
  }

  /** Activities need no card: what counts are their tasks. */
  override get isShowNfc(): boolean {
    return false;
  }

  override getPunchLastTime(): string {
    return `距离打卡结束还有${this.lastDays}天`;
  }
}
