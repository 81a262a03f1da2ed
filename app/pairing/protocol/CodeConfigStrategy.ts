/*
 * Runs a binding that needs only a typed code, with a single step as its progress display. A
 * submitted code first leads to another page, whose callback starts the request; the outcome is
 * written to the step and then passed to the controller as a status. The page's rows are drawn
 * from that same step.
 */
import { ConfigAction } from '@/domain/bluetooth/ConfigAction';
import { DJumpManager, failureText } from '@/framework';
import { BaseConfigStrategy } from './BaseConfigStrategy';
import type { BlePairingInfo } from './BlePairingInfo';
import { BlePairingStep } from './BlePairingStep';
import { PairingStatus } from './PairingStatus';
import { PairingStepLog } from './PairingStepLog';

/**
 * While the code is still being typed (CODE_INPUT) the step gets no row, although it already
 * exists in the running state.
 */
const WITH_STEP: readonly PairingStatus[] = [
  PairingStatus.DEVICE_PAIRING,
  PairingStatus.DEVICE_PAIRED_SUCCESS,
  PairingStatus.DEVICE_PAIRED_FAIL,
];

/** Binds a device with the code that it shows. */
export class CodeConfigStrategy extends BaseConfigStrategy {
  /**
   * One object serves the whole run and is updated in place, so each redraw shows its latest
   * status and lines.
   */
  private readonly step = new BlePairingStep(BlePairingStep.ID_BIND_DEVICE, BlePairingStep.STATUS_RUNNING);

  initPageView(): void {
    const { page } = this.controller;
    page.on('onPressVerifyCode', (code) => void this.onPressVerifyCode(code));
    page.on('repairing', () => this.controller.dissmissViewController());
  }

  initPage(): void {
    this.controller.updatePairingStatus(PairingStatus.CODE_INPUT);
  }

  onUpdatePairingStatus(status: PairingStatus, rows: BlePairingInfo[]): void {
    if (WITH_STEP.includes(status)) rows.push(this.step.convertStepToInfo());
  }

  /** The user first says whether the device comes in addition or takes the place of another. */
  private async onPressVerifyCode(code: string): Promise<void> {
    // The request starts only once this callback is called, not when the jump resolves. A missing
    // choice or a null babyId becomes undefined, while an id of 0 would be kept.
    const refreshCallback = (choice?: { babyId?: number | null }) =>
      void this.bindDevice(code, choice?.babyId ?? undefined);
    await DJumpManager.doJump(
      { code: 'AccountFamilyInherit', params: { action: ConfigAction.CODE, refreshCallback } },
      this.controller,
    );
  }

  private async bindDevice(code: string, babyId?: number): Promise<void> {
    this.updateStepStatus(BlePairingStep.STATUS_RUNNING, PairingStatus.DEVICE_PAIRING);
    try {
      await this.controller.postBindDevice({ code, babyId });
    } catch (failure) {
      // A rejected request ends here as a failed step with its reason beneath; the return keeps
      // the success update from following.
      this.updateStepStatus(BlePairingStep.STATUS_FAIL, PairingStatus.DEVICE_PAIRED_FAIL, failureText(failure));
      return;
    }
    this.updateStepStatus(BlePairingStep.STATUS_SUCCESS, PairingStatus.DEVICE_PAIRED_SUCCESS);
  }

  /**
   * The step changes before the controller is told, so that rows drawn for the new status already
   * carry it. An empty errorText adds no line.
   */
  private updateStepStatus(stepStatus: number, screenStatus: PairingStatus, errorText?: string): void {
    this.step.status = stepStatus;
    if (errorText) this.step.appendLog(PairingStepLog.fromText(errorText, PairingStepLog.STATUS_FAIL));
    this.controller.updatePairingStatus(screenStatus);
  }
}
