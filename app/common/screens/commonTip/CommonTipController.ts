import { BaseController } from '@/framework';
import { BookAreaViews } from '../BookAreaViews';

interface CommonTipParams {
  tipText?: string;
}

/** Tells the user one thing. The phone's back button closes it. */
export class CommonTipController extends BaseController<CommonTipParams> {
  override async controllerMount({ tipText }: CommonTipParams): Promise<void> {
    await this.initPageView(BookAreaViews.CommonTipView, { tipText });
  }
}
