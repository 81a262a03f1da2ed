/*
 * Runs the page on which one schedule is created, changed or deleted. All edits land in a single
 * `draft`, which the view shares, so a change is followed by a plain redraw. Content is chosen on
 * other pages that answer by callback or event. Saving checks the device and then the draft before
 * it adds or writes; writing and deleting first look at the server's present schedule, since it
 * may have changed since the page opened.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { openWeekPlan } from '@/domain/weekPlan/openWeekPlan';
import { awaitContent } from '@/domain/weekPlan/pickedContent';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import { ScheduleItem, type ScheduleSlot } from '@/domain/weekPlan/ScheduleItem';
import { dayCodeOf, EVERY_DAY, ONCE } from '@/domain/weekPlan/weekdays';
import { BaseController, DApplication, type RefreshesOpener, Utils } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { deviceTime } from '@/framework/utils/zones';
import { askForText } from '@/widgets/dialogs/askForText';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { findSchedule } from '../../../flows/findSchedule';
import { pickHostTrack } from '../../../flows/pickHostTrack';
import { type ContentChoice, ScheduleDraft } from '../../../rules/ScheduleDraft';
import { ScheduleDetailsView } from './ScheduleDetailsView';

interface DetailsParams extends ContentChoice, RefreshesOpener {
  /** The schedule that is changed. */
  scheduleItem?: object;
  isEdit?: boolean;
  /** The day of the plan from which the schedule was opened. */
  index?: number;
  type?: string;
}

const DAY_ONLY = 1;
const ALL_DAYS = 2;

/** One schedule: when the device does what. */
export class ScheduleDetailsController extends BaseController<DetailsParams, ScheduleDetailsView> {
  override readonly whenSwitched = 'close';

  /**
   * These three fields must keep their order: initialisers run from top to bottom, and the draft
   * is built from the two above it.
   */
  private readonly stored = this.findStored();
  private readonly isEdit = this.getParams().isEdit ?? false;
  private readonly draft = new ScheduleDraft(this.stored, this.getParams(), this.isEdit);

  override async controllerMount(): Promise<void> {
    const { draft, isEdit } = this;
    const page = await this.initPageView(ScheduleDetailsView, { draft, isEdit });
    page
      .on('onPressAddTime', () => this.addTime())
      .on('onPressUpTime', (index) => this.editTime(index))
      .on('onPressSelectTrack', () => this.pickTrack())
      .on('onPressSelectAlbum', () => this.pickAlbum())
      .on('onPressSelectCourse', () => this.pickCourse())
      .on('onPressSelectBook', () => this.pickBook())
      .on('onPressUpRereadAlbum', () => this.pickRereadAlbum())
      .on('onPressSetNotes', () => void this.editNote())
      .on('onPressFinishEditing', () => void this.onPressFinishEditing())
      .on('onPressDeleteSchedule', () => void this.onPressDeleteSchedule());
  }

  private findStored(): ScheduleItem | undefined {
    const { scheduleItem } = this.getParams();
    return scheduleItem && ScheduleItem.entityWithObject(scheduleItem);
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.draft.isChanged || askToLeave(this);
  }

  private change(changes: Partial<ScheduleDraft>): void {
    // The draft is changed in place and never replaced, because the view was given this very
    // object.
    Object.assign(this.draft, changes);
    this.viewPage?.reloadData();
  }

  private choose(choice: ContentChoice): void {
    this.draft.choose(choice);
    this.viewPage?.reloadData();
  }

  // ---- Times ----

  private addTime(): void {
    // A one-time schedule takes no second time. Otherwise -1 says that no existing slot is meant,
    // where a pressed slot sends its own index.
    if (this.draft.isOnce) DApplication.showToast('您已设置了单次日程，无法添加新时间段了哦！');
    else this.editTime(-1);
  }

  private editTime(index: number): void {
    const { remindType: type, slots: weeks } = this.draft;
    // An answer without `weeks` is passed to the draft as an empty list.
    const Callback = ({ weeks: changed = [] }: { weeks?: ScheduleSlot[] }): void => {
      this.draft.takeSlots(changed);
      this.viewPage?.reloadData();
    };
    this.openPage('ScheduleTimeEdit', { type, weeks, index: String(index), Callback });
  }

  // ---- What is played ----

  private pickTrack(): void {
    pickHostTrack(this, (track) => this.change({ track }));
  }

  private pickAlbum(): void {
    const refreshCallback = ({ uid, name }: Album): void => this.choose({ uid, name });
    this.openPage('ScheduleMyCollectionAlbum', { refreshCallback });
  }

  private pickCourse(): void {
    // A course is known by its `scheduleId`, which takes the place of the uid in the draft.
    const refreshCallback = ({ scheduleId: uid, name }: { scheduleId?: number; name?: string }): void =>
      this.choose({ uid, name });
    this.openPage('GroupList', { isAddSchedule: true, refreshCallback });
  }

  private pickBook(): void {
    // Listening starts before the page opens, so that no pick is missed. The other fields of the
    // pick go along into the draft, and a book without a title uses its name.
    awaitContent(this, 'book', ({ item, ...list }) =>
      this.choose({ ...list, uid: item.uid, name: item.title ?? item.name }),
    );
    this.openPage('BookrackSeriesHome', { isSelectBook: true });
  }

