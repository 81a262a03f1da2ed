import { AppSettingEntity, type UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import type { VideoLimit } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { appSettings } from '../../../blocks/AppRecord';
import type { DayKind } from '../../../blocks/periods';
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
}

const SOME_PERIODS = 3;
const SOME_PERIODS_OF_SETTING = 2;

/** The periods of an app, of videos, or of what the child asks for. */
export class SettingAppPeriodUseTimeEditController extends PeriodEditorController<AppPeriodParams> {
  protected getPeriods({ type, useTime }: AppPeriodParams): readonly UsePeriod[] {
    return useTime?.[type] ?? [];
  }

  protected async finish(params: AppPeriodParams, change: PeriodsChange): Promise<void> {
    const { type, isApply, entranceId, optionId } = params;
    const edit = (useTime: AppPeriodParams['useTime'] = {}) => ({
      workday: [],
      weekend: [],
      ...useTime,
      [type]: change(useTime[type] ?? []),
    });
    if (isApply) {
      this.emitCallbackListener('refreshCallback', edit(params.useTime));
      return;
    }
    if (entranceId) await this.writeApp({ ...params, entranceId }, edit);
    else if (optionId) {
      const stored = SettingValueEntity.find(await this.netUtils.readSettings([optionId]), optionId)?.value;
      const value = { type: SOME_PERIODS_OF_SETTING, useTime: edit(stored?.useTime) };
      await this.netUtils.writeSettings([{ id: optionId, value }]);
    }
    this.emitCallbackListener('refreshCallback', {});
  }

  private async writeApp(
    { entranceId, entrancePackName }: AppPeriodParams & { entranceId: string },
    edit: (useTime: AppSettingEntity['useTime']) => Required<AppSettingEntity['useTime']>,
  ): Promise<void> {
    const { data } = await SettingApi.getAppSettingProfile({ entranceId });
    const useTime = edit(AppSettingEntity.entityWithObject(data).useTime);
    const changes = { limitType: SOME_PERIODS, useTime };
    await this.inItsName(() => SettingApi.postSettingApksModify({ entranceId, entrancePackName, ...changes }));
    appSettings.adjust((app) => (app.entranceId === entranceId ? AppSettingEntity.copy(app, changes) : app));
  }
}
