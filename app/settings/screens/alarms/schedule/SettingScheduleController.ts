/*
 * Shows two switches for the schedules and lets the parent pause or resume them. Pausing and
 * resuming share `write`, and resuming is simply writing a deadline of 0. `describePause` gives
 * the pause row its text and also decides whether the row for resuming is visible, so the two
 * can't disagree.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { pickSchedulePause, WITHOUT_END } from '@/domain/parentRules/pickSchedulePause';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import type { RefreshesOpener } from '@/framework';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';

const PAUSE = OptionID.SysScheduleSettingPauseDeadline;
const NO_PAUSE = 0;

/** How long the schedules still rest; nothing when they don't, or not any more. */
export function describePause(deadline = NO_PAUSE): string {
  // This has to come first: the value is a marker and not a time, and counting days from it would
  // make an endless pause look like one that is over.
  if (deadline === WITHOUT_END) return '无限期';
  const days = EdifyTableUtil.calRestDay(deadline);
  // A pause that has run out stays stored as an old deadline, so it has to read the same as none.
  return days > 0 ? `${days}天` : '';
}

/** How the device's schedules remind, and whether they rest. */
export class SettingScheduleController extends BaseSettingController<RefreshesOpener> {
  override readonly title = '日程';

  override initPage(): Promise<unknown> {
    const { rows, netUtils } = this;
    const write = async (value: number): Promise<boolean> => {
      const isWritten = await netUtils.setSettingIntoNet([{ id: PAUSE, value }]);
      // The plan and the opener hear of the change only once it is written; after a failure they
      // keep what they have.
      if (isWritten) {
        announcePlan();
        this.emitCallbackListener('refreshCallback', {});
      }
      return isWritten;
    };
    return rows.show(
      rows.switch({
        id: OptionID.SysScheduleSettingRemindEnable,
        name: '日程提醒',
        remark: '开启后日程开始前，设备会提醒孩子',
      }),
      rows.switch({
        id: OptionID.SysScheduleSettingEdifyShutdown,
        name: '日程结束后自动关机',
        remark: '延时关机时间可以在“电池”中设置',
      }),
      rows.group(
        {},
        rows.ask({ id: PAUSE, name: '暂停日程', emptyText: '', text: describePause, write }, (deadline = NO_PAUSE) =>
          pickSchedulePause(this, deadline),
        ),
        rows.click(
          { name: '恢复日程', visibleWhen: whenSetting(PAUSE, (deadline) => describePause(deadline) !== '') },
          () => void write(NO_PAUSE),
        ),
      ),
    );
  }
}
