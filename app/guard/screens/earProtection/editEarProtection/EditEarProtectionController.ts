/*
 * Edits, adds or deletes one ear protection period of a client. The pickers change a private copy
 * through change, which also updates the view, and nothing reaches the server before saving.
 * Saving and deleting both go through write, which applies the change to the client's list and
 * posts that list as a whole. After success the page before is told to refresh and this one
 * closes.
 */
import {
  CLIENT_TYPE,
  type ClientType,
  EarProtectionPeriod,
  findPeriodFault,
  keyOfPeriod,
  MODE,
  sortPeriods,
} from '@/domain/parentRules/EarProtectionPeriod';
import { BaseController, DApplication } from '@/framework';
import { EditedEntry } from '@/framework/loading/EditedEntry';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { UIKit } from '@/widgets/UIKit';
import { GuardApi } from '../../../api/GuardApi';
import { clientPeriods } from '../clientPeriods';
import {
  EditEarProtectionView,
  MODE_CHOICES,
  OPTION_TYPE,
  type OptionType,
  OUTDOOR_CHOICES,
} from './EditEarProtectionView';

interface EditParams {
  clientType?: ClientType;
  hasModeControl?: boolean;
  /** All periods of the client, as the page before shows them. */
  settings?: object[];
  /** The period to change; -1 adds one. */
  index?: number;
  isSupportMaxVolume?: boolean;
  refreshCallback?: (answer: { clientType: ClientType }) => void;
}

const HALF_AN_HOUR = 30;
/**
 * In seconds, like the times of a period: 30 * 60 = 1800.
 */
const SHORTEST = HALF_AN_HOUR * 60;
/**
 * The end of the day, 86400 seconds. A period that ends at midnight stores this and not 0, so that
 * its end stays greater than its start.
 */
const DAY = 24 * 3600;
const HIGHEST_VOLUME = 15;
const USUAL_VOLUME = 8;

/** One period of the day in which a client plays no louder than the parents allow. */
export class EditEarProtectionController extends BaseController<EditParams, EditEarProtectionView> {
  private clientType: ClientType = CLIENT_TYPE.DEVICE;
  private readonly periods = clientPeriods(this);
  /**
   * Remembers the period as it was opened, while period below holds the edited copy. Saving and
   * deleting use it to work on the right item of the list.
   */
  private entry = new EditedEntry<EarProtectionPeriod>(undefined, keyOfPeriod);
  private hasModeControl = false;
  private isSupportMaxVolume = false;
  private period = new EarProtectionPeriod();
  private isChanged = false;

  /**
   * The Record type demands a picker for every option, so a new row without one doesn't compile.
   */
  private readonly pickers: Record<OptionType, () => Promise<void>> = {
    [OPTION_TYPE.START_TIME]: () => this.pickStart(),
    [OPTION_TYPE.END_TIME]: () => this.pickEnd(),
    [OPTION_TYPE.DEF_VOL]: () => this.pickDefaultVolume(),
    [OPTION_TYPE.MAX_VOL]: () => this.pickMaxVolume(),
    [OPTION_TYPE.MODE]: () => this.pickMode(),
    [OPTION_TYPE.OUTDOOR_ENABLE]: () => this.pickOutdoor(),
  };

  override async controllerMount(params: EditParams): Promise<void> {
    const { clientType = CLIENT_TYPE.DEVICE, settings, index = -1, hasModeControl = false } = params;
    Object.assign(this, { clientType, hasModeControl });
    this.isSupportMaxVolume = params.isSupportMaxVolume ?? false;
    // An index of -1 finds nothing in the array, so opened is undefined and editing starts from an
    // empty period. A missing settings list with -1 ends the same way.
    this.entry = new EditedEntry(EarProtectionPeriod.entitysWithArray(settings)[index], keyOfPeriod);
    this.period = EarProtectionPeriod.copy(this.entry.opened ?? this.period);

    const page = await this.initPageView(EditEarProtectionView, {
      isNewSetting: index < 0,
      setting: this.period,
      hasModeControl,
      isSupportMaxVolume: this.isSupportMaxVolume,
    });
    page
      .on('setSetting', (type) => void this.pickers[type]())
      .on('saveSettings', () => void this.save())
      .on('showItemTip', (title, text) => UIKit.showSingleButtonConfirmDialog(this, title, text));
    this.periods.about(clientType);
  }

  override canLeave(): boolean | Promise<boolean> {
    // Once something was changed the question is asked, even if the old value has been chosen
    // again, because isChanged is never reset.
    return !this.isChanged || askToLeave(this);
  }

  /**
   * Replaces the period by a new copy instead of altering it, so the object the view already holds
   * doesn't change under it.
   */
  private change(fields: Partial<EarProtectionPeriod>): void {
    this.period = EarProtectionPeriod.copy(this.period, fields);
    this.isChanged = true;
    this.viewPage?.onChangedSetting(this.period);
  }

  // ---- Pickers ----

  private async pickStart(): Promise<void> {
    const { from = 0, to } = this.period;
    const start = await pickTimeOfDay(this, {
      title: '开始时间',
      minuteStep: HALF_AN_HOUR,
      value: from,
      // A text refuses the choice, false accepts it. With an end of 28800 (08:00), 27000 leaves
      // exactly 1800 and passes, 28800 leaves 0 and is too short, and 30600 lies after the end.
      // Without an end any start is accepted.
      refuse: (seconds) => {
        if (to === undefined) return false;
        return seconds > to ? '开始时间不能大于结束时间' : to - seconds < SHORTEST && '时间段不能小于30分钟';
      },
    });
    if (start !== undefined) this.change({ from: start });
  }

