/*
 * Fits the common detail page to daily courses, where one page can move on from month to month.
 * The current month is mUid: it is set first and the page is read again after, and answers that
 * arrive late are checked against it or dropped. Each detail read also looks up whether a resource
 * was opened and, before joining, may start the guide to paying. What comes over the page goes in
 * a fixed order: first the picture, then the end of the month or the missing card.
 */
import { DApplication, DJumpManager, LatestCall } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { GuideManager } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { UIKit } from '@/widgets/UIKit';
import { GroupApi } from '../../../api/GroupApi';
import { FuctionCode, MODULE_GROUP_DAY, PunchType } from '../../../GroupConsts';
import { DayDetailEntity, type FinishAlert, type GroupResource } from '../../../records/DayDetailEntity';
import { TaskListJoinEntity } from '../../../records/TaskEntity';
import { PAYING_GUIDE } from '../../../rules/payingGuide';
import { type GroupChange, GroupDetailController, type GroupDetailParams } from '../GroupDetailController';
import type { GroupDetailView } from '../GroupDetailView';
import { guideToPaying } from './guideToPaying';

const { highTrack } = TrackDecorators;

interface DayParams extends GroupDetailParams {
  /** The guide into joining begins here, and not with a task. */
  showGuide?: boolean;
  groupType?: PunchType;
}

/** Under this key and a course's id stands whether one of its resources was opened. */
const RESOURCE_READ = 'DAILY';

const PICTURE = { width: G_PD_WIDTH(300), height: G_PD_WIDTH(400) };

/** The daily course of one month. Another page or the end of the month can lead to the next one. */
export class GroupDayDetailController extends GroupDetailController<DayDetailEntity, DayParams> {
  protected override readonly type = PunchType.daily;
  protected override readonly tools = [FuctionCode.PunchRecord, FuctionCode.Adjust, FuctionCode.NFC, FuctionCode.Share];
  /**
   * Keeps the guide to one start per page, even after a move to another month.
   */
  private hasShowGuide = false;
  /**
   * Lets only the latest request for the picture count, so that reading again doesn't bring up
   * two.
   */
  private readonly alertCall = new LatestCall(this);

  protected override tabsOf() {
    const { DETAIL, LIST, RESOURCE, TOPIC } = MODULE_GROUP_DAY;
    return [DETAIL, LIST, RESOURCE, TOPIC];
  }

  protected override async readDetail(uid: Id): Promise<DayDetailEntity> {
    return DayDetailEntity.entityWithObject((await GroupApi.getGroupDayDetails(uid)).data);
  }

  protected override async readTasks() {
    const { data } = await GroupApi.getGroupJoinTasksDay(this.group.mUid);
    const { records: rows, leftDays: lockedCount } = TaskListJoinEntity.entityWithObject(data);
    return { rows, lockedCount };
  }

  protected override listen(page: GroupDetailView): void {
    super.listen(page);
    page
      .on('onPressAdjustNoJoin', () => this.onPressAdjustNoJoin())
      .on('onPressResource', (resource) => void this.onPressResource(resource));
  }

  /**
   * A change may name another course; it has to be in mUid before the common handling runs.
   * Without a payload the current one stays.
   */
  protected override hearChange({ courseId }: GroupChange = {}): void {
    if (courseId) this.mUid = courseId;
    super.hearChange();
  }

  /**
   * Runs after each read. The mark on the resources is looked up anew because the month may be
   * another one, and the guide is only for those who haven't joined.
   */
  protected override handleDetail(detail: DayDetailEntity, read: 'reload' | 'refresh'): void {
    super.handleDetail(detail, read);
    void this.showResourceIsRead();
    if (!detail.isJoin) this.getPayButtonAndShowGuide(detail);
  }

  /** What the parent does there may change this page. */
  private openAndReload(jump: JumpRecord): void {
    // Listens before the jump is made, so that the return can't be missed, and only once, so that
    // later returns don't count as changes.
    this.once('return', this.noteChange);
    void DJumpManager.doJump(jump, this);
  }

