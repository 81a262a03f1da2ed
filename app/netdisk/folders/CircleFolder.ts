/*
 * Lists what a share circle holds and builds from it what the device and the net disk need to
 * play, download or copy it. The place given to the constructor decides by its fileType which
 * listing call runs, and which of its ids matter. Listing a root or a tag also fills `listing`,
 * which placeOf and transferOf read later, so load has to come first there. What an entry doesn't
 * say about its message, circle or sharer is taken from the place, and the play command, the share
 * data and the next place to open build on that.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readAnswer, readListing } from '@/domain/netDisk/platformAnswers';
import { getDevicePair } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { BaiduGroupFileListEntity, type BaiduGroupTagEntity } from '@/domain/netDisk/records/groups';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { CourseFolder } from '../flows/addToCourse';
import type { DiskAccount } from '../flows/DiskSignIn';
import { type PlayCommand, pushFiles, requireDevice } from '../flows/pushFiles';
import type { GroupFilesParams, TransferGoal } from '../params';
import { type Copied, SharedFolder } from './SharedFolder';

const PAGE_SIZE = 100;
/** So many pages of a folder come at once, and each further one when it is needed. */
const FIRST_PAGES = 11;
const MESSAGE = 2;
/**
 * A tag with the id 7 gets the uid "tag 7". The prefix keeps tags apart from real folders, and
 * findTag relies on the same spelling.
 */
const TAG = 'tag ';

/** Tags stand among the folders, before them. */
export const isTag = ({ uid }: BaiduFileEntity): boolean => String(uid).startsWith(TAG);

/** What a share circle holds: at its root, under a tag, in a message or in a folder. */
export class CircleFolder extends SharedFolder {
  protected override readonly playQuestion = '是否推送至设备，并且从当前开始播放？';
  protected override readonly texts = {
    chosen: '当前目录下的',
    nothingChosen: '当前文件夹没有可以熏陶的音频',
    nothingToPlay: '当前文件夹没有音频',
  };
  /** What a root or a tag holds, by tags and messages. */
  listing = new BaiduGroupFileListEntity();

  constructor(
    account: DiskAccount,
    private readonly place: Omit<GroupFilesParams, 'access_token' | 'uk'>,
  ) {
    // The name also becomes the course folder's name and the pathName of a copy, so a place
    // without one uses this default there too.
    super(account, place.name ?? '群文件列表');
  }

  protected async findInCourse(): Promise<CourseFolder> {
    return { uid: this.place.fs_id ?? '', name: this.name, type: 'BAIDU_PAN' };
  }

  async load({ offset }: Pick<PageRequest, 'offset'>): Promise<Page<BaiduFileEntity>> {
    // Only folders come in several pages. A root, a tag or a message is fetched by one call and
    // reported as over, and an unknown fileType gives an empty, finished list.
    switch (this.place.fileType) {
      case 'all':
      case 'playGroupMsg':
        return { rows: await this.listTag(), isOver: true };
      case 'playGroupShare':
        return { rows: await this.listMessage(), isOver: true };
      case 'playGroup':
        // Pages count from 0, so the offset has to be a multiple of PAGE_SIZE: 1100 asks for page
        // 11. The nextOffset of listFolder keeps to that.
        return this.listFolder(offset / PAGE_SIZE);
      default:
        return { rows: [], isOver: true };
    }
  }

  /**
   * Each read asks for the device pair anew and gives a promise, so callers have to await it
   * before they spread it into a query.
   */
  private get access() {
    return getDevicePair().then((pair) => ({ access_token: this.account.access_token, ...pair }));
  }

