/*
 * Shows a daily allowance for each kind of day and, in the group that applies today, the time left
 * and a way to change it for today. `quotas` holds the settings, and `remaining` asks the device
 * for the time left once those are there. Rows are built from both. Changes on this page go
 * through `write`, which has the time left asked for anew, as any of them may alter it.
 */
import dayjs from 'dayjs';
import { formatAllowance } from '@/domain/deviceSettings/lengthTexts';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { askDeviceClock } from '@/framework/device/deviceZone';
import { deviceTime } from '@/framework/utils/zones';
import { DAY_KINDS, DAY_NAMES, type DayKind, dayKindToday } from '../../../blocks/periods';
import { askDeviceTime, RemainingTime } from '../../../blocks/remainingTime';
import { availableToday, changeTodayStyle, leftToday } from '../../../blocks/today';
import { PageRecord } from '../../../data/PageRecord';
import { settingFields } from '../../../data/settingFields';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { explainLimit } from './explainLimit';

/**
 * The kind of day names the switch, and the same word with "Sec" names its seconds; `limit` builds
 * the keys this way.
 */
const QUOTAS = {
  workday: OptionID.SysCoreTimeGlobalWorkday,
  workdaySec: OptionID.SysCoreTimeGlobalWorkdaySec,
  weekend: OptionID.SysCoreTimeGlobalWeekend,
  weekendSec: OptionID.SysCoreTimeGlobalWeekendSec,
  extra: OptionID.SysCoreTimeTempAdd,
  /** Tells which day it is at the device. */
  zone: OptionID.SysSettingGeneralTimeZone,
};

/**
 * One hour in seconds, given to a limit that has no time of its own yet.
 */
const FIRST_QUOTA = 3600;

/**
 * Formats in the local zone of the phone, so a caller who needs the day at the device must pass a
 * date that already stands at the device's time.
 */
const dayOf = (date: Date): string => dayjs(date).format('YYYY-MM-DD');

const explain = (isMax: boolean, days: DayKind) =>
  explainLimit(isMax, {
    text: `开启后可以设置${DAY_NAMES[days]}每日使用时长限制`,
    withApps: [`开启此功能后，您可以设定${DAY_NAMES[days]}的日使用时长。`, '额度消耗完毕，设备内所有应用将无法使用。'],
  });

/** How long the child may use the device each day. */
export class SettingWholeUseTimeController extends BaseSettingController {
  override readonly title = '整机时长';
  private readonly quotas = new PageRecord(this, settingFields(this, QUOTAS));
  private readonly remaining = new RemainingTime(this, async () => {
    // Without this wait the test below could run on settings that haven't been read yet.
    await this.quotas.ready();
    const { syncFields, ...quotas } = this.quotas.data;
    // The device is asked only if today's limit is on and no setting except the zone is in
    // `syncFields`. An empty list or ["zone"] lets the question through, while ["workdaySec"]
    // stops it.
    return quotas[dayKindToday()] && syncFields.every((name) => name === 'zone') && askDeviceTime(this);
  });

  override async initPage(): Promise<void> {
    const { rows } = this;
    const [isMax, isH1Pro] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isDevice('vlkh1pro')]);
    const guide = rows.guide('WHOLE_USE_TIME');
    const makeRows = () => [...DAY_KINDS.map((days) => this.limit(days, isMax, isH1Pro)), guide];
    // `makeRows` also reads the text of `remaining`, so that is handed over along with the
    // settings.
    await rows.show(rows.from(this.quotas, makeRows, this.remaining));
  }

  private async write(changes: Partial<typeof this.quotas.data>): Promise<boolean> {
    const isWritten = await this.quotas.write(changes);
    // After a write that didn't hold, the allowance is as before and the time left needs no new
    // question.
    if (isWritten) this.remaining.askAnew();
    return isWritten;
  }

  private limit(days: DayKind, isMax: boolean, isH1Pro: boolean): Row {
    const { rows, quotas } = this;
    const quota = quotas.field(`${days}Sec`);
    const isOn = quotas.data[days] ?? false;
    // The `write` given here must follow the spread, or the field's own would replace it. Turning
    // on workdays without a time writes the switch and 3600 seconds together; with 7200 stored,
    // just the switch is written.
    const turn = rows.switch({
      name: `${DAY_NAMES[days]}时长限制`,
      ...explain(isMax, days),
      needsLock: !isMax,
      ...quotas.field(days),
      // Without a time the limit would leave the child none at all.
      write: (value) => this.write({ [days]: value, ...(!quota.value && { [`${days}Sec`]: FIRST_QUOTA }) }),
    });
    if (!isOn) return rows.group({}, turn);
    // At most one of the two groups is today's, so the rows for today aren't repeated.
    const isToday = days === dayKindToday();
    return rows.group(
      {},
      turn,
      rows.duration({ name: '每日使用时长', ...quota, write: (sec) => this.write({ [`${days}Sec`]: sec }) }),
      ...(isToday ? this.today(quota.value ?? 0, isH1Pro) : []),
    );
  }

  private today(usual: number, isH1Pro: boolean): Row[] {
    const { rows, quotas } = this;
    const { value, waitApply } = quotas.field('extra');
    // Extra time is stored with the day it was given for. A stored 1800 seconds counts while that
    // day is today at the device; on the next day the row starts from 0 again without anything
    // being cleared.
    const extra = {
      value: value?.day === dayOf(deviceTime()) ? value.sec : 0,
      waitApply,
      // The day may have ended while the parent was choosing.
      write: async (sec: number) => this.write({ extra: { day: dayOf(await askDeviceClock()), sec } }),
    };
    const left = this.remaining.text;
    // This model has a time for today as a whole; the others add to what there is every day.
    if (isH1Pro) return [availableToday(rows, { changed: extra.value, usual, ...extra }), leftToday(left)];
    // Here the picked seconds are an addition, and the usual allowance isn't touched.
    return [
      rows.duration({
        name: '今日剩余时长',
        pickerTitle: '临时增加今日使用时长',
        remark: '临时增加时长仅今日生效，不影响其他日期',
        viewStyle: changeTodayStyle,
        // Gives two texts, the time left and the state of the extra time. At 0 seconds the second
        // one is the invitation to add some; above 0 it tells how much was added.
        text: (sec) => [left, sec > 0 ? `已临时增加${formatAllowance(sec)}` : '临时增加时长'],
        ...extra,
      }),
    ];
  }
}
