/*
 * A plain menu with one row for the schedules and one for the alarms.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** What the device does at its times. */
export class SettingScheduleAlarmController extends BaseSettingController {
  override readonly title = '日程与闹钟';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    // Each row is given the ids of the settings behind it, so that a change still waiting for the
    // device can be seen here without opening the page.
    const ofSchedule = [OptionID.SysScheduleSettingRemindEnable, OptionID.SysScheduleSetting];
    const ofAlarms = [OptionID.AppScheduleSettingAlarmUpdated];
    return rows.show(
      rows.group(
        {},
        rows.jump({ name: '日程', concatWaitApplyIds: ofSchedule, jump: { code: 'SettingSchedule' } }),
        rows.jump({ name: '闹钟', concatWaitApplyIds: ofAlarms, jump: { code: 'SettingAlarm' } }),
      ),
    );
  }
}