  private async listTag(): Promise<BaiduFileEntity[]> {
    const { gid = '', tag_id = '0' } = this.place;
    const query = { ...(await this.access), type: '0' };
    const body = { gid, tag_id: String(tag_id), type: '0', page: '0', num: '1000' };
    const { records } = readAnswer(await BaiduApi.postBaiduGroupFileList(query, body));
    // Replaced at each load, so tags are looked up in the latest answer.
    this.listing = BaiduGroupFileListEntity.entityWithObject(records);
    // Tags are dressed up as folder entries so that the list can show them like folders; placeOf
    // tells the two apart again.
    const tags = this.listing.tag_list.map(({ tag_id, name, path }) =>
      BaiduFileEntity.entityWithObject({ uid: TAG + tag_id, server_filename: name, path, isdir: 1 }),
    );
    return [...tags, ...this.listing.files];
  }

  findTag({ uid }: BaiduFileEntity): BaiduGroupTagEntity | undefined {
    return this.listing.tag_list.find(({ tag_id }) => uid === TAG + tag_id);
  }

  /** Where a tag or a folder opens that is shown here. */
  placeOf(entry: BaiduFileEntity): GroupFilesParams {
    const { gid, tag_id } = this.place;
    // Tags have to be tried first: a tag's entry has no fs_id to open, only the prefixed uid that
    // leads back to its tag_id.
    const tag = this.findTag(entry);
    if (tag) return { fileType: 'playGroupMsg', gid, tag_id: tag.tag_id, name: tag.name, path: tag.path };
    const { msgId: msgid, to, uk: from_uk } = this.originOf(entry);
    const { fs_id, server_filename: name, path } = entry;
    return { fileType: 'playGroup', gid: to, msgid, from_uk, fs_id, tag_id, name, path };
  }

  private async listMessage(): Promise<BaiduFileEntity[]> {
    const { gid = '', msgid = '' } = this.place;
    const query = { ...(await this.access), gid, msgid };
    // Unlike in listFolder, rows that are of no use stay in the list here; playableOf drops them
    // before anything is played.
    const { rows } = readListing(await BaiduApi.postBaiduGroupShareFileList(query, { msgid }));
    return BaiduFileEntity.entitysWithArray(rows);
  }

  private async listFolder(first: number): Promise<Page<BaiduFileEntity>> {
    const { gid = '', msgid: msg_id = '', from_uk = '', fs_id = '' } = this.place;
    const rows: BaiduFileEntity[] = [];
    let page = first;
    let isOver: boolean;
    // The first load starts at page 0 and runs through page 10 unless the folder ends sooner. A
    // later load starts at page 11 or beyond, so the condition fails after one request.
    do {
      const query = { ...(await this.access), gid, num: String(PAGE_SIZE) };
      const body = { msg_id, type: '2', from_uk, gid, fs_id, num: String(PAGE_SIZE), page: String(page) };
      const answer = readListing(await BaiduApi.postBaiduGroupShareInfo(query, body));
      rows.push(...BaiduFileEntity.entitysWithArray(answer.rows).filter((entry) => entry.isOfUse));
      isOver = answer.isOver;
      page += 1;
    } while (!isOver && page < FIRST_PAGES);
    // The offset counts pages asked for, not rows kept: after 3 pages it is 300, even if the
    // filter left only 120 rows. Counting rows would fetch some pages twice.
    return { rows, isOver, nextOffset: page * PAGE_SIZE };
  }

  /** A file in a folder belongs to the folder's message. */
  originOf({ msg_id, group_id, uk }: BaiduFileEntity) {
    const { msgid = '', gid = '', from_uk = '' } = this.place;
    // An entry's own values win; an empty or zero one falls back to the place as well.
    return { msgId: msg_id || msgid, to: group_id || gid, uk: uk || from_uk };
  }

  protected override shareOf(file: BaiduFileEntity): object {
    const { uk, to, msgId } = this.originOf(file);
    // toMedia puts this as JSON into each file's extraData, and configFor spreads it into the
    // config.
    return { uk, to, msgId, groupType: MESSAGE };
  }

  protected configFor(file: BaiduFileEntity): object {
    return { hasPrivilege: true, ...this.shareOf(file), token: this.account.access_token };
  }

