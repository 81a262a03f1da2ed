/*
 * Edits one period of a request that is still being put together, and saves nothing on a device
 * itself. The list comes from the route, and the changed lists go back through `refreshCallback`,
 * so the change runs on the very list that was shown.
 */
import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';
import type { DayKind } from '../../../blocks/periods';
import { toDayPeriod, toUsePeriod } from './dayPeriods';
import { PeriodEditorController, type PeriodEditorParams, type PeriodsChange } from './PeriodEditorController';

interface RequestedPeriodParams extends PeriodEditorParams {
  type: DayKind;
  workTimes?: DayPeriod[];
  weekendTimes?: DayPeriod[];
  refreshCallback?: (lists: { workTimes: DayPeriod[]; weekendTimes: DayPeriod[] }) => void;
}

/**
 * These values name both the route parameters and the fields handed to the callback, so the three
 * must stay in step.
 */
const LIST_OF = { workday: 'workTimes', weekend: 'weekendTimes' } as const;

/** The periods of the whole device that the child asks for; they go back to the request. */
export class SettingWholePeriodTimeEditController extends PeriodEditorController<RequestedPeriodParams> {
  protected getPeriods(params: RequestedPeriodParams): readonly UsePeriod[] {
    return (params[LIST_OF[params.type]] ?? []).map(toUsePeriod);
  }

  protected finish(params: RequestedPeriodParams, change: PeriodsChange): boolean {
    const { type, workTimes = [], weekendTimes = [] } = params;
    // The computed key comes last and replaces one of the two lists. For "weekend", `workTimes`
    // goes back as it came and `weekendTimes` is the changed one.
    const lists = { workTimes, weekendTimes, [LIST_OF[type]]: change(this.getPeriods(params)).map(toDayPeriod) };
    this.emitCallbackListener('refreshCallback', lists);
    return true;
  }
}
