import { BaseController } from '@/framework';
import { CommonTipView } from './CommonTipView';

interface CommonTipParams {
  tipText?: string;
}

/** Tells the user one thing. The phone's back button closes it. */
export class CommonTipController extends BaseController<CommonTipParams> {
  override async controllerMount({ tipText }: CommonTipParams): Promise<void> {
    await this.initPageView(CommonTipView, { tipText });
  }
}
