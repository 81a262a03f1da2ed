import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { ScheduleApi } from '@/domain/weekPlan/ScheduleApi';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { ScheduleAlarmView } from './ScheduleAlarmView';

/** The device's alarms. */
export class ScheduleAlarmController extends BaseController {
  private readonly alarms = new LoadedValue<AlarmItem[]>(this, {
    load: async () => AlarmItem.entitysWithArray((await ScheduleApi.getScheduleAlarmList()).data),
    show: (loaded) => this.page?.reloadData(loaded),
  });
  private page: ScheduleAlarmView | undefined;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleAlarmView);
    this.page = page;
    page
      .on('onPressItem', (alarm) => this.edit({ isEdit: true, item: alarm.toRecord() }))
      .on('onPressSwitch', (alarm) => void this.postEnable(alarm))
      .on('onReloadPress', this.alarms.reload);
    this.alarms.load();
  }

  override navRightButtonPress(): void {
    this.edit({});
  }

  private edit(params: object): void {
    void DJumpManager.doJump(
      { code: 'ScheduleAlarmDetail', params: { ...params, refreshCallback: this.alarms.refresh } },
      this,
    );
  }

  private async postEnable(alarm: AlarmItem): Promise<void> {
    const changed = AlarmItem.copy(alarm, { enabled: !alarm.enabled });
    const isWritten = await this.alarms.change(async (alarms) => {
      await ScheduleApi.postScheduleEditAlarm(alarm.uid, changed.toRecord());
      return alarms.map((each) => (each.uid === alarm.uid ? changed : each));
    });
    if (!isWritten) return;
    announcePlan();
    DApplication.showToast(changed.enabled ? '已开启' : '已关闭');
  }
}
