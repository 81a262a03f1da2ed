import type { JumpRecord } from '@/framework/host';
import type { Row } from '../builders/Row';
import type { EditableRecord } from '../data/fieldOf';
import { PageData } from '../data/PageData';
import { DefOption, DefStyle } from '../options/DefOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { AppSettingEntity, UseDuration } from '../records/AppSettingEntity';
import { formatAllowance, formatRest } from '../values/lengthTexts';
import { DAY_KINDS, type DayKind, FIRST_PERIODS, PERIODS_TITLE, periodRows } from './periods';
import { describeRemainingTime } from './remainingTime';

type Limits = Partial<AppSettingEntity>;

/** Kinds of limit; 0 is allowed and 1 forbidden. */
const SOME_TIME_A_DAY = 2;
const SOME_PERIODS = 3;

const DAYS: Record<DayKind, string> = { workday: '周一至周五', weekend: '周六日' };
const FIRST_DURATION: UseDuration = { workday: 3600, weekend: 3600 };

const CHANGE_TODAY = '临时修改时长';
const changeStyle = DefStyle.create({
  valueTextColorStress: '#7A8A99',
  valueTextColorNormal: '#5A9CE9',
  valueTextSizeOtherLine: 14,
});
const todayStyle = DefStyle.create({ nameTextColorNormal: '#FFB604', valueTextColorNormal: '#FFB604' });

const today = (): DayKind => ([0, 6].includes(new Date().getDay()) ? 'weekend' : 'workday');

interface Options {
  /** A model that has a time for today as a whole; the others only know what is left of it. */
  isH1Pro?: boolean;
  /** Where the editor of periods hands them: it writes them itself, unless the page says otherwise. */
  editParams?: Record<string, unknown>;
  /** A limit that is only proposed keeps the times that it had before. */
  isProposal?: boolean;
}

/**
 * How the child may use one app: the kind of limit, and the times that go with it. `app` is the app itself, or what a
 * parent prepares for it.
 */
export class AppLimits {
  /** Comes from the device, which may take long: the other rows don't wait for it. */
  readonly remaining: PageData<{ text: string }>;

  constructor(
    private readonly page: BaseSettingController,
    private readonly app: EditableRecord<AppSettingEntity>,
    private readonly options: Options = {},
  ) {
    this.remaining = new PageData(page, async () => {
      await app.ready();
      const { limitType, entrancePackName } = app.data;
      const isShown = options.isProposal ? options.isH1Pro : limitType === SOME_TIME_A_DAY;
      const isAsked = isShown && !app.data.waitingTemporaryDuration();
      return { text: isAsked ? await describeRemainingTime(page, entrancePackName) : '' };
    });
  }

  /** What goes with the kind of limit. */
  times(): Row[] {
    const { limitType } = this.app.data;
    if (limitType === SOME_PERIODS) return DAY_KINDS.map((days) => this.periods(days));
    return limitType === SOME_TIME_A_DAY ? this.durations() : [];
  }

  // ---- The kind ----

  kind(): Row {
    const { limitType, limitTypeOptions: choices } = this.app.data;
    const write = (kind: number) => this.app.write(this.withTimes(kind));
    const waitApply = this.app.data.waitingLimitType();
    return this.page.rows.pick({ name: '使用限制', choices, value: limitType, waitApply, write });
  }

  private withTimes(limitType: number): Limits {
    const { useDuration, useTime } = this.app.data;
    const keeps = this.options.isProposal ?? false;
    if (limitType === SOME_TIME_A_DAY) {
      const isSet = useDuration.workday > 0 || useDuration.weekend > 0;
      return { limitType, useDuration: keeps && isSet ? useDuration : FIRST_DURATION };
    }
    if (limitType === SOME_PERIODS) {
      const isSet = Object.keys(useTime).length > 0;
      return { limitType, useTime: keeps && isSet ? useTime : FIRST_PERIODS() };
    }
    return { limitType };
  }

  // ---- Some periods ----

  private periods(type: DayKind): Row {
    const { rows } = this.page;
    const { entranceId, entrancePackName, useTime } = this.app.data;
    const edit = (target: object): JumpRecord => ({
      code: 'SettingAppPeriodUseTimeEdit',
      params: { type, entranceId, entrancePackName, useTime, ...target, ...this.options.editParams },
    });
    const waitApply = this.app.data.waitingUseTime();
    return rows.group(
      {},
      DefOption.create({ name: PERIODS_TITLE[type] }),
      ...periodRows(rows, { periods: useTime[type] ?? [], waitApply, edit }),
    );
  }

  // ---- Some time a day ----

  private durations(): Row[] {
    const { rows } = this.page;
    const perDay = DAY_KINDS.map((days) =>
      rows.duration({
        name: DAYS[days],
        pickerTitle: '每日使用时长',
        value: this.app.data.useDuration[days],
        waitApply: this.app.data.waitingUseDuration(),
        write: (seconds) => this.writeDuration(days, seconds),
      }),
    );
    if (!this.options.isH1Pro) return [rows.group({}, ...perDay, this.remainingToday())];
    return [rows.group({}, ...perDay), rows.group({}, this.availableToday(), this.leftToday())];
  }

  private writeDuration(days: DayKind, seconds: number): Promise<boolean> {
    const useDuration = { ...this.app.data.useDuration, [days]: seconds };
    const changesToday = this.options.isH1Pro && !this.options.isProposal && days === today();
    return this.app.write({
      limitType: SOME_TIME_A_DAY,
      useDuration,
      ...(changesToday && { temporaryDuration: seconds }),
    });
  }

  private readonly writeToday = (temporaryDuration: number): Promise<boolean> => {
    const { useDuration } = this.app.data;
    return this.app.write({ limitType: SOME_TIME_A_DAY, useDuration, temporaryDuration });
  };

  /** What is left today; a press changes it for today only. */
  private remainingToday(): Row {
    const { remaining, options } = this;
    return this.page.rows.duration({
      name: '今日剩余时长',
      pickerTitle: '临时修改每日使用时长',
      remark: '临时修改时长仅今日生效，不影响其他日期',
      viewStyle: changeStyle,
      value: 0,
      text: () => [
        options.isProposal ? this.proposedToday() : remaining.isKnown ? remaining.data.text : '',
        CHANGE_TODAY,
      ],
      waitApply: this.app.data.waitingTemporaryDuration(),
      write: this.writeToday,
    });
  }

  private proposedToday(): string {
    const { temporaryDuration } = this.app.data;
    return temporaryDuration > 0 ? formatRest(temporaryDuration) : '';
  }

  private availableToday(): Row {
    const { temporaryDuration, useDuration } = this.app.data;
    return this.page.rows.duration({
      name: '今日可用时长',
      pickerTitle: '临时修改今日可用时长',
      viewStyle: changeStyle,
      value: temporaryDuration,
      text: (seconds) => [formatAllowance(seconds || useDuration[today()]), CHANGE_TODAY],
      write: this.writeToday,
    });
  }

  private leftToday(): Row {
    const { remaining } = this;
    return DefOption.create({
      name: '今日剩余时长',
      value: remaining.isKnown ? remaining.data.text : '',
      viewStyle: todayStyle,
      waitApply: this.app.data.waitingTemporaryDuration(),
    });
  }
}
