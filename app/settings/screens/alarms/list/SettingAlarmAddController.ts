/*
 * Edits one alarm as a draft and sends it when the user saves. The wheels, the page of days and
 * the page of rings all write into the `alarm` record, from which the rows are drawn and the
 * question on leaving is decided. Saving changes the alarm in the shared list when it has a uid
 * and adds it otherwise. Saving and deleting both end in `finish`, and only after the write has
 * succeeded, so a failure leaves the page open with the draft intact.
 */
import { AlarmItem, toDaysOfWeek } from '@/domain/weekPlan/AlarmItem';
import { addAlarm, loadAlarms, writeAlarm } from '@/domain/weekPlan/alarmList';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import type { BaseParams } from '@/framework';
import { confirm } from '@/widgets/flows/confirm';
import { SettingApi } from '../../../api/SettingApi';
import { LocalRecord } from '../../../data/LocalRecord';
import { BaseSettingController, type SettingArgs, type SettingParams } from '../../../page/BaseSettingController';
import { SettingAlarmAddView } from './SettingAlarmAddView';

interface AlarmParams {
  isEdit?: boolean;
  /** The alarm that is changed. */
  item?: object;
}

/** One alarm: when it rings, on which days, and with what. */
export class SettingAlarmAddController extends BaseSettingController<AlarmParams> {
  override readonly whenSwitched = 'close';

  private alarm = new LocalRecord(this, new AlarmItem());
  private readonly alarms = loadAlarms(this);

  override getInitPageView(): typeof SettingAlarmAddView {
    return SettingAlarmAddView;
  }

  override getTitle({ isEdit }: SettingArgs<AlarmParams>): string {
    return isEdit ? '修改闹钟' : '添加闹钟';
  }

  override getRightButton({ isEdit }: SettingArgs<AlarmParams>): string | undefined {
    return isEdit ? '删除' : undefined;
  }

  override async controllerMount(params: AlarmParams & SettingParams & BaseParams): Promise<void> {
    // The record has to be replaced before `initPage` runs: the rows and the check on leaving hold
    // on to the record they find there, and would otherwise keep showing and checking the blank
    // one.
    this.alarm = new LocalRecord(this, AlarmItem.entityWithObject(params.item));
    await super.controllerMount(params);
    const view = this.viewPage as SettingAlarmAddView;
    view.on('onTimeChanged', (time) => {
      void this.alarm.write({ hour: time.getHours(), minutes: time.getMinutes() });
    });
  }

  override initPage(): Promise<unknown> {
    const { rows, alarm } = this;
    const { hour, minutes } = alarm.data;
    // The wheels need a full date, but just the hour and the minutes are read back, so the day is
    // arbitrary. A fixed one keeps the result independent of today.
    this.reloadSettingViewObject({ time: new Date(2000, 0, 1, hour, minutes) });
    // The record is asked at the moment of leaving, so changes made after this line count too.
    this.registerCheckAndPromptChangesOnExit({ checker: () => alarm.isChanged });
    this.showButtons({ text: '保存', onPress: () => void this.save() });
    // The data is read inside the function, so each drawing of the rows shows the days and the
    // ring as last written.
    const makeRows = () => {
      const { repetition, track } = alarm.data;
      return [
        rows.group(
          {},
          rows.click({ name: '重复', value: repetition }, () => this.chooseDays()),
          rows.jump({
            name: '铃声',
            value: track?.name || '默认铃声',
            jump: { code: 'SettingRingCall', params: { action: 'RING_ALARM', value: track?.name } },
          }),
        ),
      ];
    };
    return rows.show(rows.from(alarm, makeRows));
  }

  private chooseDays(): void {
    const { alarm } = this;
    const refreshCallback = (days: number[]) => void alarm.write({ daysOfWeek: toDaysOfWeek(days) });
    const params = { selectIDS: alarm.data.daysOfWeek, refreshCallback };
    this.openPage('SettingAlarmChooseOption', params);
  }

  /** A page above has chosen the ring. */
  override onJumpBack(track: AlarmItem['track']): void {
    // Coming back without a named ring leaves the present one in place.
    if (track?.name) void this.alarm.write({ track });
  }

  private async save(): Promise<void> {
    const { data, changes } = this.alarm;
    const { uid } = data;
    // An existing alarm sends its `changes`, which are laid over the alarm as the list holds it
    // now; fields that the user left alone are not overwritten from the older copy this page was
    // opened with. A new alarm has nothing to be laid over and is sent whole.
    const isSaved = uid
      ? await this.alarms.change((alarms) => writeAlarm(alarms, uid, changes))
      : await addAlarm(this, data);
    if (isSaved) this.finish();
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  private async delete(): Promise<void> {
    const { uid } = this.alarm.data;
    if (!(await confirm(this, '确定要删除这个闹钟吗？', { enterTitle: '删除' }))) return;
    const remove = () => SettingApi.postScheduleDeleteAlarm(uid);
    // The request and the matching change of the list go together, so the page below loses the
    // alarm as well.
    if (await this.alarms.write(remove, (alarms) => alarms.filter((alarm) => alarm.uid !== uid))) this.finish();
  }

  private finish(): void {
    announcePlan();
    this.dissmissViewController();
  }
}
