import { BaseController } from '@/framework';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { DiskSearchView } from '../widgets/DiskSearchView';

/** What is behind a `DiskSearchView`: a screen says how it finds something, and what a press on it does. */
export abstract class DiskSearchController<Row, Params extends object> extends BaseController<
  Params,
  DiskSearchView<Row>
> {
  protected readonly results = new KeywordSearch<Row>(this, {
    load: (keyword, request) => this.find(keyword, request),
    show: (paged) => this.viewPage?.reloadData({ paged }),
    limit: 50,
  });

  protected abstract find(keyword: string, request: PageRequest): Promise<Page<Row>>;
  protected abstract open(row: Row, index: number): void;

  protected start(page: DiskSearchView<Row>): void {
    const { results } = this;
    page
      .on('onSearch', results.search)
      .on('onLoadMore', results.loadMore)
      .on('onReloadPress', results.searchAgain)
      .on('onPressItem', (row, index) => this.open(row, index))
      .on('onCancle', () => this.dissmissViewController());
  }
}
