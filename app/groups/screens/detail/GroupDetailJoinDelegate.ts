import { DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { HostEvents } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { type Id, isSameId } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import { openCardBinding, openPunchSchedule } from '../../flows/bindPunch';
import { type GroupTool, PlayStatus, PunchType } from '../../GroupConsts';
import { CourseDetailEntity } from '../../records/CourseDetailEntity';
import type { PlayedTrack } from '../../records/PlayedTrack';
import { TaskEntity, type TaskWork } from '../../records/TaskEntity';
import type { GroupPage } from './GroupDetailPage';

/** By what the host reports. All else ends the track. */
const STATUSES: Partial<Record<number, PlayStatus>> = {
  [VLKNotification.MUSIC_PALYER_LOADING]: PlayStatus.loading,
  [VLKNotification.MUSIC_PALYER_NEXT]: PlayStatus.loading,
  [VLKNotification.MUSIC_PALYER_PREVIOUS]: PlayStatus.loading,
  [VLKNotification.MUSIC_PALYER_PALYING]: PlayStatus.playing,
  [VLKNotification.MUSIC_PALYER_PLAYER_PLAY]: PlayStatus.playing,
  [VLKNotification.MUSIC_PALYER_PAUSE]: PlayStatus.paused,
  [VLKNotification.MUSIC_PALYER_PLAYER_PAUSE]: PlayStatus.paused,
};

/** What can be done with a group that the child has joined. */
export class GroupDetailJoinDelegate {
  private played: PlayedTrack = { status: PlayStatus.default };
  private playStatus = PlayStatus.default;

  constructor(private readonly page: GroupPage) {}

  onPresssFuctionItem({ code }: GroupTool): void {
    if (code === 'QrcodeScanHome') this.bind();
    else this.page.openPage(code, { ...this.page.group });
  }

  /** A card or a schedule makes the device punch in. */
  private bind(): void {
    const { detail, group } = this.page;
    if (!detail) return;
    const isDaily = group.groupType === PunchType.daily;
    const target = { uid: group.scheduleId ?? group.mUid, name: detail.title, isDaily };
    if (detail.needBindSchedule) void openPunchSchedule(this.page, target, detail.scheduleInfo);
    else void openCardBinding(this.page, target);
  }

  /** A child that can't punch in yet gets no award: the parent is asked as soon as the group is there. */
  async showNfcBind(): Promise<void> {
    const message = this.page.detail?.needBindSchedule
      ? '把课程添加到日程后，设备到点播放，宝宝听完就能打卡。'
      : '绑定一张NFC卡，宝宝在设备上刷一下就能打卡。';
    if (await confirm(this.page, message, { enterTitle: '去绑定', cancelTitle: '以后再说' })) this.bind();
  }

  onPressAwardTips(): void {
    const { jump } = this.page.detail?.joinedAwardInfo?.tips ?? {};
    if (jump) void DJumpManager.doJump(jump, this.page);
  }

  /** The next run of the course has a page of its own, on which it is joined. */
  onPressJoinAgain(): void {
    const { detail, fd } = this.page;
    if (!(detail instanceof CourseDetailEntity)) return;
    const params = { uid: detail.courseId, scheduleId: detail.nextScheduleId, ...(fd && { fd }) };
    this.page.openPage('GroupCourseDetail', params);
  }

  /** `callback` hears when the family has voted or written there. */
  jumpToTopicDetail(topicId: Id, callback: () => void): void {
    const params = { ...this.page.group, topicId, callback };
    this.page.openPage('GroupTopicSuper', params);
  }

  // ---- The phone's player ----

  /** Plays a track with the others of its day. On its cover it can be stopped, and the player stays closed. */
  playTrackAndStatusListener(work: TaskWork, opensPlayer: boolean): void {
    const { uid, status } = this.played;
    if (!opensPlayer && status === PlayStatus.playing && isSameId(uid, work.uid)) {
      VLKNativePlugin.pauseMusic();
      return;
    }
    const day = this.page.tasks.find((task) => task instanceof TaskEntity && task.works.includes(work));
    const tracks = day instanceof TaskEntity ? day.works : [work];
    const source = { sourcePageCode: this.page.pageName, sourceButtonCode: 'playTask' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index: tracks.indexOf(work), isOpen: opensPlayer, ...source });
  }

  /** The report says how the player is doing, and the host with which track. By its answer there may be a newer one. */
  updateTrackStatus({ state = 0 }: HostEvents['handleMusicPlayerNotify']): void {
    this.playStatus = STATUSES[state] ?? PlayStatus.default;
    VLKNativePlugin.getPlayingTrackId((uid) => {
      this.played = { uid, status: this.playStatus };
      this.page.viewPage?.reloadData({ played: this.played });
    });
  }
}
