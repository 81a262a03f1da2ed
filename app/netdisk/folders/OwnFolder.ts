/*
 * Lists, plays, downloads and collects a folder of the signed-in account's own disk, which is
 * addressed by path. Loading the first page also starts a separate query for subtitle files; its
 * result stays in the instance until something is pushed, and the push then turns those files into
 * links or goes out without them. RootFolder does the same for '/', with the subtitle query
 * switched off and a push of its own. Both build on FolderSource and hand what they have put
 * together to `pushFiles`.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { CourseFolder } from '../flows/addToCourse';
import type { SimpleModeFolder } from '../flows/addToSimpleMode';
import { collectFolder } from '../flows/collectFolder';
import type { DiskAccount } from '../flows/DiskSignIn';
import { downloadFolders } from '../flows/downloadReplies';
import { type MediaItem, type PlayCommand, pushFiles } from '../flows/pushFiles';
import { askAbout, FolderSource, type Playing } from './FolderSource';

interface OwnFolderPlace {
  path: string;
  name?: string;
  /** A folder that was opened by its path alone has none. */
  fs_id?: Id;
}

interface Subtitle {
  path: string;
  title: string;
  link: string;
  updated: number;
}

/**
 * Serves both as the limit of a request and as the step to the next offset, so the two have to
 * stay equal: 0, 1000, 2000.
 */
const PAGE_SIZE = 1000;
const SUBTITLES = { category: '4,6', ext: 'srt,SRT,txt,TXT,lrc,LRC', start: 0, limit: 50 };
const MOST_SUBTITLES = 50;

/** A folder of the parent's own disk. */
export class OwnFolder extends FolderSource {
  protected override readonly playQuestion = '是否推送至设备，并且从当前开始播放？';
  /**
   * Filled some time after the first page has loaded. A push that comes earlier finds it empty and
   * goes without subtitles.
   */
  private subtitleFiles: BaiduFileEntity[] = [];
  private readonly path: string;
  /**
   * It is -1 when the folder was opened by its path alone. Listing, playing and downloading go by
   * `path`; the entries for a course and for the simple mode carry this number.
   */
  private readonly id: Id;

  constructor(account: DiskAccount, { path, name = '', fs_id = -1 }: OwnFolderPlace) {
    super(account, name);
    this.path = path;
    this.id = fs_id;
  }

  protected async findInCourse(): Promise<CourseFolder> {
    return { uid: this.id, name: this.name, type: 'BAIDU_PAN' };
  }

  protected override async findInSimpleMode(): Promise<SimpleModeFolder> {
    const { id: sourceId, name, path, account } = this;
    return { name, sourceType: 'BAIDU_PAN', sourceId, attr: { path, uk: account.uk } };
  }

  async load({ offset: start }: Pick<PageRequest, 'offset'>): Promise<Page<BaiduFileEntity>> {
    const { rows, isOver } = await this.list({ start, limit: PAGE_SIZE });
    // Not awaited, so the rows don't wait for subtitles. `findSubtitles` catches a failed query
    // itself, and later pages skip it because its query doesn't depend on the offset.
    if (start === 0) void this.findSubtitles();
    // The next offset counts what was asked for and not what the filter left: if 990 of 1000
    // entries are of use, the next page still begins at 1000. Going by the number of rows would
    // bring ten entries twice.
    return { rows: rows.filter((entry) => entry.isOfUse), isOver, nextOffset: start + PAGE_SIZE };
  }

  private async list(query: object): Promise<{ rows: BaiduFileEntity[]; isOver: boolean }> {
    const { access_token } = this.account;
    // `query` is spread last, so the subtitle filter and the page limits win over fields of the
    // same name in MEDIA_LISTING.
    const fields = { ...MEDIA_LISTING, parent_path: this.path, access_token, ...query };
    const { rows, isOver } = readListing(await BaiduApi.getBaiduMultimedia(fields));
    return { rows: BaiduFileEntity.entitysWithArray(rows), isOver };
  }

  /** They go along with the files; the folder can be played without them. */
  protected async findSubtitles(): Promise<void> {
    const found = await this.list(SUBTITLES).catch(() => undefined);
    // A failed query keeps the files found before; one that succeeds replaces them, even with an
    // empty list.
    this.subtitleFiles = found?.rows.filter((entry) => !entry.isFolder) ?? this.subtitleFiles;
  }

  protected override toMedia(file: BaiduFileEntity): MediaItem {
    return { ...super.toMedia(file), name: file.title };
  }

  protected configFor(): object {
    return { token: this.account.access_token };
  }

  protected commandFor(file: BaiduFileEntity): PlayCommand {
    const { access_token: token, uk: userUK } = this.account;
    const playData = { userUK, id: String(file.fs_id), path: this.path, position: 0 };
    return { playMode: 'api', type: 'playPath', token, playData };
  }

