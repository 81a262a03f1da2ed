import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { BaseController, type Failure } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Id } from '@/framework/records/Id';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { once } from '../flows/DiskSignIn';
import type { AccountParams } from '../params';
import { type PickFlags, PickTarget } from '../records/PickTarget';
import type { FolderView } from '../widgets/FolderView';
import type { FolderSource } from './FolderSource';
import { SharedFolder } from './SharedFolder';

/**
 * What is behind a `FolderView`. A screen says which folder it shows and what it opens; a folder of the net disk can do
 * the rest by itself.
 */
export abstract class FolderController<
  Source extends FolderSource,
  Params extends AccountParams & PickFlags,
> extends BaseController<Params, FolderView> {
  protected readonly pick = new PickTarget(this.getParams());
  /** Known as soon as something of it is shown. */
  protected folder: Source | undefined;
  /** For what the parent presses before that. */
  protected readonly getFolder = once(async () => (this.folder = await this.findFolder()));
  /** All files loaded so far, as they are shown. */
  protected shown: BaiduFileEntity[] = [];
  private loaded: BaiduFileEntity[] = [];
  /** Files are chosen, not played. */
  protected isSchedule = this.pick.isSchedule;
  private selected = new RowSelection<Id>();
  private failure: Failure | undefined;

  protected readonly files = new PagedList<BaiduFileEntity>(this, {
    load: (request) => this.load(request),
    show: (paged) => {
      if (paged.rows !== this.loaded) {
        this.loaded = paged.rows;
        this.shown = this.folder?.arrange(paged.rows) ?? paged.rows;
      }
      this.viewPage?.reloadData({ paged: { ...paged, rows: this.shown } });
      if (paged.failure && paged.failure !== this.failure) this.handleFailure(paged.failure);
      this.failure = paged.failure;
    },
  });

  /** Signs in, and finds out what else the folder needs. */
  protected abstract findFolder(): Promise<Source>;
  protected abstract openFolder(folder: BaiduFileEntity): void;
  protected abstract openSearch(): void | Promise<void>;
  /** Beside what the list shows. */
  protected handleFailure(_failure: Failure): void {}

  protected async load(request: PageRequest): Promise<Page<BaiduFileEntity>> {
    return (await this.getFolder()).load(request);
  }

  /** What the page can offer for the current device. */
  protected async findDeviceArgs() {
    const [isMax, isH1] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isTypeOfH1()]);
    return { isSimpleMode: this.pick.isSimpleMode, isSupportDown: !isMax && !isH1, isSupportDump: !isH1, isH1 };
  }

  protected start(page: FolderView): void {
    page
      .on('handlePressItem', (file) => this.press(file))
      .on('onLoadMore', this.files.loadMore)
      .on('onReloadPress', this.files.reload)
      .on('onSearchFile', () => void this.openSearch())
      .on('onPushDevice', () => void this.folder?.playAll(this, this.shown))
      .on('onDownPress', () => void this.folder?.download(this, this.shown))
      .on('onCollectPress', () => void this.folder?.collect(this, this.shown))
      .on('onDump', () => {
        if (this.folder instanceof SharedFolder) void this.folder.copy(this, this.shown);
      })
      .on('onJoinEdify', () => this.joinEdify())
      .on('onPressAddSchedule', () => this.add());
    this.select(this.selected);
    this.files.reload();
  }

  private press(file: BaiduFileEntity): void {
    if (file.isFolder) this.openFolder(file);
    else if (this.isSchedule) this.select(this.selected.toggle(file.uid));
    else void this.folder?.play(this, this.shown, file);
  }

  protected select(selected: RowSelection<Id>): void {
    this.selected = selected;
    this.viewPage?.reloadData({ selected, isSchedule: this.isSchedule });
  }

  /** From now on files are chosen. */
  protected joinEdify(): void {
    this.isSchedule = true;
    this.select(this.selected);
  }

  /** 全选, while files are chosen. */
  override navRightButtonPress(): void {
    if (!this.isSchedule) return;
    const ids = this.shown.filter((file) => !file.isFolder).map(({ uid }) => uid);
    this.select(new RowSelection(this.selected.hasAll(ids) ? [] : ids));
  }

  private add(): void {
    if (this.pick.isSimpleMode) {
      this.folder?.addToSimpleMode(this, this.shown);
      return;
    }
    const files = new Map(this.shown.map((file) => [file.uid, file]));
    const chosen = this.selected.ids.flatMap((uid) => files.get(uid) ?? []);
    void this.folder?.addToCourse(this, chosen, this.pick);
  }
}
