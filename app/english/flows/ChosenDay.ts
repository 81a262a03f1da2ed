import dayjs from 'dayjs';
import { type BaseController, LoadedValue } from '@/framework';
import type { DateValue } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';
import { UIKit } from '@/widgets/UIKit';
import type { CalendarEntity } from '../records/CalendarEntity';

interface ChosenDayOptions {
  /** "YYYY-MM-DD"; today without. */
  first?: string;
  /** The earliest day that the picker offers. */
  earliest: string;
  /** Gets any day of the month. */
  loadMonth: (day: string) => Promise<CalendarEntity[]>;
  /** The days of the shown month on which the child has studied; none while they aren't known. */
  showDates: (dates: CalendarEntity[], isFailed: boolean) => void;
  /** Another day was chosen. */
  onChoose: (day: string) => void;
}

export const DAY = 'YYYY-MM-DD';

/** The day that a page is about, chosen in a calendar that marks the days on which the child has studied. */
export class ChosenDay {
  day: string;
  private readonly month: LoadedValue<CalendarEntity[], string>;

  constructor(
    private readonly page: BaseController,
    private readonly options: ChosenDayOptions,
  ) {
    this.day = options.first || dayjs(deviceTime()).format(DAY);
    this.month = new LoadedValue<CalendarEntity[], string>(page, {
      load: options.loadMonth,
      show: ({ value, status }) => options.showDates(value ?? [], status === 'failed'),
    });
  }

  /** Nothing while they aren't known. */
  get dates(): CalendarEntity[] | undefined {
    return this.month.value;
  }

  /** Reads the marks of the month, unless the opener has them. */
  readonly loadMonth = (known?: CalendarEntity[]): void => {
    this.month.about(this.monthOf(this.day));
    if (known?.length) this.month.take(known);
    else this.month.reload();
  };

  readonly choose = (date: DateValue): void => {
    const isOtherMonth = this.monthOf(date) !== this.monthOf(this.day);
    this.day = dayjs(date).format(DAY);
    if (isOtherMonth) this.month.load(this.monthOf(date));
    this.options.onChoose(this.day);
  };

  /** Lets the parent choose any day until today. */
  pick(onPicked?: (day: string) => void): void {
    const minDate = dayjs(this.options.earliest).toDate();
    const maxDate = deviceTime();
    // The calendar also has later days. The picker would show today for them, and answer the later day.
    const value = dayjs(this.day).isAfter(maxDate) ? maxDate : this.day;
    UIKit.showDatePicker(this.page, { value, minDate, maxDate }, (date) => {
      this.choose(date);
      onPicked?.(this.day);
    });
  }

  /** Named by its first day. */
  private monthOf(date: DateValue): string {
    return dayjs(date).startOf('month').format(DAY);
  }
}
