import { BaseController } from '@/framework';
import { CommonAdView } from './CommonAdView';

/** Where advertisements lead that have no page of their own. */
export class CommonAdController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(CommonAdView);
  }
}
