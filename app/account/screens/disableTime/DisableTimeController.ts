import { EdifyUtil } from '@/edify/EdifyUtil';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import { FamilySettings, type OnceLock } from '../../records/FamilySettings';
import { DisableTimeView, type TitledPeriod } from './DisableTimeView';

const NEW_PERIOD = -1;
const HOURS = Array.from({ length: 24 }, (_, index) => ({ value: String(index + 1), label: `${index + 1}小时` }));

/** When the child can't use the device: periods of the week, and a lock from now on. */
export class DisableTimeController extends BaseController {
  timeCell: TitledPeriod[] = [];

  private page: DisableTimeView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DisableTimeView);
    this.page = page;
    page
      .on('onRefresh', this.getParentsTime)
      .on('onRightButtonClick', () => this.editPeriod(NEW_PERIOD))
      .on('onPressTime', (_period, index) => this.editPeriod(index))
      .on('onSwitchChange', (wasOn, index) => void this.onSwitchChange(wasOn, index))
      .on('onDisableDevice', (isOn) => this.onDisableDevice(isOn));
    this.endWithScreen(listenToHost('NOTIFY_DEVICE_SETTING_WEEKS', this.getParentsTime));
    this.getParentsTime();
  }

  readonly getParentsTime = (): void => void this.load();

  private async load(): Promise<void> {
    const isLoaded = await this.calls.run(async () => this.take((await AccountApi.getFamilyParentsTime()).data));
    if (!isLoaded) this.page?.showFailure();
  }

  private take(record: object | null): void {
    const { weeks, onceLock } = FamilySettings.entityWithObject(record);
    this.timeCell = weeks.map((period) => ({ ...period, title: EdifyUtil.handleDayArray(period.weekdays) }));
    this.page?.reloadData(this.timeCell, onceLock);
  }

  /** The host's page stores the periods itself and then tells every page that shows them. */
  private editPeriod(index: number): void {
    void DJumpManager.doJump({ code: 'DeviceSettingWeeks', params: { index, weeks: this.timeCell } }, this);
  }

  async onSwitchChange(wasOn: boolean, changedIndex: number): Promise<void> {
    await this.calls.runWithWait(async () => {
      const weeks = this.timeCell.map(({ weekdays, start, end, enable }, index) => ({
        weekdays,
        start,
        end,
        enable: index === changedIndex ? !wasOn : enable,
      }));
      this.take((await AccountApi.postDeviceSetting({ weeks })).data);
      DApplication.showToast(wasOn ? '已关闭' : '已打开');
      this.emitCallbackListener('refreshCallback', {});
    });
  }

  /** Without a value the user has tapped the card and may choose a new length. */
  onDisableDevice(isOn = true): void {
    if (!isOn) {
      void this.writeOnceLock({ enable: false });
      return;
    }
    UIKit.showNumberPicker(this, {
      data: [HOURS],
      initValue: ['1'],
      onOk: ([hours]) => void this.writeOnceLock({ duration: 60 * Number(hours), enable: true }),
    });
  }

  private async writeOnceLock(onceLock: Partial<OnceLock>): Promise<void> {
    await this.calls.runWithWait(async () => {
      this.take((await AccountApi.updateFamily({ onceLock })).data);
      DApplication.showToast('修改成功');
    });
  }
}
