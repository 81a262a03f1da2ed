import { Entity } from '@/framework/records/Entity';
import { type DateValue, formatDateString } from '@/framework/utils/dates';

/** A day on which the child has punched in. */
interface PunchedDay {
  punchDate: string;
}

export const monthOf = (date: DateValue | undefined): string => formatDateString(date, 'yyyy-mm');

/** When a child has joined a group and punched in. */
export class CalendarEntity extends Entity {
  /** Activities have a title, courses a name. */
  title = '';
  courseName = '';
  joinDate = '';
  awardStartDate = '';
  awardEndDate = '';
  /** Punched in while that brings awards. */
  days = 0;
  totalDays = 0;
  dates: PunchedDay[] = [];

  protected override complete(): void {
    this.dates = this.dates.filter(({ punchDate }) => punchDate);
  }

  getJoinText(): string {
    return formatDateString(this.joinDate, 'yyyy年mm月dd日');
  }

  getAwardsTimeText(): string {
    const dates = [this.awardStartDate, this.awardEndDate].map((date) => formatDateString(date, 'yyyy.mm.dd'));
    return dates.filter(Boolean).join('-');
  }

  /** The punched days of the month that this day is in. */
  daysOfMonth(day: string): PunchedDay[] {
    return this.dates.filter(({ punchDate }) => monthOf(punchDate) === monthOf(day));
  }
}
