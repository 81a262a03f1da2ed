/*
 * Shows what the child studied on a chosen day, in one tab per kind. ChosenDay holds the day and
 * its month, PagedTabs the cards, and this class ties them together: a new day clears the figures
 * and opens the tabs anew, and the first page of a tab also asks for that tab's figures. Cards and
 * figures arrive independently, so either may fail without the other. The tab in front decides
 * what is shared or sent to the device.
 */
import dayjs from 'dayjs';
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EnglishApi } from '../../../api/EnglishApi';
import { ChosenDay } from '../../../flows/ChosenDay';
import { LetterUtil } from '../../../flows/LetterUtil';
import { type StudyKind, studyKinds } from '../../../flows/studyKinds';
import { CalendarEntity } from '../../../records/CalendarEntity';
import { StatisticalEntity } from '../../../records/StatisticalEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { LetterCalendarView } from './LetterCalendarView';

const { highTrack } = TrackDecorators;

/**
 * Leads from the detail page of a kind to the method that opens it, so that each kind has its own
 * tracked press. A phoneme card has the detail PhonemeDetail and ends up in onPressPhoneme.
 */
const PRESS_OF = { WordDetail: 'onPressWord', LetterDetail: 'onPressLetter', PhonemeDetail: 'onPressPhoneme' } as const;

/** What the child studied with the reading device on any day. */
export class LetterCalendarController extends BaseController<{ date?: string }, LetterCalendarView> {
  /** As many words as the server shows at once go to the device at once, and as many letters. */
  private wordLimit = 0;

  private readonly chosen: ChosenDay = new ChosenDay(this, {
    first: this.getParams().date,
    earliest: '2020-01-01',
    // Any day of the month will do, as only year and month are sent: 2027-01-04 becomes '202701'.
    loadMonth: async (day) => {
      const { data } = await EnglishApi.getLetterCardCalendar({ month: dayjs(day).format('YYYYMM') });
      return CalendarEntity.entitysWithArray(data);
    },
    showDates: (dates) => this.viewPage?.reloadData({ dates }),
    onChoose: (day) => this.showDay(day),
  });

  private readonly tabs = new PagedTabs<StudyKind, StudyItem>(this, {
    load: async (kind, { offset }) => {
      // The figures are about the whole day, so they are asked for with the first page and not
      // again for later ones. The cards don't wait for them.
      if (offset === 0) void this.loadStatistic(kind);
      const page = await kind.loadDay({ date: this.chosen.day, offset });
      // A page that names no limit leaves the last known one in place.
      this.wordLimit = page.limit ?? this.wordLimit;
      return page;
    },
    show: (shown) => this.viewPage?.reloadData({ shown, showShare: this.items.length > 0 }),
    attributesOf: ({ code: title }) => ({ title }),
  });

  /** Of the day, by tabs. */
  private statistics: Partial<Record<string, StatisticalEntity>> = {};

  /** What the tab in front shows. */
  private get items(): StudyItem[] {
    // Empty as long as no tab is open or its list has no rows, so callers need no check of their
    // own.
    return this.tabs.listOf(this.tabs.current?.code ?? '')?.rows ?? [];
  }

