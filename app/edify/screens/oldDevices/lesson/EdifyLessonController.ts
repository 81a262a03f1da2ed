/*
 * Shows one lesson, found by its day and start, and lets the user change its settings, move it,
 * delete it or listen to it. Two values are loaded side by side: the lesson itself and the whole
 * timetable. Settings are patched on their own, whereas moving and deleting rewrite the timetable
 * through `table.change`. The field `start` is the lesson's address for the next read, so it has
 * to follow when the lesson moves. Successful changes are reported to the opener through
 * refreshCallback.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { timeOfDay, toCellStart } from '@/domain/weekPlan/cellRules';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { BaseController, DApplication, type Failure, LoadedValue, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { GONE } from '@/framework/http/Failure';
import { keepName } from '@/framework/http/inNameOf';
import { isSameId } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { EdifyApi } from '../../../api/EdifyApi';
import { changeAlgorithm, explainAlgorithm, withNewestDays } from '../../../flows/changeAlgorithm';
import { explain } from '../../../flows/explain';
import { guideThroughSettings } from '../../../flows/guideThroughSettings';
import { pickLessonTime } from '../../../flows/pickLessonTime';
import { askToResume, loadTimetable, postTimetable, readTimetable } from '../../../flows/timetable';
import type { AlgorithmKey } from '../../../records/AlgorithmModel';
import { keepLearning } from '../../../records/learning';
import { OldLesson } from '../../../records/OldLesson';
import { EdifyLessonView } from './EdifyLessonView';

interface LessonParams extends RefreshesOpener {
  start?: number | string;
  /** 0 is Sunday. */
  day?: number;
}

const FEWEST_MINUTES = 15;
/** The lesson is no longer in the timetable. */
const NOT_IN_TABLE = 101;

const LESSON_GUIDE = 147;

/** One lesson of an older device. */
export class EdifyLessonController extends BaseController<LessonParams, EdifyLessonView> {
  override readonly whenSwitched = 'close';

