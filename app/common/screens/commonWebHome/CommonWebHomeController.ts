import { BaseController, Utils } from '@/framework';
import { CommonWebHomeView } from './CommonWebHomeView';

interface PageAddress {
  uri?: string;
}

interface CommonWebHomeParams {
  /** A JSON text when the page was opened from another container. */
  source?: PageAddress | string;
  title?: string;
  scrollEnabled?: boolean;
}

/** Any web page, by its address. It is not signed in: such pages have screens of their own. */
export class CommonWebHomeController extends BaseController<CommonWebHomeParams> {
  override async controllerMount({ source, title, scrollEnabled }: CommonWebHomeParams): Promise<void> {
    const { uri } = Utils.getJSON<PageAddress>(source) ?? {};
    await this.initPageView(CommonWebHomeView, { source: uri ? { uri } : null, title, scrollEnabled });
  }
}
