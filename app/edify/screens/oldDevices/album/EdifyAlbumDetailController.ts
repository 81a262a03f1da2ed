/*
 * Shows how an older device plays one album and when, and lets a parent change both. Edits aren't
 * sent at once: settings gather in `changes` and times in `times`, and the getters lay them over
 * the loaded `detail` and `table` for display. `save` then applies them to the newest data, so
 * that changes made by the other parent in the meantime survive. The settings, the tracks and the
 * timetable load separately, and a setting or time can be changed only once the timetable is
 * known.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { BaseController, DApplication, type Failure, LoadedValue, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { keepName } from '@/framework/http/inNameOf';
import { ENTRY_GONE, mergeEntries } from '@/framework/loading/entries';
import { type Id, isSameId } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { PagedList } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { changeAlgorithm, explainAlgorithm, withNewestDays } from '../../../flows/changeAlgorithm';
import { explain } from '../../../flows/explain';
import { guideThroughSettings } from '../../../flows/guideThroughSettings';
import {
  askToResume,
  loadTimetable,
  onTimesChosen,
  postTimetable,
  removeAlbumFromTable,
} from '../../../flows/timetable';
import { AlbumPlanDetail } from '../../../records/AlbumPlanDetail';
import { type AlgorithmKey, AlgorithmModel } from '../../../records/AlgorithmModel';
import type { LessonTrack } from '../../../records/OldLesson';
import { onPhoneClock, timePageParams } from '../../../rules/timePageParams';
import { EdifyAlbumDetailView } from './EdifyAlbumDetailView';

interface AlbumDetailParams extends RefreshesOpener {
  /** The album's number in the device's plan. */
  uid?: Id;
  unfoldHighSetting?: boolean;
}

const TRACKS_A_PAGE = 10;

/**
 * A cell is known by its content: day 1, start 480 and duration 30 give `1,480,30`. A time with a
 * new duration therefore counts as one cell removed and another added.
 */
const keyOfCell = ({ day, start, duration }: TimetableCell): string => [day, start, duration].join();

/** An album's times as they were, and as the parent wants them. */
interface ChangedTimes {
  /**
   * The album's cells on the device at the time of the edit, the base against which `wanted` is
   * compared.
   */
  before: TimetableCell[];
  wanted: TimetableCell[];
}

/**
 * Carries the step from `before` to `wanted` over to `own`, which may be newer than `before`.
 */
const changeTimes = (own: TimetableCell[], { before, wanted }: ChangedTimes): TimetableCell[] =>
  mergeEntries(own, before, wanted, keyOfCell);

/** A time that was changed or taken out here has been changed by the other parent, too: it is gone, and another has come. */
function isClash(own: TimetableCell[], { before, wanted }: ChangedTimes): boolean {
  // Builds a test that is true for a cell whose key doesn't occur in `cells`.
  const lacks = (cells: TimetableCell[]) => (cell: TimetableCell) =>
    cells.every((each) => keyOfCell(each) !== keyOfCell(cell));
  // With before A, wanted B and own C it is a clash: A was dropped here and is gone from the
  // table, and C is known to neither list. If own is empty it is none, because nothing has come in
  // A's place.
  return before.filter(lacks(wanted)).some(lacks(own)) && own.some(lacks([...before, ...wanted]));
}

