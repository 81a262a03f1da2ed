/*
 * Shows, for each kind of day, a switch and, once it is on, the periods in which the device can be
 * used. All four settings sit in one record, and the rows are built from it by `limit`. Periods
 * aren't edited here: a jump opens the editor, which gets the list and the id of the setting to
 * write.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { DAY_KINDS, DAY_NAMES, type DayKind, PERIODS_TITLE, periodRows } from '../../../blocks/periods';
import { PageRecord } from '../../../data/PageRecord';
import { settingFields } from '../../../data/settingFields';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { toUsePeriod } from '../periodEditor/dayPeriods';
import { explainLimit } from './explainLimit';

/**
 * The keys follow a pattern that `limit` relies on: the kind of day names the switch, and the same
 * word with "Times" names its list.
 */
const PERIODS = {
  workday: OptionID.SysCoreTimeWorkdayEnable,
  workdayTimes: OptionID.SysCoreTimeWorkdayTimes,
  weekend: OptionID.SysCoreTimeWeekendEnable,
  weekendTimes: OptionID.SysCoreTimeWeekendTimes,
};

const MOST_PERIODS = 5;

const explain = (isMax: boolean, days: DayKind) =>
  explainLimit(isMax, {
    text: `开启后可以设置${DAY_NAMES[days]}每日使用时段`,
    withApps: [`开启此功能后，您可以设定${DAY_NAMES[days]}的使用时段。`, '在整机禁用时段内，所有应用将无法使用。'],
  });

/** When the child may use the device. */
export class SettingPeriodUseTimeController extends BaseSettingController {
  override readonly title = '可用时段';
  private readonly limits = new PageRecord(this, settingFields(this, PERIODS));

  override async initPage(): Promise<void> {
    const { rows } = this;
    const isMax = await DeviceUtil.isTypeOfMax();
    const guide = rows.guide('PERIOD_USE_TIME');
    const makeRows = () => [...DAY_KINDS.map((days) => this.limit(days, isMax)), guide];
    await rows.show(rows.from(this.limits, makeRows));
  }

  /** What the limit means stands where the parent goes on: at the switch, then at "添加时段". */
  private limit(days: DayKind, isMax: boolean): Row {
    const { rows, limits } = this;
    const note = explain(isMax, days);
    // A switch without a value counts as off.
    const isOn = limits.data[days] ?? false;
    // The note is spread in just while the switch is off; once on, it goes to the period rows
    // instead. The fields of the record come last and win over equal names before them.
    const turn = rows.switch({
      name: PERIODS_TITLE[days],
      ...(!isOn && note),
      needsLock: !isMax,
      ...limits.field(days),
    });
    // Turned off, the group is the switch alone. Nothing here clears the stored periods.
    if (!isOn) return rows.group({}, turn);
    // `as const` keeps the exact key type; as a plain string it couldn't index the record or
    // `PERIODS`.
    const field = `${days}Times` as const;
    const { value: periods = [], waitApply } = limits.field(field);
    // `target` is supplied by the period rows. The list goes along in the device's own form, since
    // the editor converts it itself.
    const edit = (target: object): PageJump => ({
      code: 'SettingPeriodUseTimeEditor',
      params: {
        ...target,
        optionId: PERIODS[field],
        periods: limits.data[field],
      },
    });
    // Five periods count as full, and so does a list that is already longer.
    const isFull = periods.length >= MOST_PERIODS;
    // Missing ends are filled in for display: an entry with just `e` at 43200 becomes [0, 43200].
    const list = { periods: periods.map(toUsePeriod), waitApply, edit, isFull, note };
    return rows.group({}, turn, ...periodRows(rows, list));
  }
}
