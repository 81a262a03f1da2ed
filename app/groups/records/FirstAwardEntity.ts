import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import { awardPeriod } from '../rules/awardPeriod';
import { AwardEntity } from './AwardEntity';

/** One of the courses that bring the same award to those who join their first one. */
export interface FirstAwardCourse {
  coverUrl?: string | null;
  title?: string | null;
  /** How many families have joined. */
  memberCnt?: number | null;
  jump?: JumpRecord | null;
}

/** The award for the first group that a child joins. */
export class FirstAwardEntity extends Entity {
  awardStartDate = '';
  awardEndDate = '';
  awards: AwardEntity[] = [];
  courses: FirstAwardCourse[] = [];
  days = 0;
  totalDays = 0;
  headImageUrl = '';
  /** Behind the cards, from top to bottom. */
  bgGradient: string[] = [];

  protected override complete(): void {
    this.awards = AwardEntity.entitysWithArray(this.awards);
  }

  getGetAwardDuration(): string {
    const period = awardPeriod(this.awardStartDate, this.awardEndDate);
    return period && `打卡有效计算天数：${period}`;
  }

  getProgressText(): string {
    return `${this.days}/${this.totalDays}天`;
  }

  getProgress(): number {
    return this.totalDays > 0 ? this.days / this.totalDays : 0;
  }
}
