/*
 * Fits a course into the week in three stages: the plan is shown with its conflicts, single albums
 * are adjusted or dropped on another page, and the result is written with the whole timetable.
 * Until post runs, the changes live just in `plan`, `removed` and `scheduleConflicts`. Changes to
 * them are followed by show, which works out the conflicts again and redraws. The timetable is
 * loaded once the view stands, and its arrival triggers another show and the offer of the guide.
 */
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { openWeekPlan } from '@/domain/weekPlan/openWeekPlan';
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { BaseController, DApplication, type Failure } from '@/framework';
import { GuideManager, type TrackAttributes } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { TargetStep } from '@/widgets/flows/GuideTargets';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { EdifyApi } from '../../../api/EdifyApi';
import { explain } from '../../../flows/explain';
import { DETAILED_COURSE_GUIDE, FIRST_COURSE_GUIDE, FIRST_COURSE_GUIDES } from '../../../flows/firstCourseGuides';
import { askToResume, loadTimetable, postTimetable, type Timetable } from '../../../flows/timetable';
import { EdifyAlbumModel, EdifyPlanModel } from '../../../records/EdifyPlanModel';
import { EdifyAddPlanView } from './EdifyAddPlanView';
import type { AdjustedAlbum } from './EdifyAdjustPlanController';

interface AddPlanParams {
  /** The official course, its cells already those of the timetable. */
  data?: object;
  /** "scheduleEdify" when the way here began at the device's schedules. */
  scheduleType?: string;
}

const FROM_SCHEDULES = 'scheduleEdify';

/**
 * Spread into the guide steps that are clicked on their picture. The target names in those steps
 * must match the marks that EdifyAddPlanView sets.
 */
const AT_IMAGE = { clickPosition: 'image', closePosition: 'top' } as const;
/** How the albums can be adjusted, by the guide that is due. */
const ALBUM_STEPS: Record<number, TargetStep[]> = {
  [FIRST_COURSE_GUIDE]: [{ target: 'album', imageName: 'guide_addplan3', ...AT_IMAGE }],
  [DETAILED_COURSE_GUIDE]: [
    { target: 'albums', imageName: 'guide_addplan_left', ...AT_IMAGE },
    {
      target: 'buttons',
      imageName: 'guide_addplan_right',
      clickPosition: 'highLight',
      closePosition: 'top',
      imagePosition: 'bottom',
      imagePositionIOS: 'bottom',
      imageInset: { left: 10, right: 10 },
    },
  ],
};

/** Fits an official course into the week of an older device. */
export class EdifyAddPlanController extends BaseController<AddPlanParams, EdifyAddPlanView> {
  /**
   * Replaced by a copy at each change instead of being edited, so the plan already given to the
   * view stays as it was.
   */
  private plan = new EdifyPlanModel();
  /** The albums that collide with what else the device does: that can't be covered. */
  private scheduleConflicts = new Set<string>();
  /** The lessons that make room for the course once it joins. */
  private removed: TimetableCell[] = [];
  /**
   * Once true it stays true, and canLeave then asks before the page closes.
   */
  private isAdjusted = false;
  private isGuided = false;
  private readonly table = loadTimetable(this, (table) => {
    this.show();
    this.offerGuide(table);
  });

  override async controllerMount({ data, scheduleType }: AddPlanParams): Promise<void> {
    this.plan = EdifyPlanModel.entityWithObject(data);
    const page = await this.initPageView(EdifyAddPlanView, {
      title: scheduleType === FROM_SCHEDULES ? '加入熏听' : '加入熏陶课表',
    });
    page.on('onPressAdjust', (album) => this.onPressAdjust(album)).on('onPressSure', () => void this.onPressSure());
    // Shows the plan before the timetable is there. The week counts as empty until then, so
    // conflicts with other courses appear with the table's callback.
    this.show();
    this.table.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isAdjusted || askToLeave(this);
  }

  /**
   * The tracking decorator on onPressSure refers to this getter by its name as a string, so a
   * rename has to change both.
   */
  get trackData(): TrackAttributes {
    const { uid: packageId, name: packageName, cover } = this.plan;
    return { packageId, packageName, cover };
  }

  /** The device's week with the room that the parent has made in it. */
  private get cells(): TimetableCell[] {
    return EdifyUtil.removeCellsFromAllCells(this.table.value?.cells ?? [], this.removed);
  }

