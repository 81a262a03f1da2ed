/*
 * Connects the page of forbidden times with the family settings. Whatever the settings value loads
 * passes through show into timeCell and on to the view, and the view's events come back here as
 * changes. The switches and the lock are written through the settings value, while adding or
 * editing a period is handed to a page of the host, whose notification leads to a new read. A
 * tapped period is looked up again by its days and times before it is used, because the list may
 * have changed since it was drawn.
 */
import { type DisablePeriod, FamilySettings, type OnceLock } from '@/domain/parentRules/FamilySettings';
import { FamilySettingsValue } from '@/domain/parentRules/FamilySettingsValue';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import {
  BaseController,
  DApplication,
  DJumpManager,
  type Failure,
  type Loaded,
  type RefreshesOpener,
} from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { DisableTimeView, type TitledPeriod } from './DisableTimeView';

const NEW_PERIOD = -1;
const GONE = '该时间段已被修改或删除';
const HOURS = Array.from({ length: 24 }, (_, index) => ({ value: String(index + 1), label: `${index + 1}小时` }));

const withTitle = (period: DisablePeriod): TitledPeriod => ({
  ...period,
  title: EdifyUtil.handleDayArray(period.weekdays),
});

/**
 * Serves as the identity of a period. The enable flag is left out, so a period that was merely
 * switched on or off elsewhere is still found. The order of the weekdays counts.
 */
const timesOfWeek = ({ weekdays, start, end }: DisablePeriod): string => [...weekdays, start, end].join();

/** Where a period stands in a list that may be newer than the one shown. */
const findPlace = (weeks: readonly DisablePeriod[], shown: DisablePeriod): number =>
  weeks.findIndex((period) => timesOfWeek(period) === timesOfWeek(shown));

/** When the child can't use the device: periods of the week, and a lock from now on. */
export class DisableTimeController extends BaseController<RefreshesOpener, DisableTimeView> {
  /**
   * In the order of the rows shown, so the index that the view reports can be used here directly.
   */
  timeCell: TitledPeriod[] = [];

  private readonly familySettings = new FamilySettingsValue(this, (loaded) => this.show(loaded));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DisableTimeView);
    page
      .on('onRefresh', this.getParentsTime)
      .on('onRightButtonClick', () => void this.editPeriod())
      .on('onPressTime', (period) => void this.editPeriod(period))
      .on('onSwitchChange', (wasOn, index) => void this.onSwitchChange(wasOn, index))
      .on('onDisableDevice', (isOn) => this.onDisableDevice(isOn));
    // Listening and reading start once the view exists, because show skips a missing viewPage.
    this.endWithScreen(listenToHost('NOTIFY_DEVICE_SETTING_WEEKS', this.getParentsTime));
    this.getParentsTime();
  }

  readonly getParentsTime = (): void => this.familySettings.refresh();

  private show({ value, status }: Loaded<FamilySettings>): void {
    this.timeCell = (value?.weeks ?? []).map(withTitle);
    this.viewPage?.reloadData(this.timeCell, value?.onceLock);
    this.viewPage?.showStatus(status);
  }

  /**
   * The host's page stores all periods and then tells every page that shows them. The view offers it only once they
   * were read: a new period alone would take the place of the others.
   */
  private async editPeriod(shown?: TitledPeriod): Promise<void> {
    const weeks = (await this.familySettings.need())?.weeks.map(withTitle);
    if (!weeks) return;
    // Both a new period and a failed search give -1, so the next line also checks shown to tell
    // them apart.
    const index = shown ? findPlace(weeks, shown) : NEW_PERIOD;
    if (shown && index < 0) DApplication.showToast(GONE);
    else await DJumpManager.doJump({ code: 'DeviceSettingWeeks', params: { index, weeks } }, this);
  }

  async onSwitchChange(wasOn: boolean, shownIndex: number): Promise<void> {
    const shown = this.timeCell[shownIndex]!;
    // The callback searches the settings it is given, not timeCell. The whole list is sent, with
    // enable reversed for the one period that was found.
    const isWritten = await this.familySettings.change(async (settings) => {
      const changedIndex = findPlace(settings.weeks, shown);
      if (changedIndex < 0) throw { msg: GONE } satisfies Failure;
      const periods = settings.weeks.map(({ weekdays, start, end, enable }, index) => ({
        weekdays,
        start,
        end,
        enable: index === changedIndex ? !wasOn : enable,
      }));
      const { data } = await AccountApi.postDeviceSetting({ weeks: periods });
      // Without data in the answer the list just sent becomes the value; otherwise the server's
      // periods and lock replace the old ones.
      if (!data) return FamilySettings.copy(settings, { weeks: periods });
      const { weeks, onceLock } = FamilySettings.entityWithObject(data);
      return FamilySettings.copy(settings, { weeks, onceLock });
    });
    if (!isWritten) return;
    DApplication.showToast(wasOn ? '已关闭' : '已打开');
    this.emitCallbackListener('refreshCallback', {});
  }

  /** Without a value the user has tapped the card and may choose a new length. */
  onDisableDevice(isOn = true): void {
    if (!isOn) {
      void this.writeOnceLock({ enable: false });
      return;
    }
    // The picker returns hours as text and the lock is stored in minutes: '2' becomes a duration
    // of 120.
    UIKit.showNumberPicker(this, {
      data: [HOURS],
      initValue: ['1'],
      onOk: ([hours]) => void this.writeOnceLock({ duration: 60 * Number(hours), enable: true }),
    });
  }

  private async writeOnceLock(onceLock: Partial<OnceLock>): Promise<void> {
    if (await this.familySettings.update({ onceLock })) DApplication.showToast('修改成功');
  }
}
