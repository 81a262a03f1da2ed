/*
 * Keeps a list of reading records that can be narrowed by tags, and passes each change of it on to
 * the page view. Events from the view go straight to the list's own methods, apart from a press on
 * a record, which opens its detail page by uid. The first reload comes after the view exists and
 * its handlers are set.
 */
import { BaseController, type RefreshesOpener } from '@/framework';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { TaggedList } from '../../flows/TaggedList';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgeHearReadListView } from './KnowledgeHearReadListView';

interface KnowledgeHearReadListParams extends RefreshesOpener {
  code?: string;
  /** Of the category. */
  name?: string;
}

/** What the child has taken down by ear and read aloud, the newest first. */
export class KnowledgeHearReadListController extends BaseController<
  KnowledgeHearReadListParams,
  KnowledgeHearReadListView
> {
  private readonly records = new TaggedList<KnowledgePointEntity>(this, {
    loadTags: KnowledgeApi.getKnowledgeHearReadTag,
    // The filter comes from the chosen tags, and the minus in '-created' asks for descending
    // order.
    load: async (filter, { offset, limit }) =>
      readPage(KnowledgePointEntity, await KnowledgeApi.postKnowledgeHearReadList(offset, limit, '-created', filter)),
    limit: 10,
    show: (shown) => this.viewPage?.reloadData(shown),
  });

  override async controllerMount({ name = '' }: KnowledgeHearReadListParams): Promise<void> {
    const page = await this.initPageView(KnowledgeHearReadListView, { name });
    page
      .on('onReloadTags', this.records.reload)
      .on('onReloadPress', this.records.rows.reload)
      .on('onQueryTagData', this.records.choose)
      .on('handleOnLoadMore', this.records.rows.loadMore)
      .on('onPressItem', ({ uid }) => {
        this.openPage('KnowledgeHearReadDetail', { uid });
      });
    this.records.reload();
  }

  override navRightButtonPress(): void {
    const refreshCallback = (): void => {
      // The opener is told first, then this page refreshes its own rows. The tags aren't asked for
      // again here.
      this.emitCallbackListener('refreshCallback', {});
      this.records.rows.refresh();
    };
    this.openPage('KnowledgeHearReadManage', { refreshCallback });
  }
}
