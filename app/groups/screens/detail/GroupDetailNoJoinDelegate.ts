import { DJumpManager } from '@/framework';
import { joinGroup } from '../../flows/joinGroup';
import type { JoinAction } from '../../records/GroupDetailEntity';
import type { GroupPage } from './GroupDetailPage';

/** What can be done with a group that the child hasn't joined. */
export class GroupDetailNoJoinDelegate {
  constructor(private readonly page: GroupPage) {}

  checkOutLineImage(): void {
    void DJumpManager.doJump({ code: 'CommonImage', params: { url: this.page.detail?.outlineKeyUrl } }, this.page);
  }

  checkAllOutline(): void {
    void DJumpManager.doJump({ code: 'GroupOutline', params: { ...this.page.group } }, this.page);
  }

  toJoinGroup(action: JoinAction): void {
    const { detail, group } = this.page;
    void joinGroup(this.page, group, action, (detail?.groupAwards.length ?? 0) > 1);
  }
}
