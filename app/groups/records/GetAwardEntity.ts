import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { awardPeriod } from '../rules/awardPeriod';
import { PunchUtils } from '../rules/PunchUtils';
import { AwardEntity } from './AwardEntity';

/** How far a child has come in its group, and what that has earned. */
export abstract class GetAwardEntity extends Entity {
  awardStartDate = '';
  awardEndDate = '';
  /** Nothing can be claimed any more. */
  isAwardExpired = false;
  awardGuideUrl = '';
  awards: AwardEntity[] = [];

  protected override complete(): void {
    this.awards = AwardEntity.entitysWithArray(this.awards);
  }

  abstract getName(): string;
  protected abstract getCounts(): [done: number, all: number];
  abstract getProgressText(): string;

  getProgress(): number {
    const [done, all] = this.getCounts();
    return all > 0 ? done / all : 0;
  }

  getGetAwardDuration(): string {
    return awardPeriod(this.awardStartDate, this.awardEndDate);
  }

  getLastTimeText(): string {
    const left = this.isAwardExpired ? undefined : PunchUtils.getLastTime(this.awardEndDate);
    return left ? `距奖励期结束还剩:${left}` : '领奖时间已结束';
  }
}

/** Of a course or a daily course, where days count. */
export class GetAwardCourseEntity extends GetAwardEntity {
  courseName = '';
  days = 0;
  totalDays = 0;
  /** The award for the first group that the child has joined. */
  firstAward: { imageUrl?: string | null; jump?: JumpRecord | null } | undefined = undefined;
  /** Of a daily course: the month is done. */
  taskFinished = false;
  /** The daily course of the next month. */
  nextCourseId: Id | undefined = undefined;

  override getName(): string {
    return this.courseName;
  }

  protected override getCounts(): [number, number] {
    return [this.days, this.totalDays];
  }

  override getProgressText(): string {
    return `${this.days}/${this.totalDays}天`;
  }
}

/** Of an activity, where tasks count. */
export class GetAwardActivityEntity extends GetAwardEntity {
  title = '';
  taskCnt = 0;
  finishCnt = 0;

  override getName(): string {
    return this.title;
  }

  protected override getCounts(): [number, number] {
    return [this.finishCnt, this.taskCnt];
  }

  override getProgressText(): string {
    return `${this.finishCnt}/${this.taskCnt}`;
  }
}
