import { VLKNativePlugin } from '@/framework/host';
import type { OralReport } from '@/framework/host/HostModules';
import { listenToHost } from '@/framework/host/listenToHost';
import { SubscriptionBag } from '@/framework/utils/SubscriptionBag';
import type { OralSection } from '../../../records/OralSection';

/** How an attempt has ended. Without a score and a reason nothing usable has come. */
export type OralOutcome =
  | { kind: 'scored'; report: OralReport }
  | { kind: 'unheard' }
  | { kind: 'failed'; code?: number; description: string }
  | { kind: 'lost' };

interface AttemptReports {
  /** The host records now. */
  onStart: () => void;
  /** The child has fallen silent: the score is on its way. */
  onSpoken: () => void;
  onVolume: (volume: number) => void;
}

const BEGUN = '0';
const UNHEARD = '1';
const SPOKEN = '2';
const FAILED = '3';

/** Of packages, which have no say here. */
const PACKAGE_REPORTS = new Set(['4', '5', '6']);

/** A host that says nothing for so long has lost the recording. */
const HOST_ANSWERS_MS = 30_000;

/** One reading of a sentence, which the host records and scores. */
export class OralAttempt {
  /** Nothing when it was cancelled. */
  readonly outcome: Promise<OralOutcome | undefined>;
  private settle: (outcome?: OralOutcome) => void = () => {};
  private readonly hearing = new SubscriptionBag();
  private silence: ReturnType<typeof setTimeout> | undefined;
  private isRunning = false;
  private isOver = false;

  constructor(private readonly reports: AttemptReports) {
    this.outcome = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  /** Does nothing when it was cancelled before, as while the user was asked for the microphone. */
  start({ text, type }: OralSection, rateScale: number): void {
    if (this.isOver) return;
    this.isRunning = true;
    this.hearing.add(listenToHost('oralComplete', (report) => this.hear(report)));
    this.hearing.add(listenToHost('oralVolume', ({ volume }) => this.reports.onVolume(volume)));
    this.expectReport();
    VLKNativePlugin.doOralStart(text, type, rateScale);
  }

  /** The child has said that it is done. */
  stop(): void {
    this.expectReport();
    VLKNativePlugin.doOralStop();
  }

  cancel(): void {
    if (this.isRunning) VLKNativePlugin.doOralCancel();
    this.end();
  }

  private hear(report: OralReport): void {
    const { oralStatus, result, errorCode: code, description = '' } = report;
    if (oralStatus && PACKAGE_REPORTS.has(oralStatus)) return;
    clearTimeout(this.silence);
    if (oralStatus === BEGUN) this.reports.onStart();
    else if (oralStatus === SPOKEN) {
      this.expectReport();
      this.reports.onSpoken();
    } else if (oralStatus === UNHEARD) this.end({ kind: 'unheard' });
    else if (oralStatus === FAILED) this.end({ kind: 'failed', code, description });
    else if (oralStatus) this.end();
    else this.end(result ? { kind: 'scored', report } : { kind: 'lost' });
  }

  private expectReport(): void {
    clearTimeout(this.silence);
    this.silence = setTimeout(() => {
      VLKNativePlugin.doOralCancel();
      this.end({ kind: 'lost' });
    }, HOST_ANSWERS_MS);
  }

  private end(outcome?: OralOutcome): void {
    this.isOver = true;
    this.isRunning = false;
    clearTimeout(this.silence);
    this.hearing.removeAll();
    this.settle(outcome);
  }
}
