/*
 * Runs the map screen: loads the map with the child's data, hands it to the view and reacts to
 * what is pressed there. A new answer from the server leads to an arrival, which shows the study
 * report if it is wanted and then the guide or the child's place. Finished practices and status
 * changes from the host read the map again, while a plain move of the child only patches the
 * loaded value. Everything depends on that one loaded value, so handlers must cope with its being
 * empty.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { GuideManager, getHost } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { isSame } from '@/framework/loading/isSame';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { SUBJECT_ORAL_FINISHED } from '../../events';
import { openEssay } from '../../flows/openMapItem';
import { openOralPractice } from '../../flows/openOralPractice';
import { ITEMS_GUIDE, PRACTICE_GUIDE } from '../../guides';
import type { GrowthMapContent } from '../../records/GrowthMapContent';
import { GrowthMapData } from '../../records/GrowthMapData';
import type { SubjectParams } from '../../records/SubjectParams';
import { findPositionOffset, sliceArr } from './mapSegments';
import { type ChildOnMap, SubjectMainView } from './SubjectMainView';

/** Where the map stands so that the third place of its path is in sight. */
const PRACTICE_OFFSET = 300;

/** The child's way through the levels of English. */
export class SubjectMainController extends BaseController<SubjectParams, SubjectMainView> {
  /**
   * Either name of the parameter will do; an empty one falls through to the next, and 0 is left
   * when both are missing.
   */
  private readonly subjectId = this.getParams().subjectId || this.getParams().uid || 0;
  /**
   * Kept for the life of this controller, so later refreshes don't open the report again.
   */
  private hasSeenReport = false;
  /** The answer that the child was last led through. */
  private answer: object | undefined;
  private readonly map = new LoadedValue<ChildOnMap>(this, {
    load: () => this.requestGrowthMap(),
    show: (loaded) => {
      this.viewPage?.refreshAllView(loaded);
      const answer = loaded.value?.map.original;
      // Progress and failures are drawn but lead nowhere, and neither does a refresh that brings
      // the same answer again.
      if (loaded.status !== 'ready' || isSame(answer, this.answer)) return;
      // Remembered before the arrival is noted, so showing the same answer once more doesn't start
      // a second one.
      this.answer = answer;
      this.noteArrival();
    },
  });
  /** The map may be read again while the child practises: nothing opens or scrolls before the map is seen. */
  private readonly noteArrival = reloadOnReturn(this, () => this.arrive());

  override async controllerMount(): Promise<void> {
    this.mUid = this.subjectId;
    const page = await this.initPageView(SubjectMainView);
    page
      .on('onClosePress', () => this.onClosePress())
      .on('onItemPress', ({ data }) => this.handOnItemPress(data))
      .on('doStartOral', ({ data }) => this.handleOnStartOralPress(data))
      .on('doShare', () => this.doShare())
      .on('onReloadPress', this.map.reload);
    // Both events may come while another page is on top, which is why the arrival is left to
    // noteArrival.
    this.addEventListener(SUBJECT_ORAL_FINISHED, this.map.refresh);
    this.addEventListener(VLKNotification.HANDLE_EDIFY_STATUS_CHANGE_NOTIFY, this.map.refresh);
    // Comes last: the view must exist and its events must be connected before the first result is
    // shown.
    this.map.load();
  }

  /**
   * The child and the map are read as one value, so the view never draws a map without a child;
   * without a current child a uid of 0 stands in. If an earlier value is kept, its child is kept
   * as well. On the first load there is nothing to keep, and the answer becomes a map even without
   * contents.
   */
  private async requestGrowthMap(): Promise<ChildOnMap> {
    const baby = (await DApplication.getCurrentBabyInfo()) ?? { uid: 0 };
    const answer = await GrowthMapApi.getGameAllNode(this.subjectId, { offset: 0 });
    // An answer without contents says nothing about the map.
    if (!answer?.contents && this.map.value) return this.map.value;
    return { baby, map: GrowthMapData.entityWithObject(answer) };
  }

  /** The map is there: the parent sees the report if the server wants it, and the child is led to its place. */
  private arrive(): void {
    if (this.map.value?.map.studyReport?.needPopup && !this.hasSeenReport) {
      this.hasSeenReport = true;
      // The listener has to be set before the report opens. The guide then waits until the parent
      // is back and doesn't start behind the report.
      this.once('return', () => this.showTaskGuide());
      this.doShare();
    } else this.showTaskGuide();
  }

  /**
   * Moves the child at once, without a request, by replacing the map with a copy that differs in
   * positionId.
   */
  private moveTo(positionId: Id): void {
    this.map.patch(({ map, ...others }) => ({ ...others, map: GrowthMapData.copy(map, { positionId }) }));
  }

  // ---- What the child and the parent press ----

