/*
 * Holds what a group offers for joining and arranges its awards for display. After complete has
 * turned the nested awards into entities, handleAllAwards chooses between one plan and both, and
 * groups the awards into rows by days. The remaining methods word the dates and give the awards
 * for a first group.
 */
import { Entity } from '@/framework/records/Entity';
import { AwardShowEnum } from '../GroupConsts';
import { awardPeriod } from '../rules/awardPeriod';
import { PunchUtils } from '../rules/PunchUtils';
import { AwardEntity } from './AwardEntity';
import type { JoinAction } from './GroupDetailEntity';

type Days = AwardEntity['days'];

/** What a child gets after so many days, by how it has joined. */
export interface BothPlansRow {
  days: Days;
  freeAwards: AwardEntity[];
  payAwards: AwardEntity[];
}

export interface OnePlanRow {
  days: Days;
  awards: AwardEntity[];
}

/**
 * The type tells which row shape follows, so check it before reading the awards.
 */
type AwardPlans =
  | { type: AwardShowEnum.ALL; awards: BothPlansRow[] }
  | { type: AwardShowEnum.FREE | AwardShowEnum.PAY; awards: OnePlanRow[] };

/** The order is that of the free awards; what only those get who pay stands between them by its days. */
function mergePlans(freeAwards: readonly AwardEntity[], payAwards: readonly AwardEntity[]): BothPlansRow[] {
  // Free days 3 and 7 with paid days 5 and 7 give rows 3, 5 and 7; the last holds both kinds.
  const rows: BothPlansRow[] = [];
  const rowOf = (days: Days) => rows.find((row) => row.days === days);
  for (const award of freeAwards) {
    const row = rowOf(award.days);
    if (row) row.freeAwards.push(award);
    else rows.push({ days: award.days, freeAwards: [award], payAwards: [] });
  }
  for (const award of payAwards) {
    const { days } = award;
    const row = rowOf(days);
    // Finds the first row with more days. Without one, or when the award has no days, the new row
    // goes to the end.
    const next = rows.findIndex((other) => Number(other.days) > Number(days));
    if (row) row.payAwards.push(award);
    else rows.splice(next < 0 ? rows.length : next, 0, { days, freeAwards: [], payAwards: [award] });
  }
  return rows;
}

/**
 * Rows keep the order of first appearance and aren't sorted: days 7, 3, 7 give a row for 7 with
 * two awards, then one for 3.
 */
const groupByDays = (awards: readonly AwardEntity[]): OnePlanRow[] =>
  [...Map.groupBy(awards, ({ days }) => days)].map(([days, ofDays]) => ({ days, awards: ofDays }));

/** What a group offers to those who join. */
export class AwardShowEntity extends Entity {
  joinAction: JoinAction[] = [];
  enrollEndDate = '';
  awardImgUrl = '';
  /** For the first group that a child joins. */
  firstAward: { awards: AwardEntity[]; info?: string | null } | undefined = undefined;
  taskAward: { freeAwards: AwardEntity[]; payAwards: AwardEntity[]; info?: string | null } | undefined = undefined;
  awardGuideUrl = '';
  awardStartDate = '';
  awardEndDate = '';

  /**
   * Builds new objects, keeping info and other fields; an absent award stays absent.
   */
  protected override complete(): void {
    const { firstAward, taskAward } = this;
    const read = (awards: readonly object[] | undefined) => AwardEntity.entitysWithArray(awards);
    this.firstAward = firstAward && { ...firstAward, awards: read(firstAward.awards) };
    this.taskAward = taskAward && {
      ...taskAward,
      freeAwards: read(taskAward.freeAwards),
      payAwards: read(taskAward.payAwards),
    };
  }

  getGetAwardDuration(): string {
    // An empty period is answered as it is, without the label.
    const period = awardPeriod(this.awardStartDate, this.awardEndDate);
    return period && `打卡有效计算天数：${period}`;
  }

  getTipsText(): string {
    const left = PunchUtils.getLastTime(this.enrollEndDate);
    return left ? `距离报名结束还有:${left}` : '报名已结束';
  }

  getFirstAwards(): AwardEntity[] {
    return this.firstAward?.awards ?? [];
  }

  /** The awards for punching in by their days; nothing where there are none. */
  handleAllAwards(): AwardPlans | undefined {
    // The defaults cover a group without task awards, which then falls through to undefined.
    const { freeAwards = [], payAwards = [] } = this.taskAward ?? {};
    if (freeAwards.length > 0 && payAwards.length > 0) {
      return { type: AwardShowEnum.ALL, awards: mergePlans(freeAwards, payAwards) };
    }
    if (freeAwards.length > 0) return { type: AwardShowEnum.FREE, awards: groupByDays(freeAwards) };
    return payAwards.length > 0 ? { type: AwardShowEnum.PAY, awards: groupByDays(payAwards) } : undefined;
  }
}
