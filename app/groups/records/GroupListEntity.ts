import { Entity } from '@/framework/records/Entity';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { GROUP_LIST_CODE, GroupListCellEnum } from '../GroupConsts';
import type { BoundCard, BoundSchedule } from './GroupDetailEntity';

/** What can be done with a group, or what punches in for it. */
type GroupRightView =
  | { type: GroupListCellEnum.ShowNfc; image: string; nfcId: string }
  | { type: Exclude<GroupListCellEnum, GroupListCellEnum.ShowNfc>; title: string };

/** One of the family's groups, or of those on offer. */
export class GroupListEntity extends Entity {
  uid = 0;
  name = '';
  coverUrl = '';
  /** The child has punched in today. */
  isPunch = false;
  /** The child's run of the course. */
  scheduleId = 0;
  courseId = 0;
  /** Below 0 nobody counts them. */
  punchDays = -1;
  totalDays = 0;
  needBindNfc = false;
  tags: string[] = [];
  mask: MaskEntry[] = [];
  organization = '';
  /** The tab that it stands in. */
  code: string = GROUP_LIST_CODE.underway.code;
  isEnd = false;
  nfcInfo: BoundCard | undefined = undefined;
  needBindSchedule = false;
  scheduleInfo: BoundSchedule | undefined = undefined;

  get hasSchedule(): boolean {
    return Boolean(Number(this.scheduleInfo?.uid));
  }

  getDayInfo(): string {
    return `第${this.punchDays}天`;
  }

  getStatusText(): string {
    if (this.isEnd) return '课程已结束';
    return this.isPunch ? '' : '今日未打卡';
  }

  getRightViewInfo(): GroupRightView {
    const { code, nfcInfo } = this;
    if (this.needBindSchedule) {
      return this.hasSchedule
        ? { type: GroupListCellEnum.ShowScheduleInfo, title: '查看日程' }
        : { type: GroupListCellEnum.ButtonBindSchedule, title: '绑定日程' };
    }
    if (code === GROUP_LIST_CODE.award.code) return { type: GroupListCellEnum.ButtonAward, title: '去领奖' };
    if (code === GROUP_LIST_CODE.end.code) return { type: GroupListCellEnum.ButtonCheck, title: '查看' };
    if (nfcInfo?.nfcId) {
      return this.isPunch
        ? { type: GroupListCellEnum.ShowNfc, image: nfcInfo.nfcIcon ?? '', nfcId: String(nfcInfo.nfcId) }
        : { type: GroupListCellEnum.ButtonPunch, title: '去打卡' };
    }
    if (this.needBindNfc) return { type: GroupListCellEnum.ButtonBind, title: '去绑卡' };
    return { type: GroupListCellEnum.ButtonCheck, title: '查看' };
  }
}
