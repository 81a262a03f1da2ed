import { BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { DeviceLevelApi } from '../../api/DeviceLevelApi';
import { GrammarContentEntity } from '../../records/GrammarContentEntity';
import { CommonResourceLevelSyntaxView } from './CommonResourceLevelSyntaxView';

interface ResourceLevelSyntaxParams {
  grammarId: Id;
  title?: string;
}

/** Explains one point of grammar. */
export class CommonResourceLevelSyntaxController extends BaseController<
  ResourceLevelSyntaxParams,
  CommonResourceLevelSyntaxView
> {
  override async controllerMount({ grammarId, title }: ResourceLevelSyntaxParams): Promise<void> {
    this.mUid = grammarId;
    const page = await this.initPageView(CommonResourceLevelSyntaxView, { title });
    page.on('onReloadPress', () => void this.load());
    await this.load();
  }

  private async load(): Promise<void> {
    DApplication.showWait('', this);
    try {
      const { data } = await DeviceLevelApi.postGrammerDetail(this.mUid);
      if (!this.controllerIsActive) return;
      this.viewPage?.reloadData({ data: GrammarContentEntity.entitysWithArray(data?.contents) });
    } catch (failure) {
      Logger.info('The point of grammar could not be loaded.', failure);
      if (this.controllerIsActive) this.viewPage?.showFailure();
    } finally {
      DApplication.hideWait(this);
    }
  }
}
