import type { BlePairingInfo } from './BlePairingInfo';
import { BlePairingStep } from './BlePairingStep';
import { PairingStatus } from './PairingStatus';
import type { PairingStepLog } from './PairingStepLog';

/** The steps of one run in the order in which they began. */
export class PairingSteps {
  private steps: BlePairingStep[] = [];

  clear(): void {
    this.steps = [];
  }

  find(id: number): BlePairingStep | undefined {
    return this.steps.find((step) => step.id === id);
  }

  /** A step that is not there yet begins, running unless told otherwise. */
  update(id: number, status?: number): void {
    const step = this.find(id);
    if (!step) this.steps.push(new BlePairingStep(id, status ?? BlePairingStep.STATUS_RUNNING));
    else if (status !== undefined) step.status = status;
  }

  /** Lines go under the last step. A packet that came twice adds no second line. */
  log(line: PairingStepLog): void {
    const step = this.steps.at(-1);
    if (step && !step.logs.some(({ text }) => text === line.text)) step.appendLog(line);
  }

  /** With a result no step is left running. */
  close(result: PairingStatus): void {
    for (const step of this.steps) {
      if (step.status !== BlePairingStep.STATUS_RUNNING) continue;
      if (result >= PairingStatus.FAILURE_STATUES) step.status = BlePairingStep.STATUS_FAIL;
      else if (result >= PairingStatus.SUCCESS_STATUES) step.status = BlePairingStep.STATUS_SUCCESS;
    }
  }

  toRows(): BlePairingInfo[] {
    return this.steps.map((step) => step.convertStepToInfo());
  }
}
