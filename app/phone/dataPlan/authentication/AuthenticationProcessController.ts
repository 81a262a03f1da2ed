import { BaseController, DApplication, LoadedValue, Utils } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { DataPlanApi } from '../DataPlanApi';
import { AuthenticationProcessView } from './AuthenticationProcessView';

interface AuthenticationParams {
  operators?: string;
  articleId?: number;
  iccid?: string;
  callback?: (isConfirmed: boolean) => void;
}

/** For an operator without instructions of its own. */
const GENERAL_ARTICLE = 23601;

/** How the card is registered with one operator, and the parent's word that it was. */
export class AuthenticationProcessController extends BaseController<AuthenticationParams, AuthenticationProcessView> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['operators'];
  private readonly article = new LoadedValue<string, number>(this, {
    load: async (articleId) => (await DataPlanApi.getEssayHtml(articleId)).content ?? '',
    show: (article) => this.viewPage?.reloadData(article),
  });

  override async controllerMount({ articleId = 0, iccid = '' }: AuthenticationParams): Promise<void> {
    const page = await this.initPageView(AuthenticationProcessView, { iccid });
    page
      .on('onPressCopy', () => void this.copy(iccid))
      .on('dataplanOperatorsRealnameConfirm', () => void this.confirm())
      .on('onReloadPress', this.article.reload);
    this.article.load(articleId || GENERAL_ARTICLE);
  }

  private async copy(iccid: string): Promise<void> {
    await Utils.setClipboardContent(iccid);
    DApplication.showToast('复制成功');
  }

  private async confirm(): Promise<void> {
    const { operators = '' } = this.getParams();
    if (!(await callOnce(this, () => DataPlanApi.postOPERATORSCONFIRM({ operators })))) return;
    this.emitCallbackListener('callback', true);
    this.dissmissViewController();
  }
}