  /**
   * Every conflict flag is set afresh from the current week and the known schedule conflicts, so a
   * flag that came back with an adjusted album doesn't last. Whoever changes `removed` or
   * `scheduleConflicts` must call this afterwards.
   */
  private show(changes: Partial<EdifyPlanModel> = {}): void {
    const plan = EdifyPlanModel.copy(this.plan, changes);
    const albums = plan.albums.map((album) => {
      const isTaken = EdifyUtil.compareCourseCells(this.cells, album.cells);
      return EdifyAlbumModel.copy(album, { isConflict: isTaken || this.scheduleConflicts.has(String(album.uid)) });
    });
    this.plan = EdifyPlanModel.copy(plan, { albums });
    this.viewPage?.reloadData({ plan: this.plan, hasScheduleConflict: this.scheduleConflicts.size > 0 });
  }

  // ---- One album ----

  @TrackDecorators.selectTrack(['uid', 'name'])
  onPressAdjust(album: EdifyAlbumModel, unfoldHighSetting = false): void {
    const isSame = ({ uid }: { uid: Id }) => isSameId(uid, album.uid);
    // The week may only arrive, or change, while the album is adjusted.
    const { cells: shown } = this;
    const params = {
      albumData: album,
      name: this.plan.name,
      algorithm: this.plan.albumPlans.find(isSame),
      planCells: this.plan.planCells,
      myTables: shown,
      scheduleType: this.getParams().scheduleType,
      unfoldHighSetting,
      modifyCallback: (adjusted: AdjustedAlbum) => {
        // What was shown but is missing from the returned week has been given up: with A, B and C
        // shown and A and C returned, B is added. The comparison uses the week that was handed
        // over, as a lesson that arrived since would otherwise count as given up. It also has to
        // come before takeAdjusted, whose redraw reads `removed`.
        this.removed = [...this.removed, ...EdifyUtil.removeCellsFromAllCells(shown, adjusted.myTables)];
        void this.takeAdjusted(adjusted);
      },
      removeCallback: () => {
        this.isAdjusted = true;
        // Without this the page would go on reporting a schedule conflict for an album that is
        // gone. The album and its algorithm leave the plan together, so the two lists keep
        // matching.
        this.scheduleConflicts.delete(String(album.uid));
        this.show({
          albums: this.plan.albums.filter((other) => !isSame(other)),
          albumPlans: this.plan.albumPlans.filter((other) => !isSame(other)),
        });
      },
    };
    this.openPage('EdifyAdjustPlan', params);
  }

  private async takeAdjusted({ albumModel, algorithmModel, isChanged }: AdjustedAlbum): Promise<void> {
    const isSame = ({ uid }: { uid: Id }) => isSameId(uid, albumModel.uid);
    // An adjustment that changes nothing must not clear the mark left by an earlier one.
    this.isAdjusted ||= isChanged;
    this.show({
      albums: this.plan.albums.map((album) => (isSame(album) ? albumModel : album)),
      albumPlans: this.plan.albumPlans.map((plan) => (isSame(plan) ? algorithmModel : plan)),
    });
    startNoviceGuide(this, 'EdifyAddPlan', (guide) => void this.guideToJoin(guide));
    // Asks again just when conflicts were known, to see whether the adjustment solved them.
    // Otherwise the check waits for onPressSure. If the call fails, the old conflicts stay marked.
    if (this.scheduleConflicts.size === 0) return;
    try {
      await this.checkSchedules();
    } catch (failure) {
      Logger.info('Whether the times are free is not known.', failure);
    }
  }

  /** Answers whether the times are free. */
  private async checkSchedules(): Promise<boolean> {
    const { data = [] } = await EdifyApi.checkConflictInSchedule({ cells: this.plan.planCells });
    // The answer replaces the earlier conflicts, so albums that are free by now lose their mark.
    // Failures pass on to the caller.
    this.scheduleConflicts = new Set(data.map(({ albumId }) => String(albumId)));
    this.show();
    return data.length === 0;
  }

  // ---- Joining ----

