import { BaseController } from '@/framework';
import { BookAreaViews } from '../BookAreaViews';

/** Where advertisements lead that have no page of their own. */
export class CommonAdController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(BookAreaViews.CommonAdView);
  }
}
