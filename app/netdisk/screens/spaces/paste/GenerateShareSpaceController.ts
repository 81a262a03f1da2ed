import { BaseController, DApplication } from '@/framework';
import { readShareText } from '../../../flows/openPastedShare';
import type { PasteParams } from '../../../params';
import { GenerateShareSpaceView } from './GenerateShareSpaceView';

/** Takes the text with which somebody has sent the parent a share link. */
export class GenerateShareSpaceController extends BaseController<PasteParams, GenerateShareSpaceView> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(GenerateShareSpaceView);
    page.on('onGenerateShareSpace', (text) => this.open(text));
  }

  /** What is missing in the text is mended here. */
  private open(pasteText: string): void {
    if (!readShareText(pasteText)) {
      DApplication.showToast('请检查粘贴的链接');
      return;
    }
    const { access_token, uk } = this.getParams();
    this.openPage('BaiduSpaceList', { access_token, uk, pasteText });
  }
}
