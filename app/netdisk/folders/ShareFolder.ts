import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import { getShareQuery } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { CourseFolder } from '../flows/addToCourse';
import type { SimpleModeFolder } from '../flows/addToSimpleMode';
import { collectFolder } from '../flows/collectFolder';
import type { DiskAccount } from '../flows/DiskSignIn';
import { type MediaItem, type PlayCommand, pushFiles } from '../flows/pushFiles';
import type { ShareParams, TransferParams } from '../params';
import { MOST_FILES } from './FolderSource';
import { SharedFolder } from './SharedFolder';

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
  protected readonly inCourse: CourseFolder;
  protected override readonly inSimpleMode: SimpleModeFolder;

  constructor(
    account: DiskAccount,
    readonly share: Share,
  ) {
    const { name = '', shareUk = '', shortURL: shortUrl = '', spwd = '', dir = '', uid = '' } = share;
    super(account, name);
    const id = share.fsid || uid;
    this.inCourse = { uid: id, name, type: 'BAIDU_PAN_SHARE', shareInfo: { uk: shareUk, shortUrl, spwd } };
    const attr = { path: dir, shareUid: uid, uk: account.uk };
    this.inSimpleMode = { name, sourceType: 'BAIDU_SHARE_SPACE', sourceId: id, attr };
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

  private async list(page: number): Promise<BaiduFileEntity[]> {
    const { shortURL: short_url = '', spwd = '', dir = '' } = this.share;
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

  /** The root of a space goes by the space's own id, which the net disk doesn't know: all that lies there is copied. */
  protected transferOf(files: readonly BaiduFileEntity[]): Omit<TransferParams, 'operateType'> {
    const { shortURL: short_url = '', spwd = '', fsid, uid } = this.share;
    const ids = fsid && String(fsid) !== String(uid) ? [fsid] : files.map((file) => file.fs_id);
    return { sLinkParam: { short_url, spwd, fsid_list: JSON.stringify(ids.map(Number)) } };
  }

  /** Devices of the H1 class show the space's folder itself. */
  override async collect(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    if (!(await DeviceUtil.isTypeOfH1())) {
      await super.collect(page, files);
      return;
    }
    const { dir: path = '', uid: shareId } = this.share;
    collectFolder(page, this.name, CollectedItem.textOf({ path, shareId }), () => {
      if (!page.MainEntryController) page.dissmissViewController();
    });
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
    await pushFiles(page, { list, index, config: this.configFor(), command }, { question });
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
