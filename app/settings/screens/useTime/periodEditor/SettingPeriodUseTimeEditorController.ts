/*
 * Edits one period of the whole device, in a list that is a single setting named by the route. The
 * setting holds objects with `s` and `e`, while the base page works on pairs, so the list is
 * converted before the change and back after it.
 */
import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { WholeSetting } from '../../../data/WholeSetting';
import { toDayPeriod, toUsePeriod } from './dayPeriods';
import { PeriodEditorController, type PeriodEditorParams, type PeriodsChange } from './PeriodEditorController';

interface WholePeriodParams extends PeriodEditorParams {
  /** The setting that holds the list. */
  optionId: SettingId<DayPeriod[]>;
  periods?: DayPeriod[];
}

/** The periods in which the whole device can be used. */
export class SettingPeriodUseTimeEditorController extends PeriodEditorController<WholePeriodParams> {
  protected getPeriods({ periods = [] }: WholePeriodParams): readonly UsePeriod[] {
    return periods.map(toUsePeriod);
  }

  protected finish({ optionId, periods }: WholePeriodParams, change: PeriodsChange): Promise<boolean> {
    const setting = new WholeSetting(this, optionId, periods);
    // The change runs on the value handed in by `write`, not on the `periods` from the route. An
    // entry without `s` and `e` becomes [0, 86400], the full day, and is written back with both.
    return setting.write(({ value = [] }) => ({ value: change(value.map(toUsePeriod)).map(toDayPeriod) }));
  }
}
