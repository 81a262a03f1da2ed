/*
 * Reads the outline of one group in a single call and hands the rows to a list page. A reload, at
 * mounting or from the page, runs the load, and the result reaches the view through refreshTasks.
 * A pressed row comes back as an event and goes on to the trial flow.
 */
import { BaseController } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { groupCalls } from '../../../api/groupCalls';
import { playTrial } from '../../../flows/playTrial';
import { PunchType } from '../../../GroupConsts';
import type { GroupParams } from '../../../records/GroupParams';
import { TaskEntity } from '../../../records/TaskEntity';
import { GroupOutlineView } from './GroupOutlineView';

/** All days of a group, with those that can be tried. */
export class GroupOutlineController extends BaseController<GroupParams, GroupOutlineView> {
  override readonly forOthers = { scheduleId: undefined };
  private readonly tasks = new PagedList<TaskEntity>(this, {
    load: async () => {
      const group = this.getParams();
      const { data } = await groupCalls[group.groupType].getOutline(group);
      // The answer holds the whole outline, so isOver tells the list that no further page follows.
      return { rows: TaskEntity.entitysWithArray(data), isOver: true };
    },
    show: (tasks) => this.viewPage?.refreshTasks(tasks),
  });

  override async controllerMount({ groupType, mUid }: GroupParams): Promise<void> {
    this.mUid = mUid;
    const page = await this.initPageView(GroupOutlineView, { isActivity: groupType === PunchType.activity });
    page.on('onCellPress', (task) => this.handleOnCellPress(task)).on('onReloadPress', this.tasks.reload);
    // Comes last, since show skips the view as long as viewPage is unset.
    this.tasks.reload();
  }

  @TrackDecorators.highTrack(null, 0)
  handleOnCellPress(task: TaskEntity): void {
    void playTrial(this, task);
  }
}
