/*
 * Shows a child's request for other periods of use and lets the parent edit them before answering.
 * Each kind of day gets a group with a switch and its periods, and both write to the one record
 * that readSetting filled. An agreement sends the data of that record.
 */
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { SettingApi } from '../../../api/SettingApi';
import { DAY_KINDS, type DayKind, PERIODS_TITLE, periodRows } from '../../../blocks/periods';
import { RequestController } from '../../../blocks/RequestController';
import type { LocalRecord } from '../../../data/LocalRecord';
import type { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import type { Row } from '../../../rows/Row';
import { toUsePeriod } from '../../useTime/periodEditor/dayPeriods';

interface WishedPeriods {
  /** The periods are in force. */
  workday: boolean;
  weekend: boolean;
  /**
   * In force only while workday is on; weekendTimes goes with weekend in the same way.
   */
  workTimes: DayPeriod[];
  weekendTimes: DayPeriod[];
}

/**
 * Leads from a switch to its list, as from workday to workTimes. The const assertion keeps the
 * exact names, so that looking up a record with them is typed as a list of periods.
 */
const LIST_OF = { workday: 'workTimes', weekend: 'weekendTimes' } as const;

/** The child wants to use the device in other periods of the day. */
export class SettingWholePeroidApplyController extends RequestController<WishedPeriods> {
  protected readonly calls = {
    read: SettingApi.getWholeAccessApply,
    answer: SettingApi.postWholeAccessApplyResonse,
  };

  protected describe({ deviceName }: ChildRequestEntity): string {
    return `申请使用${deviceName}`;
  }

  protected override readSetting(setting: Partial<WishedPeriods>): WishedPeriods {
    // The defaults come first, so fields that the request has replace them. A request without
    // weekendTimes gets an empty list, which periods can map like any other.
    return { workday: false, weekend: false, workTimes: [], weekendTimes: [], ...setting };
  }

  protected override makeRows(request: ChildRequestEntity): Row[] {
    const { rows, setting } = this;
    const lookAt = () => this.openPage('SettingPeriodUseTime');
    // An open request leaves out the row about itself, and without a setting there are no groups
    // of periods.
    return [
      !request.isOpen && rows.group({}, this.aboutRow(request, { name: request.tips }, lookAt)),
      ...(setting ? DAY_KINDS.map((days) => this.periods(setting, days)) : []),
    ];
  }

  private periods(record: LocalRecord<WishedPeriods>, type: DayKind): Row {
    const { rows } = this;
    // The editor hands back lists only, so the two switches keep their state.
    const refreshCallback = (lists: Partial<WishedPeriods>) => void record.write(lists);
    const edit = (target: object): PageJump => {
      // Taken from the record each time a jump is made, so the editor gets the lists as they are
      // by then. Both go along, though type names just one of them.
      const { workTimes, weekendTimes } = record.data;
      const params = { type, ...target, workTimes, weekendTimes, refreshCallback };
      return { code: 'SettingWholePeriodTimeEdit', params };
    };
    // The switch reads and writes the field that has the same name as the kind of day.
    const turn = rows.switch({ name: PERIODS_TITLE[type], ...record.field(type) });
    const periods = record.data[LIST_OF[type]].map(toUsePeriod);
    return rows.group({}, turn, ...periodRows(rows, { periods, edit }));
  }

  protected override grantsNothing(): boolean {
    return this.isAsMet;
  }

  protected override getAnswerData(isAgreed: boolean): object | undefined {
    // Both kinds of day are sent, also one that the parent didn't touch. A refusal sends no
    // periods.
    return isAgreed ? this.setting?.data : undefined;
  }
}
