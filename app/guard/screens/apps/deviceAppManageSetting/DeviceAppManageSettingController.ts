/*
 * Lists the apps that share one limit, page by page, and gives several of them the other setting
 * in one call. The opener's status picks the list, the view sends back the chosen package names,
 * and change() takes them through a check, a question and the batch write. After a taken write the
 * opener is told to refresh and this page closes, so the list here isn't loaded again.
 */
import type { ApkSetting, LimitStatus } from '@/domain/deviceApps/DeviceApp';
import { requireGuardedDeviceOnline } from '@/domain/parentRules/GuardRules';
import { BaseController, type RefreshesOpener } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { PagedList } from '@/widgets/lists/PagedList';
import { GuardApi } from '../../../api/GuardApi';
import { loadAppsWith } from '../loadAppsWith';
import { DeviceAppManageSettingView } from './DeviceAppManageSettingView';

/** Forbids or allows several apps at once. */
export class DeviceAppManageSettingController extends BaseController<
  RefreshesOpener & { status: LimitStatus },
  DeviceAppManageSettingView
> {
  private readonly apps = new PagedList<ApkSetting>(this, {
    load: (request) => loadAppsWith(this.getParams().status, request),
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 20,
  });

  override async controllerMount({ status }: { status: LimitStatus }): Promise<void> {
    const { codeName = '' } = await DeviceUtil.getDeviceInfo();
    const page = await this.initPageView(DeviceAppManageSettingView, { status, codeName });
    page
      .on('handleOnLoadMoreNormal', this.apps.loadMore)
      .on('handleonRefresh', () => {
        // Without this, reloadData would keep the chosen apps that are still listed after the
        // refresh.
        page.clearSelection();
        this.apps.refresh();
      })
      .on('onReloadPress', this.apps.reload)
      .on('onDisAble', (packNames) => void this.change(packNames, 'FORBIDDEN', '确定要将所选项设置为禁用'))
      .on('onEnAble', (packNames) => void this.change(packNames, 'NO_LIMIT', '确定要将所选项恢复使用？'));
    // Comes last, since show needs viewPage to put the rows anywhere.
    this.apps.reload();
  }

  private async change(packNames: string[], useLimit: LimitStatus, message: string): Promise<void> {
    if (!(await requireGuardedDeviceOnline())) return;
    if (!(await confirm(this, message, { enterTitle: '确认设置' }))) return;
    if (!(await callOnce(this, () => GuardApi.postApkbatchModify({ packNames, useLimit }, { useType: 'SIMPLE' }))))
      return;
    // Reached only after a taken write; a refused one leaves the page open with its choice.
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
