/*
 * Mounts a page that adds no content of its own below a navigation bar given the fixed text
 * 'EdifyAddListNewController'.
 */
import { BaseController, BasePageView, ViewProps } from '@/framework';

export class EdifyAddListNewControllerView extends BasePageView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('EdifyAddListNewController');
}

/** Nothing leads here: hosts know the route. */
export class EdifyAddListNewControllerController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(EdifyAddListNewControllerView);
  }
}
