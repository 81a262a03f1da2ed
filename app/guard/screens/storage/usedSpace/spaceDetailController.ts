import { BaseController } from '@/framework';
import { spaceDetailView } from './spaceDetailView';

/** Holds the place of a page that has nothing to show yet. */
export class spaceDetailController extends BaseController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(spaceDetailView);
  }
}
