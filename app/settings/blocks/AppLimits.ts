import type { AppSettingEntity, UseDuration } from '@/domain/deviceApps/AppSettingEntity';
import { formatRest } from '@/domain/deviceSettings/lengthTexts';
import { askDeviceClock } from '@/framework/device/deviceZone';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { ENTRY_GONE } from '@/framework/loading/entries';
import type { Changes, EditableRecord } from '../data/fieldOf';
import { DefOption } from '../options/DefOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { Row } from '../rows/Row';
import { DAY_KINDS, DAY_NAMES, type DayKind, dayKindToday, FIRST_PERIODS, PERIODS_TITLE, periodRows } from './periods';
import { askAppTime, RemainingTime } from './remainingTime';
import { availableToday, CHANGE_TODAY, changeTodayStyle, leftToday } from './today';

type Limits = Partial<AppSettingEntity>;

/** Kinds of limit; 0 is allowed. */
export const FORBIDDEN = 1;
export const SOME_TIME_A_DAY = 2;
export const SOME_PERIODS = 3;

/** Times only change within the kind of limit that they were shown for: the other parent may have chosen another one. */
export function requireKind(now: number | undefined, shown: number): void {
  if (now !== shown) throw ENTRY_GONE;
}

const FIRST_DURATION: UseDuration = { workday: 3600, weekend: 3600 };

interface Options {
  /** A model that has a time for today as a whole; the others only know what is left of it. */
  isH1Pro?: boolean;
  /** Where the editor of periods hands them: it writes them itself, unless the page says otherwise. */
  editParams?: Record<string, unknown>;
  /** A limit that is only proposed keeps the times that it had before. */
  isProposal?: boolean;
  /** Another device than the one in use has the app: what is left today can't be asked there. */
  isElsewhere?: boolean;
}

/**
 * How the child may use one app: the kind of limit, and the times that go with it. `app` is the app itself, or what a
 * parent prepares for it.
 */
export class AppLimits {
  readonly remaining: RemainingTime;

  constructor(
    private readonly page: BaseSettingController,
    private readonly app: EditableRecord<AppSettingEntity>,
    private readonly options: Options = {},
  ) {
    this.remaining = new RemainingTime(page, async () => {
      await app.ready();
      const { limitType, entrancePackName } = app.data;
      const isShown = options.isProposal ? options.isH1Pro && !options.isElsewhere : limitType === SOME_TIME_A_DAY;
      return isShown && !app.data.waitingDuration() && askAppTime(page, entrancePackName);
    });
  }

  /** What goes with the kind of limit. */
  times(): Row[] {
    const { limitType } = this.app.data;
    if (limitType === SOME_PERIODS) return DAY_KINDS.map((days) => this.periods(days));
    return limitType === SOME_TIME_A_DAY ? this.durations() : [];
  }

  // ---- The kind ----

  kind(remark?: string): Row {
    const { limitType, limitTypeOptions: choices } = this.app.data;
    // A kind that is newer than this app has times that it doesn't know.
    const write = (kind: number) => kind <= SOME_PERIODS && this.write((app) => this.withTimes(kind, app));
    const waitApply = this.app.data.waitingLimitType();
    return this.page.rows.pick({ name: '使用限制', remark, choices, value: limitType, waitApply, write });
  }

  private withTimes(limitType: number, { useDuration, useTime }: AppSettingEntity): Limits {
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
    const edit = (target: object): PageJump => {
      const params = { type, entranceId, entrancePackName, useTime, ...target, ...this.options.editParams };
      return { code: 'SettingAppPeriodUseTimeEdit', params };
    };
    const periods = useTime[type] ?? [];
    const waitApply = this.app.data.waitingUseTime();
    return rows.group(
      {},
      DefOption.create({ name: PERIODS_TITLE[type] }),
      ...periodRows(rows, { periods, waitApply, edit }),
    );
  }

  // ---- Some time a day ----

  private durations(): Row[] {
    const { rows } = this.page;
    const perDay = DAY_KINDS.map((days) =>
      rows.duration({
        name: DAY_NAMES[days],
        pickerTitle: '每日使用时长',
        value: this.app.data.useDuration[days],
        waitApply: this.app.data.waitingUseDuration(),
        write: (seconds) => this.writeDuration(days, seconds),
      }),
    );
    const { isH1Pro, isElsewhere } = this.options;
    if (!isH1Pro) return [rows.group({}, ...perDay, this.remainingToday())];
    const { temporaryDuration, useDuration } = this.app.data;
    const today = { changed: temporaryDuration, usual: useDuration[dayKindToday()], write: this.writeToday };
    const waitApply = this.app.data.waitingTemporaryDuration();
    return [
      rows.group({}, ...perDay),
      rows.group({}, availableToday(rows, today), !isElsewhere && leftToday(this.remaining.text, waitApply)),
    ];
  }

  private async writeDuration(days: DayKind, seconds: number): Promise<boolean> {
    // The child may be abroad with the device.
    if (this.options.isH1Pro) await askDeviceClock();
    const changesToday = this.options.isH1Pro && !this.options.isProposal && days === dayKindToday();
    return this.writeTimes(({ useDuration }) => ({
      useDuration: { ...useDuration, [days]: seconds },
      ...(changesToday && { temporaryDuration: seconds }),
    }));
  }

  private readonly writeToday = (temporaryDuration: number): Promise<boolean> =>
    this.writeTimes(({ useDuration }) => ({ useDuration, temporaryDuration }));

  private writeTimes(change: (app: AppSettingEntity) => Limits): Promise<boolean> {
    return this.write((app) => {
      requireKind(app.limitType, SOME_TIME_A_DAY);
      return { limitType: SOME_TIME_A_DAY, ...change(app) };
    });
  }

  private async write(changes: Changes<AppSettingEntity>): Promise<boolean> {
    const isWritten = await this.app.write(changes);
    if (isWritten) this.remaining.askAnew();
    return isWritten;
  }

  /** What is left today; a press changes it for today only. */
  private remainingToday(): Row {
    return this.page.rows.duration({
      name: '今日剩余时长',
      pickerTitle: '临时修改每日使用时长',
      remark: '临时修改时长仅今日生效，不影响其他日期',
      viewStyle: changeTodayStyle,
      value: 0,
      text: () => [this.options.isProposal ? this.proposedToday() : this.remaining.text, CHANGE_TODAY],
      waitApply: this.app.data.waitingTemporaryDuration(),
      write: this.writeToday,
    });
  }

  private proposedToday(): string {
    const { temporaryDuration } = this.app.data;
    return temporaryDuration > 0 ? formatRest(temporaryDuration) : '';
  }
}