  protected override async push(page: BaseController, playing: Playing): Promise<void> {
    // The device class is asked for only when there are subtitles. A device of the Max class is
    // treated as if there were none.
    const hasNone = this.subtitleFiles.length === 0 || (await DeviceUtil.isTypeOfMax());
    // If the links can't be fetched the list is empty, and the line below falls back to the plain
    // push, so playing doesn't fail over a subtitle.
    const subtitles = hasNone ? [] : await page.waitFor(() => this.findLinks()).catch(() => []);
    if (subtitles.length === 0) return super.push(page, playing);
    const list = this.mediaOf(playing.files);
    const config = { ...this.configFor(), subtitles };
    // `index: 0` and the command have to name the same file, so `playing.files` must begin with
    // `playing.first`.
    const push = { list, config, index: 0, command: this.commandFor(playing.first) };
    await pushFiles(page, push, { question: askAbout(list.length) });
  }

  /** The addresses hold the parent's token: they go to the device, and nowhere else. */
  private async findLinks(): Promise<Subtitle[]> {
    const { access_token } = this.account;
    const fsids = JSON.stringify(this.subtitleFiles.map(({ fs_id }) => fs_id));
    const query = { method: 'filemetas', dlink: 1, thumb: 1, fsids, access_token };
    const { rows } = readListing(await BaiduApi.getBaiduMultimedia(query));
    // Without a `dlink` the link would consist of the token parameter alone, so such rows are
    // dropped before the limit is applied.
    const found = rows.filter(({ dlink }) => dlink).slice(0, MOST_SUBTITLES);
    // Only the last extension is cut off the title: `a.b.srt` becomes `a.b`. The token is appended
    // with `&`, which counts on `dlink` having a query string already, and it is encoded so that
    // its characters can't break that query.
    return found.map(({ path, filename, dlink, server_mtime }) => ({
      path: path ?? '',
      title: (filename ?? '').replace(/\.[^.]*$/, ''),
      link: `${dlink ?? ''}&access_token=${encodeURIComponent(access_token)}`,
      updated: server_mtime ?? 0,
    }));
  }

  /** A found file can lie anywhere below: the device is told its own place. */
  async playFound(page: BaseController, found: readonly BaiduFileEntity[], file: BaiduFileEntity): Promise<void> {
    // `indexOf` compares by identity, so `file` must be the very object that is in `found`. A copy
    // would give -1, and the list would begin with the last entry.
    const place = found.indexOf(file);
    const { access_token: token, uk: userUK } = this.account;
    const { fs_id, path: link, title: name, isVideo } = file;
    // The command holds this one file, hence its own `index: 0`. The list is built from all that
    // was found, turned round to begin with the file: if C is pressed among A, B, C, D, the order
    // is C, D, A, B.
    const medias = [{ uid: String(fs_id), link, name, isVideo, coverUrl: '' }];
    const push = {
      list: this.mediaOf([...found.slice(place), ...found.slice(0, place)]),
      config: this.configFor(),
      index: 0,
      command: {
        playMode: 'data',
        type: 'playPath',
        token,
        playData: { params: { userUK, index: 0 }, medias },
      } satisfies PlayCommand,
    };
    await pushFiles(page, push, { question: '是否推送音频至设备，并且从当前音频开始播放？' });
  }

  async download(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    // `files` serves this check alone. What is then sent for download is the path of the folder.
    if (!(await this.canDownload(page, files))) return;
    if (!(await confirm(page, `确认缓存当前${this.name}至设备吗？`, { title: '推送下载' }))) return;
    downloadFolders(page, [this.path], this.account.uk);
  }

  async collect(page: BaseController): Promise<void> {
    await collectFolder(page, this.name, CollectedItem.textOf({ path: this.path }));
  }
}

/** The disk as the home page shows it: its files are played one after the other, and the device is looked for last. */
export class RootFolder extends OwnFolder {
  constructor(account: DiskAccount) {
    super(account, { path: '/' });
  }

  /**
   * `load` still calls this for the first page; the empty body is what keeps `subtitleFiles` empty
   * for the root.
   */
  protected override async findSubtitles(): Promise<void> {}

  protected override toMedia(file: BaiduFileEntity): MediaItem {
    return { ...super.toMedia(file), name: file.server_filename };
  }

  /**
   * Goes past the subtitle step of OwnFolder straight to `pushFiles`. No `index` is sent, and the
   * question is the one that came with `playing`, not one made from the length of the list.
   */
  protected override async push(page: BaseController, { files, first, question }: Playing): Promise<void> {
    const push = { list: this.mediaOf(files), config: this.configFor(), command: this.commandFor(first) };
    await pushFiles(page, push, { question, needsDevice: true });
  }
}
