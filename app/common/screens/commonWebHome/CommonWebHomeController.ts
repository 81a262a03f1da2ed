import { BaseController, Utils } from '@/framework';
import type { WebSource } from '@/widgets/media/WebPage';
import { CommonWebHomeView } from './CommonWebHomeView';

interface CommonWebHomeParams {
  /** A JSON text when the page was opened from another container. */
  source?: WebSource | string;
  title?: string;
  scrollEnabled?: boolean;
}

/** Any web page. It is not signed in: such pages have screens of their own. */
export class CommonWebHomeController extends BaseController<CommonWebHomeParams> {
  override async controllerMount({ source, title, scrollEnabled }: CommonWebHomeParams): Promise<void> {
    await this.initPageView(CommonWebHomeView, {
      source: Utils.getJSON<WebSource>(source),
      title,
      scrollEnabled,
    });
  }
}
