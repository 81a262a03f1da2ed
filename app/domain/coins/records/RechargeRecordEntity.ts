/*
 * Turns one recharge record into the texts of its row; a missing amount reads as 0.
 */
import { type DateValue, formatDateString } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';

export interface RechargeRecord {
  /** The coins bought. */
  points?: number | null;
  created?: DateValue | null;
  /** In yuan. */
  money?: number | string | null;
}

/** One line of the recharge records. */
export class RechargeRecordEntity {
  readonly mRechargeRecord: RechargeRecord;

  constructor(rechargeRecord?: RechargeRecord | null) {
    this.mRechargeRecord = rechargeRecord ?? {};
  }

  getTitle(): string {
    return `充值${this.mRechargeRecord.points ?? 0}Vel币`;
  }

  getDate(): string {
    return formatDateString(this.mRechargeRecord.created ?? serverTime(), 'yyyy-mm-dd HH:MM:ss');
  }

  getMoney(): string {
    // The money is in yuan already, so it isn't divided as fen are, and its text is kept: "19.90"
    // gives "19.90元", null "0元".
    return `${this.mRechargeRecord.money ?? 0}元`;
  }
}
