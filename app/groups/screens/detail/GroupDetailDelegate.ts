import type { LineAd } from '@/domain/shared/ApiUtils';
import { DApplication, DJumpManager } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { openLink } from '@/widgets/flows/openLink';
import { UIKit } from '@/widgets/UIKit';
import { GroupApi } from '../../api/GroupApi';
import { CourseDetailEntity } from '../../records/CourseDetailEntity';
import type { GroupPage } from './GroupDetailPage';

/** What can be done on the page of a group, whether or not the child has joined it. */
export class GroupDetailDelegate {
  constructor(private readonly page: GroupPage) {}

  /** The awards to claim, or those on offer. */
  jumpToAwardShow(): void {
    const { detail, group, fd } = this.page;
    if (detail?.isJoin) this.page.openPage('GroupGetAward', { ...group });
    else this.page.openPage('GroupAwardShow', { ...group, ...(fd && { fd }) });
  }

  /** Only courses can be left, and only once nothing is left to claim. */
  jumpToHelp(): void {
    const { detail } = this.page;
    const openGuide = () => void openLink(this.page, detail?.guideArticleUrl ?? '', '打卡攻略');
    const buttons: { title: string; run: () => void }[] = [{ title: '查看攻略', run: openGuide }];
    if (detail instanceof CourseDetailEntity && detail.status === 'AWARDFINISHED') {
      buttons.push({ title: '退出课程', run: () => this.quitCourse(detail) });
    }
    UIKit.showActionSheet(this.page, buttons, ({ run }) => run());
  }

  private quitCourse({ courseId, scheduleId }: CourseDetailEntity): void {
    askAndCall(this.page, {
      title: '提示',
      message: '退出后将无法继续打卡该课程内容，确认退出吗？',
      call: () => GroupApi.postQuitCourse(courseId, scheduleId),
      doneText: '退出成功!',
      mustFollow: () => {
        VLKNativePlugin.setStudyPlanNeedRefresh();
        DApplication.emit(AppEventNames.PunchListNeedRefresh);
      },
      onDone: () => this.page.reload(),
    });
  }

  /** The group's album goes into the device's listening plan. */
  joinToCalendar(): void {
    const { albumId: uid, name } = this.page.detail?.edifyAlbum ?? {};
    if (uid) VLKNativePlugin.joinToCalendar(JSON.stringify({ uid, name, algorithm: 'Sequence' }));
  }

  playVideo(): void {
    UIKit.showVideoPlayer(this.page, { uri: this.page.detail?.coverVideoUrl });
  }

  onPressAd({ jump }: LineAd): void {
    if (jump) void DJumpManager.doJump(jump, this.page);
  }
}
