import { BaseController } from '@/framework';
import { CommonWebHomeView } from './CommonWebHomeView';

interface CommonWebHomeParams {
  source?: { uri?: string };
  title?: string;
  scrollEnabled?: boolean;
}

/** Any web page, by its address. It is not signed in: such pages have screens of their own. */
export class CommonWebHomeController extends BaseController<CommonWebHomeParams> {
  override async controllerMount({ source, title, scrollEnabled }: CommonWebHomeParams): Promise<void> {
    const uri = source?.uri;
    await this.initPageView(CommonWebHomeView, { source: uri ? { uri } : null, title, scrollEnabled });
  }
}
