/*
 * Hands the outcome and the message from the page's parameters to the view, and closes the page
 * once the view reports a press on its button.
 */
import { BaseController } from '@/framework';
import { CommonExchangeResultView, type ExchangeResult } from './CommonExchangeResultView';

/** Tells how the exchange of points for a product went. */
export class CommonExchangeResultController extends BaseController<ExchangeResult> {
  static override readonly textParams = ['result', 'msg'];

  override async controllerMount({ result, msg }: ExchangeResult): Promise<void> {
    const page = await this.initPageView(CommonExchangeResultView, { result, msg });
    page.on('onBackPress', () => this.dissmissViewController());
  }
}
