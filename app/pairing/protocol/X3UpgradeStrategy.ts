/*
 * Upgrades a device over Bluetooth. Once connected, it fetches the firmware package and asks the
 * device for its state; the answer brings the installed version, which decides whether the package
 * is offered. After the offer, UpgradeProgress takes over the packets and the timing, working on
 * the same steps as the connection.
 */
import { BleBridge } from '@/domain/bluetooth/BleBridge';
import { Consts, failureText, Utils } from '@/framework';
import type { BlePacket } from '@/framework/host/HostModules';
import { ConfigApi, type FirmwarePackage } from '../api/ConfigApi';
import { BleDeviceStrategy } from './BleDeviceStrategy';
import { BlePairingStep } from './BlePairingStep';
import type { DevicePacket } from './DevicePacket';
import { PairingStatus } from './PairingStatus';
import { UpgradeProgress } from './UpgradeProgress';

const { QueryUpgradeStatus, Upgrade, UpgradeInfo, SystemUpgradeState } = Consts.MQTT_CMD;

/** Upgrades an X3, which takes over Bluetooth the messages that other models get over the network. */
export class X3UpgradeStrategy extends BleDeviceStrategy {
  protected readonly failureStatus = PairingStatus.DEVICE_UPGRADE_FAIL;
  private readonly progress = new UpgradeProgress(this.controller, this.connectingSteps);
  private firmware: FirmwarePackage | undefined;
  private isOffered = false;

  override initPageView(): void {
    super.initPageView();
    this.progress.watchAppState();
  }

  override controllerUnmount(): void {
    this.progress.stop();
    super.controllerUnmount();
    void BleBridge.release();
  }

  protected async onConnected(): Promise<void> {
    // A new connection starts over, so its first UpgradeInfo is read as a version again.
    this.isOffered = false;
    this.updateStep(BlePairingStep.ID_SEND_UPGRADE, undefined, PairingStatus.DEVICE_UPGRADE);
    this.progress.startTimers();
    try {
      // Loaded before the query goes out, because the answer to it is compared with this package.
      this.firmware = (await ConfigApi.getX3FirewareVersion()).data;
    } catch (failure) {
      this.fail(failureText(failure));
      return;
    }
    await this.send({ cmd: QueryUpgradeStatus });
  }

  protected async onReceivePacket({ cmd, data, fields }: DevicePacket): Promise<void> {
    // The same command has two meanings: before the offer it reports the installed version, after
    // it that the device has accepted.
    if (cmd === UpgradeInfo && this.isOffered) this.progress.onUpgradeInfo();
    else if (cmd === UpgradeInfo) await this.offerFirmware(fields.ver);
    else if (cmd === SystemUpgradeState && this.isOffered) this.progress.onReport(data);
  }

  private async offerFirmware(installedVersion?: string): Promise<void> {
    const { url, md5, versionName } = this.firmware ?? {};
    // A package that is missing or has no url ends in the same status as a comparison that yields
    // nothing.
    if (!url || !Utils.compareVersion(installedVersion, versionName)) {
      this.controller.updatePairingStatus(PairingStatus.DEVICE_UPGRADE_IS_NEWER);
      return;
    }
    // Set before the sending, so that a reply that arrives while sendData is still pending counts
    // as the answer to the offer.
    this.isOffered = true;
    await this.send({ cmd: Upgrade, data: JSON.stringify({ url, md5, ver: versionName }) });
  }

  private async send(packet: BlePacket): Promise<void> {
    if (this.isClosed) return;
    try {
      await BleBridge.sendData(packet);
    } catch {
      // When the connection is already gone, the failed sending is not reported as a failure of
      // its own.
      if (!this.isConnected) return;
      this.updateStep(BlePairingStep.ID_SEND_UPGRADE, BlePairingStep.STATUS_FAIL, this.failureStatus);
    }
  }
}