  private pickRereadAlbum(): void {
    // The answer comes from `chooseRepeatAlbum`, some pages further on, as an event; that function
    // then closes the pages down to this one.
    awaitContent(this, 'reread', ({ uid, name }) => this.choose({ uid, name }));
    this.openPage('ScheduleRepeatClassify', { isUpRereadAlbum: true });
  }

  private async editNote(): Promise<void> {
    const value = this.draft.label;
    const note = await askForText(this, { title: '备注标签', placeholder: '设置备注', value });
    if (note !== undefined) this.change({ label: Utils.removeSpace(note) });
  }

  // ---- Saving ----

  @TrackDecorators.clickTrack()
  async onPressFinishEditing(): Promise<void> {
    if (!(await requirePlanDevice())) return;
    // A draft that can't be saved ends here with its reason as a toast, before any request to add
    // or change a schedule.
    const refusal = this.draft.findRefusal();
    if (refusal) {
      DApplication.showToast(refusal);
      return;
    }
    // The uid decides between adding and writing: it is undefined for a new schedule, and also
    // where an edit was opened without a stored one.
    const uid = this.isEdit ? this.stored?.uid : undefined;
    const isSaved =
      uid === undefined ? await this.add() : await callOnce(this, () => this.write(uid), { isThere: this.isThere });
    // The view is redrawn after a failure too; the plan is announced and opened just on success.
    this.viewPage?.reloadData();
    if (!isSaved) return;
    announcePlan();
    openWeekPlan(this);
  }

  /** One that has arrived although nobody has said so doesn't come twice. */
  private add(): Promise<object | undefined> {
    const { draft } = this;
    // The search covers the draft's days and takes a schedule that the draft finds like itself.
    const find = () => findSchedule(draft.days, (schedule) => draft.isLike(schedule));
    return callOnce<object>(this, () => ScheduleApi.postAddSchedule(draft.toBody()), { find });
  }

  private async write(uid: number): Promise<object> {
    // The draft's changes are put onto the newest schedule, so that what others have changed
    // meanwhile isn't overwritten by old values. If it isn't found, the draft goes out as it
    // stands.
    const newest = await this.readNewest();
    const body = (newest ? this.draft.changeIn(newest) : this.draft).toBody();
    return this.inItsName(() => ScheduleApi.postEditSchedule(uid, body, { weekday: -1 }));
  }

  /** The schedule as the server has it by now. */
  private readNewest(): Promise<ScheduleItem | undefined> {
    const { stored } = this;
    // The day the page was opened from is searched first, then the schedule's stored days, then
    // the rest through `EVERY_DAY`. Repeated days stay in the list; `ONCE` is taken out.
    const days = [this.weekday, ...(stored?.allDays ?? []), ...EVERY_DAY].filter((day) => day !== ONCE);
    // Alarms are numbered by themselves.
    return findSchedule(days, ({ uid, remindType }) => uid === stored?.uid && remindType === stored.remindType);
  }

  /**
   * An arrow function keeps `this` when it is handed to `callOnce`, for writing as well as
   * deleting.
   */
  private readonly isThere = async (): Promise<boolean> => (await this.readNewest()) !== undefined;

  /** The day from which the schedule was opened. */
  private get weekday(): number {
    // An index of "3" gives 3; a missing one gives NaN, and that, like 0, falls back to today's
    // code.
    return Number(this.getParams().index) || dayCodeOf(deviceTime());
  }

  @TrackDecorators.clickTrack()
  async onPressDeleteSchedule(): Promise<void> {
    // The wrapping object tells two cases apart: a schedule that wasn't found still gives an
    // answer, with `newest` undefined, while no answer at all stops the deletion.
    const answer = await this.callWithWait(async () => ({ newest: await this.readNewest() }));
    if (!answer) return;
    // Where the server's schedule wasn't found, the one the page was opened with stands in.
    const { newest = this.stored } = answer;
    // Where the other parent has taken days out, the one that is left may not be the one meant.
    if (newest?.allDays.length === 1 && this.stored?.allDays.length === 1) {
      // With a single day left there is nothing to choose between, so the dialog is skipped.
      await this.delete({});
      return;
    }
    const datas = [
      { id: DAY_ONLY, title: '删除当天' },
      { id: ALL_DAYS, title: '删除所有' },
    ];
    // The day is fixed before the dialog opens: without an index it comes from the clock, which
    // could pass midnight while the user decides.
    const { weekday } = this;
    UIKit.showBottomGeneralDialog(
      this,
      { title: '删除日程', buttonText: '确定', datas, defaultSelect: [DAY_ONLY] },
      ({ id }) => void this.delete(id === ALL_DAYS ? {} : { weekday }),
    );
  }

  /**
   * An empty query removes the whole schedule; a weekday, such as 3 for a page opened from day 3,
   * removes that day alone.
   */
  private async delete(query: { weekday?: number }): Promise<void> {
    const call = () => ScheduleApi.postDeleteSchedule(this.stored?.uid ?? 0, query);
    // Without success the page stays open, and neither the plan nor the opener is told.
    if (!(await callOnce(this, call, { isThere: this.isThere }))) return;
    announcePlan();
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
