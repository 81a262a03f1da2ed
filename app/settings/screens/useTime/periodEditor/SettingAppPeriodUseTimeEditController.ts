import type { AppSettingEntity, UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import type { VideoLimit } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { DayKind } from '../../../blocks/periods';
import { PeriodEditorController, type PeriodEditorParams } from './PeriodEditorController';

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
}

const SOME_PERIODS = 3;
const SOME_PERIODS_OF_SETTING = 2;

/** The periods of an app, of videos, or of what the child asks for. */
export class SettingAppPeriodUseTimeEditController extends PeriodEditorController<AppPeriodParams> {
  protected getPeriods({ type, useTime }: AppPeriodParams): readonly UsePeriod[] {
    return useTime?.[type] ?? [];
  }

  protected async finish(params: AppPeriodParams, periods: UsePeriod[]): Promise<boolean> {
    const { type, isApply, entranceId, entrancePackName, optionId } = params;
    const useTime = { workday: [], weekend: [], ...params.useTime, [type]: periods };
    if (isApply) {
      this.emitCallbackListener('refreshCallback', useTime);
      return true;
    }
    const isWritten = entranceId
      ? await this.callWithWait(() =>
          SettingApi.postSettingApksModify({ entranceId, entrancePackName, limitType: SOME_PERIODS, useTime }),
        )
      : optionId &&
        (await this.netUtils.setSettingIntoNet([{ id: optionId, value: { type: SOME_PERIODS_OF_SETTING, useTime } }]));
    if (isWritten) this.emitCallbackListener('refreshCallback', {});
    return !!isWritten;
  }
}
