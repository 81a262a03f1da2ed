import { BaseController, DApplication, DJumpManager, type RefreshesOpener } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { callOnce } from '@/widgets/flows/callOnce';
import { type Page, PagedList } from '@/widgets/lists/PagedList';
import { joinEntrance } from '../entrances/joinEntrance';
import { BaiduApi } from './BaiduApi';
import { NET_DISK_ENTRANCE } from './CollectedItem';
import { FolderPickerView } from './FolderPickerView';
import { readListing } from './platformAnswers';
import { MEDIA_LISTING } from './platformCalls';
import { BaiduFileEntity } from './records/BaiduFileEntity';

/** The entrance as the page that lists all of them knows it. */
export interface ExclusiveItem {
  code?: string;
}

interface FolderPickerParams extends RefreshesOpener {
  access_token?: string;
  parent_path?: string;
  selectPaths?: string[];
  exclusiveItem?: ExclusiveItem;
}

const EMPTY = '该文件夹无内容';

/** One folder of the parent's net disk, to choose folders for the device. */
export class FolderPickerController extends BaseController<FolderPickerParams, FolderPickerView> {
  protected readonly emptyText: string = EMPTY;
  private readonly entries = new PagedList<BaiduFileEntity>(this, {
    load: ({ offset: start, limit }) => this.list(this.getParams().parent_path, { start, limit }),
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 50,
  });

  override async controllerMount({ selectPaths = [] }: FolderPickerParams): Promise<void> {
    const page = await this.initPageView(FolderPickerView, { emptyText: this.emptyText });
    page.reloadSelectData(selectPaths);
    page
      .on('handlePressItem', (entry) => void this.openFolder(entry))
      .on('onPressFile', () => DApplication.showToast('只支持添加文件夹'))
      .on('onBaiduAdd', (paths) => void this.add(paths))
      .on('onLoadMore', this.entries.loadMore)
      .on('onReloadPress', this.entries.reload);
    this.entries.reload();
  }

  private async list(parent_path = '/', page?: { start: number; limit: number }): Promise<Page<BaiduFileEntity>> {
    const { access_token = '' } = this.getParams();
    const query = { ...MEDIA_LISTING, access_token, parent_path, ...page };
    const { rows, isOver } = readListing(await BaiduApi.getBaiduMultimedia(query));
    return { rows: BaiduFileEntity.entitysWithArray(rows), isOver };
  }

  /** A folder only opens when there is something in it. */
  private async openFolder({ path: parent_path, isFolder }: BaiduFileEntity): Promise<void> {
    const found = isFolder ? await callOnce(this, () => this.list(parent_path)) : { rows: [] };
    if (!found) return;
    if (found.rows.length === 0) {
      DApplication.showToast(EMPTY);
      return;
    }
    const { access_token, exclusiveItem } = this.getParams();
    const params = { access_token, parent_path, selectPaths: [], exclusiveItem, refreshCallback: () => {} };
    await DJumpManager.doJump({ code: 'BdNetDiskAdd', params }, this);
  }

  /** Leads back to the entrance, however deep the folder lies. */
  private async add(paths: string[]): Promise<void> {
    if (!(await joinEntrance(this, NET_DISK_ENTRANCE, paths, '请选择资源'))) return;
    this.emitCallbackListener('refreshCallback', {});
    const { exclusiveItem: entrance = {} } = this.getParams();
    if (this.closeDownTo('BdNetDisk')) this.emitEvent(AppEventNames.ExclusiveBaiDUListNeedRefresh, entrance);
    else this.dissmissViewController();
  }
}
