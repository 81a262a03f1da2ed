/*
 * Shows the net disk folders of an entrance and leads to the page where more are chosen. Listing
 * and editing are left to the base class, which gets the server calls from here. The way to the
 * disk needs an access token, taken from the page's parameters or else asked of the server.
 */
import { CollectedFoldersController } from '@/domain/netDisk/CollectedFoldersController';
import { CollectedFoldersView } from '@/domain/netDisk/CollectedFoldersView';
import { NET_DISK_ENTRANCE } from '@/domain/netDisk/CollectedItem';
import type { ExclusiveItem } from '@/domain/netDisk/FolderPickerController';
import { DJumpManager } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { GuardApi } from '../../../api/GuardApi';

interface NetDiskParams {
  access_token?: string;
  exclusiveItem?: ExclusiveItem;
}

/** The folders of the parent's net disk that the device shows. */
export class BdNetDiskController extends CollectedFoldersController<NetDiskParams> {
  protected readonly calls = GuardApi;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CollectedFoldersView, { title: '百度网盘' });
    // This event and the refreshCallback given to the add page both end in the same refresh.
    this.addEventListener(AppEventNames.ExclusiveBaiDUListNeedRefresh, this.refresh);
    this.start(page);
  }

  protected override openAddPage(selectPaths: string[]): void {
    void this.openDisk(selectPaths);
  }

  private async openDisk(selectPaths: string[]): Promise<void> {
    const { exclusiveItem = { code: NET_DISK_ENTRANCE } } = this.getParams();
    const access_token = this.getParams().access_token || (await this.signIn());
    if (!access_token) return;
    const params = { access_token, parent_path: '/', selectPaths, exclusiveItem, refreshCallback: this.refresh };
    this.openPage('BdNetDiskAdd', params);
  }

  /** A parent who hasn't let the app into the net disk is led to the page that asks for it. */
  private async signIn(): Promise<string | undefined> {
    const answer = await this.callWithWait(() => GuardApi.getBaiduToken({ from: 'gd' }));
    const { token, qrUrl: linkUrl } = answer?.data ?? {};
    // An address decides, even if a token came with it: the parent is sent there, and undefined
    // makes openDisk stop, so adding has to be started again afterwards.
    if (!linkUrl) return token;
    const code = DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE;
    await DJumpManager.doJump({ code, params: { title: '', linkUrl } }, this);
    return undefined;
  }
}
