/*
 * Runs the page of an official course: reads it, finds out whether the device has it, unfolds its
 * albums and leads into or out of the timetable. The overridden methods supply the course, the
 * joined state and the join page to the base controller, while toggle and play answer presses in
 * the view. An album's tracks are fetched when it is first opened and kept in `tracks`, which goes
 * to the view together with `unfolded`. The answer about joining also starts the novice guide,
 * which can end in the join itself.
 */
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { DApplication } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { confirm } from '@/widgets/flows/confirm';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { EdifyApi } from '../../../api/EdifyApi';
import { explain } from '../../../flows/explain';
import { FIRST_COURSE_GUIDE, FIRST_COURSE_GUIDES } from '../../../flows/firstCourseGuides';
import { loadTimetable, removeAlbumFromTable } from '../../../flows/timetable';
import { type CourseAlbum, type CourseTrack, OfficialCourse } from '../../../records/OfficialCourse';
import { EdifyDetailTabs } from '../../choose/course/EdifyDetailTabs';
import { OfficialCourseController, type OfficialCourseParams } from '../../choose/course/OfficialCourseController';
import { EdifyCourseDetailView } from './EdifyCourseDetailView';

type CourseCell = TimetableCell & { albumId?: Id };

/**
 * The limit for the single request that toggle makes for an album.
 */
const TRACKS = 100;

/** An official course for the older devices: its albums become cells of their timetable. */
export class EdifyCourseDetailController extends OfficialCourseController<
  OfficialCourseParams & { scheduleType?: string }
