/*
 * Shows one folder of a share and, for a pasted link, lets the parent save it as a space. Loading
 * signs in, works out the share from known values, pasted text or uid, and wraps it in a
 * ShareFolder that the base class then lists. Further folders and the search receive the share
 * found here, plus a callback that closes this page when the space is deleted there. An ended
 * share leads to closing or deleting, and saving one leads back to the list of spaces.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { expiryOf } from '@/domain/netDisk/records/SavedSpace';
import { DApplication, DJumpManager, type Failure } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { askForText } from '@/widgets/dialogs/askForText';
import { confirm } from '@/widgets/flows/confirm';
import { type DiskAccount, DiskSignIn } from '../../../flows/DiskSignIn';
import { askToDeleteSpace, closeDeleted, deleteSpace } from '../../../flows/deleteSpace';
import { findMembership } from '../../../flows/findMembership';
import { hasEnded, openPastedShare, type PastedShare, readShareText } from '../../../flows/openPastedShare';
import { saveSpace } from '../../../flows/saveSpace';
import { FolderController } from '../../../folders/FolderController';
import { ShareFolder } from '../../../folders/ShareFolder';
import type { ShareParams, SpaceListParams } from '../../../params';
import { ShareObstacle } from '../../../records/ShareObstacle';
import { completeShare, shareOf } from '../../../records/shareOf';
import { BaiduSpaceListView } from './BaiduSpaceListView';

/**
 * Goes out as initialPage when BaiduDiskHome is opened after saving.
 */
const SPACES_TAB = 3;

/** One folder of a saved space, or of a share link that the parent has pasted and can save as one. */
export class BaiduSpaceListController extends FolderController<ShareFolder, SpaceListParams> {
  private readonly signIn = new DiskSignIn(this, {
    from: 'slink',
    // A function, so the params are read when it is called. They include pasteText and uid, from
    // which findShare can work the share out again.
    returnTo: () => {
      const { uid, isCreated, name, dir, fsid, pasteText } = this.getParams();
      return { code: 'BaiduSpaceList', params: { ...this.pick.flags, uid, isCreated, name, dir, fsid, pasteText } };
    },
  });

  private get name(): string {
    return this.getParams().name || '提取码空间';
  }

  override async controllerMount({ isCreated = false, fsid, isFromCollect }: SpaceListParams): Promise<void> {
    // canDelete holds for the top of a saved space alone: a folder inside it comes with an fsid,
    // and what was opened from the collection is excluded.
    const page = await this.initPageView(BaiduSpaceListView, {
      ...(await this.findDeviceArgs()),
      name: this.name,
      isCreated,
      hasId: Boolean(fsid),
      canDelete: isCreated && !fsid && !isFromCollect,
    });
    // Both handlers are attached before start, so no press can come too early.
    page.on('onCreate', () => void this.askForName()).on('onClickToVip', () => this.openMembership());
    this.start(page);
  }

  // ---- The way to the files ----

  protected async findFolder(): Promise<ShareFolder> {
    const account = await this.signIn.get();
    const { dir, fsid } = this.getParams();
    // name, dir and fsid come after the share's own values and replace them.
    return new ShareFolder(account, { ...(await this.findShare(account)), name: this.name, dir, fsid });
  }

  private async findShare(account: DiskAccount): Promise<ShareParams> {
    const { shortURL, spwd, uid, pasteText = '' } = this.getParams();
    // A share that already has shortURL and spwd skips the membership check and the lookup.
    if (shortURL && spwd) return shareOf(this.getParams());
    // Asked before the link is looked at, so without a membership the parent sees this obstacle
    // even for an unreadable link. The view offers 立即激活 when the obstacle has needsMembership.
    if (!(await findMembership(account.access_token)).isVip()) {
      throw new ShareObstacle('该功能是属于百度网盘极速vip专属功能', true);
    }
    const pasted = readShareText(pasteText);
    // Readable pasted text goes before the uid; the uid is tried only when there is none.
    if (pasted) return this.openPasted(account, pasted);
    if (!uid) throw new ShareObstacle('请检查粘贴的链接');
    const share = await completeShare(this.getParams(), account.uk);
    if (!share) throw new ShareObstacle('分享信息有问题');
    return share;
  }

