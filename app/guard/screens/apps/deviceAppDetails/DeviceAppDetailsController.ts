import {
  ApkSetting,
  DeviceAppDetail,
  type ExtraSetting,
  type LimitChoice,
  type LimitStatus,
} from '@/domain/deviceApps/DeviceApp';
import { GuardRules } from '@/domain/parentRules/GuardRules';
import { BaseController, DApplication, DJumpManager, LoadedValue, type RefreshesOpener } from '@/framework';
import { pickDuration } from '@/widgets/pickers/pickDuration';
import type { ApkChange } from '../../../api/appCalls';
import { GuardApi } from '../../../api/GuardApi';
import { modifyApp } from '../modifyApp';
import { DeviceAppDetailsView } from './DeviceAppDetailsView';

interface DetailsParams extends RefreshesOpener {
  /** The app as the list has it. */
  data: ApkSetting;
  unlockPwd?: string;
}

/** The app as it is after the server has taken the change. */
function withChange(app: DeviceAppDetail, { useLimit, durationLimit, extraSetting }: ApkChange): DeviceAppDetail {
  const choose = (choice: LimitChoice): LimitChoice => {
    const chosen = choice.status === useLimit;
    return { ...choice, chosen, ...(chosen && durationLimit && { durationLimit }) };
  };
  const replace = (setting: ExtraSetting): ExtraSetting =>
    setting.type === extraSetting?.type && setting.name === extraSetting.name ? extraSetting : setting;
  return DeviceAppDetail.copy(app, {
    useLimitOptions: useLimit ? app.useLimitOptions.map(choose) : app.useLimitOptions,
    extraSettingList: app.extraSettingList.map(replace),
  });
}

/** How long the child has used one app, and how much it may. */
export class DeviceAppDetailsController extends BaseController<DetailsParams, DeviceAppDetailsView> {
  private readonly rules = new GuardRules(this);
  private readonly details = new LoadedValue<DeviceAppDetail, string>(this, {
    load: async (packName) => DeviceAppDetail.entityWithObject((await GuardApi.getApkSettingDetail(packName)).data),
    show: ({ value: data, status }) => this.viewPage?.reloadData({ data, status }),
  });

  override async controllerMount({ data, unlockPwd = '' }: DetailsParams): Promise<void> {
    const { packName, durationLimit } = ApkSetting.entityWithObject<ApkSetting>(data);
    this.rules.knownPassword = unlockPwd;
    const page = await this.initPageView(DeviceAppDetailsView, { durationLimit });
    page
      .on('onPressItem', (status, seconds) => void this.limit(packName, status, seconds))
      .on(
        'onSwitchsingleOption',
        (setting) => void this.change({ packName, extraSetting: { ...setting, boolValue: !setting.boolValue } }),
      )
      .on('onSwitchmultiOption', (setting) => this.openOptions(packName, setting))
      .on('onPressToAplication', (jump) => void DJumpManager.doJump(jump, this))
      .on('onChangeTab', (_from, to) => this.reportTab(to))
      .on('onReloadPress', this.details.reload);
    this.details.load(packName);
  }

  private reportTab(index: number): void {
    this.mModuleCode = this.viewPage?.tabs[index]?.code ?? '';
    DApplication.trackTabShow(this.fromPage, this.pageName, this.mModuleCode, { traceId: this.traceId });
  }

  private async limit(packName: string, useLimit: LimitStatus, value = 0): Promise<void> {
    if (!(await this.rules.checkChangeable())) return;
    if (useLimit !== 'DURATION_LIMIT') return this.write({ packName, useLimit });
    const durationLimit = await pickDuration(this, { title: '每日使用时长', value, refuseZero: '使用时长不能为0' });
    if (durationLimit) await this.write({ packName, useLimit, durationLimit });
  }

  private async change(change: ApkChange): Promise<void> {
    if (await this.rules.checkChangeable()) await this.write(change);
  }

  private async write(change: ApkChange): Promise<void> {
    const isWritten = await this.details.write(
      () => modifyApp(change),
      (details) => withChange(details, change),
    );
    if (!isWritten) return;
    this.details.refresh();
    this.emitCallbackListener('refreshCallback', {});
  }

  private openOptions(packName: string, extraSettingList: ExtraSetting): void {
    const { unlockPwd } = this.getParams();
    const params = { packName, extraSettingList, unlockPwd, refreshCallback: this.details.refresh };
    this.openPage('DeviceAppRecommendShield', params);
  }
}
