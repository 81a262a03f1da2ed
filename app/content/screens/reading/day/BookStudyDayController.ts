/*
 * Runs the report on one day's reading, with a calendar to choose the day. Each change of day goes
 * through showDay, which stores the day, updates the title and loads the report. Moving between
 * months only redraws the calendar; the report stays until a day is picked. The last report that
 * arrived is kept in mDailyData for tracking and for the link to the month report.
 */
import dayjs from 'dayjs';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { BookApi } from '../../../api/BookApi';
import { openBook } from '../../../books/bookFlows';
import { toDay } from '../../../reading/figures';
import { showBaby } from '../../../reading/showBaby';
import { BookStudyDayView, type DayReport, type SectionHeights } from './BookStudyDayView';
import { dayGuideSteps } from './dayGuideSteps';

const { highTrack } = TrackDecorators;

/** The same day a month later, but in the month that has begun no day that is still to come. */
function monthAfter(day: string): dayjs.Dayjs {
  // dayjs stays within a shorter month: 31 January becomes the last day of February.
  const next = dayjs(day).add(1, 'month');
  const today = dayjs(deviceTime());
  // If today is 10 May, 20 April leads to 10 May instead of 20 May, and 5 April to 5 May. From 8
  // May the result is 8 June, which the caller's isPast check then turns down.
  return next.isSame(today, 'month') && next.isAfter(today) ? today : next;
}

/** What the child read on a day. */
export class BookStudyDayController extends BaseController<object, BookStudyDayView> {
  override readonly whenSwitched = 'stay';
  /**
   * The highTrack decorators name this field as a string, so a rename must reach them too.
   */
  mDailyData: DayReport = {};
  private mDate = toDay(deviceTime());
  private readonly report = new LoadedValue<DayReport, string>(this, {
    load: async (date) => (await BookApi.getBookDailyStatistic({ date })).data ?? {},
    show: ({ value, status }) => {
      // A change of status can come without a value; the last report is then kept here, while the
      // view still receives the missing value and the status.
      if (value) this.mDailyData = value;
      this.viewPage?.reloadData(value, status);
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookStudyDayView);
    page
      .on('onPressBack', () => this.onPressBack())
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onPressStatistic', () => this.onPressStatistic())
      .on('onPressBackDate', (shown) => page.reloadCalendarData(toDay(dayjs(shown).subtract(1, 'month'))))
      .on('onPressForwardDate', (shown) => {
        const next = toDay(monthAfter(shown));
        if (this.isPast(next)) page.reloadCalendarData(next);
      })
      .on('onPressCalendarItem', (date) => {
        // A day that is still to come leaves the calendar open and the report unchanged.
        if (!this.isPast(toDay(date))) return;
        page.onPressCalendarBg();
        this.showDay(toDay(date));
      })
      .on('onPressMonthReport', () => this.onPressMonthReport())
      .on('onPressBookItem', (book) => this.onPressBookItem(book))
      .on('onPressShare', () => this.onPressShare())
      .on('onReloadPress', this.report.reload)
      .on('onShowGuideView', (heights) => this.showGuide(heights));
    showBaby(this, (baby) => page.reloadHeaderData(baby));
    // Comes last because showDay writes to the view, which must exist by then.
    this.showDay(this.mDate);
  }

  /** The phone's back button closes the calendar first. */
  override canLeave(): boolean {
    // With the calendar open, the first press closes it and stays on the page; the next one finds
    // it closed and may leave.
    if (!this.viewPage?.isCalendarOpen) return true;
    this.viewPage.onPressCalendarBg();
    return false;
  }

  /**
   * Today counts as past. The days are compared as strings, which relies on toDay writing year,
   * month and day in that order with leading zeros. The toast is shown here, so callers only have
   * to stop.
   */
  private isPast(day: string): boolean {
    const isPast = day <= toDay(deviceTime());
    if (!isPast) DApplication.showToast('日期不能大于今天');
    return isPast;
  }

  private showDay(day: string): void {
    // Stored before the report arrives, so the calendar and the share page already use the new
    // day.
    this.mDate = day;
    this.viewPage?.reloadTitleData(day);
    this.report.load(day);
  }

  @highTrack()
  onPressBack(): void {
    this.dissmissViewController();
  }

  @highTrack('mDailyData')
  onPressDatePicker(): void {
    this.viewPage?.reloadCalendarData(this.mDate);
  }

  @highTrack('mDailyData')
  onPressStatistic(): void {
    // The statistics page may call back without a day, which leaves the current one in place.
    const callback = (day?: string): void => {
      if (day) this.showDay(day);
    };
    this.openPage('BookStudyStatistic', { callback });
  }

  @highTrack('mDailyData')
  onPressMonthReport(): void {
    // The month comes out of the loaded report, so the press does nothing until a report with
    // reportMonth has arrived.
    const { reportMonth: date } = this.mDailyData;
    if (date) this.openPage('BookStudyMonth', { date });
  }

  @highTrack('mDailyData', 0)
  onPressBookItem(book: BookRecord): void {
    void openBook(this, book);
  }

  @highTrack('mDailyData')
  onPressShare(): void {
    this.openPage('BookStudyShare', { date: this.mDate });
  }

  private showGuide(heights: SectionHeights): void {
    startNoviceGuide(this, 'BookStudyDay', (guide) => void this.guide(guide, heights));
  }

  /**
   * The order matters: the first step has to finish before the page scrolls, and the scroll comes
   * before the second step is shown. The scroll distance is the sum of the three heights, so 300,
   * 200 and 100 give 600. The guide is completed only after both steps.
   */
  private async guide(guide: Guide, { booksH, reportH, headH }: SectionHeights): Promise<void> {
    const page = this.viewPage!;
    const [first, second] = dayGuideSteps;
    await page.targets.show(guide, first);
    page.scrollToLocation(booksH + reportH + headH);
    await page.targets.show(guide, second);
    GuideManager.showCompleteGuideView(guide);
  }
}
