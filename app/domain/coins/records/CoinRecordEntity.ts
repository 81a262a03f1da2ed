/*
 * Turns one coin record into the texts of its row, with defaults for what is null or missing.
 */
import { type DateValue, formatDateString } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';

export interface CoinRecord {
  name?: string | null;
  created?: DateValue | null;
  points?: number | string | null;
}

/** One line of the coin records. */
export class CoinRecordEntity {
  readonly mRecharegeRecord: CoinRecord;

  constructor(coinRecord?: CoinRecord | null) {
    this.mRecharegeRecord = coinRecord ?? {};
  }

  getTitle(): string {
    return this.mRecharegeRecord.name ?? '';
  }

  getDate(): string {
    // Without a date the row shows that of `serverTime()`.
    return formatDateString(this.mRecharegeRecord.created ?? serverTime(), 'yyyy-mm-dd');
  }

  getCoin(): string {
    // 0 stays "0Vel币", but null leaves only the unit.
    return `${this.mRecharegeRecord.points ?? ''}Vel币`;
  }
}
