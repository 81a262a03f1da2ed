/*
 * Loads the questions of one day and passes them to the page, where they can be played, studied,
 * corrected or shared. The current day lives in the ChosenDay, and each change of it runs through
 * showDay, which silences the sound before the new questions are fetched. Study and share wait for
 * data of their own and then check that the controller is still active before they jump on.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { EnglishApi } from '../../../api/EnglishApi';
import { ChosenDay } from '../../../flows/ChosenDay';
import { memoCalendar } from '../../../flows/memoCalendar';
import { CalendarEntity } from '../../../records/CalendarEntity';
import { type MemoDay, readMemoDay } from '../../../records/MemoDay';
import { WordEntity } from '../../../records/WordEntity';
import { MemoryDetailView } from './MemoryDetailView';

interface MemoryDetailParams {
  /** "YYYY-MM-DD" */
  day?: string;
  /** The days of that month on which the child has learned. */
  dates?: object[];
}

/** The questions that the child met on a day with the Memoro device. */
export class MemoryDetailController extends BaseController<MemoryDetailParams, MemoryDetailView> {
  /**
   * One player for the whole page: the view gets it as an argument, while starting and stopping
   * stay here.
   */
  private readonly sound = new PageSound(this);

  /**
   * The field is set before controllerMount runs, so the day is taken from getParams and not from
   * the parameters handed over there.
   */
  private readonly chosen: ChosenDay = new ChosenDay(this, {
    ...memoCalendar,
    first: this.getParams().day,
    showDates: (dates) => this.viewPage?.reloadData({ dates }),
    onChoose: (day) => this.showDay(day),
  });

  private readonly detail = new LoadedValue<MemoDay, string>(this, {
    // An answer without data is read as an empty object, so the reader is never handed null or
    // undefined.
    load: async (day) => readMemoDay((await EnglishApi.getMemoCourseDetail(day)).data ?? {}),
    show: ({ value, status }) => this.viewPage?.reloadData({ value, status }),
  });

  override async controllerMount({ dates }: MemoryDetailParams): Promise<void> {
    const { chosen, sound } = this;
    const page = await this.initPageView(MemoryDetailView, { day: chosen.day, sound });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressCalendarItem', chosen.choose)
      .on('onPressDatePicker', () => this.onPressDatePicker())
      .on('onReloadPress', () => {
        // Both are asked for again, so the marks in the calendar are renewed together with the
        // questions.
        this.detail.reload();
        chosen.loadMonth();
      })
      .on('onStartCorrection', () => DApplication.showToast('请选择纠错内容'))
      .on('onPressItem', (errorItem) => {
        // The question itself travels as errorItem, the name under which the correction page reads
        // it.
        this.openPage('MemoryCorrect', { errorItem });
      })
      .on('onPressPlay', (audioUrl) => sound.play(audioUrl))
      .on('onPressStudy', () => void this.onPressStudy())
      .on('goToShare', () => void this.goToShare());
    this.detail.load(chosen.day);
    // The opener's days arrive as plain objects in the parameters and are turned into records
    // before they are handed on.
    chosen.loadMonth(CalendarEntity.entitysWithArray(dates));
  }

  private showDay(day: string): void {
    // Stopped first, because the question it belongs to is about to leave the page.
    this.sound.stop();
    this.viewPage?.reloadData({ day });
    this.detail.load(day);
  }

  @TrackDecorators.highTrack()
  onPressDatePicker(): void {
    this.chosen.pick();
  }

  private async onPressStudy(): Promise<void> {
    // Sent through callOnce, and for the day that is chosen when the request goes out.
    const answer = await callOnce(this, () => EnglishApi.getMemoCourseDetailWords(this.chosen.day));
    // The parent may have left while the words were being fetched. Without this check the word
    // list would open on top of some other page.
    if (!answer || !this.controllerIsActive) return;
    const params = { data: WordEntity.entitysWithArray(answer.data) };
    await DJumpManager.doJump({ code: 'EditWordList', params }, this);
  }

  private async goToShare(): Promise<void> {
    // Uses the loaded day at once if there is one. Otherwise need is awaited, so a press during
    // loading can still lead to the share page.
    const detail = this.detail.value ?? (await this.detail.need());
    if (!detail || !this.controllerIsActive) return;
    // Renamed to the parameters that the share page reads. Because daily is among them, that page
    // does not load the day a second time.
    const { report: daily, questions: QADatas } = detail;
    // A day without questions stops here, so the share page is not opened for it.
    if (QADatas.length === 0) {
      DApplication.showToast('没有学习记录可分享哦，快去学习吧');
      return;
    }
    await DJumpManager.doJump({ code: 'MemoryShare', params: { daily, QADatas, day: this.chosen.day } }, this);
  }
}
