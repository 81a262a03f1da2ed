/*
 * Fits the common detail page to activities, by giving it the type, the tools and the two requests
 * for the detail and the tasks.
 */
import type { Id } from '@/framework/records/Id';
import { GroupApi } from '../../../api/GroupApi';
import { FuctionCode, PunchType } from '../../../GroupConsts';
import { PromoteDetailEntity } from '../../../records/PromoteDetailEntity';
import { TaskListActivityEntity } from '../../../records/TaskActivityEntity';
import { GroupDetailController } from '../GroupDetailController';

/** An activity: a promotion with a limited time. */
export class GroupPromoteDetailController extends GroupDetailController<PromoteDetailEntity> {
  protected override readonly type = PunchType.activity;
  /**
   * The order is that of the buttons in the joined header. NFC is not among them, so an activity
   * shows no card.
   */
  protected override readonly tools = [FuctionCode.PunchRecord, FuctionCode.Rank, FuctionCode.Share];

  protected override async readDetail(uid: Id): Promise<PromoteDetailEntity> {
    return PromoteDetailEntity.entityWithObject((await GroupApi.getGroupActivityDetails(uid)).data);
  }

  protected override async readTasks() {
    const { data } = await GroupApi.getGroupJoinTasksActivity(this.group.mUid);
    // The answer's own field names are turned into rows and lockedCount, the names that all kinds
    // of group share.
    const { tasks: rows, lastTaskCnt: lockedCount } = TaskListActivityEntity.entityWithObject(data);
    return { rows, lockedCount };
  }
}
