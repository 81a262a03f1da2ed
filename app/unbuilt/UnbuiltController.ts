/*
 * Opens a page that is told the name of the route it stands for.
 */
import { BaseController } from '@/framework';
import { UnbuiltView } from './UnbuiltView';

export class UnbuiltController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(UnbuiltView, { routeName: this.props.route.name });
  }
}
