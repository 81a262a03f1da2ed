/*
 * Lists the kinds of content that can be added and opens the picker of the one pressed. A single
 * load brings all of them, so the list is over at once. The view is made first because the list
 * draws through it, and loading starts after the events are bound.
 */
import { BaseController, type BaseParams, DJumpManager } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { MinimalModeApi } from '../../../api/MinimalModeApi';
import { listOf } from '../../../data/readers';
import { SimpleModeResourceTypeItem } from '../../../records/SimpleModeResourceTypeItem';
import { SimpleModeResourceTypeView } from './SimpleModeResourceTypeView';

/** The parent chooses where new content comes from. */
export class SimpleModeResourceTypeController extends BaseController {
  override async controllerMount(params: BaseParams): Promise<void> {
    const page = await this.initPageView(SimpleModeResourceTypeView, params);
    const types = new PagedList<SimpleModeResourceTypeItem>(this, {
      load: async () => ({
        rows: await listOf(SimpleModeResourceTypeItem, MinimalModeApi.getResourceTypes)(),
        isOver: true,
      }),
      show: (paged) => page.reloadData(paged),
    });
    // Each kind brings its own jump, so no case per kind is needed here.
    page.on('onPressItem', ({ picker }) => void DJumpManager.doJump(picker, this)).on('onReloadPress', types.reload);
    types.reload();
  }
}
