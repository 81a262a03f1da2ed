import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { alarmList, writeSwitch } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { ScheduleApi } from '@/domain/weekPlan/ScheduleApi';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { ScheduleAlarmView } from './ScheduleAlarmView';

/** The device's alarms. */
export class ScheduleAlarmController extends BaseController<object, ScheduleAlarmView> {
  private readonly alarms = new LoadedValue<AlarmItem[]>(this, {
    load: async () => AlarmItem.entitysWithArray((await ScheduleApi.getScheduleAlarmList()).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
    shared: alarmList,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleAlarmView);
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

  private async postEnable({ uid, enabled: wasOn }: AlarmItem): Promise<void> {
    if (!(await this.alarms.change((alarms) => writeSwitch(alarms, uid, !wasOn)))) return;
    announcePlan();
    DApplication.showToast(wasOn ? '已关闭' : '已开启');
  }
}
