import dayjs from 'dayjs';
import { BaseController, LoadedValue } from '@/framework';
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

const PRESS_OF = { WordDetail: 'onPressWord', LetterDetail: 'onPressLetter', PhonemeDetail: 'onPressPhoneme' } as const;

/** What the child studied with the reading device on any day. */
export class LetterCalendarController extends BaseController<{ date?: string }, LetterCalendarView> {
  /** As many words as the server shows at once go to the device at once, and as many letters. */
  private wordLimit = 0;

  private readonly chosen: ChosenDay = new ChosenDay(this, {
    first: this.getParams().date,
    earliest: '2020-01-01',
    loadMonth: async (day) => {
      const { data } = await EnglishApi.getLetterCardCalendar({ month: dayjs(day).format('YYYYMM') });
      return CalendarEntity.entitysWithArray(data);
    },
    showDates: (dates) => this.viewPage?.reloadData({ dates }),
    onChoose: (day) => this.showDay(day),
  });

  private readonly tabs = new PagedTabs<StudyKind, StudyItem>(this, {
    load: async (kind, { offset }) => {
      const page = await kind.loadDay({ date: this.chosen.day, offset });
      this.wordLimit = page.limit ?? this.wordLimit;
      return page;
    },
    show: (shown) => this.viewPage?.reloadData({ shown, showShare: this.items.length > 0 }),
    attributesOf: ({ code: title }) => ({ title }),
  });

  private readonly statistics = new Map(studyKinds.map((kind) => [kind.code, this.createStatistic(kind)]));
  /** The day that each of them was asked for. */
  private readonly statisticDays = new Map<string, string>();

  private createStatistic({ code, loadStatistic }: StudyKind): LoadedValue<StatisticalEntity, string> {
    return new LoadedValue<StatisticalEntity, string>(this, {
      load: async (date) => StatisticalEntity.entityWithObject((await loadStatistic({ date, offset: 0 })).data),
      show: ({ value }) => {
        if (this.statisticDays.get(code) === this.chosen.day) this.viewPage?.showStatistical(code, value);
      },
    });
  }

  /** What the tab in front shows. */
  private get items(): StudyItem[] {
    return this.tabs.listOf(this.tabs.current?.code ?? '')?.rows ?? [];
  }

  override async controllerMount(): Promise<void> {
    const { day } = this.chosen;
    const page = await this.initPageView(LetterCalendarView, { day });
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onRightPress', () => this.onRightPress())
      .on('onChangeTab', (from, to) => {
        this.tabs.change(from, to);
        page.reloadData({ showShare: this.items.length > 0 });
        this.loadStatistic();
      })
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressCalendarItem', (date) => {
        this.chosen.choose(date);
        this.onPressDate(this.chosen.day);
      })
      .on('onPressCard', ({ detail }, item) => this[PRESS_OF[detail]](item))
      .on('onPressReview', () => this.onPressReview())
      .on('onReloadPress', () => {
        this.openTabs(this.currentIndex);
        this.chosen.loadMonth();
      });
    this.tabs.open(studyKinds, 0);
    this.loadStatistic();
    this.chosen.loadMonth();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  /** Goes to another tab when the child studied nothing of what is shown on that day. */
  private showDay(day: string): void {
    this.viewPage?.reloadData({ day });
    const before = this.currentIndex;
    const record = CalendarEntity.getCalendarEntityInDate(this.chosen.dates ?? [], day);
    const index = record?.getHasDataIndex(before) ?? before;
    this.openTabs(index);
    if (index !== before) this.tabs.report();
  }

  private get currentIndex(): number {
    return studyKinds.findIndex(({ code }) => code === this.tabs.current?.code);
  }

  /** Asks for everything of the day anew. */
  private openTabs(index: number): void {
    this.statisticDays.clear();
    this.viewPage?.reloadData({ statistics: {} });
    this.tabs.open(studyKinds, index);
    this.loadStatistic();
  }

  private loadStatistic(): void {
    const { code = '' } = this.tabs.current ?? {};
    const { day } = this.chosen;
    const statistic = this.statistics.get(code);
    if (this.statisticDays.get(code) === day && statistic?.value) return;
    this.statisticDays.set(code, day);
    statistic?.load(day);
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

  @highTrack(null, 0)
  onPressDate(_day: string): void {}

  get rDate(): string {
    return this.chosen.day;
  }

  @highTrack('rDate')
  onRightPress(): void {
    const { current } = this.tabs;
    if (!current) return;
    const { code: type } = current;
    const params = { date: this.chosen.day, datas: this.items, statistical: this.statistics.get(type)?.value, type };
    this.openPage('LetterCardShare', params);
  }
}