/** How an older device plays an album, and when. Changes are saved together. */
export class EdifyAlbumDetailController extends BaseController<AlbumDetailParams, EdifyAlbumDetailView> {
  override readonly whenSwitched = 'close';
  private readonly deviceEdifyId = this.getParams().uid ?? 0;
  /**
   * `detail` calls its `show` more than once, after reloads too, but the guide should be offered a
   * single time.
   */
  private isGuided = false;
  /**
   * Holds just the settings that were touched; `model` lays them over the loaded ones.
   */
  private changes: Partial<AlgorithmModel> = {};
  /** Nothing while they are as on the device. */
  private times: ChangedTimes | undefined;
  /** The time that stands on the host's page, as it is shown here. */
  private openedTime = '';
  /**
   * Repaints on its own, since the timetable may arrive before or after the settings.
   */
  private readonly table = loadTimetable(this, () => this.show());
  private readonly detail = new LoadedValue<AlbumPlanDetail>(this, {
    load: () => this.readDetail(),
    show: ({ status, value }) => {
      this.viewPage?.reloadData({ status });
      this.show();
      if (value) this.offerGuide();
    },
  });
  private readonly tracks = new PagedList<LessonTrack>(this, {
    load: async ({ offset, limit }) => ({
      rows: (await EdifyApi.getEdifyAlbumDetail(this.deviceEdifyId, { offset, limit })).tracks ?? [],
    }),
    show: (paged) => this.viewPage?.reloadData({ paged }),
    limit: TRACKS_A_PAGE,
  });

