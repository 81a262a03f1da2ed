/*
 * Shows, plays and collects a folder that is listed by `folderId`, while its files are reached
 * through the share data kept by ShareFolder. Two numbers must not be mixed up: `folderId` goes
 * into the listing, the simple mode, the `albumId` of a command and the collected text, whereas
 * `fsid` of the share is left to the inherited code for courses and copying. `play`, `playAll` and
 * `playOne` all end in `pushFiles` with a command from `commandIn`.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaseController } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { SimpleModeFolder } from '../flows/addToSimpleMode';
import { collectFolder } from '../flows/collectFolder';
import type { DiskAccount } from '../flows/DiskSignIn';
import { type PlayCommand, pushFiles } from '../flows/pushFiles';
import type { SpaceCategoryFilesParams } from '../params';
import { ShareFolder } from './ShareFolder';

const PAGE_SIZE = 100;

/** A folder of a custom space: the maker's server lists it, and the files lie in a share. It holds no folders. */
export class SpaceFolder extends ShareFolder {
  protected override readonly texts = {
    chosen: '当前选择的',
    nothingChosen: '请选择要加入的音频',
    nothingToPlay: '当前文件夹没有音频',
  };
  private readonly folderId: Id;

  /**
   * An `fsid` equal to `folderId` is dropped, and `findId` then looks the folder up by its `dir`.
   * With `folderId` 9, an `fsid` of 9 is thus ignored, while 4 is passed on.
   */
  constructor(
    account: DiskAccount,
    { folderId = -1, ...place }: Omit<SpaceCategoryFilesParams, 'access_token' | 'uk'>,
  ) {
    // The simple mode knows the folder only by the maker's number.
    super(account, isSameId(place.fsid, folderId) ? { ...place, fsid: undefined } : place);
    this.folderId = folderId;
  }

  protected override async findInSimpleMode(): Promise<SimpleModeFolder> {
    const { dir: path, uid: shareUid, spaceId } = this.share;
    const attr = { path, shareUid, spaceId, uk: this.account.uk };
    return { name: this.name, sourceType: 'BAIDU_SHARE_SPACE_CUSTOM', sourceId: this.folderId, attr };
  }

  override async load({ offset }: Pick<PageRequest, 'offset'>): Promise<Page<BaiduFileEntity>> {
    const { uk } = this.account;
    // The offset goes out as it is, and one call brings one page; the inherited `load` turns it
    // into a page number and reads several.
    const { data } = await BaiduApi.getBaiduSpaceCategoryTagFolderFiles(this.folderId, uk, offset, PAGE_SIZE);
    const rows = BaiduFileEntity.ofCustomSpace(data?.datas ?? []);
    // No entry is filtered out here, and the end is told by `total` instead of `isOver`.
    return { rows, total: data?.count, nextOffset: offset + PAGE_SIZE };
  }

  /** The maker has put them in order. */
  override arrange(files: BaiduFileEntity[]): BaiduFileEntity[] {
    return files;
  }

  protected override commandFor(file: BaiduFileEntity): PlayCommand {
    return this.commandIn(this.folderId, file);
  }

  /**
   * The folder is a parameter because `playOne` may play from another one than `this.folderId`.
   * The defaults keep a missing value from being sent as the text "undefined".
   */
  private commandIn(folderId: Id, file: BaiduFileEntity): PlayCommand {
    const { dir: path = '', shortURL: shortUrl = '', spwd = '', shareUk = '', uid = '' } = this.share;
    const playData = { path, shortUrl, spwd, shareUid: String(uid), uk: String(shareUk), id: String(file.fs_id) };
    return {
      playMode: 'api',
      type: 'playSpace',
      token: this.account.access_token,
      playData: { ...playData, position: 0, albumId: String(folderId) },
    };
  }

  /** The device gets the folder as it is, and begins with the file that the command names. */
  override async play(page: BaseController, files: readonly BaiduFileEntity[], file: BaiduFileEntity): Promise<void> {
    // The list isn't turned round to begin with `file`, and no `index` is sent: the id in the
    // command alone says where to begin. The second argument asks for as many media as there are
    // files.
    const push = {
      list: this.mediaOf(files, files.length),
      config: this.configFor(),
      command: this.commandFor(file),
    };
    await pushFiles(page, push, { question: this.playQuestion });
  }

  override async playAll(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    // With no files nothing is pushed and no question is asked.
    if (files[0]) await this.play(page, files, files[0]);
  }

  /** One file that was found somewhere in the space; `folderId` is the folder that holds it. */
  async playOne(page: BaseController, file: BaiduFileEntity, folderId: Id = ''): Promise<void> {
    const push = { list: this.mediaOf([file]), config: this.configFor(), index: 0 };
    await pushFiles(page, { ...push, command: this.commandIn(folderId, file) }, { question: this.playQuestion });
  }

  /**
   * Collects the folder directly for every class of device, where the inherited method may copy it
   * first. Folder 730003 in share 15 gets `customFolderId=730003&shareId=15` after its path.
   */
  override async collect(page: BaseController): Promise<void> {
    const { dir: path = '', uid: shareId } = this.share;
    await collectFolder(page, this.name, CollectedItem.textOf({ path, shareId, customFolderId: this.folderId }));
  }
}
