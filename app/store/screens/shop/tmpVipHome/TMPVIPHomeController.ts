/*
 * Waits for the page view and only then listens to it: its back event closes the screen, and its
 * jumps go to WebViewManager as a `doJump`, along with this controller.
 */
import { BaseController } from '@/framework';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import { TMPVIPHomeView } from './TMPVIPHomeView';

/** The members' area, a page of the maker's web server. */
export class TMPVIPHomeController extends BaseController<object, TMPVIPHomeView> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(TMPVIPHomeView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onWebPress', (jump) => void WebViewManager.act({ type: 'doJump', data: jump }, this));
  }
}
