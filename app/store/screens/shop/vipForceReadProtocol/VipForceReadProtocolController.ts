import { BaseController } from '@/framework';
import type { Subscription } from '@/framework/host';
import { VipForceReadProtocolView } from './VipForceReadProtocolView';

const SECONDS_TO_READ = 10;

/** The agreement that stands between the price and the order: it takes its time, and is read to its end. */
export class VipForceReadProtocolController extends BaseController<
  { callback?: (nothing: Record<string, never>) => void },
  VipForceReadProtocolView
> {
  /** What it was read for belongs to the child before. */
  override readonly whenSwitched = 'close';
  private seconds = SECONDS_TO_READ;
  private counting: Subscription | undefined;
  private isConfirmed = false;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(VipForceReadProtocolView);
    page.on('onPressOK', () => this.confirm());
    this.countDown();
    this.counting = this.startInterval(() => this.countDown(), 1000);
  }

  private countDown(): void {
    this.seconds -= 1;
    this.viewPage?.refreshSeconds(this.seconds);
    if (this.seconds === 0) this.counting?.remove();
  }

  private confirm(): void {
    if (this.isConfirmed) return;
    this.isConfirmed = true;
    this.emitCallbackListener('callback', {});
    this.dissmissViewController();
  }
}