  override async controllerMount(): Promise<void> {
    const { day } = this.chosen;
    const page = await this.initPageView(LetterCalendarView, { day });
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onRightPress', () => this.onRightPress())
      .on('onChangeTab', (from, to) => {
        // Must come before the items are read, as they are those of the tab in front.
        this.tabs.change(from, to);
        // A tab without cards asks for nothing here; when its first page is loaded, the figures
        // are requested along with it.
        const hasCards = this.items.length > 0;
        page.reloadData({ showShare: hasCards });
        const kind = studyKinds[to]!;
        // The figures may have failed when the cards came.
        if (hasCards && !this.statistics[kind.code]) void this.loadStatistic(kind);
      })
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressCalendarItem', (date) => {
        // Choosing comes first, so the day that is reported is the one that now applies.
        this.chosen.choose(date);
        this.onPressDate(this.chosen.day);
      })
      .on('onPressCard', ({ detail }, item) => this[PRESS_OF[detail]](item))
      .on('onPressReview', () => this.onPressReview())
      .on('onReloadPress', () => {
        // Cards and month are separate requests and either may have failed, so both are made
        // again. The tab in front stays the same.
        this.openTabs(this.currentIndex);
        this.chosen.loadMonth();
      });
    this.tabs.open(studyKinds, 0);
    this.chosen.loadMonth();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /** Goes to another tab when the child studied nothing of what is shown on that day. */
  private showDay(day: string): void {
    // The new date is shown at once, before any cards of that day have come.
    this.viewPage?.reloadData({ day });
    const before = this.currentIndex;
    const record = CalendarEntity.getCalendarEntityInDate(this.chosen.dates ?? [], day);
    // When the month isn't loaded or has no record of the day, the tab stays where it is. On a day
    // with only phonemes, the words tab gives way to the phonemes.
    const index = record?.getHasDataIndex(before) ?? before;
    this.openTabs(index);
    // Reported only when the page itself changed the tab.
    if (index !== before) this.tabs.report();
  }

  private get currentIndex(): number {
    return studyKinds.findIndex(({ code }) => code === this.tabs.current?.code);
  }

  /** Asks for everything of the day anew. */
  private openTabs(index: number): void {
    // Cleared before the tabs open, because opening loads a first page and that asks for new
    // figures. Old ones left here would pass for those of the new day and keep a tab change from
    // asking again.
    this.statistics = {};
    this.viewPage?.reloadData({ statistics: {} });
    this.tabs.open(studyKinds, index);
  }

  /** How the child has studied the cards. It is asked for with them, and they don't wait for it. */
  private async loadStatistic({ code, loadStatistic: load }: StudyKind): Promise<void> {
    // Remembered because the day may change while the answer is on its way. If the 5th is chosen
    // before the figures of the 4th arrive, they are dropped.
    const date = this.chosen.day;
    try {
      const statistic = StatisticalEntity.entityWithObject((await load({ date, offset: 0 })).data);
      if (date !== this.chosen.day) return;
      this.statistics[code] = statistic;
      // Goes to the view by code, since the tab may no longer be in front.
      this.viewPage?.showStatistical(code, statistic);
    } catch (failure) {
      // A failure leaves the entry in statistics missing, and that is the sign for a later tab
      // change to try again.
      Logger.info('The cards are shown without figures.', failure);
    }
  }

  private open(code: StudyKind['detail'], { uid }: StudyItem): void {
    this.openPage(code, { uid });
  }

  @highTrack(null, 0)
  onPressWord(word: StudyItem): void {
    this.open('WordDetail', word);
  }

  @highTrack(null, 0)
  onPressLetter(letter: StudyItem): void {
    this.open('LetterDetail', letter);
  }

  @highTrack(null, 0)
  onPressPhoneme(phoneme: StudyItem): void {
    this.open('PhonemeDetail', phoneme);
  }

  @highTrack()
  onPressReview(): void {
    const kind = LetterUtil.getPushTypeFromCode(this.tabs.current?.code ?? '');
    // Hands over all loaded rows together with the limit. After two pages of 20 there may be 40
    // rows, but 20 go to the device.
    void LetterUtil.pushToDevice(this.items, kind, this.wordLimit, this);
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onPressDatePicker(): void {
    this.chosen.pick((day) => this.onPressPicker(day));
  }

  @highTrack(null, 0)
  onPressPicker(_day: string): void {}

  /**
   * Left empty because the day has already been chosen in the event handler; the call is there for
   * the decorator.
   */
  @highTrack(null, 0)
  onPressDate(_day: string): void {}

  /**
   * Named as a string in the decorator below, so a new name is needed in both places.
   */
  get rDate(): string {
    return this.chosen.day;
  }

  @highTrack('rDate')
  onRightPress(): void {
    const { current } = this.tabs;
    if (!current) return;
    const { code: type } = current;
    // Passes on what is already loaded, so the shared page gets the rows fetched so far. The
    // figures are undefined if they haven't come or have failed.
    const params = { date: this.chosen.day, datas: this.items, statistical: this.statistics[type], type };
    this.openPage('LetterCardShare', params);
  }
}
