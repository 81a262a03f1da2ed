/*
 * Reads the power mode from the device itself and switches it on request. load() ends in one of
 * three page states, offline, failed or ready, and showMode keeps the controller's mode and the
 * page in step.
 */
import { BaseController, Consts } from '@/framework';
import { askDevice, callDevice } from '@/widgets/flows/askDevice';
import { callOnce } from '@/widgets/flows/callOnce';
import { OnlineDevice } from '../../../rules/OnlineDevice';
import { GuardBatteryManagerView } from './GuardBatteryManagerView';
import { POWER_MODES, PowerMode, type PowerModeItem } from './powerModes';

const { GetPowerMode, SwitchPowerMode } = Consts.MQTT_CMD;

/** How the device saves its battery. */
export class GuardBatteryManagerController extends BaseController<object, GuardBatteryManagerView> {
  private mode: number = PowerMode.NONE;
  private readonly device = new OnlineDevice(this, () => void this.load());

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(GuardBatteryManagerView);
    page.on('onItemPress', (item) => void this.switchTo(item)).on('onReloadPress', () => void this.load());
    // The device may have switched without its answer arriving, so the mode is read again;
    // mountTime of 0 holds this back.
    this.on('doubt', () => this.mountTime !== 0 && void this.load());
    await this.load();
  }

  private async load(): Promise<void> {
    if (!(await this.device.isOnline())) {
      this.viewPage?.reloadData({ status: 'offline' });
      return;
    }
    const reply = await askDevice(this, { cmd: GetPowerMode });
    // A missing ext has to become NaN, which matches no mode; Number(null) would be 0 and pass for
    // the normal one.
    const mode = POWER_MODES.find((item) => item.mode === Number(reply?.ext ?? Number.NaN))?.mode;
    if (mode !== undefined) this.showMode(mode);
    // Beside a mode that this app doesn't know nothing can be chosen.
    else this.viewPage?.reloadData({ status: 'failed' });
  }

  private showMode(mode: number): void {
    this.mode = mode;
    this.viewPage?.reloadData({ status: 'ready', mode });
  }

  private async switchTo({ mode, checkValue }: PowerModeItem): Promise<void> {
    // Pressing the current mode sends nothing.
    if (mode === this.mode) return;
    const command = { cmd: SwitchPowerMode, data: checkValue };
    // The new mode is shown only once the call has succeeded, so a refused one is never marked.
    if (await callOnce(this, () => callDevice(this, command))) this.showMode(mode);
  }
}
