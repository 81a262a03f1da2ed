import { BaseController, LoadedValue } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import type { VisibilityParams } from '../params';
import type { VisibilityView, VisibleRow } from '../widgets/VisibilityView';

/**
 * What is behind a `VisibilityView`. The server keeps what is hidden as a list that is written whole: it is never written
 * unless it was read, or everything else would show again.
 */
export abstract class VisibilityController extends BaseController<VisibilityParams> {
  private page: VisibilityView | undefined;
  private readonly rows = new PagedList<VisibleRow>(this, {
    load: (request) => this.findRows(request),
    show: (paged) => this.page?.reloadData({ paged }),
    limit: 100,
  });
  private readonly hidden = new LoadedValue<Id[]>(this, {
    load: () => this.readHidden(),
    show: ({ value }) => this.page?.reloadData({ hiddenList: value }),
  });

  protected abstract findRows(request: PageRequest): Promise<Page<VisibleRow>>;
  protected abstract readHidden(): Promise<Id[]>;
  /** `ids` is the whole new list, `row` what is different in it. */
  protected abstract writeHidden(ids: Id[], row: VisibleRow, isHidden: boolean): Promise<unknown>;

  protected start(page: VisibilityView): void {
    this.page = page;
    page
      .on('onSetting', (row) => this.ask(row))
      .on('onLoadMore', this.rows.loadMore)
      .on('onReloadPress', () => {
        this.rows.reload();
        this.hidden.reload();
      });
    this.rows.reload();
    this.hidden.load();
  }

  private ask(row: VisibleRow): void {
    const choices = [
      { id: 1, title: '隐藏', isHidden: true },
      { id: 2, title: '显示', isHidden: false },
    ];
    UIKit.showActionSheet(this, choices, ({ isHidden }) => void this.change(row, isHidden));
  }

  private async change(row: VisibleRow, isHidden: boolean): Promise<void> {
    await this.hidden.change(async (ids) => {
      const others = ids.filter((id) => !isSameId(id, row.id));
      const wasHidden = others.length < ids.length;
      if (wasHidden === isHidden) return ids;
      const changed = isHidden ? [...ids, row.id] : others;
      await this.writeHidden(changed, row, isHidden);
      return changed;
    });
  }
}
