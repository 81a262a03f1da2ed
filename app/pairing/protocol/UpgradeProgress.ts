import { AppState } from 'react-native';
import type { Subscription } from '@/framework/host';
import { readReport } from '@/framework/mqtt/MqttMessage';
import type { PairingController } from './BaseConfigStrategy';
import { BlePairingStep } from './BlePairingStep';
import { PairingStatus } from './PairingStatus';
import { PairingStepLog } from './PairingStepLog';
import type { PairingSteps } from './PairingSteps';
import { UPGRADE_STATES, UpgradeReport } from './upgradeStates';

const TIMEOUT_MS = 180_000;
const WEAK_NETWORK_MS = 160_000;

/** Follows a firmware upgrade by what the device reports, and by its silence. */
export class UpgradeProgress {
  private readonly upgradeLogs: PairingStepLog[] = [];
  private updateTimeout: ReturnType<typeof setTimeout> | undefined;
  private weakNetTimer: ReturnType<typeof setTimeout> | undefined;
  private isAppBackground = false;
  private appStateListener: Subscription | undefined;

  constructor(
    private readonly controller: Pick<PairingController, 'currentStatus' | 'updatePairingStatus'>,
    private readonly steps: PairingSteps,
  ) {}

  /** In the background the app hears nothing, so that silence there means nothing. */
  watchAppState(): void {
    this.appStateListener = AppState.addEventListener('change', (state) => {
      if (state === 'background') {
        this.isAppBackground = true;
        this.stopTimers();
      } else if (state === 'active') {
        this.isAppBackground = false;
        this.startTimers();
      }
    });
  }

  stop(): void {
    this.stopTimers();
    this.appStateListener?.remove();
  }

  /** The device has taken the offer. */
  onUpgradeInfo(): void {
    this.steps.update(BlePairingStep.ID_SEND_UPGRADE, BlePairingStep.STATUS_SUCCESS);
    const { currentStatus } = this.controller;
    if (currentStatus < PairingStatus.RESULT_STATUES) {
      this.updateStep(BlePairingStep.STATUS_RUNNING);
      this.startTimers();
    } else {
      const hasFailed = currentStatus >= PairingStatus.FAILURE_STATUES;
      this.updateStep(hasFailed ? BlePairingStep.STATUS_FAIL : BlePairingStep.STATUS_SUCCESS);
    }
    this.addLog();
  }

  /** What the device sends may be broken: then it has said nothing. */
  onReport(sent: unknown): void {
    const report = UpgradeReport.entityWithObject(readReport(sent));
    const state = UPGRADE_STATES[report.upgradeState];
    if (!state) return;
    this.addLog(state.describe(report), state.outcome === 'failure');
    if (state.outcome === 'running') {
      this.startTimers();
      return;
    }
    this.stopTimers();
    if (state.outcome === 'failure') this.fail();
    else this.updateStep(BlePairingStep.STATUS_SUCCESS, PairingStatus.DEVICE_UPGRADE_SUCCESS);
    this.addLog();
  }

  private fail(): void {
    this.updateStep(BlePairingStep.STATUS_FAIL, PairingStatus.DEVICE_UPGRADE_FAIL);
  }

  private updateStep(stepStatus: number, screenStatus?: PairingStatus): void {
    this.steps.update(BlePairingStep.ID_UPGRADING, stepStatus);
    this.controller.updatePairingStatus(screenStatus);
  }

  /** Lines that come before the device has begun wait until there is a step to show them under. */
  private addLog(text?: string, isFailure = false): void {
    const status = isFailure ? PairingStepLog.STATUS_FAIL : PairingStepLog.STATUS_NORMAL;
    if (text) this.upgradeLogs.push(PairingStepLog.fromText(text, status));
    const step = this.steps.find(BlePairingStep.ID_UPGRADING);
    if (!step) return;
    step.logs = this.upgradeLogs;
    this.controller.updatePairingStatus(isFailure ? PairingStatus.DEVICE_UPGRADE_FAIL : undefined);
  }

  /** Silence means nothing before there is an upgrade, and after it. */
  private get isUpgrading(): boolean {
    return (
      this.controller.currentStatus === PairingStatus.DEVICE_UPGRADE &&
      this.steps.find(BlePairingStep.ID_SEND_UPGRADE) !== undefined
    );
  }

  /** Every sign of life gives the device its whole time again. */
  startTimers(): void {
    this.stopTimers();
    if (this.isAppBackground || !this.isUpgrading) return;
    this.weakNetTimer = setTimeout(() => {
      if (this.isUpgrading) this.addLog('当前网络环境较弱，升级包下载比较慢，请耐心等待');
    }, WEAK_NETWORK_MS);
    this.updateTimeout = setTimeout(() => {
      if (!this.isUpgrading) return;
      this.addLog('设备无响应，请退出重试', true);
      this.fail();
      this.addLog();
    }, TIMEOUT_MS);
  }

  private stopTimers(): void {
    clearTimeout(this.updateTimeout);
    clearTimeout(this.weakNetTimer);
  }
}
