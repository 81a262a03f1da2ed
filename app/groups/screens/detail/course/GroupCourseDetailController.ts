/*
 * Fits the common detail page to courses, where each request also needs to know the run. The group
 * getter supplies that run to both readDetail and readTasks, and changes its answer once a detail
 * has been read. Added to this are the events that only courses have, a guide for new users, and a
 * check of the device before joining.
 */
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { GroupApi } from '../../../api/GroupApi';
import { isForThisDevice } from '../../../flows/isForThisDevice';
import { FuctionCode, PunchType } from '../../../GroupConsts';
import { CourseDetailEntity } from '../../../records/CourseDetailEntity';
import type { JoinAction } from '../../../records/GroupDetailEntity';
import type { GroupParams } from '../../../records/GroupParams';
import { TaskListJoinEntity } from '../../../records/TaskEntity';
import { GroupDetailController, type GroupDetailParams } from '../GroupDetailController';
import type { GroupDetailView } from '../GroupDetailView';
import { guideThroughCourse } from './guideThroughCourse';

const { highTrack } = TrackDecorators;

interface CourseParams extends GroupDetailParams {
  /** The run of the course that the child is in. */
  scheduleId?: Id;
  fd?: Id;
}

/** A course with punch-in that runs on a schedule. */
export class GroupCourseDetailController extends GroupDetailController<CourseDetailEntity, CourseParams> {
  override readonly forOthers = { scheduleId: undefined };
  protected override readonly type = PunchType.course;
  protected override readonly tools = [FuctionCode.PunchRecord, FuctionCode.Rank, FuctionCode.NFC, FuctionCode.Share];
  /**
   * Set with the first guide and never cleared, as allModuleLoad may come more than once for one
   * page.
   */
  private hasShowGuide = false;

  override get fd(): Id | undefined {
    return this.getParams().fd;
  }

  override get group(): GroupParams {
    // The run in the detail wins over the one the page was opened with. Opened with 12 and
    // answered with 15, the page uses 15 from then on, for the tasks too. Until a detail is there,
    // the parameter is all there is.
    return { ...super.group, scheduleId: this.detail?.scheduleId || this.getParams().scheduleId };
  }

  /** The child may have joined a later run meanwhile: what is read again is the one that is shown. */
  protected override async readDetail(uid: Id): Promise<CourseDetailEntity> {
    const answer = await GroupApi.getGroupCourseDetails(uid, this.group.scheduleId);
    return CourseDetailEntity.entityWithObject(answer.data);
  }

  protected override async readTasks() {
    // Without any run, 0 is sent in its place.
    const { mUid, scheduleId = 0 } = this.group;
    const { data } = await GroupApi.getGroupJoinTasksCourse(mUid, scheduleId);
    const { records: rows, leftDays: lockedCount } = TaskListJoinEntity.entityWithObject(data);
    return { rows, lockedCount };
  }

  /**
   * The common listeners are added first, then those for courses. The arrow functions drop what
   * the event carries, so the methods run without arguments.
   */
  protected override listen(page: GroupDetailView): void {
    super.listen(page);
    page
      .on('onPressEdify', () => this.onPressEdify())
      .on('onPressJoinEdify', () => this.onPressJoinEdify())
      .on('onPressJoinAgain', () => this.onPressJoinAgain())
      .on('onPressLeverInfo', () => {
        const params = { punchId: this.group.mUid };
        this.openPage('CommonResourceLevelDetail', params);
      })
      .on('allModuleLoad', () => this.showTaskGuide(page));
  }

  /**
   * A course has only one thing to ask about: a card that still has to be bound.
   */
  protected override askWhatIsDue({ lacksBinding }: CourseDetailEntity): void {
    if (lacksBinding) void this.joined.showNfcBind();
  }

  private showTaskGuide(page: GroupDetailView): void {
    if (this.hasShowGuide) return;
    this.hasShowGuide = true;
    // The page is handed over as a function, because the ref can be empty or change while the
    // guide runs.
    guideThroughCourse(this, () => page.noJoinPage.current);
  }

  @highTrack()
  onPressEdify(): void {
    this.common.joinToCalendar();
  }

  @highTrack()
  onPressJoinEdify(): void {
    this.common.joinToCalendar();
  }

  @highTrack()
  onPressJoinAgain(): void {
    this.joined.onPressJoinAgain();
  }

  @highTrack(null, 0)
  override async onPressAction(action: JoinAction): Promise<void> {
    // Joining goes on only once the check has answered yes; otherwise the press ends here.
    if (await isForThisDevice(this, this.fd)) this.noJoin.toJoinGroup(action);
  }
}
