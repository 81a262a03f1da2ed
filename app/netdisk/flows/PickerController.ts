import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import type { PickerParams } from '../params';
import { PickTarget } from '../records/PickTarget';
import type { PickerView } from '../widgets/PickerView';
import { type DiskAccount, DiskSignIn } from './DiskSignIn';

type PickerRoute = 'BaiduCollectEdify' | 'BaiduEdify' | 'BaiduSpaceEdify';

/**
 * What is behind a `PickerView`: one list of the parent's net disk, from where something is picked for a course or the
 * simple mode. The pages that it opens do the rest. Whoever lets the app into the net disk first comes back here, with
 * what the page was opened for.
 */
export abstract class PickerController<Row> extends BaseController<PickerParams, PickerView<Row>> {
  protected readonly pick = new PickTarget(this.getParams());
  protected readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: this.props.route.name as PickerRoute, params: { ...this.pick.flags } }),
    isPicker: true,
  });
  protected readonly list = new PagedList<Row>(this, {
    load: async () => ({ rows: await this.find(await this.signIn.get()), isOver: true }),
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  protected abstract find(account: DiskAccount): Promise<Row[]>;
  protected abstract open(row: Row, account: DiskAccount): void;
  protected abstract openSearch(account: DiskAccount): void;

  protected start(page: PickerView<Row>): void {
    const withAccount = (work: (account: DiskAccount) => void): void => {
      if (this.signIn.account) work(this.signIn.account);
    };
    page
      .on('onPressItem', (row) => withAccount((account) => this.open(row, account)))
      .on('onSearchFile', () => withAccount((account) => this.openSearch(account)))
      .on('onReloadPress', this.list.reload);
    this.list.reload();
  }
}
