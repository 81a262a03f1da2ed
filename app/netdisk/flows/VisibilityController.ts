import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import type { VisibilityParams } from '../params';
import type { VisibilityView, VisibleRow } from '../widgets/VisibilityView';

/** What is behind a `VisibilityView`: a screen says what there is, and hides it or shows it again. */
export abstract class VisibilityController extends BaseController<VisibilityParams, VisibilityView> {
  protected readonly rows = new PagedList<VisibleRow>(this, {
    load: async () => ({ rows: await this.findRows(), isOver: true }),
    show: (paged) => this.viewPage?.reloadData({ paged }),
  });

  protected abstract findRows(): Promise<VisibleRow[]>;
  protected abstract hide(row: VisibleRow, isHidden: boolean): Promise<void>;

  protected start(page: VisibilityView): void {
    page.on('onSetting', (row) => this.ask(row)).on('onReloadPress', this.rows.reload);
    this.rows.reload();
  }

  private ask(row: VisibleRow): void {
    const choices = [
      { id: 1, title: '隐藏', isHidden: true },
      { id: 2, title: '显示', isHidden: false },
    ];
    UIKit.showActionSheet(this, choices, ({ isHidden }) => void this.hide(row, isHidden));
  }
}
