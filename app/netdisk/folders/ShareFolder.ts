import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import { getShareQuery } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { type Id, isSameId } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { CourseFolder } from '../flows/addToCourse';
import type { SimpleModeFolder } from '../flows/addToSimpleMode';
import { collectFolder } from '../flows/collectFolder';
import type { DiskAccount } from '../flows/DiskSignIn';
import { type MediaItem, type PlayCommand, pushFiles, requireDevice } from '../flows/pushFiles';
import type { ShareParams } from '../params';
import { MOST_FILES } from './FolderSource';
import { type Copied, SharedFolder } from './SharedFolder';

const PAGE_SIZE = 100;
/** So many pages come at once, and each further one when it is needed. */
const FIRST_PAGES = 10;

/** A share as the pages of spaces hand it on, read once the net disk has opened it. */
type Share = Omit<ShareParams, 'access_token' | 'uk'>;

/** A folder of a saved space, or of a share link. */
export class ShareFolder extends SharedFolder {
  protected override readonly texts = {
    chosen: '当前选择的',
    nothingChosen: '请选择要加入的音频',
    nothingToPlay: '当前文件夹没有可以播放的音频',
  };

  constructor(
    account: DiskAccount,
    readonly share: Share,
  ) {
    super(account, share.name ?? '');
  }

  protected async findInCourse(): Promise<CourseFolder> {
    const { shareUk: uk = '', shortURL: shortUrl = '', spwd = '' } = this.share;
    const shareInfo = { uk, shortUrl, spwd };
    return { uid: await this.findId(), name: this.name, type: 'BAIDU_PAN_SHARE', shareInfo };
  }

  protected override async findInSimpleMode(): Promise<SimpleModeFolder> {
    const { dir: path = '', uid: shareUid = '' } = this.share;
    const attr = { path, shareUid, uk: this.account.uk };
    return { name: this.name, sourceType: 'BAIDU_SHARE_SPACE', sourceId: await this.findId(), attr };
  }

  /** The root of a share has no number of its own: it goes by that of the space. */
  private get isRoot(): boolean {
    const { fsid, uid, dir } = this.share;
    return !dir && (!fsid || isSameId(fsid, uid));
  }

  /** Who remembers where the folder lies may know only the space's number, or none. */
  private async findId(): Promise<Id> {
    const { fsid, uid = '', dir = '' } = this.share;
    if (this.isRoot) return uid;
    if (fsid && !isSameId(fsid, uid)) return fsid;
    const parent = dir.slice(0, dir.lastIndexOf('/'));
    for (let page = 1; ; page++) {
      const entries = await this.list(page, parent);
      const found = entries.find(({ path }) => path === dir);
      if (found) return found.fs_id;
      if (entries.length < PAGE_SIZE) throw { msg: '该文件夹已不存在' };
    }
  }

  /** Fails with the code 13001 to 13004 when the share has ended. */
  async load({ offset }: Pick<PageRequest, 'offset'>): Promise<Page<BaiduFileEntity>> {
    const rows: BaiduFileEntity[] = [];
    let page = offset / PAGE_SIZE;
    let isFull: boolean;
    do {
      page += 1;
      const entries = await this.list(page);
      rows.push(...entries.filter((entry) => entry.isOfUse));
      isFull = entries.length >= PAGE_SIZE;
    } while (isFull && page < FIRST_PAGES);
    return { rows, isOver: !isFull, nextOffset: page * PAGE_SIZE };
  }

  private async list(page: number, dir = this.share.dir ?? ''): Promise<BaiduFileEntity[]> {
    const { shortURL: short_url = '', spwd = '' } = this.share;
    const query = { ...(await getShareQuery(this.account.access_token)), short_url, v1: true };
    const body = { spwd, short_url, dir, page: String(page), page_size: String(PAGE_SIZE) };
    const { data } = readAnswer(await BaiduApi.postBaiduShareList(query, body));
    return BaiduFileEntity.entitysWithArray(data?.list);
  }

  protected override shareOf(_file?: BaiduFileEntity): object {
    return { uk: this.share.shareUk, shareId: this.share.shareid };
  }

  protected configFor(): object {
    return { hasPrivilege: true, ...this.shareOf(), token: this.account.access_token };
  }

  protected commandFor(file: BaiduFileEntity, _place?: number): PlayCommand {
    const { dir: path = '', shortURL: shortUrl = '', spwd = '', shareid = '', shareUk = '' } = this.share;
    const playData = { path, shortUrl, spwd, shareId: String(shareid), uk: String(shareUk), id: String(file.fs_id) };
    return {
      playMode: 'api',
      type: 'playCapsule',
      token: this.account.access_token,
      playData: { ...playData, position: 0 },
    };
  }

  /** Of the root all that lies there is copied. */
  protected transferOf(files: readonly BaiduFileEntity[]): Copied | Promise<Copied> {
    const { shortURL: short_url = '', spwd = '' } = this.share;
    const copy = (ids: Id[]): Copied => ({
      sLinkParam: { short_url, spwd, fsid_list: `[${ids.join(',')}]` },
    });
    return this.isRoot ? copy(files.map((file) => file.fs_id)) : this.findId().then((id) => copy([id]));
  }

  /** First what the parent sees, and then the device. */
  protected override async canDownload(page: BaseController, files: readonly BaiduFileEntity[]): Promise<boolean> {
    return this.holdsAudio(page, files) && requireDevice();
  }

  /** Devices of the H1 class show the space's folder itself. */
  override async collect(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    if (!(await DeviceUtil.isTypeOfH1())) {
      await super.collect(page, files);
      return;
    }
    const { dir = '', uid: shareId } = this.share;
    // The root has no name that the device could show: there it gets the folders that lie in it.
    const folders = this.isRoot ? files.filter((file) => file.isFolder).map(({ path }) => path) : [];
    const paths = folders.length > 0 ? folders : [dir];
    const items = paths.map((path) => CollectedItem.textOf({ path, shareId }));
    const isCollected = await collectFolder(page, this.name, ...items);
    if (isCollected && !page.MainEntryController) page.dissmissViewController();
  }

  /** Plays what was found in the folder: the device gets the media themselves, since they needn't follow each other. */
  async playFound(page: BaseController, found: readonly BaiduFileEntity[], file: BaiduFileEntity): Promise<void> {
    const files = this.playableOf(found);
    const place = files.indexOf(file);
    // A file far down isn't among the first that the device takes.
    const taken = place < MOST_FILES ? files.slice(0, MOST_FILES) : files.slice(place, place + MOST_FILES);
    const index = taken.indexOf(file);
    const [isMax, isH1] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isTypeOfH1()]);
    const list = taken.map((each) => (isMax || isH1 ? this.toLinkedMedia(each) : this.toFoundMedia(each)));
    const { access_token: token, uk: userUK } = this.account;
    const playData = { params: { userUK, index }, medias: list };
    const command = { playMode: 'data', type: 'playCapsule', token, playData } satisfies PlayCommand;
    const question = this.playQuestion;
    await pushFiles(page, { list, index, token, config: this.configFor(), command }, { question });
  }

  private get bdShare(): object {
    return { bdUk: String(this.share.shareUk ?? ''), bdShareId: String(this.share.shareid ?? '') };
  }

  private toLinkedMedia({ fs_id: uid, path: link, server_filename: name, isVideo }: BaiduFileEntity): object {
    return { uid, link, name, isVideo, coverUrl: '', ...this.bdShare };
  }

  private toFoundMedia(file: BaiduFileEntity): MediaItem {
    return { ...this.toMedia(file), ...(file.isVideo && this.bdShare) };
  }
}
