import { DApplication, DJumpManager, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { UIKit } from '@/widgets/UIKit';
import { GuardApi } from '../../../api/GuardApi';
import { AppstoreApp, type InstallStatus } from '../../../records/AppstoreApp';
import { AppStoreController, REMOVAL_DONE, REMOVAL_STARTS, type Removal } from '../AppStoreController';
import { ApplicationDetailView } from './ApplicationDetailView';

interface DetailParams {
  uid: Id;
}

/** One app that the device can have, or has. */
export class ApplicationDetailController extends AppStoreController<DetailParams, ApplicationDetailView> {
  private readonly app = new LoadedValue<AppstoreApp, DetailParams['uid']>(this, {
    load: async (uid) => AppstoreApp.entityWithObject((await GuardApi.getAppstoreAppDetail(uid)).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ uid }: DetailParams): Promise<void> {
    const page = await this.initPageView(ApplicationDetailView);
    page
      .on('onPressInstall', () => this.askToInstall())
      .on('onPressUnInstall', () => void (this.app.value && this.uninstall(this.app.value)))
      .on('onPressOther', (link) => this.openWebPage(link))
      .on('onPressComplain', () => this.openPage('ApplicationComplaint', { uid }))
      .on('onPressScreenshot', (index) => this.showScreenshots(index))
      .on('onReloadPress', this.app.reload);
    this.listenToDevice();
    this.app.load(uid);
  }

  /** What the device says without naming an app is about the one shown. */
  private isShown(uid: string): boolean {
    return uid === '' || uid === String(this.getParams().uid);
  }

  protected override showStatus(uid: string, status: InstallStatus): void {
    if (this.isShown(uid)) this.app.hear((app) => AppstoreApp.copy<AppstoreApp>(app, { status }));
  }

  protected override handleFailure(uid: string): void {
    if (!this.isShown(uid)) return;
    DApplication.showToast('安装失败');
    this.app.refresh();
  }

  protected override followUninstall({ packageName, type, desc = '卸载失败' }: Removal): void {
    if (!packageName || packageName !== this.app.value?.pkgName) return;
    this.viewPage?.disableRemoval(type !== REMOVAL_DONE);
    if (type === REMOVAL_STARTS) DApplication.showToast('准备卸载应用...');
    else if (type !== REMOVAL_DONE) DApplication.showToast(desc);
    else {
      DApplication.showToast('应用卸载完成');
      this.app.refresh();
    }
  }

  private askToInstall(): void {
    const datas = this.app.value;
    if (!datas) return;
    UIKit.showApplicationInstallSheet(this, { datas }, ({ type }) => {
      if (type === 'toUserAgreement') this.openWebPage(datas.userAgreement);
      else if (type === 'toPrivacy') this.openWebPage(datas.privacyPolicy);
      else void this.install(datas);
    });
  }

  private openWebPage(linkUrl: string): void {
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, { title: '', linkUrl });
  }

  private showScreenshots(index: number): void {
    const pictures = this.app.value?.screenshotUrls ?? [];
    VLKNativePlugin.showImageOrVideo(
      pictures.map((url) => ({ type: 'image', url })),
      index,
    );
  }
}
