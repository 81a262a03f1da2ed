/*
 * Lists the alarms with a switch for each and opens the editor for a new or an existing one. The
 * rows are drawn from `alarms`, which is shared through `alarmList`, so what the editor saves
 * reaches this page too.
 */
import type { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { alarmList, readAlarms, writeAlarm } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { PageData } from '../../../data/PageData';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';

const ADD = '添加闹钟';

/** The device's alarms. */
export class SettingAlarmController extends BaseSettingController {
  override readonly title = '闹钟';
  private readonly alarms = new PageData<AlarmItem[]>(this, readAlarms, { shared: alarmList });

  override initPage(): Promise<unknown> {
    const { rows, alarms } = this;
    const add = () => this.edit();
    const makeRows = () => {
      const isEmpty = alarms.data.length === 0;
      // An empty list offers the same action in its placeholder, so the button would be there
      // twice.
      this.showButtons(!isEmpty && { text: ADD, onPress: add });
      if (isEmpty) return [rows.nothing({ text: '还没有设置闹钟哦！', picture: 'no_login.png', action: ADD }, add)];
      return alarms.data.map((alarm) => this.makeRow(alarm));
    };
    return rows.show(rows.from(alarms, makeRows));
  }

  private makeRow(alarm: AlarmItem): Row {
    const { time: name, repetition: subName, enabled: value, waiting: waitApply } = alarm;
    const write = (enabled: boolean) => this.turn(alarm, enabled);
    return this.rows.switch({ name, subName, value, waitApply, write }, () => this.edit(alarm));
  }

  private edit(alarm?: AlarmItem): void {
    // The editor gets a plain record and builds its own alarm from it, so an abandoned draft can't
    // alter the list. Without an alarm there are no params, and the editor opens for a new one.
    const params = alarm && { isEdit: true, item: alarm.toRecord() };
    this.openPage('SettingAlarmAdd', params);
  }

  private async turn({ uid }: AlarmItem, enabled: boolean): Promise<boolean> {
    // Just the uid and `enabled` are passed on, and the rest comes from the list as it is when the
    // change is made. A row drawn before the last save therefore can't bring old days back.
    if (!(await this.alarms.change((alarms) => writeAlarm(alarms, uid, { enabled })))) return false;
    announcePlan();
    return true;
  }
}
