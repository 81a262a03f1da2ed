/*
 * Lets the user adjust the learning settings and times of one album, and hands the outcome to the
 * opener through callbacks. The controller holds the working album, settings and table, while the
 * view gets just what it draws. New times arrive through onTimesChosen and a changed table through
 * makeRoom; both end in takeCells, which derives the slots afresh and redraws. The isChanged flag
 * gathers whether any of this happened: it decides if leaving needs a question, and it goes out
 * with the result.
 */
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { LOCAL_TABLE_CHANGED } from '@/domain/weekPlan/onTimetableChange';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { BaseController } from '@/framework';
import { type TrackAttributes, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { confirm } from '@/widgets/flows/confirm';
import type { TargetStep } from '@/widgets/flows/GuideTargets';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { changeAlgorithm, explainAlgorithm } from '../../../flows/changeAlgorithm';
import { DETAILED_COURSE_GUIDE, FIRST_COURSE_GUIDE } from '../../../flows/firstCourseGuides';
import { onTimesChosen } from '../../../flows/timetable';
import { type AlgorithmKey, AlgorithmModel } from '../../../records/AlgorithmModel';
import { EdifyAlbumModel } from '../../../records/EdifyPlanModel';
import { onPhoneClock, timePageParams } from '../../../rules/timePageParams';
import { EdifyAdjustPlanView } from './EdifyAdjustPlanView';

/**
 * The result of a confirmed page. It is handed over even if nothing was touched, so the opener has
 * to look at isChanged to tell the two apart.
 */
export interface AdjustedAlbum {
  albumModel: EdifyAlbumModel;
  algorithmModel: AlgorithmModel;
  myTables: TimetableCell[];
  isChanged: boolean;
}

export interface AdjustPlanParams {
  albumData?: EdifyAlbumModel;
  /** Of the course. */
  name?: string;
  algorithm?: AlgorithmModel;
  /** The cells of all albums of the course. */
  planCells?: TimetableCell[];
  /** The device's week. */
  myTables?: TimetableCell[];
  /**
   * The value 'scheduleEdify' opens the time page through openPage; any other value, or none,
   * takes the native page when a time is added.
   */
  scheduleType?: string;
  unfoldHighSetting?: boolean;
  modifyCallback?: (change: AdjustedAlbum) => void;
  removeCallback?: (uid?: Id) => void;
}

/**
 * The last step of both guides. `as const` keeps the positions as literal types, so that the
 * object still fits TargetStep once it is spread; each guide adds its own image.
 */
const SAVE = { target: 'save', clickPosition: 'highLight', closePosition: 'top', imagePosition: 'top' } as const;
const imageInset = { left: 10, right: 10 };
/** What can be adjusted, by the guide that is due. */
const ADJUST_STEPS: Record<number, TargetStep[]> = {
  [FIRST_COURSE_GUIDE]: [
    {
      target: 'time',
      imageName: 'guide_time2',
      clickPosition: 'highLight',
      closePosition: 'top',
      imagePosition: 'bottom',
      imagePositionIOS: 'bottom',
    },
    {
      target: 'addTime',
      imageName: 'guide_add_time2',
      clickPosition: 'highLight',
      closePosition: 'top',
      isOval: true,
      imageInset: { left: 100, right: 10 },
    },
    { ...SAVE, imageName: 'guide_save2' },
  ],
  [DETAILED_COURSE_GUIDE]: [
    { target: 'settings', imageName: 'guide_all_arithmetic', clickPosition: 'image' },
    { target: 'times', imageName: 'guide_all_time', clickPosition: 'image' },
    {
      // The button of the navigation bar.
      frame: { x: G_WIN_WIDTH - 100, y: G_STATUS_HEIGHT, width: 100, height: 40 },
      imageName: 'guide_remove_album',
      clickPosition: 'image',
      closePosition: 'bottom',
      imagePosition: 'bottom',
      imageInset,
    },
    { ...SAVE, imageName: 'guide_save', imageInset },
  ],
};

/** One album of a course that is being fitted into the week: how it is learned and when. Nothing is sent here. */
export class EdifyAdjustPlanController extends BaseController<AdjustPlanParams, EdifyAdjustPlanView> {
  private album = new EdifyAlbumModel();
  private model = new AlgorithmModel();
  /**
   * Derived from the album's cells and myTables. Set it through takeCells, or the view and the
   * later handling of chosen times work with different slots.
   */
  private slots: TimeSlot[] = [];
  private myTables: TimetableCell[] = [];
  private isChanged = false;

  /**
   * The view has to exist before takeTable runs, because takeCells reaches it through `viewPage?.`
   * and would skip the first drawing without a word. The listeners are in place by then too.
   */
  override async controllerMount(params: AdjustPlanParams): Promise<void> {
    const { albumData = {}, algorithm = {}, myTables = [] } = params;
    this.album = EdifyAlbumModel.copy(albumData);
    this.model = AlgorithmModel.copy(algorithm);
    const page = await this.initPageView(EdifyAdjustPlanView, params);
    page
      .on('onPressSetting', (key) => void this.changeSetting(key))
      .on('onExplain', (key) => explainAlgorithm(this, this.model, key))
      .on('onPressAddTime', () => this.onPressAddTime())
      .on('onPressTimeCell', (slot, index) => this.onPressTimeCell(slot, index))
      .on('onPressSure', () => this.onPressSure());
    onTimesChosen(this, (times) => {
      const slots = EdifyUtil.toAdjustCells(this.slots, times, { uid: this.album.uid, name: this.album.name });
      // Without a result from toAdjustCells the choice is dropped: the slots stay, and isChanged
      // isn't raised for it.
      if (!slots) return;
      this.isChanged = true;
      // The slots returned are flattened to cells and grouped again in takeCells, because the new
      // times have to be set against the table as well.
      this.takeCells(slots.flatMap(({ cells }) => cells));
    });
    this.addEventListener<TimetableCell[]>(LOCAL_TABLE_CHANGED, (cells) => {
      // What the host has opened over the page makes room for a course of its own.
      if (this.isOnTopOfWay) this.makeRoom(cells);
    });
    this.takeTable(myTables);
    startNoviceGuide(this, 'EdifyAdjustPlan', (guide) => void this.guide(guide));
  }

  private async guide(guide: Guide): Promise<void> {
    // A guide with another number finds no steps. The method then ends early, so that such a guide
    // doesn't confirm the page below.
    const steps = ADJUST_STEPS[Number(guide.guide.uid)];
    if (!steps) return;
    await this.viewPage?.targets.show(guide, steps);
    // The guide ends on the save button, so finishing it counts as pressing that button. The user
    // may have left during the await, hence the check.
    if (this.controllerIsActive) this.onPressSure();
  }

  override canLeave(): boolean | Promise<boolean> {
    // An untouched page is left at once; otherwise the answer of askToLeave decides.
    return !this.isChanged || askToLeave(this);
  }

  get trackData(): TrackAttributes {
    const { uid, name } = this.album;
    return { uid, name };
  }

  /** The parent has taken other lessons out of the week. */
  private readonly makeRoom = (cells: TimetableCell[]): void => {
    // An arrow function held in a field, since it is passed on as coverCallback and must keep its
    // `this`. A smaller table counts as a change although the album's own cells stay the same,
    // because myTables is part of the result.
    this.isChanged = true;
    this.takeTable(cells);
  };

  private takeTable(cells: TimetableCell[]): void {
    // Must be set before takeCells, which reads it to build the slots.
    this.myTables = cells;
    this.takeCells(this.album.cells);
  }

  private takeCells(cells: TimetableCell[]): void {
    // The cells given replace those of the album as a whole, so callers pass the full list and not
    // just the new ones.
    this.album = EdifyAlbumModel.copy(this.album, { cells });
    this.slots = EdifyUtil.toTimeSlots(cells, this.myTables);
    this.viewPage?.reloadData({ model: this.model, slots: this.slots });
  }

  /** Those of the course's other albums, then this one's as they are now. */
  private get planCells(): TimetableCell[] {
    const { planCells = [] } = this.getParams();
    // The params still hold this album's cells as they were when the page opened, so those are
    // left out. With cells of albums 1 and 2 in the params and album 2 on this page, album 1's
    // come from the params and album 2's from this.album. Ids are compared as strings, so 2 and
    // '2' are the same album.
    return [...planCells.filter(({ uid }) => String(uid) !== String(this.album.uid)), ...this.album.cells];
  }

  @TrackDecorators.highTrack('trackData')
  async changeSetting(key: AlgorithmKey): Promise<void> {
    const changes = await changeAlgorithm(this, this.model, key);
    // No changes means that the settings were not altered; isChanged must not be raised then.
    if (!changes) return;
    this.isChanged = true;
    this.model = AlgorithmModel.copy(this.model, changes);
    this.viewPage?.reloadData({ model: this.model });
  }

  // ---- Times ----

  @TrackDecorators.highTrack('trackData')
  onPressAddTime(): void {
    // Both the course's cells and the device's week count as occupied. They pass through
    // onPhoneClock first, for either of the two pages.
    const oldCells = [...this.planCells, ...this.myTables].map(onPhoneClock);
    if (this.getParams().scheduleType === 'scheduleEdify')
      this.openPage('EdifyTimeAndDateHome', { oldCells, index: -1 });
    else VLKNativePlugin.goToAddEdifyTimeAndDate(this.album.original ?? {}, oldCells);
  }

  @TrackDecorators.highTrack('trackData')
  onPressTimeCell(slot: TimeSlot, index: number): void {
    const { myTables, planCells } = this;
    // A colliding slot leads to the conflict page first, which can give back a smaller table
    // through makeRoom. A free one goes straight to the time page.
    if (slot.isConflict) {
      this.openPage('EdifyConflict', { myTables, planCells, slot, index, coverCallback: this.makeRoom });
    } else this.openPage('EdifyTimeAndDateHome', timePageParams(myTables, planCells, slot, index));
  }

  // ---- The end ----

  @TrackDecorators.highTrack('trackData')
  override navRightButtonPress(): void {
    UIKit.showActionSheet(this, [{ id: 1, title: '删除该专辑' }], () => {
      // Two answers are needed before the album goes: the entry of the action sheet, then the
      // confirmation. The opener does the removing; here just the uid is handed over.
      void confirm(this, '是否要移除该专辑？', { title: '提示' }).then((isAgreed) => {
        if (!isAgreed) return;
        this.emitCallbackListener('removeCallback', this.album.uid);
        this.dissmissViewController();
      });
    });
  }

  @TrackDecorators.highTrack('trackData')
  onPressSure(): void {
    const { album: albumModel, model: algorithmModel, myTables, isChanged } = this;
    this.emitCallbackListener('modifyCallback', { albumModel, algorithmModel, myTables, isChanged });
    this.dissmissViewController();
  }
}
