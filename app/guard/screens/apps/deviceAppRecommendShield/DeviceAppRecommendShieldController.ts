/*
 * Shows the options of one setting of an app and writes each switch to the server. The opener's
 * copy of the setting fills the page first, then a read of the app's details replaces it. Both
 * reads and writes go through one LoadedValue, whose value is what the next switch starts from.
 */
import { DeviceAppDetail, type ExtraSetting } from '@/domain/deviceApps/DeviceApp';
import { GuardRules } from '@/domain/parentRules/GuardRules';
import { BaseController, LoadedValue, type RefreshesOpener } from '@/framework';
import { GuardApi } from '../../../api/GuardApi';
import { modifyApp } from '../modifyApp';
import { DeviceAppRecommendShieldView } from './DeviceAppRecommendShieldView';

interface ShieldParams extends RefreshesOpener {
  packName: string;
  /** One setting with its options. */
  extraSettingList?: ExtraSetting;
  unlockPwd?: string;
}

const NO_SETTING: ExtraSetting = { type: '' };

/** Switches the options of one setting of an app. */
export class DeviceAppRecommendShieldController extends BaseController<ShieldParams, DeviceAppRecommendShieldView> {
  private readonly rules = new GuardRules(this);
  private readonly setting: LoadedValue<ExtraSetting> = new LoadedValue<ExtraSetting>(this, {
    load: () => this.read(),
    show: ({ value }) => value && this.viewPage?.reloadData(value),
  });

  override async controllerMount({ unlockPwd = '' }: ShieldParams): Promise<void> {
    // The password that the opener passes is handed to the rules before a switch can ask them.
    this.rules.knownPassword = unlockPwd;
    const page = await this.initPageView(DeviceAppRecommendShieldView);
    page.on('onSwitchOption', (index) => void this.switchOption(index));
    // The given setting is taken before the refresh, so read() has a value to fall back on.
    this.setting.take(this.given);
    this.setting.refresh();
  }

  /** As the page before has shown it. */
  private get given(): ExtraSetting {
    return this.getParams().extraSettingList ?? NO_SETTING;
  }

  /** The server knows it as a part of the app. */
  private async read(): Promise<ExtraSetting> {
    const { data } = await GuardApi.getApkSettingDetail(this.getParams().packName);
    const { type, name } = this.given;
    const { extraSettingList } = DeviceAppDetail.entityWithObject(data);
    // Type and name together identify the setting; if the server's list lacks it, the value held
    // so far stays.
    const found = extraSettingList.find((setting) => setting.type === type && setting.name === name);
    return found ?? this.setting.value ?? this.given;
  }

  /** Each change starts from what the server has taken last, so that two quick ones both count. */
  private async switchOption(index: number): Promise<void> {
    // The wanted state is fixed at the tap, before the wait for the rules. The option is
    // remembered by name, because the index may point elsewhere once the server's list has come.
    const { name, chosen = false } = this.setting.value?.options?.[index] ?? {};
    if (!(await this.rules.checkChangeable())) return;
    const isWritten = await this.setting.change(async (setting) => {
      // Copies the options instead of changing them in place, so a failed write leaves the held
      // value untouched.
      const options = setting.options?.map((option) =>
        option.name === name ? { ...option, chosen: !chosen } : option,
      );
      const extraSetting = { ...setting, options };
      await modifyApp({ packName: this.getParams().packName, extraSetting });
      return extraSetting;
    });
    // The opener refreshes only after a write that was taken.
    if (isWritten) this.emitCallbackListener('refreshCallback', {});
  }
}
