/*
 * Lists the alarms and lets the user switch, open or add one. Loaded alarms flow from `alarms` to
 * the view; a pressed row travels to the detail page as a plain record, and the navigation button
 * opens that page without one.
 */
import type { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { loadAlarms, writeAlarm } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { BaseController, DApplication } from '@/framework';
import { ScheduleAlarmView } from './ScheduleAlarmView';

/** The device's alarms. */
export class ScheduleAlarmController extends BaseController<object, ScheduleAlarmView> {
  private readonly alarms = loadAlarms(this, (loaded) => this.viewPage?.reloadData(loaded));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleAlarmView);
    page
      .on('onPressItem', (alarm) => this.edit({ isEdit: true, item: alarm.toRecord() }))
      .on('onPressSwitch', (alarm) => void this.postEnable(alarm))
      .on('onReloadPress', this.alarms.reload);
    // Loading starts after the view is there, because the loaded alarms are handed to `viewPage`.
    this.alarms.load();
  }

  override navRightButtonPress(): void {
    this.edit({});
  }

  private edit(params: { isEdit?: true; item?: object }): void {
    this.openPage('ScheduleAlarmDetail', params);
  }

  private async postEnable({ uid, enabled: wasOn }: AlarmItem): Promise<void> {
    // The switch writes the opposite of the old state, so an alarm that was on gets `enabled:
    // false`. After a failed write nothing is announced.
    if (!(await this.alarms.change((alarms) => writeAlarm(alarms, uid, { enabled: !wasOn })))) return;
    announcePlan();
    DApplication.showToast(wasOn ? '已关闭' : '已开启');
  }
}
