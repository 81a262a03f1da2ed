import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { type BaseController, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { addToCourse, type CourseFolder } from '../flows/addToCourse';
import { addToSimpleMode, type SimpleModeFolder } from '../flows/addToSimpleMode';
import type { DiskAccount } from '../flows/DiskSignIn';
import { type MediaItem, type PlayCommand, pushFiles, requireDevice, tell } from '../flows/pushFiles';
import type { PickTarget } from '../records/PickTarget';
import { sortFile } from './sortFile';

/** The device takes so many files at once. */
export const MOST_FILES = 100;

export const areFiles = (files: readonly BaiduFileEntity[]): BaiduFileEntity[] =>
  files.filter((file) => !file.isFolder);

/** What the device is to play: `first` begins, from its place in the list shown. */
export interface Playing {
  files: readonly BaiduFileEntity[];
  first: BaiduFileEntity;
  place: number;
  index?: number;
  question: string;
}

export const askAbout = (count: number): string => `确定要推送当前${count}首资源到设备吗？`;

/**
 * One folder, wherever it lies, with all that parents do with it. Its pages hand over the files that they show:
 *
 *     .on('onPushDevice', () => void folder.playAll(this, this.shown))
 */
export abstract class FolderSource {
  protected readonly playQuestion: string = '是否推送音视频至设备，并且从当前开始播放？';

  protected readonly texts = {
    chosen: '当前目录下的',
    nothingChosen: '请选择熏陶的音频',
    nothingToPlay: '当前文件夹没有音频',
  };

  constructor(
    readonly account: DiskAccount,
    readonly name: string,
  ) {}

  /** One page of it, without what the device can't play. Each kind has pages of its own size. */
  abstract load(request: Pick<PageRequest, 'offset'>): Promise<Page<BaiduFileEntity>>;

  /** All that is loaded so far, as the page shows it. */
  arrange(files: BaiduFileEntity[]): BaiduFileEntity[] {
    return sortFile(files, 'name', 0);
  }

  /** How courses and the simple mode know it. */
  protected abstract findInCourse(): Promise<CourseFolder>;
  protected findInSimpleMode?(): Promise<SimpleModeFolder>;

  /** How the device gets at the files, and finds this one itself. `place` is its place in the list shown. */
  protected abstract configFor(file: BaiduFileEntity): object;
  protected abstract commandFor(file: BaiduFileEntity, place: number): PlayCommand;
  /** Names the share of a file that isn't the parent's own. */
  protected shareOf(_file: BaiduFileEntity): object | undefined {
    return undefined;
  }

  protected toMedia(file: BaiduFileEntity): MediaItem {
    const { fs_id: uid, path, isVideo, server_filename: name } = file;
    const share = this.shareOf(file);
    return { uid, path, isVideo, name, ...(share && { extraData: JSON.stringify(share) }) };
  }

  protected playableOf(files: readonly BaiduFileEntity[]): BaiduFileEntity[] {
    return files.filter((file) => !file.isFolder);
  }

  protected mediaOf(files: readonly BaiduFileEntity[], most = MOST_FILES): MediaItem[] {
    return this.playableOf(files)
      .slice(0, most)
      .map((file) => this.toMedia(file));
  }

  /** The device plays from this file on, and from the first after the last one. */
  async play(page: BaseController, files: readonly BaiduFileEntity[], first: BaiduFileEntity): Promise<void> {
    const place = files.indexOf(first);
    const rotated = [...files.slice(place), ...files.slice(0, place)];
    await this.push(page, { files: rotated, first, place, index: 0, question: this.playQuestion });
  }

  /** 推送播放 */
  async playAll(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    const first = await this.findFirst(page, files);
    if (!first) return;
    const isMax = await DeviceUtil.isTypeOfMax();
    const question = isMax ? '确定要推送当前文件夹音视频到设备吗？' : askAbout(this.mediaOf(files).length);
    await this.push(page, { files, first, place: 0, question });
  }

  protected async push(page: BaseController, { files, first, place, index, question }: Playing): Promise<void> {
    const push = { list: this.mediaOf(files), config: this.configFor(first), command: this.commandFor(first, place) };
    await pushFiles(page, { ...push, ...(index !== undefined && { index }) }, { question });
  }

  /** The file that the whole folder begins with; the parent is told why there is none. */
  protected async findFirst(
    page: BaseController,
    files: readonly BaiduFileEntity[],
  ): Promise<BaiduFileEntity | undefined> {
    if (!(await requireDevice())) return undefined;
    const [first] = this.playableOf(files);
    if (!first) tell(page, '当前目录没有音视频资源推送播放哦!');
    return first;
  }

  /** 下载至设备 */
  abstract download(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void>;
  /** 收藏 */
  abstract collect(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void>;

  protected async canDownload(page: BaseController, files: readonly BaiduFileEntity[]): Promise<boolean> {
    return (await requireDevice()) && this.holdsAudio(page, files);
  }

  /** The parent is told when the device could keep nothing of it. */
  protected holdsAudio(page: BaseController, files: readonly BaiduFileEntity[]): boolean {
    const canBeKept = files.some((file) => file.canBeKept);
    if (!canBeKept) tell(page, '当前目录没有可以缓存的音频');
    return canBeKept;
  }

  /** 加入熏听: the chosen files, in the order shown. */
  async addToCourse(page: BaseController, files: readonly BaiduFileEntity[], pick: PickTarget): Promise<void> {
    if (files.length === 0) {
      DApplication.showToast(this.texts.nothingChosen);
      return;
    }
    const question = `确认将${this.texts.chosen}${files.length}首音频添加至日程吗?`;
    const findFolder = () => this.findInCourse();
    await addToCourse(page, { findFolder, files, uk: this.account.uk, pick, question });
  }

  /** 添加: the folder as a whole, if there is something to play in it. */
  addToSimpleMode(page: BaseController, files: readonly BaiduFileEntity[]): void {
    if (this.playableOf(files).length === 0) DApplication.showToast(this.texts.nothingToPlay);
    else if (this.findInSimpleMode) addToSimpleMode(page, () => this.findInSimpleMode!());
  }
}
