import { GuardRules } from '@/domain/parentRules/GuardRules';
import type { EyeProtectSetting } from '@/domain/parentRules/ParentGuardConfig';
import { BaseController } from '@/framework';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { GuardApi } from '../../../api/GuardApi';
import { type EyeRulesView, USUAL_DURATIONS } from './EyeRulesView';

const MINUTE = 60;
const LONGEST = 45;

/** The choices of a duration, in minutes. */
const DURATIONS = {
  onceUseDuration: { title: '单次使用时长', from: 15 },
  onceRestDuration: { title: '单次休息时长', from: 5 },
} as const;

/** What the pages about the child's eyes have in common. */
export abstract class EyeRulesController extends BaseController<object, EyeRulesView> {
  protected readonly rules = new GuardRules(this, ({ value, status }) =>
    this.viewPage?.reloadData({ ...value?.eyeProtectSetting, status }),
  );

  protected abstract createPage(): Promise<EyeRulesView>;

  override async controllerMount(): Promise<void> {
    const page = await this.createPage();
    page
      .on('onSwitch', (change) => void this.onSwitch(change))
      .on('onPressUseTime', () => void this.onPressItem('onceUseDuration'))
      .on('onPressRestTime', () => void this.onPressItem('onceRestDuration'))
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  async onSwitch(change: EyeProtectSetting): Promise<void> {
    if (await this.rules.change(() => GuardApi.posteyeProtectSetting(change))) return;
    // The slider stands where it was left: it goes back to what holds.
    this.viewPage?.reloadData({ colorValue: this.rules.value?.eyeProtectSetting.colorValue ?? 0 });
  }

  async onPressItem(name: keyof typeof DURATIONS): Promise<void> {
    if (!(await this.rules.checkChangeable())) return;
    const { [name]: seconds = USUAL_DURATIONS[name] } = this.rules.value?.eyeProtectSetting ?? {};
    const minutes = await pickNumber(this, { ...DURATIONS[name], to: LONGEST, unit: '分钟', value: seconds / MINUTE });
    if (minutes !== undefined) await this.onSwitch({ [name]: minutes * MINUTE });
  }
}
