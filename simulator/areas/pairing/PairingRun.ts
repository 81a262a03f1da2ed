/*
 * Runs a pairing strategy without a screen, standing in for the page's controller. The constructor
 * creates the strategy and starts it; from then on the strategy calls back into the run, which
 * records statuses and notices and keeps the current rows. Tests read these through the getters
 * and act through choose. Device messages reach the strategy only once registerMqttReceiver has
 * been called.
 */
import { inNameOf } from '@/framework/http/inNameOf';
import type { MqttCommand } from '@/framework/mqtt/MqttCommand';
import { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { type Emitter, EmitterMixin } from '@/framework/screen/EmitterMixin';
import { bindDevice } from '@/pairing/api/bindDevice';
import type {
  BaseConfigStrategy,
  DeviceBinding,
  PairingArgs,
  PairingController,
  PairingEvents,
} from '@/pairing/protocol/BaseConfigStrategy';
import { BLE_ACTIONS } from '@/pairing/protocol/BleAction';
import { BleConfigStrategy } from '@/pairing/protocol/BleConfigStrategy';
import { BlePairingInfo } from '@/pairing/protocol/BlePairingInfo';
import { PairingStatus } from '@/pairing/protocol/PairingStatus';
import { UpgradeConfigStrategy } from '@/pairing/protocol/UpgradeConfigStrategy';
import type { Simulator } from '../../createSimulator';

/**
 * An action with an entry in BLE_ACTIONS is paired over Bluetooth; one without is treated as an
 * upgrade.
 */
function createUsualStrategy(controller: PairingController): BaseConfigStrategy {
  const bleAction = BLE_ACTIONS[controller.args.action];
  return bleAction ? new BleConfigStrategy(controller, bleAction) : new UpgradeConfigStrategy(controller);
}

/** A run without a page: what the page would show, and what it would hand to its opener. */
export class PairingRun {
  readonly statuses: number[] = [];
  readonly notices: unknown[] = [];
  readonly page = EmitterMixin.mixin({}) as Emitter<PairingEvents>;
  readonly jumpBack = jest.fn();
  readonly dissmissViewController = jest.fn();
  readonly removeModalTaggle = jest.fn();
  readonly inItsName = <Result>(work: () => Result): Result => inNameOf({}, work);
  /**
   * A mock that still calls the real bindDevice, so calls can be inspected while the binding takes
   * place.
   */
  readonly postBindDevice = jest.fn((binding: DeviceBinding) => bindDevice(this, binding));
  readonly strategy: BaseConfigStrategy;
  currentStatus: number = PairingStatus.NONE;
  rows: BlePairingInfo[] = [];

  constructor(
    readonly simulator: Simulator,
    readonly args: PairingArgs,
    createStrategy = createUsualStrategy,
  ) {
    // The other fields are already set when the constructor's body starts, so the strategy can use
    // the run from its first call. The page view is prepared before initPage, whose promise isn't
    // awaited: the constructor returns while it may still be at work.
    this.strategy = createStrategy(this as unknown as PairingController);
    this.strategy.initPageView();
    void this.strategy.initPage();
  }

  updatePairingStatus(status = this.currentStatus): void {
    // Only a change is recorded, so a call without a status, or with the same one, just builds the
    // rows anew.
    if (status !== this.currentStatus) this.statuses.push(status);
    this.currentStatus = status;
    // The strategy fills a fresh array, so rows from the previous status don't linger.
    this.rows = [];
    this.strategy.onUpdatePairingStatus(status as PairingStatus, this.rows);
  }

  emitCallbackListener(name: string, notice: unknown): void {
    this.notices.push([name, notice]);
  }

  registerMqttReceiver(): void {
    this.simulator.events.addListener('deviceMessage', (event) =>
      this.strategy.onReceiveMqttMessage(MqttMessage.fromJson((event as { mqtt: string }).mqtt)),
    );
  }

  async sendMqtt({ cmd, data = {} }: MqttCommand): Promise<void> {
    await this.simulator.device.receive({ messageId: '1', cmd, data: data as Record<string, unknown>, reply: false });
  }

  /**
   * Each title is followed by those of its children, one level deep, in the order of the rows.
   */
  get lines(): string[] {
    return this.rows.flatMap(({ title, children = [] }) => [title, ...children.map((line) => line.title)]);
  }

  /**
   * Recognises an error by its title's colour alone, in rows and in their children.
   */
  get errors(): string[] {
    return this.rows
      .flatMap((row) => [row, ...(row.children ?? [])])
      .filter(({ titleColor }) => titleColor === BlePairingInfo.TITLE_COLOR_ERROR)
      .map(({ title }) => title);
  }

  get isRunning(): boolean {
    return this.rows.some(({ iconStyle }) => iconStyle === BlePairingInfo.ICON_STYLE_RUNNING);
  }

  /**
   * Presses the first row, so there must be one by then.
   */
  choose(): void {
    this.page.emit('onPressInfoItem', this.rows[0]!, 0);
  }
}
