import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { ImageName } from '@/resources/images';
import { PayResultView } from './PayResultView';

export interface PayResultParams {
  title?: string;
  result?: string;
  info?: string;
  image?: ImageName;
  /** 0 succeeded, below 0 failed; nobody knows how any other one has ended. */
  resultCode?: number;
  /** The page that paid stays open. */
  isIap?: boolean;
  productId?: Id;
  callback?: () => void;
}

/** How a payment or a recharge has ended. */
export class PayResultController extends BaseController<PayResultParams> {
  static override readonly textParams = ['info', 'result', 'image'];

  override async controllerMount(params: PayResultParams): Promise<void> {
    const { productId = '', result = '' } = params;
    this.mUid = productId;
    this.attr = { result };
    const page = await this.initPageView(PayResultView, params);
    page.on('onBackPress', () => this.handleOnBackPress());
  }

  override navLeftButtonPress(): void {
    this.handleOnBackPress();
  }

  /** The page that paid must not stay open as if nothing had been paid, however this one is left. */
  override handlewareBackPress(): boolean {
    this.handleOnBackPress();
    return true;
  }

  @TrackDecorators.clickTrack()
  handleOnBackPress(): void {
    const { isIap = false, resultCode = 0 } = this.getParams();
    // After a failure the parent is back where it can be tried again.
    if (isIap || resultCode >= 0) this.emitCallbackListener('callback');
    // The page that paid closes this one with itself, if it is still there.
    this.dissmissViewController();
  }
}
