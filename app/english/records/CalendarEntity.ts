import { Entity } from '@/framework/records/Entity';
import { type DateValue, parseDate } from '@/framework/utils/dates';

/** The dots under a day, in the order of the tabs. */
export const STUDY_COLORS = { word: '#74D95F', letter: '#59C1FF', phoneme: '#CFA1E6' } as const;

/** A day of a month on which the child has studied. */
export class CalendarEntity extends Entity {
  /** Of the month. */
  day = 0;
  wordCnt = 0;
  letterCnt = 0;
  phonemeCnt = 0;

  private get counts(): number[] {
    return [this.wordCnt, this.letterCnt, this.phonemeCnt];
  }

  /** The tab to show for this day: the one in front, unless only others have something. */
  getHasDataIndex(tabIndex: number): number {
    if (this.counts[tabIndex]) return tabIndex;
    const other = this.counts.findIndex((count) => count > 0);
    return other < 0 ? tabIndex : other;
  }

  static getCalendarEntityInDate(days: readonly CalendarEntity[], date: DateValue): CalendarEntity | undefined {
    const day = parseDate(date).getDate();
    return days.find((entity) => entity.day === day);
  }

  /** A colour for each kind that was studied on the day. */
  static getAnnotationsWithDay(days: readonly CalendarEntity[] | undefined, day: number): string[] {
    const counts = days?.find((entity) => entity.day === day)?.counts ?? [];
    return Object.values(STUDY_COLORS).filter((_color, index) => counts[index]);
  }
}
