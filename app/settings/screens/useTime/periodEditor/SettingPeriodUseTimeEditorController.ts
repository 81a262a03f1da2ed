import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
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

  protected async finish({ optionId: id }: WholePeriodParams, change: PeriodsChange): Promise<void> {
    const stored = SettingValueEntity.find(await this.netUtils.readSettings([id]), id)?.value ?? [];
    await this.netUtils.writeSettings([{ id, value: change(stored.map(toUsePeriod)).map(toDayPeriod) }]);
    this.emitCallbackListener('refreshCallback', {});
  }
}
