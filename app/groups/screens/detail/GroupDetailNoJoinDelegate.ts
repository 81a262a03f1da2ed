/*
 * Opens the outline pages and starts joining, with the detail and group taken from the page at the
 * time of the press.
 */
import { joinGroup } from '../../flows/joinGroup';
import type { JoinAction } from '../../records/GroupDetailEntity';
import type { GroupPage } from './GroupDetailPage';

/** What can be done with a group that the child hasn't joined. */
export class GroupDetailNoJoinDelegate {
  constructor(private readonly page: GroupPage) {}

  checkOutLineImage(): void {
    this.page.openPage('CommonImage', { url: this.page.detail?.outlineKeyUrl });
  }

  checkAllOutline(): void {
    this.page.openPage('GroupOutline', { ...this.page.group });
  }

  toJoinGroup(action: JoinAction): void {
    const { detail, group } = this.page;
    // True from two awards on: one award gives false, two give true, and a detail that isn't
    // loaded counts as none.
    void joinGroup(this.page, group, action, (detail?.groupAwards.length ?? 0) > 1);
  }
}
