import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { DateValue } from '@/framework/utils/dates';

interface Named {
  name?: string | null;
  avatarUrl?: string | null;
}

/** What happens in groups, told with the name of who did it and that of the group. */
const GROUP_EVENTS: Record<string, { tell: (name: string, group: string) => string; isPlain?: boolean }> = {
  groupMemberApply: { tell: (name, group) => `${name}申请加入打卡活动《${group}》，快去通过哈` },
  groupMemberAgree: {
    tell: (_name, group) => `恭喜通过加入打卡活动《${group}》，快去绑定NFC完成任务吧`,
    isPlain: true,
  },
  groupMemberReject: { tell: (_name, group) => `抱歉，你被拒绝加入打卡活动《${group}》`, isPlain: true },
  groupTaskNotify: {
    tell: (_name, group) => `打卡活动《${group}》的当前任务还没有完成，赶快去完成吧`,
    isPlain: true,
  },
  groupRecordLike: { tell: (name) => `${name}点赞了你的打卡内容` },
  groupRecordComment: { tell: (name) => `${name}评论了你的打卡内容` },
  groupRecordCommentReplier: { tell: (name) => `${name}回复了你的评论` },
  groupMemberQuit: { tell: (name, group) => `${name}已退出《${group}》打卡小组` },
  groupMemberRemove: { tell: (_name, group) => `《${group}》小组管理员将你已强制退出该小组` },
  groupMemberEnter: { tell: (name, group) => `${name}加入打卡活动《${group}》小组` },
};

/** A message of the server: its own, or about what somebody did in a group. */
export class Notice extends Entity {
  uid: Id = 0;
  title = '';
  message = '';
  jump: JumpRecord | undefined = undefined;
  created: DateValue = '';
  /** What has happened; texts of the server's own have no kind, or one that the app doesn't know. */
  msgId = '';
  senderType = '';
  baby: Named = {};
  user: Named = {};
  group: Named = {};

  private get sender(): Named {
    return this.senderType === 'baby' ? this.baby : this.user;
  }

  get picture(): string {
    return this.sender.avatarUrl ?? '';
  }

  get text(): string {
    const event = GROUP_EVENTS[this.msgId];
    return event ? event.tell(this.sender.name ?? '', this.group.name ?? '') : this.message;
  }

  /** Somebody has done something that the parent may want to look at. */
  get isLink(): boolean {
    const event = GROUP_EVENTS[this.msgId];
    return event !== undefined && !event.isPlain;
  }
}