  private async pickEnd(): Promise<void> {
    const { from, to = 0 } = this.period;
    const end = await pickTimeOfDay(this, {
      title: '结束时间',
      minuteStep: HALF_AN_HOUR,
      value: to % DAY,
      // The picker gives midnight as 0, which counts as 86400 here. From 84600 (23:30) to midnight
      // is then 1800 seconds and long enough, where a plain 0 would lie before the start.
      refuse: (seconds) => {
        if (from === undefined) return false;
        const chosen = seconds || DAY;
        return from > chosen ? '结束时间不能小于开始时间' : chosen - from < SHORTEST && '时间段不能小于30分钟';
      },
    });
    if (end !== undefined) this.change({ to: end || DAY });
  }

  /** Some devices can't limit this client, and the page has no row for it. */
  private get hasNoLimit(): boolean {
    // True only when both hold: the device can't limit and the client has mode control. A client
    // without mode control keeps its limit on any device.
    return !this.isSupportMaxVolume && this.hasModeControl;
  }

  /** Only the server knows how loud a level is: with another level, what it has said goes. */
  private pickVolume(title: string, value = USUAL_VOLUME): Promise<number | undefined> {
    return pickNumber(this, { title, from: 1, to: HIGHEST_VOLUME, value });
  }

  private async pickDefaultVolume(): Promise<void> {
    const { defaultVolume: known, maxVolume } = this.period;
    const defaultVolume = await this.pickVolume('默认音量', known);
    if (!defaultVolume) return;
    // Where no limit can be set the comparison is skipped, since save puts in the highest volume
    // anyway. Choosing the known level again changes nothing and so keeps its decibel text.
    if (!this.hasNoLimit && maxVolume && maxVolume < defaultVolume) DApplication.showToast('默认音量不能高于最大音量');
    else if (defaultVolume !== known) this.change({ defaultVolume, defaultDecibel: 0 });
  }

  private async pickMaxVolume(): Promise<void> {
    const { defaultVolume = 0, maxVolume: known } = this.period;
    const maxVolume = await this.pickVolume('最大音量', known);
    if (!maxVolume) return;
    // Keeps the default within the maximum from the other side: with a default of 8, a maximum of
    // 7 is refused and 8 is accepted.
    if (defaultVolume > maxVolume) DApplication.showToast('最大音量不能低于默认音量');
    else if (maxVolume !== known) this.change({ maxVolume, maxDecibel: 0 });
  }

  private async pickMode(): Promise<void> {
    const value = this.period.mode ?? MODE.EAR_PROTECTION;
    const mode = await pickChoice(this, { title: '默认模式', choices: MODE_CHOICES, value });
    // Outdoor as the default mode requires that outdoor mode is allowed, so both are set together.
    // pickOutdoor doesn't open in that mode, which keeps the permission from being withdrawn.
    if (mode) this.change({ mode, ...(mode === MODE.OUTDOOR && { outHouseSwitch: true }) });
  }

  private async pickOutdoor(): Promise<void> {
    const { mode, outHouseSwitch } = this.period;
    if (mode === MODE.OUTDOOR) return;
    const choice = await pickChoice(this, {
      title: '户外模式',
      choices: OUTDOOR_CHOICES,
      value: Number(outHouseSwitch),
    });
    // The choice 0 means forbidden and is valid, so only undefined counts as leaving the picker.
    if (choice !== undefined) this.change({ outHouseSwitch: choice === 1 });
  }

  // ---- The whole list ----

  private findMissing({ from, to, defaultVolume, maxVolume, mode }: EarProtectionPeriod): string | false {
    // Times are compared with undefined because 0 is a valid start at midnight. Volumes begin at
    // 1, so there 0 also counts as missing.
    if (from === undefined) return '请选择开始时间';
    if (to === undefined) return '请选择结束时间';
    if (!defaultVolume) return '请选择默认音量';
    if (!maxVolume) return '请选择最大音量';
    return this.hasModeControl && !mode && '请选择默认模式';
  }

  private async save(): Promise<void> {
    // The settings that have no row on such a device are filled in before the check. Otherwise the
    // parent would be asked for a maximum volume or mode that the page doesn't offer.
    const period = EarProtectionPeriod.copy(
      this.period,
      this.hasNoLimit ? { maxVolume: HIGHEST_VOLUME, mode: MODE.EAR_PROTECTION, outHouseSwitch: true } : {},
    );
    const missing = this.findMissing(period);
    if (missing) DApplication.showToast(missing);
    else await this.write('保存成功', (periods) => this.entry.saveIn(periods, period, findPeriodFault));
  }

  override navRightButtonPress(): void {
    void this.remove();
  }

  private async remove(): Promise<void> {
    if (!(await confirm(this, '是否删除当前配置？', { enterTitle: '删除' }))) return;
    await this.write('删除成功', (periods) => this.entry.removeFrom(periods));
  }

  private async write(
    doneText: string,
    change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[],
  ): Promise<void> {
    const { clientType } = this;
    // Works on the list handed in by the loaded value, not on the settings the page was opened
    // with. The changed list is returned only after the post, so a failed request never yields it
    // as the new value.
    const write = async (periods: EarProtectionPeriod[]): Promise<EarProtectionPeriod[]> => {
      const changed = sortPeriods(change(periods));
      await GuardApi.postEarProtectUpdateClientSettings(clientType, changed);
      return changed;
    };
    const isWritten = await callOnce(this, () => this.periods.change(write));
    // When the entry no longer exists there is nothing left to edit, so the page closes even if
    // nothing was written. Any other failure leaves it open with the changes kept.
    if (this.entry.isGone) this.dissmissViewController();
    if (!isWritten) return;
    this.emitCallbackListener('refreshCallback', { clientType });
    DApplication.showToast(doneText);
    this.dissmissViewController();
  }
}
