import { DApplication } from '@/framework';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { GuardApi } from '../../../api/GuardApi';
import { AppstoreApp, type InstallStatus } from '../../../records/AppstoreApp';
import { AppStoreController, REMOVAL_STARTS, type Removal } from '../AppStoreController';
import { ApplicationCenterView } from './ApplicationCenterView';

/** The apps that the device can have. */
export class ApplicationCenterController extends AppStoreController<object, ApplicationCenterView> {
  private readonly apps: PagedList<AppstoreApp> = new PagedList<AppstoreApp>(this, {
    load: (request) => this.load(request),
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 1000,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ApplicationCenterView);
    page
      .on('onPressItem', ({ uid }) => this.openPage('ApplicationDetail', { uid }))
      .on('onPressInstall', (app) => void this.install(app, () => this.showStatus(String(app.uid), 'DOWNLOADING')))
      .on('onLoadMore', this.apps.loadMore)
      .on('handleonRefresh', this.apps.refresh)
      .on('onReloadPress', this.apps.reload);
    this.listenToDevice();
    this.apps.reload();
  }

  private async load(request: PageRequest): Promise<Page<AppstoreApp>> {
    const { data } = await GuardApi.getAppstoreCenter(request);
    const rows = AppstoreApp.entitysWithArray<AppstoreApp>(data?.datas);
    // A store that is empty all of a sudden has no answer: what it had stays.
    if (rows.length === 0 && request.offset === 0) return { rows: this.apps.rows, isOver: true };
    return { rows, total: data?.count };
  }

  protected override showStatus(uid: string, status: InstallStatus): void {
    this.apps.update((apps) =>
      apps.map((app) => (String(app.uid) === uid ? AppstoreApp.copy<AppstoreApp>(app, { status }) : app)),
    );
  }

  protected override handleFailure(): void {
    DApplication.showToast('安装失败');
    this.apps.refresh();
  }

  protected override followUninstall({ type }: Removal): void {
    // While it only begins, nothing has changed.
    if (type !== REMOVAL_STARTS) this.apps.refresh();
  }
}
