/*
 * Edits a period in lists that are kept by kind of day, and picks one of three destinations from
 * the route: back to the opener, into a setting, or into the record of an app. One `edit` function
 * serves all three and changes just the list of the given kind of day. The two that write apply it
 * to the value they are handed at that moment, after checking that the limit is still one by
 * periods.
 */
import type { AppSettingEntity, UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { VideoLimit } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { requireKind, SOME_PERIODS } from '../../../blocks/AppLimits';
import { AppRecord } from '../../../blocks/AppRecord';
import type { DayKind } from '../../../blocks/periods';
import { WholeSetting } from '../../../data/WholeSetting';
import { PeriodEditorController, type PeriodEditorParams, type PeriodsChange } from './PeriodEditorController';

interface AppPeriodParams extends PeriodEditorParams {
  type: DayKind;
  useTime?: AppSettingEntity['useTime'];
  /** Hands the lists back, and writes nothing. */
  isApply?: boolean;
  /** The app that the periods are for. */
  entranceId?: string;
  entrancePackName?: string;
  /** Without an app: the setting that holds them. */
  optionId?: SettingId<VideoLimit>;
  refreshCallback?: (useTime: AppSettingEntity['useTime']) => void;
}

/**
 * Used for limits held in a setting. The record of an app is checked against `SOME_PERIODS`
 * instead.
 */
const SOME_PERIODS_OF_SETTING = 2;

/** The periods of an app, of videos, or of what the child asks for. */
export class SettingAppPeriodUseTimeEditController extends PeriodEditorController<AppPeriodParams> {
  protected getPeriods({ type, useTime }: AppPeriodParams): readonly UsePeriod[] {
    return useTime?.[type] ?? [];
  }

  protected finish(params: AppPeriodParams, change: PeriodsChange): boolean | Promise<boolean> {
    const { type, isApply, entranceId, optionId } = params;
    // The order of the spreads matters: empty lists first, then what is stored, then the changed
    // list. With only a weekend list stored and `type` "workday", the weekend is kept and the
    // change starts from an empty list.
    const edit = (useTime: AppPeriodParams['useTime'] = {}) => ({
      workday: [],
      weekend: [],
      ...useTime,
      [type]: change(useTime[type] ?? []),
    });
    // Tested before the other two, so a request that also names a setting or an app still writes
    // nothing. Its lists are those of the route.
    if (isApply) {
      this.emitCallbackListener('refreshCallback', edit(params.useTime));
      return true;
    }
    if (optionId) {
      const setting = new WholeSetting(this, optionId, { type: SOME_PERIODS_OF_SETTING, useTime: params.useTime });
      return setting.write(({ value }) => {
        // The kind is checked on the current value, since it may have changed after this page was
        // opened.
        requireKind(value?.type, SOME_PERIODS_OF_SETTING);
        return { value: { type: SOME_PERIODS_OF_SETTING, useTime: edit(value?.useTime) } };
      });
    }
    return new AppRecord(this, entranceId).write((app) => {
      requireKind(app.limitType, SOME_PERIODS);
      return { limitType: SOME_PERIODS, useTime: edit(app.useTime) };
    });
  }
}
