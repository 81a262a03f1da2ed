/*
 * Runs one manage page for several actions: the type in the params picks an entry that supplies
 * the title, the colour, the rows that fit, the question and the call. The points can be narrowed
 * by tags and by a searched name, and the choice holds the uids ticked among them. Confirming and
 * cancelling leave by the same way, through the left bar button's method.
 */
import { BaseController, DApplication, type RefreshesOpener } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { PointChoice } from '../../flows/PointChoice';
import { TaggedList } from '../../flows/TaggedList';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import type { TagSelection } from '../../records/KnowledgeTagGroup';
import { KnowledgeDifficultiesManageView } from './KnowledgeDifficultiesManageView';
import { MANAGE_TYPES, type ManageType } from './manageTypes';

/** Points are chosen to be deleted, or to come into the library of the Memoro device or out of it. */
export class KnowledgeDifficultiesManageController extends BaseController<
  RefreshesOpener & { type?: ManageType },
  KnowledgeDifficultiesManageView
> {
  /**
   * Without a type in the params the page works as 'addMirelo'.
   */
  private readonly kind = MANAGE_TYPES[this.getParams().type ?? 'addMirelo'];
  private name = '';

  private readonly points = new TaggedList<KnowledgePointEntity>(this, {
    loadTags: KnowledgeApi.getKnowledgeTag,
    load: async (filter, { offset, limit }) => {
      // An empty name is left out of the query altogether, so the filter goes alone.
      const query = this.name ? { ...filter, name: this.name } : filter;
      // The end is judged by the rows as they came, before filtering, so a page with no fitting
      // rows doesn't stop the loading. With a total of 120, offset 50 gives 100 and goes on, while
      // offset 100 gives 150 and ends. Without a total, only an empty answer ends the list.
      const { rows, total = Infinity } = readPage(
        KnowledgePointEntity,
        await KnowledgeApi.getKnowledgeList(offset, limit, query),
      );
      // The server counts also those that aren't shown here.
      return { rows: rows.filter(this.kind.isFor), isOver: rows.length === 0 || offset + limit >= total };
    },
    limit: 50,
    show: (shown) => this.viewPage?.reloadData(shown),
  });

  private readonly choice = new PointChoice((fields) => this.viewPage?.reloadData(fields));

  override async controllerMount(): Promise<void> {
    const { title, color } = this.kind;
    const page = await this.initPageView(KnowledgeDifficultiesManageView, { title, color });
    page
      .on('onReloadTags', this.points.reload)
      .on('onReloadPress', this.points.rows.reload)
      .on('onLoadMore', this.points.rows.loadMore)
      .on('onQueryTagData', (selection) => this.chooseTags(selection))
      .on('onSearch', (name) => this.search(name))
      .on('onPressItem', ({ uid }) => this.choice.toggle(uid))
      .on('onPressOk', () => void this.onPressOk());
    this.points.reload();
  }

  private chooseTags(selection: TagSelection): void {
    // While everything is chosen the tags can't be switched; a toast says so instead.
    if (this.choice.isWhole) DApplication.showToast('要先取消全选才能切换哦！');
    else this.points.choose(selection);
  }

  private search(name: string): void {
    // The name must be set before the reload, because the loader reads it from the field.
    this.name = name;
    this.points.rows.reload();
  }

  private async onPressOk(): Promise<void> {
    const { question, call } = this.kind;
    if (await this.choice.apply(this, question, call)) this.navLeftButtonPress();
  }

  override navRightButtonPress(): void {
    // Only the rows that are loaded and fit the action are handed over.
    this.choice.toggleAll(this.points.rows.rows.map(({ uid }) => uid));
  }

  @TrackDecorators.highTrack()
  override navLeftButtonPress(): void {
    // The opener is told to refresh on every way through here, even if nothing was applied.
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