  override async controllerMount({ unfoldHighSetting = false }: AlbumDetailParams): Promise<void> {
    const page = await this.initPageView(EdifyAlbumDetailView);
    page.reloadData({ unfoldHighSetting });
    page
      .on('onReloadPress', this.loadAll)
      .on('onReloadTracks', this.tracks.reload)
      .on('onScrollEnd', this.tracks.loadMore)
      .on('onPressSetting', (key) => void this.changeSetting(key))
      .on('onExplain', (key) => this.model && explainAlgorithm(this, this.model, key))
      .on('onPressAddTime', () => void this.addTime())
      .on('onPressTimeCell', (slot) => void this.openSlot(slot))
      .on('onPressLessonDay', ({ startDate = '', lessons = [] }) =>
        explain(this, lessons.map(({ name }) => name).join('\n') || '本节没有学习内容~', `${startDate}课程安排`),
      )
      .on('onPressTrack', (tracks, index) => {
        const source = { sourcePageCode: this.pageName, sourceButtonCode: 'openPlay' };
        VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index, isOpen: true, ...source });
      })
      .on('onPressSure', () => void this.save());
    // Choosing a time changes the page, not yet the device. A negative `index` means a new time.
    // For another, the place is looked up again by `openedTime`, because the slots may have
    // shifted while the host's page was open.
    onTimesChosen(this, ({ index, data }) => {
      const { albumId: uid = 0, name = '' } = this.detail.value ?? {};
      const times = { index: index < 0 ? index : this.findOpened(), data };
      const wanted = EdifyUtil.toAdjustCells(this.slots, times, { uid, name })?.flatMap(({ cells }) => cells);
      // `wanted` is built from `slots`, which already include earlier edits, while `before` is the
      // device's state. So `times` holds the whole difference, however many edits there were.
      // Without a result from `toAdjustCells` the earlier edits stay.
      if (wanted) this.times = { before: this.ownCells, wanted };
      this.show();
    });
    // Comes last, so the page and its handlers are in place when the first results arrive.
    this.loadAll();
  }

  private offerGuide(): void {
    if (this.isGuided) return;
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyAlbumDetail', (guide) => {
      const page = this.viewPage!;
      // It points at them.
      page.reloadData({ unfoldHighSetting: true });
      void guideThroughSettings(this, guide, page.targets, (key) => void this.changeSetting(key));
    });
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  private async readDetail(): Promise<AlbumPlanDetail> {
    // Just the settings are wanted from this call, so it asks for a single track; the list of
    // tracks is read by `tracks`.
    const { detail } = await EdifyApi.getEdifyAlbumDetail(this.deviceEdifyId, { offset: 0, limit: 1 });
    // Its settings are written back with its times.
    if (!detail) throw { msg: '数据加载失败' } satisfies Failure;
    return AlbumPlanDetail.entityWithObject(detail);
  }

  private readonly loadAll = (): void => {
    this.detail.reload();
    this.tracks.reload();
    this.table.reload();
  };

  private get isChanged(): boolean {
    // Touching a setting counts as a change even if it ends up at its old value, because the key
    // stays in `changes`.
    return this.times !== undefined || Object.keys(this.changes).length > 0;
  }

  /** With what the parent has changed. */
  private get model(): AlgorithmModel | undefined {
    // Undefined until the settings are loaded. It makes a copy, so the loaded value stays usable
    // as the base when saving.
    return this.detail.value && AlgorithmModel.copy(this.detail.value, this.changes);
  }

  /**
   * A field rather than a method, because it is passed to `filter` unbound. Cells carry the
   * album's own id as their `uid`, not `deviceEdifyId`.
   */
  private isOwn = ({ uid }: TimetableCell): boolean => isSameId(uid, this.detail.value?.albumId);

  private get otherCells(): TimetableCell[] {
    return (this.table.value?.cells ?? []).filter((cell) => !this.isOwn(cell));
  }

  private get ownCells(): TimetableCell[] {
    // Until the timetable has loaded, the cells that came with the album's settings stand in, so
    // the times can be shown early.
    return this.table.value?.cells.filter(this.isOwn) ?? this.detail.value?.cells ?? [];
  }

  /** With what the parent has changed. */
  private get wantedCells(): TimetableCell[] {
    // Merged at each access, so after a reload the parent's edits appear on top of the newest
    // times.
    return this.times ? changeTimes(this.ownCells, this.times) : this.ownCells;
  }

  private get slots(): TimeSlot[] {
    return EdifyUtil.toTimeSlots(this.wantedCells);
  }

  private show(): void {
    const { value: detail } = this.detail;
    this.viewPage?.reloadData({ detail, model: this.model, slots: this.slots, showBottom: this.isChanged });
  }

  // ---- Settings and times ----

  /** Nothing changes while the timetable is paused, or isn't known. */
  private async mayChange(): Promise<boolean> {
    // Compared with false so that an unknown timetable is refused as well. After the question
    // about resuming the answer is still no, and the parent has to repeat the action once the
    // table runs again.
    const table = await this.table.need();
    if (table?.isPaused) await askToResume(this, this.loadAll);
    return table?.isPaused === false;
  }

  private async changeSetting(key: AlgorithmKey): Promise<void> {
    const { model } = this;
    if (!model || !(await this.mayChange())) return;
    // Progress can only be set back: at 12 the range is 1 to 12. A progress of 0 gives the range 1
    // to 1.
    const limits = key === 'progress' ? ([1, this.detail.value!.progress || 1] as [number, number]) : undefined;
    // The newest choice for a setting wins over an earlier one.
    this.changes = { ...this.changes, ...(await changeAlgorithm(this, model, key, limits)) };
    this.show();
  }

  private async addTime(): Promise<void> {
    // The host's page is given the occupied cells, so they have to be known. They include this
    // album's edits that aren't saved yet.
    if (!(await this.table.need())) return;
    const cells = [...this.otherCells, ...this.wantedCells];
    VLKNativePlugin.goToAddEdifyTimeAndDate(this.detail.value?.original ?? {}, cells.map(onPhoneClock));
  }

  /** The other parent may have taken out one before it, or this one: then it is a new time. */
  private findOpened(): number {
    // Finds the opened time by its shown start, as the place may have changed; -1 if it is gone.
    return this.slots.findIndex(({ showTime }) => showTime === this.openedTime);
  }

  private async openSlot(slot: TimeSlot): Promise<void> {
    if (!(await this.table.need())) return;
    // Must be set before `findOpened` runs for the parameters below, and it is needed again when
    // the chosen time comes back.
    this.openedTime = slot.showTime;
    const params = timePageParams(this.otherCells, this.wantedCells, slot, this.findOpened(), this.ownCells);
    this.openPage('EdifyTimeAndDateHome', params);
  }

  // ---- Saving ----

  private async save(): Promise<void> {
    // The device is checked first, then whether the timetable is known and running; either one
    // failing leaves the edits as they are.
    if (!(await requirePlanDevice()) || !(await this.mayChange())) return;
    // The other parent may have taken out those that were left.
    if (this.slots.length === 0) {
      DApplication.showToast('请先添加熏陶时间日期');
      return;
    }
    // Times go first and are cleared from the page once saved. If saving the settings then fails,
    // the page stays open and another try sends just the settings.
    if (this.times && !(await this.saveTimes(this.times))) return;
    if (Object.keys(this.changes).length > 0 && !(await callOnce(this, () => this.saveSettings()))) return;
    DApplication.showToast('修改成功!');
    this.emitCallbackListener('refreshCallback', {});
    announcePlan();
    this.dissmissViewController();
  }

  private saveSettings(): Promise<boolean> {
    // What the parent saw while choosing. `withNewestDays` gets it along with the newest record,
    // which may differ by now.
    const shown = this.detail.value!;
    return this.detail.change(async (newest) => {
      const changes = withNewestDays(this.changes, shown, newest);
      await EdifyApi.patchEdifyModifyParams(this.deviceEdifyId, changes);
      return AlbumPlanDetail.copy<AlbumPlanDetail>(newest, changes);
    });
  }

  /** Those of the other albums stay. */
  private async saveTimes(times: ChangedTimes): Promise<boolean> {
    const shown = this.detail.value!;
    // Works on the cells passed in, not on those shown, and splits them again into this album's
    // and the others'. A throw ends the save before anything is posted.
    const isSaved = await this.table.change(async ({ cells, ...rest }) => {
      const post = keepName(postTimetable);
      const others = cells.filter((cell) => !this.isOwn(cell));
      const newest = cells.filter(this.isOwn);
      if (isClash(newest, times)) {
        // They are shown as they are by now, and changed from there.
        this.times = undefined;
        throw ENTRY_GONE;
      }
      const own = changeTimes(newest, times);
      // Checked after merging and against the newest cells, as another album may have taken the
      // time since the page was opened.
      if (EdifyUtil.compareCourseCells(others, EdifyUtil.removeCellsFromAllCells(own, cells))) {
        throw { msg: '和其他课程有冲突，请重新选择' } satisfies Failure;
      }
      // The server takes the settings with the times: those that hold by now.
      const detail = await this.readDetail();
      const changes = withNewestDays(this.changes, shown, detail);
      // The plan goes by the album's id, the same one that `isOwn` compares with the cells.
      const model = AlgorithmModel.copy(detail, { ...changes, uid: detail.albumId });
      // Passes one day for each cell, so an album with two times on Monday passes Monday twice.
      const newPlayPlan = [model.toPlayPlan(own.map(({ day }) => day))];
      // The other albums' cells are sent along with this one's, and the table then takes over the
      // cells that `post` returns.
      return { ...rest, cells: await post([...others, ...own], { newPlayPlan }) };
    });
    // Cleared after success alone; after a failure the edits stay for another try, except for a
    // clash, which has dropped them already.
    if (isSaved) this.times = undefined;
    return isSaved;
  }

  override navRightButtonPress(): void {
    void this.askToRemove();
  }

  private async askToRemove(): Promise<void> {
    // The album's id comes from the loaded settings, so nothing can be removed before they are
    // there.
    if (!this.detail.value || !(await requireConnectedDevice())) return;
    UIKit.showActionSheet(this, [{ id: 1, title: '删除该课程' }], () => void this.remove());
  }

  /**
   * Each step ends the removal if it is declined or fails. The opener is refreshed and the page
   * closed only once the album is out of the timetable.
   */
  private async remove(): Promise<void> {
    if (!(await confirm(this, '是否要移除该课程？', { title: '提示' }))) return;
    if (!(await removeAlbumFromTable(this.table, [this.detail.value!.albumId]))) return;
    DApplication.showToast('删除成功');
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
