/*
 * Runs a firmware upgrade over MQTT: the offer comes from the page arguments, has to pass
 * isOwnFirmware, and is then sent to the device as a command. UpgradeProgress follows the replies
 * from there on. Both write to one shared list of steps, which onUpdatePairingStatus turns into
 * rows.
 */
import { Consts, DApplication, failureText } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { getJSON } from '@/framework/utils/records';
import type { FirmwareFile } from '../api/ConfigApi';
import { BaseConfigStrategy } from './BaseConfigStrategy';
import type { BlePairingInfo } from './BlePairingInfo';
import { BlePairingStep } from './BlePairingStep';
import { isOwnFirmware } from './isOwnFirmware';
import { PairingStatus } from './PairingStatus';
import { PairingSteps } from './PairingSteps';
import { UpgradeProgress } from './UpgradeProgress';

interface UpgradeOffer extends FirmwareFile {
  version: string;
}

/** Upgrades the current device, which is online. */
export class UpgradeConfigStrategy extends BaseConfigStrategy {
  private readonly steps = new PairingSteps();
  /**
   * Must stay below steps: initialisers run from top to bottom, and this one hands over that same
   * list.
   */
  private readonly progress = new UpgradeProgress(this.controller, this.steps);
  private hasClosed = false;

  initPageView(): void {
    this.controller.page.on('onUpgradeSuccess', () => VLKNativePlugin.restartApp(false));
    this.controller.registerMqttReceiver();
    this.progress.watchAppState();
  }

  async initPage(): Promise<void> {
    this.steps.update(BlePairingStep.ID_CONNECTING, BlePairingStep.STATUS_SUCCESS);
    // The timers of UpgradeProgress run only in this status and once ID_SEND_UPGRADE exists, so
    // both are set before startTimers.
    this.controller.updatePairingStatus(PairingStatus.DEVICE_UPGRADE);
    const offer = await this.findOffer();
    if (!offer || this.hasClosed) return;
    this.steps.update(BlePairingStep.ID_SEND_UPGRADE);
    this.controller.updatePairingStatus();
    const { url, md5, version } = offer;
    await this.controller.sendMqtt({ cmd: Consts.MQTT_CMD.Upgrade, data: { url, md5, ver: version } });
    // The user may have left during the sending. stop has then already cleared the timers, and new
    // ones would outlive the page.
    if (!this.hasClosed) this.progress.startTimers();
  }

  /** Nothing after a toast has told why. */
  private async findOffer(): Promise<UpgradeOffer | undefined> {
    const offer = getJSON<UpgradeOffer>(this.controller.args.ext);
    try {
      if (offer && (await isOwnFirmware(offer))) return offer;
      DApplication.showToast('暂无升级信息');
    } catch (failure) {
      DApplication.showToast(failureText(failure));
    }
    // Only an offer that was there and did not pass, or could not be checked, ends as a failed
    // upgrade. Without a readable offer the toast is all that happens here.
    if (offer && !this.hasClosed) this.controller.updatePairingStatus(PairingStatus.DEVICE_UPGRADE_FAIL);
    return undefined;
  }

  onUpdatePairingStatus(_status: PairingStatus, rows: BlePairingInfo[]): void {
    rows.push(...this.steps.toRows());
  }

  override onReceiveMqttMessage({ cmd, body }: MqttMessage): void {
    if (cmd === Consts.MQTT_CMD.UpgradeInfo) this.progress.onUpgradeInfo();
    // Unlike other messages, this one carries its record as text.
    if (cmd === Consts.MQTT_CMD.SystemUpgradeState && typeof body === 'string') this.progress.onReport(body);
  }

  override controllerUnmount(): void {
    this.hasClosed = true;
    this.progress.stop();
  }
}
