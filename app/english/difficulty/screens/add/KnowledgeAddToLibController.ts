/*
 * Searches for points by a keyword and adds the one that the parent presses. The view emits the
 * keyword, and a field keeps it so that the loader can read it, also when the list is loaded
 * again. The opener is told to refresh when this page closes, and once more if an add succeeds
 * only after that.
 */
import { BaseController, DApplication, type RefreshesOpener } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgeAddToLibView } from './KnowledgeAddToLibView';

/** Finds points that can be added to the library. */
export class KnowledgeAddToLibController extends BaseController<RefreshesOpener, KnowledgeAddToLibView> {
  private keyword = '';

  private readonly points = new PagedList<KnowledgePointEntity>(this, {
    load: async () => {
      const { rows } = readPage(KnowledgePointEntity, await KnowledgeApi.getSearchList({ s: this.keyword }));
      // One answer is the whole result, so there is never a further page to ask for.
      return { rows, isOver: true };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(KnowledgeAddToLibView);
    page
      .on('onSearch', (keyword) => this.search(keyword))
      .on('onReloadPress', this.points.reload)
      .on('onPressAddToLib', (point) => void this.add(point))
      .on('onPressGoCustomMade', () => this.openCustomMade());
  }

  /** The lists below may have become longer. */
  override controllerUnmount(): void {
    this.emitCallbackListener('refreshCallback', {});
  }

  private search(keyword: string): void {
    if (!keyword) {
      DApplication.showToast('您还没有输入要搜索的内容！');
      return;
    }
    this.keyword = keyword;
    this.points.reload();
  }

  private async add(point: KnowledgePointEntity): Promise<void> {
    const call = () => callOnce(this, () => KnowledgeApi.addKnowledgeToLib(point), { waitText: '正在添加到难点库……' });
    const added = KnowledgePointEntity.copy(point, { isFavorite: true });
    // The row is found by identity, so the view has to emit the very object from the list. Its
    // marked copy then makes the row show 已添加.
    const isAdded = await this.points.write(call, (points) => points.map((each) => (each === point ? added : each)));
    // When the page closed, the point wasn't there yet.
    if (isAdded && !this.controllerIsActive) this.emitCallbackListener('refreshCallback', {});
  }

  override navRightButtonPress(): void {
    this.openCustomMade();
  }

  private openCustomMade(): void {
    // Once a point in own words is added, this page closes as well, and its unmounting refreshes
    // the opener.
    const params = { callback: () => this.dissmissViewController() };
    this.openPage('KnowledgeCustomMade', params);
  }
}