  @TrackDecorators.highTrack('trackData')
  async onPressSure(): Promise<void> {
    if (!(await requirePlanDevice())) return;
    const { planCells } = this.plan;
    if (planCells.length === 0) {
      explain(this, '课程为空，无法加入课表', '提示');
      return;
    }
    const table = await this.table.need();
    // A paused timetable ends this press even if the parent resumes it, because `table` still
    // holds what was read before the question. Joining then takes another press.
    if (table?.isPaused) await askToResume(this, this.table.reload);
    if (!table || table.isPaused) return;
    // What can't be covered comes first: nobody is asked in vain.
    const answer = await callOnce(this, async () => ({ isFree: await this.checkSchedules() }));
    if (answer?.isFree === false) DApplication.showToast('与学习日程的时间点冲突了，请调整');
    if (!answer?.isFree) return;
    // Lessons that were given up are already left out of `cells`, so the question concerns just
    // those that still collide.
    const isTaken = EdifyUtil.compareCourseCells(this.cells, planCells);
    if (isTaken && !(await confirm(this, '是否要覆盖原先的课程？', { title: '提示' }))) return;
    if (await this.post()) await this.leaveForPlan();
  }

  /** Written with the whole timetable: what the plan collides with makes room, as far as the parent was asked. */
  private post(): Promise<boolean> {
    const { planCells, albumPlans, range } = this.plan;
    // Taken before the change begins: this is the week the parent has seen and agreed to cover.
    const { cells: known } = this;
    return this.table.change(async ({ cells, ...rest }) => {
      const others = EdifyUtil.removeCellsFromAllCells(cells, this.removed);
      const covered = EdifyUtil.getConflictCells(others, planCells);
      // Compares the lessons about to be covered with the known week. If A was known and the fresh
      // table has both A and B in the way, B is left over and the throw comes before anything is
      // posted.
      if (EdifyUtil.removeCellsFromAllCells(covered, known).length > 0) {
        throw { msg: '课表刚刚有变化，请重新确认' } satisfies Failure;
      }
      // Collects the days of one album from the plan's cells: cells on days 1 and 3 give [1, 3].
      const daysOf = (album: Id) => planCells.filter(({ uid }) => isSameId(uid, album)).map(({ day }) => day);
      const newPlayPlan = albumPlans.map((plan) => plan.toPlayPlan(daysOf(plan.uid)));
      // Built on `others` and not on the fresh cells, or the lessons given up would be written
      // back.
      const changed = EdifyUtil.coverCellData(others, planCells);
      return { ...rest, cells: await postTimetable(changed, { range, newPlayPlan }) };
    });
  }

  private async leaveForPlan(): Promise<void> {
    // The entry flow goes first, whatever the schedule type says.
    if (this.MainEntryController) this.exitEntry();
    else if (this.getParams().scheduleType === FROM_SCHEDULES) openWeekPlan(this);
    else {
      DApplication.showToast('添加成功');
      await this.popToViewController('EdifyPlanList', true);
    }
  }

  // ---- The novice guide ----

  private offerGuide({ isPaused }: Timetable): void {
    // The table's callback can run again after a reload, but the guide is offered once.
    if (this.isGuided) return;
    this.isGuided = true;
    const askFirst = (): void => {
      if (isPaused) void this.askToGoOn();
    };
    startNoviceGuide(this, 'EdifyAddPlan', (guide) => void this.guide(guide, isPaused), askFirst);
  }

  /** Before anything is adjusted that could not join. */
  private async askToGoOn(): Promise<void> {
    // Just a plain false closes the page; any other answer leaves it open.
    if ((await askToResume(this, this.table.reload)) === false) this.dissmissViewController();
  }

  private async guideToJoin(guide: Guide): Promise<void> {
    if (!FIRST_COURSE_GUIDES.includes(Number(guide.guide.uid))) return;
    await this.viewPage?.targets.show(guide, [
      {
        target: 'join',
        imageName: 'guide_join_table',
        clickPosition: 'highLight',
        closePosition: 'top',
        imagePosition: 'top',
      },
    ]);
    GuideManager.showCompleteGuideView(guide);
  }

  private async guide(guide: Guide, isPaused: boolean): Promise<void> {
    const [album] = this.plan.albums;
    // The course can't join a paused timetable, so the guide is broken off and the page closes
    // after the notice.
    if (isPaused) {
      GuideManager.interruptGuide();
      const notice = { title: '提示', enterTitle: '', cancelTitle: '知道了' };
      await confirm(this, '课表已暂停，请恢复课表后再试一次吧', notice);
      this.dissmissViewController();
      return;
    }
    const steps = ALBUM_STEPS[Number(guide.guide.uid)];
    if (!steps || !album) return;
    await this.viewPage?.targets.show(guide, steps);
    // Goes on to the first album with its high settings unfolded, unless the page was left while
    // the pictures were up.
    if (this.controllerIsActive) this.onPressAdjust(album, true);
  }
}