  private showMonth(courseId: Id): void {
    this.mUid = courseId;
    this.reload();
  }

  // ---- What comes over the page ----

  protected override askWhatIsDue(): void {
    void this.goToAlert();
  }

  /** First a picture of the maker, if there is one, then what the end of the month or a missing card calls for. */
  private async goToAlert(): Promise<void> {
    // A failed request becomes an answer without data. It counts as no picture, and the question
    // about the course still follows.
    const alert = await this.alertCall.run(() => GroupApi.getAlertInfo().catch(() => ({ data: undefined })));
    // Another month is on its way, and asks anew.
    if (!alert || !this.detail) return;
    const { image, jump } = alert.data ?? {};
    if (!image) this.askAboutCourse();
    else {
      const openPicture = () => jump && this.openAndReload(jump);
      UIKit.showAlertImageView(this, { image, ...PICTURE }, openPicture, () => this.askAboutCourse());
    }
  }

  private askAboutCourse(): void {
    const { isJoin, finishAlert, lacksBinding } = this.detail ?? {};
    // The end of the month goes before the missing card, so at most one of the two dialogs opens.
    if (isJoin && finishAlert) this.judgeChangeMonth(finishAlert);
    else if (lacksBinding) void this.joined.showNfcBind();
  }

  private judgeChangeMonth({ title, message, buttons }: FinishAlert): void {
    const close = () => void this.removeModalTaggle();
    const follow = (jump: JumpRecord): void => {
      // Another month is shown in this same page instead of opening a second one on top. Any other
      // jump opens its page, and this one hears of the return.
      if (jump.code === 'GroupDayDetail') this.showMonth((jump.params?.mUid as Id | undefined) ?? 0);
      else this.openAndReload(jump);
    };
    UIKit.showGifDialog(this, title, message, {
      gifUrl: 'icon_course_end.gif',
      buttons: (buttons ?? []).map(({ text = '', jump }) => ({
        text,
        // The dialog is closed before the jump, so that it doesn't stay over what comes next. A
        // button without a jump only closes.
        onPress: () => {
          close();
          if (jump) follow(jump);
        },
      })),
    });
  }

  private getPayButtonAndShowGuide({ joinAction }: DayDetailEntity): void {
    if (this.hasShowGuide) return;
    this.hasShowGuide = true;
    // With showGuide the guide is prepared first, and only then does guideToPaying run; without it
    // the preparation is skipped.
    if (this.getParams().showGuide) GuideManager.prepareGuide(PAYING_GUIDE, 200);
    guideToPaying(this, joinAction, (action) => void this.onPressAction(action));
  }

  // ---- Resources ----

  private async showResourceIsRead(): Promise<void> {
    // Kept from before the wait: if the month changes from 5 to 6 while storage is read, the
    // answer for 5 is dropped and doesn't mark 6.
    const { mUid } = this;
    const isRead = await DApplication.loadStorageDataKeyId<boolean>(RESOURCE_READ, String(mUid));
    if (mUid === this.mUid) this.viewPage?.reloadData({ resourceIsRead: isRead === true });
  }

  @highTrack(null, 0)
  onPressResource({ jump }: GroupResource): void {
    // A resource that leads nowhere is not marked as read.
    if (!jump) return;
    void DJumpManager.doJump(jump, this);
    // Stored under the id of the month, so the next month starts unread. The view is told at once
    // and needn't read storage again.
    DApplication.saveStorageValueKeyId(RESOURCE_READ, String(this.mUid), true);
    this.viewPage?.reloadData({ resourceIsRead: true });
  }

  @highTrack()
  onPressAdjustNoJoin(): void {
    // Takes the same way as the tool for joined groups, so both open the adjustment alike.
    this.onPresssFuctionItem(FuctionCode.Adjust);
  }
}
