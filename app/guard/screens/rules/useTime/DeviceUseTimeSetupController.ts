import { GuardRules } from '@/domain/parentRules/GuardRules';
import { type DayType, type UseSection, type UseSetting, useSettingOf } from '@/domain/parentRules/ParentGuardConfig';
import { BaseController } from '@/framework';
import { pickPeriod } from '@/widgets/pickers/pickPeriod';
import { GuardApi } from '../../../api/GuardApi';
import { changeDailyTime, changeTodaysTime } from '../../../rules/useTime';
import { DeviceUseTimeSetupView } from './DeviceUseTimeSetupView';
import { findSectionFault } from './findSectionFault';

const FIRST_SECTION: UseSection = [10 * 3600 + 2 * 60, 12.5 * 3600];

/** How long each day, or in which periods, the device may be used. */
export class DeviceUseTimeSetupController extends BaseController<{ type?: string }> {
  private page: DeviceUseTimeSetupView | undefined;
  private readonly rules = new GuardRules(this, (loaded) => this.page?.reloadData(loaded));

  override async controllerMount({ type }: { type?: string }): Promise<void> {
    const page = await this.initPageView(DeviceUseTimeSetupView, { isDuration: type === 'useTime' });
    this.page = page;
    page
      .on('onPressPeriodSwitch', (dayType, change) => void this.change(dayType, change))
      .on('onPressChangeTime', (dayType, seconds) => void changeDailyTime(this, this.rules, dayType, seconds))
      .on('onPressTemporaryModifyUseTime', (seconds) => void changeTodaysTime(this, this.rules, seconds))
      .on('onPressAddUsePeriod', (dayType) => void this.editSection(dayType))
      .on('onPressChangeTimePeriod', (dayType, index) => void this.editSection(dayType, index))
      .on('onPressDeleteTimePeriod', (dayType, indexes) => void this.deleteSections(dayType, indexes))
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  /** While periods are chosen, the bar's button only ends that. */
  override navLeftButtonPress(): void {
    if (this.page?.state.isEditing) this.page.endEditing();
    else super.navLeftButtonPress();
  }

  override navRightButtonPress(): void {
    this.page?.editOrSelectAll();
  }

  private async change(dayType: DayType, change: Partial<UseSetting>): Promise<void> {
    if (await this.rules.change(() => GuardApi.postParentGuardUserSeting(change, dayType))) this.page?.endEditing();
  }

  private sectionsOf(dayType: DayType): UseSection[] {
    return this.rules.value ? useSettingOf(this.rules.value, dayType).useSections : [];
  }

  /** Changes a period; without an index it adds one. */
  private async editSection(dayType: DayType, index?: number): Promise<void> {
    if (!(await this.rules.checkChangeable())) return;
    const sections = this.sectionsOf(dayType);
    const others = sections.filter((_, place) => place !== index);
    const section = await pickPeriod(this, {
      value: (index === undefined ? undefined : sections[index]) ?? FIRST_SECTION,
      refuse: ([start, end]) => findSectionFault([start, end], others),
    });
    if (!section) return;
    const useSections = [...sections];
    useSections[index ?? sections.length] = [...section];
    await this.change(dayType, { useSections });
  }

  private async deleteSections(dayType: DayType, indexes: readonly number[]): Promise<void> {
    await this.change(dayType, {
      useSections: this.sectionsOf(dayType).filter((_, index) => !indexes.includes(index)),
    });
  }
}
