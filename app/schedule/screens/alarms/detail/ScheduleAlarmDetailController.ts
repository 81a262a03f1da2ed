/*
 * Runs the page on which one alarm is added or edited. The alarm is held in two forms: `alarm` is
 * the whole entity that the view draws, and `changes` gathers just the fields the user has
 * touched. User edits go through `change`, which updates both and redraws. Saving a stored alarm
 * writes the touched fields, while a new alarm is sent whole. A successful save or delete ends in
 * `finish`, which announces the plan, tells the opener and closes the page.
 */
import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { addAlarm, loadAlarms, writeAlarm } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { DAY_CHOICES } from '@/domain/weekPlan/weekdays';
import { BaseController, type RefreshesOpener } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { askForText } from '@/widgets/dialogs/askForText';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { pickHostTrack } from '../../../flows/pickHostTrack';
import { ScheduleAlarmDetailView } from './ScheduleAlarmDetailView';

interface AlarmParams extends RefreshesOpener {
  isEdit?: boolean;
  item?: object;
}

/**
 * Without `isEdit` the `item` is ignored and the alarm starts at the device's present time, so at
 * 07:05 it gets hour 7 and minutes 5. A stored alarm keeps its own time.
 */
function readAlarm({ isEdit, item }: AlarmParams): AlarmItem {
  const now = deviceTime();
  const alarm = AlarmItem.entityWithObject(isEdit ? item : undefined);
  return isEdit ? alarm : AlarmItem.copy(alarm, { hour: now.getHours(), minutes: now.getMinutes() });
}

/** One alarm: when and on which days it rings, and with what. */
export class ScheduleAlarmDetailController extends BaseController<AlarmParams, ScheduleAlarmDetailView> {
  override readonly whenSwitched = 'close';

  private alarm = readAlarm(this.getParams());
  private changes: Partial<AlarmItem> = {};
  private readonly alarms = loadAlarms(this);

  override async controllerMount({ isEdit = false }: AlarmParams): Promise<void> {
    const page = await this.initPageView(ScheduleAlarmDetailView, { alarm: this.alarm, isEdit });
    page
      .on('onChangeTime', (hour, minutes) => this.change({ hour, minutes }))
      .on('onPressWeek', () => this.chooseDays())
      .on('onPressSelectTrack', () =>
        pickHostTrack(this, ({ uid = '', name = '' }) => this.change({ track: { uid, name } })),
      )
      .on('onPressLable', () => void this.editLabel())
      .on('onPressSave', () => void this.save());
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Keys are counted, not values compared: a field that is set back to its old value still leads
    // to the question.
    return Object.keys(this.changes).length === 0 || askToLeave(this);
  }

  private change(changes: Partial<AlarmItem>): void {
    this.alarm = AlarmItem.copy(this.alarm, changes);
    // The later edit of a field wins: 8:00 followed by 9:30 leaves hour 9 and minutes 30.
    this.changes = { ...this.changes, ...changes };
    this.viewPage?.reloadData(this.alarm);
  }

  private chooseDays(): void {
    const datas = DAY_CHOICES.map(({ code: id, name: title }) => ({ id, title }));
    UIKit.showWeekSheet(this, { datas, selectIds: this.alarm.daysOfWeek }, (daysOfWeek) => this.change({ daysOfWeek }));
  }

  private async editLabel(): Promise<void> {
    const label = await askForText(this, { title: '标签', placeholder: '输入标签', value: this.alarm.label });
    // An empty text is a valid label; just undefined leaves the alarm as it was.
    if (label !== undefined) this.change({ label });
  }

  private async save(): Promise<void> {
    const { alarm, changes } = this;
    const { uid } = alarm;
    const { isEdit = false } = this.getParams();
    const more = { uid, isEdit };
    // The starting time of a new alarm never enters `changes`, so adding must send the whole
    // alarm.
    const isSaved = isEdit
      ? await this.alarms.change((alarms) => writeAlarm(alarms, uid, changes, more))
      : await addAlarm(this, alarm, more);
    if (isSaved) this.finish();
  }

  private async delete(): Promise<void> {
    if (!(await confirm(this, '确定删除吗', { title: '提示', enterTitle: '删除' }))) return;
    const { uid } = this.alarm;
    const remove = () => ScheduleApi.postScheduleDeleteAlarm(uid);
    // The alarm is taken out of the list by its uid, and the page stays open if the write doesn't
    // succeed.
    if (await this.alarms.write(remove, (alarms) => alarms.filter((each) => each.uid !== uid))) this.finish();
  }

  private finish(): void {
    announcePlan();
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
