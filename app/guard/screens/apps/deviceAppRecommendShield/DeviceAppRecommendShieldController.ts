import type { ExtraSetting } from '@/domain/deviceApps/DeviceApp';
import { GuardRules } from '@/domain/parentRules/GuardRules';
import { BaseController, LoadedValue } from '@/framework';
import { getJSON } from '@/framework/utils/records';
import { modifyApp } from '../modifyApp';
import { DeviceAppRecommendShieldView } from './DeviceAppRecommendShieldView';

interface ShieldParams {
  packName: string;
  /** One setting with its options. */
  extraSettingList?: ExtraSetting | string;
  unlockPwd?: string;
}

const NO_SETTING: ExtraSetting = { type: '' };

/** Switches the options of one setting of an app. */
export class DeviceAppRecommendShieldController extends BaseController<ShieldParams> {
  private page: DeviceAppRecommendShieldView | undefined;
  private readonly rules = new GuardRules(this);
  /** The server only knows it as a part of the app: it starts as the page before has it. */
  private readonly setting = new LoadedValue<ExtraSetting>(this, {
    load: async () => getJSON<ExtraSetting>(this.getParams().extraSettingList) ?? NO_SETTING,
    show: ({ value }) => value && this.page?.reloadData(value),
  });

  override async controllerMount({ unlockPwd = '' }: ShieldParams): Promise<void> {
    this.rules.knownPassword = unlockPwd;
    const page = await this.initPageView(DeviceAppRecommendShieldView);
    this.page = page;
    page.on('onSwitchOption', (index) => void this.switchOption(index));
    this.setting.load();
  }

  /** Each change starts from what the server has taken last, so that two quick ones both count. */
  private async switchOption(index: number): Promise<void> {
    if (!(await this.rules.checkChangeable())) return;
    const isWritten = await this.setting.change(async (setting) => {
      const options = setting.options?.map((option, place) =>
        place === index ? { ...option, chosen: !option.chosen } : option,
      );
      const extraSetting = { ...setting, options };
      await modifyApp({ packName: this.getParams().packName, extraSetting });
      return extraSetting;
    });
    if (isWritten) this.emitCallbackListener('refreshCallback', {});
  }
}
