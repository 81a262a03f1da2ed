/*
 * Runs the home page of the net disk: it obtains the account, loads what the five tabs show and
 * answers what the view emits. The lists and loaded values fetch through the shared sign-in and
 * hand their state to the view with reloadData. The current tab index, written on each tab change,
 * decides which list is refreshed and where the sign-in returns to. The page has to be created and
 * listened to before the first loads, and the circles also wait until the membership is known.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { AppEventNames } from '@/framework/enums';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { compareVersion } from '@/framework/utils/versions';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { PagedList } from '@/widgets/lists/PagedList';
import { clampPage } from '@/widgets/tabs/Pager';
import { UIKit } from '@/widgets/UIKit';
import { type DiskAccount, DiskSignIn } from '../../flows/DiskSignIn';
import { removeSpace } from '../../flows/deleteSpace';
import { hearDownloadReplies } from '../../flows/downloadReplies';
import { findMembership } from '../../flows/findMembership';
import { CIRCLES_PAGE, listCircles } from '../../flows/listCircles';
import { listCollected } from '../../flows/listCollected';
import { listSpaces } from '../../flows/listSpaces';
import { openCollected, openSpace } from '../../flows/openSpace';
import { tell } from '../../flows/pushFiles';
import { RootFolder } from '../../folders/OwnFolder';
import type { NetHomeParams } from '../../params';
import { BaiduNetHomeView } from './BaiduNetHomeView';
import { CIRCLES, HOME_TABS } from './homeTabs';

const OLDEST_SOFTWARE = '3.6.0';

/** The way into the net disk: its files, what the parents have collected, circles, spaces and the account. */
export class BaiduNetHomeController extends BaseController<NetHomeParams, BaiduNetHomeView> {
  override readonly forOthers = { access_token: undefined, uk: undefined };
  private tabPageIndex = clampPage(this.getParams().initialPage, HOME_TABS.length);
  /**
   * returnTo is a function so that the tab is read when the sign-in asks for it, not when this
   * field is set up.
   */
  private readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: 'BaiduNetHome', params: { initialPage: this.tabPageIndex } }),
  });

  private readonly files = new PagedList<BaiduFileEntity>(this, {
    load: async (request) => new RootFolder(await this.signIn.getAccess()).load(request),
    show: (fileList) => this.viewPage?.reloadData({ fileList }),
  });
  private readonly collected = new PagedList<string>(this, {
    load: async () => {
      // Only the wait matters here: the access isn't passed on, but the list is not asked for
      // before it has been given.
      await this.signIn.getAccess();
      // The rows come whole, so the list is marked as over and no further page is expected.
      return { rows: await listCollected(), isOver: true };
    },
    show: (collectList) => this.viewPage?.reloadData({ collectList }),
  });
  private readonly circles = new PagedList<BaiduGroupEntity>(this, {
    load: async (request) => listCircles((await this.signIn.getAccess()).access_token, request),
    show: (groupRecords) => this.viewPage?.reloadData({ groupRecords }),
    limit: CIRCLES_PAGE,
  });
  private readonly spaces = new PagedList<SavedSpace>(this, {
    load: async () => ({ rows: await listSpaces((await this.signIn.get()).uk), isOver: true }),
    show: (shareList) => this.viewPage?.reloadData({ shareList }),
  });
  /** In the order of the tabs; the last one has none. */
  private readonly lists = [this.files, this.collected, this.circles, this.spaces];

  private readonly user = new LoadedValue<BaiduUser>(this, {
    load: this.signIn.getUser,
    show: (baiduUserInfo) => this.viewPage?.reloadData({ baiduUserInfo }),
  });
  private readonly vip = new LoadedValue<BaiduVipEntity>(this, {
    load: async () => findMembership((await this.signIn.getAccess()).access_token),
    // Opening at the circles (index 2) makes loadTab skip them while the membership is unknown.
    // Once it is ready this second call loads them; without it the tab would stay unfilled until
    // the next tab change or reload.
    show: (vipInfo) => {
      this.viewPage?.reloadData({ vipInfo });
      if (vipInfo.status === 'ready' && this.tabPageIndex === CIRCLES) this.loadTab();
    },
  });

  override async controllerMount(): Promise<void> {
    hearDownloadReplies();
    // The view takes both answers as fixed arguments, so they are awaited before it is made;
    // asking for them together saves a second wait.
    const [isMax, isH1] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isTypeOfH1()]);
    const page = await this.initPageView(BaiduNetHomeView, { initialPage: this.tabPageIndex, isMax, isH1 });
    this.listenTo(page);
    this.addEventListener(AppEventNames.CollectBaiDUListNeedRefresh, this.collected.refresh);
    this.addEventListener(AppEventNames.ShareListBaiDUListNeedRefresh, this.spaces.refresh);
    void this.checkVersion();
    this.user.load();
    this.vip.load();
    this.loadTab();
  }

  private listenTo(page: BaiduNetHomeView): void {
    const { signIn } = this;
    page
      .on('onChangeTab', (index) => {
        // Set first, because load ends in loadTab, which reads this index.
        this.tabPageIndex = index;
        this.load();
      })
      .on('onReloadPress', this.load)
      .on('onBack', () => this.navLeftButtonPress())
      .on('onDownList', () => this.openPage('BaiduDownList', { ...signIn.account, isFile: true }))

      .on('onSearchFile', () => this.openPage('BaiduFileSearch', { ...signIn.account }))
      .on('onLoadFileMore', this.files.loadMore)
      .on('handleFilePressItem', (file) => this.pressFile(file))

      .on('onSearchCollect', () => {
        // The account and rows are read at the press, not when the listener is attached. Spreading
        // an account that is still undefined adds nothing.
        const params = { ...signIn.account, collectList: this.collected.rows, refreshCallback: this.collected.refresh };
        this.openPage('BaiduCollectSearch', params);
      })
      .on('onPressCollectSort', () => this.openPage('BaiduCollectSort', { refreshCallback: this.collected.refresh }))
      .on('onPressCollectItem', (item) =>
        // With a space that is deleted there, what was collected from it goes.
        this.withAccount((account) => openCollected(this, item, { account, refreshCallback: () => this.loadTab() })),
      )

      .on('onSearchGroup', () =>
        this.openPage('BaiduGroupSearch', { ...signIn.account, groupRecords: this.circles.rows }),
      )
      .on('onLoadGroupMore', this.circles.loadMore)
      .on('onPressGroupItem', ({ gid, name }) =>
        this.openPage('BaiduGroupFileList', { ...signIn.account, fileType: 'all', gid, name }),
      )

      .on('onSearchShare', () => {
        const params = { ...signIn.account, shareSpaceList: this.spaces.rows, refreshCallback: this.spaces.refresh };
        this.openPage('BaiduSpaceSearch', params);
      })
      .on('onPressSpaceSort', () => {
        const params = { uk: signIn.account?.uk, list: this.spaces.rows, refreshCallback: this.spaces.refresh };
        this.openPage('BaiduSpaceManager', params);
      })
      .on('onGenerateShareSpace', () => this.openPage('GenerateShareSpace', { ...signIn.account }))
      .on('onGenerateCodeSpace', () => tell(this, '请在设备上输入提取码', '提取码'))
      .on('onSpaceItem', (space) =>
        this.withAccount((account) => openSpace(this, space, { account, refreshCallback: this.spaces.refresh })),
      )
      .on('onDeleteSpace', (space) => this.deleteSpace(space))

      .on('onFileSetting', () => this.openPage('BaiduFileSetting', { ...signIn.account }))
      .on('onGroupSetting', () => void this.openForMembers('BaiduGroupSetting'))
      .on('onSpaceSetting', () => void this.openForMembers('BaiduSpaceSetting'))
      .on('onClickToVip', () => this.openMembership())
      .on('onExitAccount', () => this.switchAccount());
  }

  /**
   * Serves both a tab change and the reload button. Only a failed user or membership is asked for
   * again, so going through the tabs while these are still loading sends no second request.
   */
  private readonly load = (): void => {
    for (const part of [this.user, this.vip]) if (part.hasFailed) part.reload();
    this.loadTab();
  };

  /** What another page or the device has changed meanwhile is seen when the parent comes to a tab. */
  private loadTab(): void {
    // Circles are refreshed only for a known member: before the first answer vip.value is
    // undefined, and the condition fails. At index 4 the lists have no entry, so the optional call
    // does nothing.
    if (this.tabPageIndex !== CIRCLES || this.vip.value?.isVip()) this.lists[this.tabPageIndex]?.refresh();
  }

  /** The lists can be there before the net disk has named the account. */
  private withAccount(work: (account: DiskAccount) => Promise<void>): void {
    // With a uk at hand the work starts at once. Otherwise the sign-in is awaited, and the work is
    // dropped if nothing is found.
    const { account } = this.signIn;
    if (account?.uk) void work(account);
    else void this.callWithWait(this.signIn.get).then((found) => found && work(found));
  }

  private pressFile(file: BaiduFileEntity): void {
    const { isFolder, path: parent_path, server_filename: name, fs_id } = file;
    const folder = { ...this.signIn.account, parent_path, name, fs_id };
    // A folder opens at once, even before the account is named; playing needs the uk and so goes
    // through withAccount.
    if (isFolder) this.openPage('BaiduFileDetailList', folder);
    else this.withAccount((account) => new RootFolder(account).play(this, this.files.rows, file));
  }

  private deleteSpace({ uid }: SavedSpace): void {
    // Without an account there is no uk to delete under, so the question isn't even asked.
    const { account } = this.signIn;
    if (!account) return;
    askAndCall(this, {
      title: '删除',
      message: '确认将当前提取码空间删除吗？',
      call: () => removeSpace(this, uid, account.uk),
      doneText: '删除成功',
      onDone: this.spaces.refresh,
    });
  }

  private async openForMembers(code: 'BaiduGroupSetting' | 'BaiduSpaceSetting'): Promise<void> {
    // A membership already loaded is used at once; need is called only if there is none. If that
    // yields nothing either, neither page opens, so an unread membership is not treated as a
    // missing one.
    const vip = this.vip.value ?? (await this.vip.need());
    if (vip?.isVip()) this.openPage(code, { ...this.signIn.account });
    else if (vip) this.openMembership();
  }

  /**
   * Refreshing on return runs the show callback of vip, which loads the circles if their tab is
   * open. The listener is set before the page opens and serves one return.
   */
  private openMembership(): void {
    // The parent may have become a member there.
    this.once('return', this.vip.refresh);
    const params = { title: '开通会员', linkUrl: WEB_PAGES.baiduMembership };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  private switchAccount(): void {
    askAndCall<object>(this, {
      title: '切换账号',
      message: '确定切换账号，切换账号后，设备百度账号信息会同步切换？',
      call: () => BaiduApi.postBaiduUnbind(),
      // Tells whether the old account has left when the answer to the unbind was lost. A token
      // without a qrUrl gives undefined, meaning still signed in; no token, or a qrUrl with it,
      // gives an object, which counts as done.
      find: async () => {
        const { token, qrUrl } = (await BaiduApi.getBaiduToken({ from: 'bdHome' })).data;
        return token && !qrUrl ? undefined : {};
      },
      onDone: () => this.closeAccount(),
    });
  }

  /** No page stays open that shows the old account. */
  private closeAccount(): void {
    if (this.MainEntryController) this.closeWay();
    else void this.popToViewController('BaiduSpaceList');
  }

  private async checkVersion(): Promise<void> {
    const { swVer } = await DeviceUtil.getDeviceInfo();
    if (!compareVersion(swVer, OLDEST_SOFTWARE) || (await DeviceUtil.isTypeOfY1())) return;
    UIKit.showSingleButtonConfirmDialog(this, '温馨提示', '百度网盘，设备需要设备3.6.0以上版本哦！', '知道了', () =>
      this.dissmissViewController(),
    );
  }
}
