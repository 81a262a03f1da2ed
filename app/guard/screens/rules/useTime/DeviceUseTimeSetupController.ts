import { GuardRules } from '@/domain/parentRules/GuardRules';
import {
  type DayType,
  type ParentGuardConfig,
  type UseSection,
  type UseSetting,
  useSettingOf,
} from '@/domain/parentRules/ParentGuardConfig';
import { BaseController, type Failure } from '@/framework';
import { removeEntry, replaceEntry } from '@/framework/loading/entries';
import { pickPeriod } from '@/widgets/pickers/pickPeriod';
import { GuardApi } from '../../../api/GuardApi';
import { changeDailyTime, changeTodaysTime } from '../../../rules/useTime';
import { DeviceUseTimeSetupView } from './DeviceUseTimeSetupView';
import { findSectionFault } from './findSectionFault';

const FIRST_SECTION: UseSection = [10 * 3600 + 2 * 60, 12.5 * 3600];

/** How long each day, or in which periods, the device may be used. */
export class DeviceUseTimeSetupController extends BaseController<{ type?: string }, DeviceUseTimeSetupView> {
  private isEditing = false;
  private readonly rules = new GuardRules(this, (loaded) => this.viewPage?.reloadData(loaded));

  override async controllerMount({ type }: { type?: string }): Promise<void> {
    const page = await this.initPageView(DeviceUseTimeSetupView, { isDuration: type === 'useTime' });
    page
      .on('onPressPeriodSwitch', (dayType, change) => void this.change(dayType, change))
      .on('onPressChangeTime', (dayType, seconds) => void changeDailyTime(this, this.rules, dayType, seconds))
      .on('onPressTemporaryModifyUseTime', (seconds) => void changeTodaysTime(this, this.rules, seconds))
      .on('onPressAddUsePeriod', (dayType) => void this.editSection(dayType))
      .on('onPressChangeTimePeriod', (dayType, index) => void this.editSection(dayType, index))
      .on('onPressDeleteTimePeriod', (dayType, indexes) => void this.deleteSections(dayType, indexes))
      .on('onEditing', (isEditing) => {
        this.isEditing = isEditing;
      })
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  /** While periods are chosen, the bar's button only ends that. */
  override navLeftButtonPress(): void {
    if (this.isEditing) this.viewPage?.endEditing();
    else super.navLeftButtonPress();
  }

  override navRightButtonPress(): void {
    this.viewPage?.editOrSelectAll();
  }

  private async change(dayType: DayType, change: Partial<UseSetting>): Promise<void> {
    if (await this.rules.change(() => GuardApi.postParentGuardUserSeting(change, dayType))) this.viewPage?.endEditing();
  }

  /** The server stores all periods of the day. */
  private async changeSections(dayType: DayType, change: (sections: UseSection[]) => UseSection[]): Promise<void> {
    const write = (rules: ParentGuardConfig) =>
      GuardApi.postParentGuardUserSeting({ useSections: change(useSettingOf(rules, dayType).useSections) }, dayType);
    if (await this.rules.change(write)) this.viewPage?.endEditing();
  }

  private sectionsOf(dayType: DayType): UseSection[] {
    return this.rules.value ? useSettingOf(this.rules.value, dayType).useSections : [];
  }

  /** Changes a period; without an index it adds one. */
  private async editSection(dayType: DayType, index = -1): Promise<void> {
    const known = this.sectionsOf(dayType)[index];
    if (!(await this.rules.checkChangeable())) return;
    const findFault = (section: UseSection, sections: UseSection[]) =>
      findSectionFault(section, known ? removeEntry(sections, known, String) : sections);
    const picked = await pickPeriod(this, {
      value: known ?? FIRST_SECTION,
      refuse: ([start, end]) => findFault([start, end], this.sectionsOf(dayType)),
    });
    if (!picked) return;
    const section: UseSection = [...picked];
    await this.changeSections(dayType, (sections) => {
      const msg = findFault(section, sections);
      if (msg) throw { msg } satisfies Failure;
      return replaceEntry(sections, known, section, String);
    });
  }

  private async deleteSections(dayType: DayType, indexes: readonly number[]): Promise<void> {
    const deleted = this.sectionsOf(dayType).filter((_, index) => indexes.includes(index));
    await this.changeSections(dayType, (sections) =>
      deleted.reduce((left, section) => removeEntry(left, section, String), sections),
    );
  }
}
