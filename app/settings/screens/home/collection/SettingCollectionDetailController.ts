/*
 * Opens the detail page for one type of collected information and loads its content from the
 * server. LoadedValue runs the request and hands its progress to the page, whose reload button
 * starts the same request again.
 */
import { BaseController, type BaseParams, DJumpManager, LoadedValue } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { CollectionDetail } from '../../../records/CollectionDetail';
import { SettingCollectionDetailView } from './SettingCollectionDetailView';

export class SettingCollectionDetailController extends BaseController<{ type?: string }> {
  override async controllerMount(params: BaseParams & { type?: string }): Promise<void> {
    const page = await this.initPageView(SettingCollectionDetailView, params);
    const detail = new LoadedValue(this, {
      load: async () => {
        const { data } = await SettingApi.getCollectionDetail(params.type ?? '');
        return CollectionDetail.entityWithObject(data);
      },
      // The loaded object becomes the view's state as it is, so both must keep the same shape.
      show: (loaded) => page.setState(loaded),
    });
    page.on('onJump', (jump) => void DJumpManager.doJump(jump, this)).on('onReloadPress', detail.reload);
    detail.reload();
  }
}