> {
  protected override readonly ownTab = EdifyDetailTabs.TRACK;
  protected override readonly alwaysHasArticle = true;
  /**
   * Both collections are keyed by String(uid), so 7 and "7" mean the same album. The view looks
   * them up with the same keys.
   */
  private unfolded = new Set<string>();
  private tracks = new Map<string, CourseTrack[]>();
  private hasOpenedTracks = false;
  private isGuided = false;
  private readonly table = loadTimetable(this);

  override async controllerMount({ uid = 0 }: OfficialCourseParams): Promise<void> {
    const page = await this.initPageView(EdifyCourseDetailView, { uid });
    page
      .on('onPressHeader', (album) => void this.toggle(album))
      .on('onPressTrack', (tracks, index) => this.play(tracks, index))
      .on('onPressMore', (tracks, index) =>
        VLKNativePlugin.showTrackOptionsDialog(
          index,
          tracks.map((track) => track.uid),
        ),
      )
      .on('onPressLogout', () => void this.onPressLogout());
    // Comes last, so that the listeners are attached before the course is started.
    await this.start(page);
  }

  protected override async readCourse(): Promise<OfficialCourse> {
    return OfficialCourse.entityWithObject(await EdifyApi.getEdifyPlanDetail(this.mUid));
  }

  /** The device has the course when it has all of its albums. */
  protected override async findJoined({ albums }: OfficialCourse): Promise<boolean | undefined> {
    try {
      const { albumIds = [] } = await EdifyApi.getEdifyCellIDS();
      const known = new Set(albumIds.map(String));
      // The length check matters because `every` is true for an empty list: a course without
      // albums would otherwise count as joined. With albums 3 and 5 and only 3 on the device, the
      // answer is false.
      const isJoined = albums.length > 0 && albums.every(({ uid }) => known.has(String(uid)));
      this.offerGuide(isJoined);
      return isJoined;
    } catch (failure) {
      Logger.info('Whether the device has the course is not known.', failure);
      // Undefined keeps "not known" apart from "not joined". No guide is offered in this case, as
      // it depends on the answer.
      return undefined;
    }
  }

  // ---- Albums and tracks ----

  protected override onTabShown(): void {
    const [first] = this.course.value?.albums ?? [];
    // Opens the first album by itself once, and just on the track tab. While the course has no
    // albums yet the flag stays unset, so a later call can still do it. After that, coming back to
    // the tab leaves the folds as the user left them.
    if (this.hasOpenedTracks || !first || this.tabs.current?.code !== this.ownTab.code) return;
    this.hasOpenedTracks = true;
    void this.toggle(first);
  }

  /**
   * Tracks are loaded before the fold changes. When the call gives no answer the album stays as it
   * was and the next press tries again; an answer without a list is stored as an empty one and not
   * asked for again.
   */
  private async toggle({ uid }: CourseAlbum): Promise<void> {
    const id = String(uid);
    if (!this.tracks.has(id)) {
      const answer = await this.callWithWait(() => EdifyApi.getNewAlbumTracks(uid, { limit: TRACKS }));
      if (!answer) return;
      this.tracks = new Map(this.tracks).set(id, (answer.data?.datas ?? []) as CourseTrack[]);
    }
    // Set and map are copied before a change, so the view receives new objects and the ones it
    // already holds stay untouched.
    this.unfolded = new Set(this.unfolded);
    // `delete` tells whether the id was there: an open album is closed by the call itself, a
    // closed one gets added.
    if (!this.unfolded.delete(id)) this.unfolded.add(id);
    this.viewPage?.reloadData({ unfolded: this.unfolded, tracks: this.tracks });
  }

  private play(tracks: CourseTrack[], index: number): void {
    const source = { sourcePageCode: this.pageName, sourceButtonCode: 'openPlay' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index, isOpen: true, ...source });
  }

  // ---- Joining and leaving ----

  protected override openJoinPage(): void {
    // Needs a course that has been read. Each cell keeps its fields and gains the names the
    // timetable uses: albumId 7 with albumName "A" also becomes uid 7 with name "A". The spreads
    // build new objects, so the course's original data is not altered.
    const course = this.course.value!.original as { calendar?: { cells?: CourseCell[] } };
    const cells = (course.calendar?.cells ?? []).map((cell) => {
      const { albumId: uid, albumName: name } = cell;
      return { ...cell, type: 'edify', uid, name };
    });
    const data = { ...course, calendar: { ...course.calendar, cells } };
    const { scheduleType } = this.getParams();
    this.openPage('EdifyAddPlan', { data, scheduleType });
  }

  @TrackDecorators.highTrack('mTrackData')
  async onPressLogout(): Promise<void> {
    // Each step ends the method when it is refused or fails, and the toast appears just after a
    // successful removal.
    const { value } = this.course;
    if (!value || !(await requirePlanDevice())) return;
    // With them go the lessons that other courses have of the same albums.
    if (!(await confirm(this, '是否要移除该课程？', { title: '提示' }))) return;
    const uids = value.albums.map(({ uid }) => uid);
    if (!(await removeAlbumFromTable(this.table, uids, { action: 'clean', edifyPlanId: this.mUid }))) return;
    DApplication.showToast('删除成功');
  }

  // ---- The novice guide ----

  private offerGuide(isJoined: boolean): void {
    if (this.isGuided) return;
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyCourseDetail', (guide) => void this.guide(guide, isJoined));
  }

  private async guide(guide: Guide, isJoined: boolean): Promise<void> {
    const uid = Number(guide.guide.uid);
    if (!FIRST_COURSE_GUIDES.includes(uid)) return;
    // This guide leads up to joining, so it has no end to reach when the course is already joined.
    // The other guides go on regardless.
    if (uid === FIRST_COURSE_GUIDE && isJoined) {
      explain(this, '已加入熏陶课程，引导中断', '提示');
      GuideManager.interruptGuide();
      return;
    }
    const content = { target: 'content', between: ['header', 'join'], clickPosition: 'image' } as const;
    const place = { closePosition: 'top', imagePosition: 'top' } as const;
    // The pictures come in two rounds because the tab changes in between: the same "content"
    // target has the album list under it in the second round.
    await this.viewPage?.targets.show(guide, [{ ...content, ...place, imageName: 'guide_course_intro' }]);
    this.viewPage?.showOwnTab();
    await this.viewPage?.targets.show(guide, [
      { ...content, ...place, imageName: 'guide_album2' },
      {
        ...place,
        target: 'join',
        imageName: 'guide_edify_detail_join',
        clickPosition: 'highLight',
        isOval: true,
        imageInset: { left: 10, right: 10 },
      },
    ]);
    // The user may have left while the pictures were up, and then nothing must be joined.
    if (this.controllerIsActive) await this.onPressJoin();
  }
}
