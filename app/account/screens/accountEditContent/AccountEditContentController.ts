import { BaseController, DApplication } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { AccountEditContentView } from './AccountEditContentView';

export interface AccountEditContentParams {
  /** The text to start with. */
  data?: string;
  title?: string;
  placeholder?: string;
  /** Gets the new text. */
  callback?: (text: string) => void;
}

/** Edits one line of text, such as a name, for the page that opened it. */
export class AccountEditContentController extends BaseController<AccountEditContentParams, AccountEditContentView> {
  override readonly whenSwitched = 'stay';

  static override readonly textParams = ['data'];

  override async controllerMount({ data, title, placeholder }: AccountEditContentParams): Promise<void> {
    await this.initPageView(AccountEditContentView, { data, title, placeholder });
  }

  @TrackDecorators.clickTrack()
  override navRightButtonPress(): void {
    const text = this.viewPage?.getTextInputValue();
    if (!text) {
      DApplication.showToast('内容不能为空');
      return;
    }
    this.emitCallbackListener('callback', text);
    this.dissmissViewController();
  }
}