  private async openPasted({ access_token }: DiskAccount, pasted: PastedShare): Promise<ShareParams> {
    const { spwd, share_id, share_uk, ctime = 0, period = 0 } = await openPastedShare(access_token, pasted);
    // Puts the answer's share_id and share_uk under the names that ShareParams uses.
    const share = { ...pasted, spwd, shareid: share_id, shareUk: share_uk };
    // A period of 0 or less, or none at all, means no notice and no expiredAt. With 7, the parent
    // is told of 7天 and, after agreeing, expiredAt is derived from ctime and period.
    if (period <= 0) return share;
    const notice = `当前百度网盘分享链接有效期为：${period}天，请及时转存或建议让分享者改为永久有效。`;
    if (await confirm(this, notice)) return { ...share, expiredAt: expiryOf({ ctime, period }) };
    this.dissmissViewController();
    // Never settles on purpose: the page is closing, and a return or a throw would let the loading
    // go on to a list or a failure.
    return new Promise<never>(() => {});
  }

  protected override handleFailure(failure: Failure): void {
    // Other failures are left as they are and get no dialog here.
    if (hasEnded(failure)) void this.handleEnd();
  }

  /** A link that was only pasted is of no use any more; a saved space can be deleted. */
  private async handleEnd(): Promise<void> {
    const { isCreated, uid = '' } = this.getParams();
    if (!isCreated) {
      DApplication.showToast('当前分享链接已过期');
      this.dissmissViewController();
      return;
    }
    const question = '分享状态异常，分享过期或分享被取消，是否删除？';
    // Declining closes the page too, since its files can't be reached any more.
    if (await confirm(this, question, { title: '提示' })) await deleteSpace(this, this.signIn, uid);
    else this.dissmissViewController();
  }

  private openMembership(): void {
    // Attached before the page opens and used up by the first return, so that coming back loads
    // the files again.
    this.once('return', this.files.refresh);
    const params = { title: '开通会员', linkUrl: WEB_PAGES.baiduMembership };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }

  // ---- Further pages ----

  private get handedOn(): ShareParams {
    // Before the folder is loaded both are missing: spreading an undefined account adds nothing,
    // and the share falls back to an empty object.
    const { account, share = {} } = this.folder ?? {};
    return { ...account, ...shareOf(share), ...this.pick.flags, isSchedule: this.isSchedule };
  }

  /** Who finds out on a further page that the share has ended may delete the space. */
  private readonly refreshCallback = (): void => closeDeleted(this);

  protected openFolder({ path: dir, server_filename: name, fs_id: fsid }: BaiduFileEntity): void {
    // An arrow function held in a field, so it keeps its "this" when passed to another page.
    const { refreshCallback } = this;
    const params = { ...this.handedOn, dir, name, fsid, refreshCallback };
    this.openPage('BaiduSpaceList', params);
  }

  protected openSearch(): void {
    // The search page looks through just these rows, so it finds only what is shown here at this
    // moment.
    const { refreshCallback, shown: list } = this;
    const params = { ...this.handedOn, list, refreshCallback };
    this.openPage('BaiduSpaceFileSearch', params);
  }

  // ---- Saved spaces ----

  /** 全选 while files are chosen, else 删除. */
  override navRightButtonPress(): void {
    // While choosing, the right button belongs to the base class; otherwise it asks about deleting
    // the space.
    if (this.isSchedule) super.navRightButtonPress();
    else void askToDeleteSpace(this, this.signIn, this.getParams().uid);
  }

  private async askForName(): Promise<void> {
    const name = await askForText(this, { title: '生成提取码空间', placeholder: '请输入名称', enterTitle: '保存' });
    // All whitespace goes, inside the name too: "儿 歌 1" becomes "儿歌1". A name of blanks alone ends
    // up empty, and createSpace then stops.
    if (name) await this.createSpace(name.replace(/\s/g, ''));
  }

  private async createSpace(name: string): Promise<void> {
    const { folder } = this;
    if (!name || !folder) return;
    // The record to save uses other names than the share: shareid becomes shareId, pwd becomes
    // code, shortURL becomes shortUrl. Missing values are saved as empty strings, but expiredAt is
    // left out altogether.
    const { link = '', shareid = '', pwd = '', spwd = '', shareUk = '', shortURL = '', expiredAt } = folder.share;
    const share = {
      link,
      shareId: shareid,
      code: pwd,
      spwd,
      shareUk,
      shortUrl: shortURL,
      ...(expiredAt && { expiredAt }),
    };
    // When saving doesn't succeed the page stays open and no list is told to refresh.
    if (!(await saveSpace(this, { name, uk: folder.account.uk, ...share }))) return;
    // Sent before the check below, so the lists also learn of the new space when the parent has
    // already left this page.
    DApplication.emit(AppEventNames.ShareListBaiDUListNeedRefresh);
    // An inactive page must not navigate. If closeDownTo reports success there is nothing left to
    // do; otherwise the home page is opened at the tab of spaces.
    if (!this.controllerIsActive || this.closeDownTo('BaiduNetHome')) return;
    await DJumpManager.doJump({ code: 'BaiduDiskHome', params: { initialPage: SPACES_TAB } }, this);
  }
}
