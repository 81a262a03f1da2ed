import type { Id } from '@/framework/records/Id';
import { TodaySchedule } from './TodaySchedule';

/** One of the times of a schedule. */
export interface ScheduleSlot {
  hour: number;
  minutes: number;
  weekdays: number[];
}

/** What a schedule plays; the fields differ by its kind. */
export interface ScheduleContent {
  uid?: Id;
  name?: string;
  albumId?: Id;
  albumName?: string;
  /** The book is the next one of a series, or of a set of series. */
  bookListType?: string;
  bookSeriesId?: Id;
  bookSetSeriesId?: Id;
  status?: string;
}

export interface ScheduleTrack {
  uid?: Id;
  name?: string;
  sourceId?: Id;
  sourceName?: string;
}

export const BOOK_LIST = 'BOOK_LIST';
export const BOOK_LIST_GROUP = 'BOOK_LIST_GROUP';

const LIST_NAMES: Record<string, string> = { [BOOK_LIST]: '系列：', [BOOK_LIST_GROUP]: '套系：' };

/** A list's name is followed by the next book's in brackets. */
export const listNameOf = (name = ''): string => name.split('(')[0]!;

/** Something that the device does at set times of the week. */
export class ScheduleItem extends TodaySchedule {
  override content: ScheduleContent = {};
  typeName = '';
  /** The days of the one time; with several times `weeks` has them. */
  daysOfWeek: number[] = [];
  weeks: ScheduleSlot[] = [];
  label = '';
  track: ScheduleTrack = {};
  enabled = true;
  nextScheduleId: Id = '';
  info = '';

  protected override complete(): void {
    this.weeks = this.weeks.map((slot) => ({ ...slot, weekdays: slot.weekdays ?? [] }));
  }

  /** The days of the time that stands in the plan of this day. */
  daysOf(weekday: number): number[] {
    const slots = this.weeks.filter(({ hour, minutes }) => hour === this.hour && minutes === this.minutes);
    const own = slots.find(({ weekdays }) => weekdays.includes(weekday)) ?? slots[0];
    return own?.weekdays ?? this.daysOfWeek;
  }

  /** All days on which it happens, whatever the time. */
  get allDays(): number[] {
    return this.weeks.length > 0 ? [...new Set(this.weeks.flatMap(({ weekdays }) => weekdays))] : this.daysOfWeek;
  }

  /** The name of what is played; empty for kinds that don't name it. */
  get contentTitle(): string {
    const { name = '', albumName = '', bookListType = '' } = this.content;
    switch (this.remindType) {
      case 'book':
        if (bookListType in LIST_NAMES) return /\(([^)]*)/.exec(name)?.[1] ?? '';
        return name && `绘本：${name}`;
      case 'punch_course':
      case 'edify':
      case 'edify_course':
        return name;
      case 'my_collect_album':
      case 'reread':
        return albumName;
      default:
        return '';
    }
  }

  /** The series that the book belongs to. */
  get listTitle(): string {
    const { name, bookListType = '' } = this.content;
    const kind = this.remindType === 'book' && LIST_NAMES[bookListType];
    return kind ? kind + listNameOf(name) : '';
  }
}