  @TrackDecorators.clickTrack()
  onClosePress(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.clickTrack()
  doShare(): void {
    // Before the map is loaded both values are undefined, and the page is opened without them.
    const { map, baby: userInfo } = this.map.value ?? {};
    this.openPage('MapShare', { studyReport: map?.studyReport, userInfo });
  }

  @TrackDecorators.cellTrack()
  handOnItemPress(content: GrowthMapContent): void {
    const { uid, status, mapType } = content;
    // The lock is tested before the type, so a locked article doesn't open either. A type that is
    // neither essay nor tasks does nothing.
    if (status === 'locked') DApplication.showToast('要通关所学关卡才能解锁新单元哦！');
    else if (mapType === 'essay') void this.readEssay(content);
    else if (mapType === 'tasks') {
      const { category } = this.map.value?.map ?? {};
      // The level's page calls this back, and the child then moves to that level without the map
      // being read again.
      const params = { NodeData: content, category, refreshCallback: () => this.moveTo(uid) };
      this.openPage('SubjectEnglishNode', params);
    }
  }

  @TrackDecorators.clickTrack()
  handleOnStartOralPress(content: GrowthMapContent): void {
    // The bubble skips the level's own page and goes straight to the oral practice; everything
    // else is read as an article.
    if (content.mapType === 'tasks') void openOralPractice(this, content);
    else void this.readEssay(content);
  }

  private async readEssay(essay: GrowthMapContent): Promise<void> {
    // Taken before the article opens, so the decision below rests on the status from before the
    // reading.
    const { uid, status } = essay;
    await openEssay(this, essay);
    try {
      // The answer isn't used: the request itself tells the server that the article was read. If
      // it fails, the child stays where it was and the map is not read again.
      await GrowthMapApi.getGameNodeInfo(uid);
    } catch (failure) {
      Logger.info('The server does not know that the article was read.', failure);
      return;
    }
    // The first reading opens what comes after it.
    if (status === 'unlock') this.map.refresh();
    else this.moveTo(uid);
  }

  // ---- The guides of new users ----

  private showTaskGuide(): void {
    // Two callbacks are handed over: one leads through a guide, which sets its own scroll offsets,
    // the other scrolls to the child's place.
    startNoviceGuide(
      this,
      DJumpManager.ROUTE_GROWTHMAP_ENGLISH_HOME_CODE,
      (guide) => void this.guide(guide),
      () => this.scrollToPosition(),
    );
  }

  private scrollToPosition(): void {
    // The contents are cut into segments in the same way as in the view, so the offset fits what
    // is drawn. Without a map this is an empty list and position 0.
    const { contents = [], positionId = 0 } = this.map.value?.map ?? {};
    // Where the phone asks for less motion, the map jumps to the place.
    const animated = !getHost().phone.screen.prefersReducedMotion();
    this.viewPage?.scrollToPositionY(findPositionOffset(sliceArr(contents), positionId), animated);
  }

  private async guide(guide: Guide): Promise<void> {
    const uid = Number(guide.guide.uid);
    const page = this.viewPage;
    // A guide with another uid is left alone, without scrolling or a message.
    if (!page || (uid !== ITEMS_GUIDE && uid !== PRACTICE_GUIDE)) return;
    const place = { isOval: true, closePosition: 'top' } as const;
    if (uid === ITEMS_GUIDE) {
      // The first two spots lie at fixed places on the first segment, so the map goes to its top,
      // and without animation, to be there before they are shown.
      page.scrollToPositionY(0, false);
      await page.targets.show(guide, [
        {
          target: 'stage',
          imageName: 'guide_en_map_age',
          clickPosition: 'image',
          imageInset: centredInset(210),
          ...place,
        },
        {
          target: 'level',
          imageName: 'guide_en_map_node',
          clickPosition: 'image',
          imageInset: centredInset(209),
          ...place,
        },
      ]);
    }
    // The items guide runs on into this part, so both guides end at the third entry. It may be
    // absent or locked, and then the guide stops with a reason.
    const [, , third] = this.map.value?.map.contents ?? [];
    if (!third) return this.refuseGuide('暂时没有关卡，不能继续任务啦');
    if (third.status === 'locked') {
      return this.refuseGuide('你还没解锁英语成长地图关卡，无法进行该任务哦！解锁关卡后再试一次吧！');
    }
    // The practice spot starts 532 down the first segment, so with an offset of 300 it appears 232
    // below the start of the path.
    page.scrollToPositionY(PRACTICE_OFFSET, false);
    // The two insets add up to the window's width less 136, so the picture keeps the same width on
    // every screen.
    const imageInset = { left: G_WIN_WIDTH - 246, right: 110 };
    await page.targets.show(guide, [
      { target: 'practice', imageName: 'guide_oral_home_2', clickPosition: 'highLight', imageInset, ...place },
    ]);
    // The page may have been left while the guide was showing. Otherwise this goes the way of a
    // real press, so the type of the entry decides what opens.
    if (this.controllerIsActive) this.handOnItemPress(third);
  }

  private refuseGuide(reason: string): void {
    // The running guide is stopped before the dialog explains why.
    GuideManager.interruptGuide();
    UIKit.showConfirmDialog(this, '提示', reason);
  }
}
