import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { toDayPeriod, toUsePeriod } from './dayPeriods';
import { PeriodEditorController, type PeriodEditorParams } from './PeriodEditorController';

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

  protected async finish({ optionId }: WholePeriodParams, periods: UsePeriod[]): Promise<boolean> {
    const isWritten = await this.netUtils.setSettingIntoNet([{ id: optionId, value: periods.map(toDayPeriod) }]);
    if (isWritten) this.emitCallbackListener('refreshCallback', {});
    return isWritten;
  }
}
