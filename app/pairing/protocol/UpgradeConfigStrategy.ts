import { Consts, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { getJSON } from '@/framework/utils/records';
import { BaseConfigStrategy } from './BaseConfigStrategy';
import type { BlePairingInfo } from './BlePairingInfo';
import { BlePairingStep } from './BlePairingStep';
import { PairingStatus } from './PairingStatus';
import { PairingSteps } from './PairingSteps';
import { UpgradeProgress } from './UpgradeProgress';
import type { UpgradeReport } from './upgradeStates';

interface UpgradeOffer {
  url: string;
  version: string;
  md5: string;
}

/** Upgrades the current device, which is online. */
export class UpgradeConfigStrategy extends BaseConfigStrategy {
  private readonly steps = new PairingSteps();
  private readonly progress = new UpgradeProgress(this.controller, this.steps);

  initPageView(): void {
    this.controller.page.on('onUpgradeSuccess', () => VLKNativePlugin.restartApp(false));
    this.controller.registerMqttReceiver();
    this.progress.watchAppState();
  }

  async initPage(): Promise<void> {
    this.steps.update(BlePairingStep.ID_CONNECTING, BlePairingStep.STATUS_SUCCESS);
    this.controller.updatePairingStatus(PairingStatus.DEVICE_UPGRADE);
    const { ext } = this.controller.args;
    if (!ext) {
      DApplication.showToast('暂无升级信息');
      return;
    }
    this.steps.update(BlePairingStep.ID_SEND_UPGRADE);
    this.controller.updatePairingStatus();
    const offer = getJSON<UpgradeOffer>(ext);
    if (!offer) return;
    const { url, md5, version } = offer;
    await this.controller.sendMqtt({ cmd: Consts.MQTT_CMD.Upgrade, data: { url, md5, ver: version } });
  }

  onUpdatePairingStatus(_status: PairingStatus, rows: BlePairingInfo[]): void {
    rows.push(...this.steps.toRows());
  }

  override onReceiveMqttMessage({ cmd, data }: MqttMessage): void {
    if (cmd === Consts.MQTT_CMD.UpgradeInfo) this.progress.onUpgradeInfo();
    // Unlike other messages, this one carries its record as text.
    if (cmd !== Consts.MQTT_CMD.SystemUpgradeState || typeof (data as unknown) !== 'string') return;
    const report = getJSON<UpgradeReport>(data as unknown as string);
    if (report) this.progress.onReport(report);
  }

  override controllerUnmount(): void {
    this.progress.stop();
  }
}
