import { BaseController } from '@/framework';
import { BookAreaViews } from '../BookAreaViews';
import type { ExchangeResult } from './CommonExchangeResultView';

/** Tells how the exchange of points for a product went. */
export class CommonExchangeResultController extends BaseController<ExchangeResult> {
  override async controllerMount({ result, msg }: ExchangeResult): Promise<void> {
    const page = await this.initPageView(BookAreaViews.CommonExchangeResultView, { result, msg });
    page.on('onBackPress', () => this.dissmissViewController());
  }
}
