import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { showDeletedAlarm, showSavedAlarm } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { ScheduleApi } from '@/domain/weekPlan/ScheduleApi';
import { DAY_CHOICES } from '@/domain/weekPlan/weekdays';
import { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { pickHostTrack } from '../../../flows/pickHostTrack';
import { ScheduleAlarmDetailView } from './ScheduleAlarmDetailView';

interface AlarmParams {
  isEdit?: boolean;
  item?: object;
}

function readAlarm({ isEdit, item }: AlarmParams): AlarmItem {
  const now = new Date();
  const alarm = AlarmItem.entityWithObject(isEdit ? item : undefined);
  return isEdit ? alarm : AlarmItem.copy(alarm, { hour: now.getHours(), minutes: now.getMinutes() });
}

/** One alarm: when and on which days it rings, and with what. */
export class ScheduleAlarmDetailController extends BaseController<AlarmParams, ScheduleAlarmDetailView> {
  override readonly whenSwitched = 'close';

  private alarm = readAlarm(this.getParams());
  private isChanged = false;

  override async controllerMount({ isEdit = false }: AlarmParams): Promise<void> {
    const page = await this.initPageView(ScheduleAlarmDetailView, { alarm: this.alarm, isEdit });
    page
      .on('onChangeTime', (hour, minutes) => this.change({ hour, minutes }))
      .on('onPressWeek', () => this.chooseDays())
      .on('onPressSelectTrack', () =>
        pickHostTrack(this, ({ uid = '', name = '' }) => this.change({ track: { uid, name } })),
      )
      .on('onPressLable', () => this.editLabel())
      .on('onPressSave', () => void this.save());
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  private change(changes: Partial<AlarmItem>): void {
    this.alarm = AlarmItem.copy(this.alarm, changes);
    this.isChanged = true;
    this.viewPage?.reloadData(this.alarm);
  }

  private chooseDays(): void {
    const datas = DAY_CHOICES.map(({ code: id, name: title }) => ({ id, title }));
    UIKit.showWeekSheet(this, { datas, selectIds: this.alarm.daysOfWeek }, (daysOfWeek) => this.change({ daysOfWeek }));
  }

  private editLabel(): void {
    const write = (label = ''): void => this.change({ label });
    UIKit.showTextInputDialog(this, '标签', '输入标签', write, { cancelTitle: '取消', enterTitle: '确定' });
  }

  private async save(): Promise<void> {
    const { uid, track = {} } = this.alarm;
    const { isEdit = false } = this.getParams();
    const body = { ...this.alarm.toRecord(), uid, track, isEdit };
    const write = () =>
      isEdit ? ScheduleApi.postScheduleEditAlarm(uid, body) : ScheduleApi.postScheduleAddAlarm(body);
    await this.finish(write, showSavedAlarm);
  }

  private async delete(): Promise<void> {
    if (!(await confirm(this, '确定删除吗', { title: '提示', enterTitle: '删除' }))) return;
    await this.finish(() => ScheduleApi.postScheduleDeleteAlarm(this.alarm.uid), showDeletedAlarm);
  }

  private async finish(call: () => Promise<unknown>, showBelow: (alarm: AlarmItem) => void): Promise<void> {
    if (!(await callOnce(this, call))) return;
    showBelow(this.alarm);
    announcePlan();
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
