import { BaseController } from '@/framework';
import { CommonEmptyView } from './CommonEmptyView';

/** A page without anything on it. The phone's back button closes it. */
export class CommonEmptyController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(CommonEmptyView);
  }
}
