import type { ApkSetting } from '@/domain/deviceApps/DeviceApp';
import { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { APP_MANAGE_TABS, type AppManageTab, statusOf } from '../limits';
import { loadAppsWith } from '../loadAppsWith';
import { DeviceAppManageView } from './DeviceAppManageView';

const TABS = Object.values(APP_MANAGE_TABS);

/** The apps on the device by how much the child may use them. */
export class DeviceAppManageController extends BaseController<{ unlockPwd?: string }, DeviceAppManageView> {
  override readonly forOthers = { unlockPwd: undefined };
  private readonly tabs = new PagedTabs<AppManageTab, ApkSetting>(this, {
    load: (tab, request) => loadAppsWith(statusOf(tab), request),
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: 20,
  });

  override async controllerMount({ unlockPwd }: { unlockPwd?: string }): Promise<void> {
    const { refresh: refreshCallback } = this;
    const { codeName = '' } = await DeviceUtil.getDeviceInfo();
    const page = await this.initPageView(DeviceAppManageView, { codeName });
    page
      .on('onChangeTab', (from, to) => {
        // Apps come to another tab when their limit changes.
        const isLoaded = this.tabs.listOf(TABS[to]?.code ?? '') !== undefined;
        this.tabs.change(from, to);
        if (isLoaded && from !== to) this.refresh();
      })
      .on('handleOnLoadMoreNormal', this.tabs.loadMore)
      .on('handleonRefresh', this.tabs.refresh)
      .on('onPressReload', this.tabs.reload)
      .on('onEdit', () =>
        this.openPage('DeviceAppManageSetting', { status: statusOf(this.tabs.current ?? TABS[0]!), refreshCallback }),
      )
      .on('onPressItem', (data) => this.openPage('DeviceAppDetails', { data, unlockPwd, refreshCallback }));
    this.tabs.open(TABS);
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  private readonly refresh = (): void => {
    if (this.tabs.current) this.tabs.refresh(this.tabs.current.code);
  };
}
