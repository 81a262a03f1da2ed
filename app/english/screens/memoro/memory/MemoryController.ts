/*
 * Loads the learning report of a day and the calendar marks of its month side by side, and feeds
 * both into the state of one page. A newly chosen day goes through showDay, which moves the page
 * to it before its report is asked for. The ChosenDay holds the current day, and the detail and
 * share pages are opened with what it holds at that moment. The page has to be set up before
 * either load starts, as both deliver through viewPage.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { EnglishApi } from '../../../api/EnglishApi';
import { ChosenDay } from '../../../flows/ChosenDay';
import { memoCalendar } from '../../../flows/memoCalendar';
import { type MemoReport, readMemoReport } from '../../../records/MemoReport';
import { MemoryView } from './MemoryView';

const { highTrack } = TrackDecorators;

/** What the child has learned with the Memoro device. */
export class MemoryController extends BaseController<object, MemoryView> {
  private readonly chosen: ChosenDay = new ChosenDay(this, {
    ...memoCalendar,
    showDates: (dates, areDatesMissing) => this.viewPage?.reloadData({ dates, areDatesMissing }),
    onChoose: (day) => this.showDay(day),
  });

  private readonly report = new LoadedValue<MemoReport, string>(this, {
    load: async (day) => readMemoReport((await EnglishApi.getMemoCourseReport(day)).data),
    show: ({ value: report, status }) => this.viewPage?.reloadData({ report, status }),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryView, { day: this.chosen.day });
    page
      .on('onBackPress', () => this.onBackPress())
      .on('goToShare', () => this.goToShare())
      .on('onPressMore', () => this.onPressMore())
      .on('onPressCalendarItem', this.chosen.choose)
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onReloadPress', () => {
        // The page shows one error for a failed report and for missing dates, so its button asks
        // for both again.
        this.report.reload();
        this.chosen.loadMonth();
      });
    this.report.load(this.chosen.day);
    this.chosen.loadMonth();
  }

  private showDay(day: string): void {
    this.viewPage?.reloadData({ day });
    this.report.load(day);
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onPressDatePicker(): void {
    this.chosen.pick();
  }

  @highTrack()
  onPressMore(): void {
    const { dates, day } = this.chosen;
    this.openPage('MemoryDetail', { dates, day });
  }

  @highTrack()
  goToShare(): void {
    const { value: report } = this.report;
    // Both the daily and the overall part need an original: a report with only one of the two
    // still ends in the toast.
    if (!report || !hasFigures(report)) {
      DApplication.showToast('目前没有内容分享哦');
      return;
    }
    const { dates, day } = this.chosen;
    // The report is spread first, so the chosen day and its dates win over fields of the same
    // name.
    this.openPage('MemoryShare', { ...report, dates, day });
  }
}

const hasFigures = ({ daily, overall }: MemoReport): boolean => Boolean(daily.original && overall.original);