  /** `fsId` names the folder where all of it is to be played. */
  protected commandFor(file: BaiduFileEntity, position: number, fsId: Id = file.fs_id): PlayCommand {
    // The base class passes no fsId when it pushes, so the file's own id stands there; playAll
    // passes the folder's id instead.
    const { msgId, to: gid, uk } = this.originOf(file);
    const { tag_id } = this.place;
    const id = String(file.fs_id);
    const playData = { userUK: String(this.account.uk), fsId: String(fsId), id, msgId, gid, uk, position };
    return {
      playMode: 'api',
      type: 'playGroup',
      token: this.account.access_token,
      playData: { ...playData, ...(tag_id && { tagId: String(tag_id) }) },
    };
  }

  /** Messages hold other files, too. */
  protected override playableOf(files: readonly BaiduFileEntity[]): BaiduFileEntity[] {
    // findFirst, mediaOf and addToSimpleMode all go through this method, so what is counted, sent
    // and begun with follows one rule.
    return super.playableOf(files).filter((file) => file.isOfUse);
  }

  override async playAll(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    const first = await this.findFirst(page, files);
    if (!first) return;
    // The length of the list lifts the usual limit of MOST_FILES: with 250 playable files all 250
    // are sent, and the question names the same number.
    const list = this.mediaOf(files, files.length);
    const asked = { title: '推送设备', question: `确定要推送当前${list.length}首音频到设备吗？` };
    if (!(await DeviceUtil.isTypeOfMax())) {
      // An empty fs_id has to become undefined, since only undefined brings in commandFor's
      // default, the id of the first file.
      const command = this.commandFor(first, 0, this.place.fs_id || undefined);
      const push = { list, config: this.configFor(first), index: 0, command };
      await pushFiles(page, push, asked);
    } else if (await confirm(page, asked.question, { ...asked, enterTitle: '推送设备' })) {
      // Such a device only takes a file to begin with.
      await this.play(page, [first], first);
    }
  }

  /** Under a tag all is copied, also what lies in the folders there: it can hold audio that isn't shown. */
  protected override canDownload(page: BaseController, files: readonly BaiduFileEntity[]): Promise<boolean> {
    return this.place.fileType === 'playGroupMsg' ? requireDevice() : super.canDownload(page, files);
  }

  /** Under a tag all that was posted there, else the one folder, or what a message holds. */
  protected transferOf(files: readonly BaiduFileEntity[], goal: TransferGoal): Copied {
    const { fileType, gid = '', tag_id = '0', msgid = '', from_uk = '', fs_id } = this.place;
    if (fileType === 'playGroupMsg') {
      // Both lists come from the last load. A dump names just the tag itself, while other goals
      // name each message and tag listed in it.
      const { msg_list, tag_list } = this.listing;
      const ids: Record<string, string> =
        goal === 'dump'
          ? { tag_ids: JSON.stringify([tag_id]) }
          : {
              msg_ids: JSON.stringify(msg_list.map(({ msg_id }) => msg_id)),
              tag_ids: JSON.stringify(tag_list.map((tag) => tag.tag_id)),
            };
      const groupShare = { ...ids, type: '2', gid: String(gid) };
      return { transferType: 'batchtransfer', groupShare, pathName: this.name };
    }
    // The ids are joined by hand and so stand without quotes, even if they are held as strings:
    // files 3 and 4 give "[3,4]". A place with an fs_id sends that alone, whatever files are
    // passed.
    const groupShare = {
      type: '2',
      gid: String(gid),
      msg_id: String(msgid),
      from_uk: String(from_uk),
      ondup: 'newcopy',
      async: '2',
      fs_ids: `[${(fs_id ? [fs_id] : files.map((file) => file.fs_id)).join(',')}]`,
    };
    return { transferType: 'groupShare', groupShare, pathName: this.name };
  }

  /** Only folders are sorted: messages stand in their order. */
  override arrange(files: BaiduFileEntity[]): BaiduFileEntity[] {
    // Outside a folder the same array comes back untouched, which also keeps tags ahead of the
    // files.
    return this.place.fileType === 'playGroup' ? super.arrange(files) : files;
  }
}
