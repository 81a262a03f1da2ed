import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { type AwardEntity, AwardPlanEntity, JoinedAwardEntity, replaceAward } from './AwardEntity';
import { changeRecord } from './changeRecord';
import { TaskEntity } from './TaskEntity';

/** A way to join. */
export interface JoinAction {
  type?: 'FREE' | 'PAY' | 'DISABLE';
  title?: string;
  /** The punch coupons that it costs. */
  amount?: number;
  /** Leads elsewhere than to the page where groups are joined. */
  jump?: JumpRecord | null;
}

/** The card on the device's reader that punches in. */
export interface BoundCard {
  nfcId?: Id;
  nfcIcon?: string;
}

/** The schedule of the device that punches in. */
export interface BoundSchedule {
  uid?: Id;
  weekday?: number;
}

interface EdifyAlbum {
  albumId?: Id;
  name?: string;
  coverUrl?: string;
  tracksCnt?: number;
}

const SHOWN_TAGS = 3;

/** What the three kinds of group have in common. */
export abstract class GroupDetailEntity extends Entity {
  title = '';
  memberCnt = 0;
  tags: string[] = [];
  coverVideoUrl = '';
  detailHeadUrl = '';
  /** "TASKFINISHED": nobody can punch in any more. "AWARDFINISHED": the course can be left. */
  status = '';
  isJoin = false;
  /** The child joined with punch coupons, and gets the awards for that. */
  isPay = false;
  startDate = '';
  groupAwards: AwardPlanEntity[] = [];
  joinedAwardInfo: JoinedAwardEntity | undefined = undefined;
  joinAction: JoinAction[] = [];
  edifyAlbum: EdifyAlbum | undefined = undefined;
  articleId = 0;
  outlineKeyUrl = '';
  guideArticleUrl = '';
  /** The outline. */
  tasks: TaskEntity[] = [];
  lineAdNo: Id | undefined = undefined;
  nfcInfo: BoundCard | undefined = undefined;
  needBindNfc = false;
  needBindSchedule = false;
  scheduleInfo: BoundSchedule | undefined = undefined;
  punchInfo = '今日未打卡';
  joinInfo = '';
  firstAwardAd = '';
  levelInfo: { name?: string; color?: string } | undefined = undefined;

  protected override complete(): void {
    this.tasks = TaskEntity.entitysWithArray(this.tasks);
    this.groupAwards = AwardPlanEntity.entitysWithArray(this.groupAwards);
    this.joinedAwardInfo = this.joinedAwardInfo && JoinedAwardEntity.entityWithObject(this.joinedAwardInfo);
  }

  /** The course or activity, for the pages about this group. */
  abstract get groupId(): Id;

  /** When punching in begins or ends; empty when there is nothing to say. */
  abstract getPunchLastTime(): string;

  /** The child can punch in with a card or with a schedule. */
  get isShowNfc(): boolean {
    return this.needBindNfc || this.needBindSchedule;
  }

  getNFCInfo(): BoundCard | undefined {
    return this.needBindNfc ? this.nfcInfo : undefined;
  }

  getScheduleInfo(): BoundSchedule | undefined {
    return this.needBindSchedule ? this.scheduleInfo : undefined;
  }

  get hasCard(): boolean {
    return Boolean(this.nfcInfo?.nfcId);
  }

  get hasSchedule(): boolean {
    return Boolean(Number(this.scheduleInfo?.uid));
  }

  getTags(): string[] {
    return this.tags.slice(0, SHOWN_TAGS);
  }

  get punchIsEnd(): boolean {
    return this.status === 'TASKFINISHED';
  }

  /** With one of the child's awards as it is by now. */
  withAward(award: AwardEntity): this {
    const { joinedAwardInfo: info } = this;
    const changed = info && JoinedAwardEntity.copy(info, { awards: replaceAward(info.awards, award) });
    return changeRecord<this>(this, { joinedAwardInfo: changed } as Partial<this>);
  }

  /** The child has joined, and lacks what it punches in with. */
  get lacksBinding(): boolean {
    const isOver = this.punchIsEnd || this.status === 'AWARDFINISHED';
    return this.isJoin && !isOver && this.isShowNfc && !this.hasCard && !this.hasSchedule;
  }
}