  /**
   * Changes when the lesson is moved here or found at another time; the day stays fixed.
   */
  private start = this.getParams().start ?? 0;
  private readonly day = this.getParams().day ?? 0;
  /**
   * `show` can run more than once with a lesson, but the guide is offered on the first one alone.
   */
  private isGuided = false;
  /** When the album played on this day while the lesson was among them. */
  private known: number[] = [];
  private readonly table = loadTimetable(this, ({ cells }) => {
    const ofDay = cells.filter(({ day }) => day === this.day);
    const own = ofDay.find(({ start }) => timeOfDay(start) === timeOfDay(this.start));
    // Written just when the lesson is found in the table. Once it is missing, the last known times
    // stay, and findMoved needs exactly those for its comparison. An album that plays at 8:00 and
    // 18:00 on this day leaves both times here.
    if (own) this.known = ofDay.filter(({ uid }) => isSameId(uid, own.uid)).map(({ start }) => timeOfDay(start));
  });
  private readonly lesson = new LoadedValue<OldLesson>(this, {
    load: () => this.readLesson(),
    show: ({ value: lesson, status }) => {
      this.viewPage?.reloadData({ lesson, status });
      if (lesson) this.offerGuide();
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(EdifyLessonView);
    page
      .on('onReloadPress', this.loadAll)
      .on('onPressSetting', (key) => void this.changeSetting(key))
      .on('onExplain', (key) => this.lesson.value && explainAlgorithm(this, this.lesson.value, key))
      .on('onPressTimeCell', () => void this.onPressTimeCell())
      .on('onPressAudition', () => this.onPressAudition())
      .on('onPressJumpAlbum', () => this.openAlbum());
    this.loadAll();
  }

  private openAlbum(): void {
    // Two ids are in play: the album page is opened by deviceEdifyId, while the cells of the
    // timetable carry albumId as their uid.
    const { deviceEdifyId: uid, albumId } = this.lesson.value!;
    // There the lesson may get other settings or another time, or go.
    const refreshCallback = () => {
      this.emitCallbackListener('refreshCallback', {});
      // If the table hasn't loaded, the condition is undefined and the page reloads instead of
      // closing. An empty table does close it, as `every` holds for an empty list.
      if (this.table.value?.cells.every((cell) => !isSameId(cell.uid, albumId))) this.dissmissViewController();
      else {
        this.lesson.refresh();
        this.table.reload();
      }
    };
    this.openPage('EdifyAlbumDetail', { uid, refreshCallback });
  }

  private offerGuide(): void {
    if (this.isGuided) return;
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyLesson', (guide) => void this.guide(guide));
  }

  private async guide(guide: Guide): Promise<void> {
    const { targets } = this.viewPage!;
    // If guideThroughSettings reports that it took the guide, the steps below must not run as
    // well.
    if (await guideThroughSettings(this, guide, targets, (key) => void this.changeSetting(key))) return;
    if (Number(guide.guide.uid) !== LESSON_GUIDE) return;
    const place = { imagePosition: 'top', closePosition: 'top' } as const;
    await targets.show(guide, [
      { target: 'settings', imageName: 'guide_selection', clickPosition: 'image', closePosition: 'top' },
      {
        target: 'tracks',
        between: ['settings', 'detail'],
        imageName: 'guide_lesson_content',
        clickPosition: 'image',
        ...place,
      },
      { target: 'detail', imageName: 'guide_course_detail', clickPosition: 'highLight', ...place },
    ]);
    // The last step points at the button for the album, so the guide goes on to what that button
    // opens, unless the page was left meanwhile.
    if (this.controllerIsActive) this.openAlbum();
  }

  /**
   * An arrow function, because it is passed on as a handler and to askToResume.
   */
  private readonly loadAll = (): void => {
    this.lesson.reload();
    this.table.reload();
  };

  private async readLesson(): Promise<OldLesson> {
    const { day, start } = this;
    try {
      return OldLesson.entityWithObject(await EdifyApi.getEdifyLesson({ day, start }));
    } catch (failure) {
      // Just this code means that the lesson is gone from its time. Other failures are passed on
      // unchanged, so that a failed request isn't taken for a deleted lesson.
      if (Number((failure as Failure).code) !== NOT_IN_TABLE) throw failure;
      const moved = await this.findMoved();
      // The comparison ends the recursion: if the new time is refused as well and findMoved names
      // it again, it equals `start` and the lesson counts as gone.
      if (moved && moved.start !== start) {
        this.start = moved.start;
        return this.readLesson();
      }
      // A lesson that was never shown says nothing when it can't be read.
      if (!this.lesson.value && this.mountTime !== 0) this.showErrorToast(GONE);
      throw GONE;
    }
  }

  /** A lesson that is gone from its time was moved if the album has just one new time on this day, and as many as before. */
  private async findMoved(): Promise<TimetableCell | undefined> {
    const { value: lesson } = this.lesson;
    // Without a lesson shown before or times known from before there is nothing to compare, so the
    // timetable isn't read and the result is undefined.
    const { cells = [] } = lesson && this.known.length > 0 ? await readTimetable() : {};
    const own = cells.filter(({ uid, day }) => day === this.day && isSameId(uid, lesson?.albumId));
    // With 8:00 and 18:00 known, a table that now has 9:00 and 18:00 yields 9:00. With 9:00 and
    // 19:00 two times are new and the right one can't be told. With 18:00 alone nothing is new:
    // the lesson was deleted.
    const [cell, ...others] = own.filter(({ start }) => !this.known.includes(timeOfDay(start)));
    return others.length === 0 && own.length === this.known.length ? cell : undefined;
  }

  private async changeSetting(key: AlgorithmKey): Promise<void> {
    const { value } = this.lesson;
    if (!value || !(await requireConnectedDevice())) return;
    const table = await this.table.need();
    if (table?.isPaused) await askToResume(this, this.loadAll);
    // `table` is what was read before the question, so a paused timetable ends this attempt even
    // if the user resumes it. The setting has to be pressed again.
    if (!table || table.isPaused) return;
    const { minLearnNewCnt, maxLearnNewCnt, progress, deviceEdifyId } = value;
    // Two settings get a range from the lesson itself; other keys give undefined. A progress of 12
    // allows 1 to 12.
    const limits = { learnNewCnt: [minLearnNewCnt, maxLearnNewCnt], progress: [1, progress] }[key as string];
    const changes = await changeAlgorithm(this, value, key, limits as [number, number] | undefined);
    if (!changes) return;
    // Merges into the newest lesson handed in, not the one the user was looking at, so that what
    // has changed since isn't overwritten by old values. The returned copy has the same merged
    // settings as the patch.
    const write = async (newest: OldLesson): Promise<OldLesson> => {
      const merged = withNewestDays(changes, value, newest);
      await EdifyApi.patchEdifyModifyParams(deviceEdifyId, merged);
      return OldLesson.copy<OldLesson>(newest, merged);
    };
    if (!(await callOnce(this, () => this.lesson.change(write)))) return;
    DApplication.showToast('修改成功!');
    this.emitCallbackListener('refreshCallback', {});
    announcePlan();
    this.lesson.refresh();
  }

  // ---- The time ----

  private async onPressTimeCell(): Promise<void> {
    const { value } = this.lesson;
    if (!value || !(await requireConnectedDevice())) return;
    const { start, durationPlanned: duration } = value;
    const time = await pickLessonTime(this, { start: timeOfDay(start), duration }, FEWEST_MINUTES);
    if (!time) return;
    // The picker works with the time of day, the timetable with its own form of start, so the time
    // is converted on the way in and back here.
    const moved = { start: toCellStart(time.start), duration: time.duration };
    const options = { enterTitle: '调整这一天', cancelTitle: '调整所有', touchAreaEnable: false };
    // Three outcomes: true is the enter button, for this day; false is the cancel button, for all
    // days; undefined is no choice, and nothing moves.
    const isOneDay = await confirm(this, '是否调整所有相同时段的时间', options);
    if (isOneDay !== undefined) await this.move(moved, isOneDay ? this.day : undefined);
  }

  /**
   * Leaves the day out on purpose of its callers: `move` may mean several days, while deleting
   * adds its own check of the day.
   */
  private isOfLesson({ uid, start }: TimetableCell, lesson: OldLesson): boolean {
    return isSameId(uid, lesson.albumId) && timeOfDay(start) === timeOfDay(lesson.start);
  }

  /** On one day, or on all that have the lesson at this time. */
  private async move(moved: Pick<TimetableCell, 'start' | 'duration'>, day?: number): Promise<void> {
    const lesson = this.lesson.value!;
    // Set inside the callback, because the result of `change` doesn't tell why a table came back
    // unaltered.
    let isFound = false;
    let isTaken = false;
    const isWritten = await this.table.change(async ({ cells, ...rest }) => {
      // Without a day, each cell is compared with its own day and passes. It has to be `??`, since
      // 0 is Sunday and a valid day.
      const isMeant = (cell: TimetableCell) => this.isOfLesson(cell, lesson) && (day ?? cell.day) === cell.day;
      const others = cells.filter((cell) => !isMeant(cell));
      isFound = others.length < cells.length;
      // Judged against the other cells alone, otherwise a lesson moved from 8:00 to 8:10 would
      // collide with itself.
      isTaken = EdifyUtil.judgeConflictWithTime(others, moved, day);
      // Hands the table back as it was, without posting it.
      if (!isFound || isTaken) return { cells, ...rest };
      const changed = cells.filter(isMeant).map((cell) => ({ ...cell, ...moved }));
      return { ...rest, cells: await postTimetable([...others, ...changed]) };
    });
    if (!isWritten) return;
    if (!isFound) this.showErrorToast(GONE);
    else if (isTaken) explain(this, '和其他课程有冲突，请重新选择');
    if (!isFound || isTaken) return;
    // The next read asks for the lesson by this start; with the old one the server would no longer
    // find it.
    this.start = moved.start;
    this.lesson.take(OldLesson.copy(lesson, { start: moved.start, durationPlanned: moved.duration }));
    DApplication.showToast('修改成功!');
    this.emitCallbackListener('refreshCallback', {});
  }

  // ---- Deleting and listening ----

  override navRightButtonPress(): void {
    void this.askToDelete();
  }

  private async askToDelete(): Promise<void> {
    // Deleting needs the lesson's album and start, so a lesson that isn't there yet is loaded
    // first.
    const value = this.lesson.value ?? (await this.lesson.need());
    if (!value || !(await requirePlanDevice())) return;
    askAndCall(this, {
      title: '提示',
      message: '是否要删除本节内容？',
      call: () => this.deleteLesson(value),
      mustFollow: (isDeleted) => {
        DApplication.showToast(isDeleted ? '删除成功' : '删除失败,请重新尝试!');
        if (isDeleted) this.emitCallbackListener('refreshCallback', {});
      },
      onDone: (isDeleted) => isDeleted && this.dissmissViewController(),
    });
  }

  private async deleteLesson(lesson: OldLesson): Promise<boolean> {
    let isFound = false;
    const isWritten = await this.table.change(async ({ cells, ...rest }) => {
      const kept = cells.filter((cell) => !(cell.day === this.day && this.isOfLesson(cell, lesson)));
      isFound = kept.length < cells.length;
      if (!isFound) return { cells, ...rest };
      const post = keepName(postTimetable);
      // The arguments are evaluated before the post, and that order matters: keepLearning may read
      // the lesson, which has to be in the server's timetable still.
      return { ...rest, cells: await post(kept, await this.keepLearning(lesson, kept)) };
    });
    // The change went through but had nothing to remove, so the lesson had already gone. This is
    // raised as a failure and not reported as a deletion.
    if (isWritten && !isFound) throw GONE;
    return isWritten;
  }

  /** The lesson may have been the last one that brought new tracks: then others have to. */
  private async keepLearning({ albumId, learnNewDays }: OldLesson, cells: readonly TimetableCell[]) {
    // The days that remain after the deletion, as `cells` is already the reduced table.
    const days = cells.filter(({ uid }) => isSameId(uid, albumId)).map(({ day }) => day);
    // Relies on keepLearning handing back the very same value if nothing has to change. Then no
    // play plan is posted with the table.
    if (keepLearning(learnNewDays, days) === learnNewDays) return undefined;
    // The server takes the settings as a whole: those that hold by now.
    const newest = await this.readLesson();
    // The plan belongs to the album, so the copy gets the album's id as its uid in place of the
    // lesson's.
    return { newPlayPlan: [OldLesson.copy<OldLesson>(newest, { uid: albumId }).toPlayPlan(days)] };
  }

  private onPressAudition(): void {
    const tracks = this.lesson.value?.tracks ?? [];
    if (tracks.length === 0) return;
    const source = { sourcePageCode: this.pageName, sourceButtonCode: 'audition' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index: 0, isOpen: true, ...source });
  }
}
