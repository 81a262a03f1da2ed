import { BaseController, DApplication, DJumpManager } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { getBaiduErrorMSG } from '@/framework/utils/baiduErrors';
import { getJSON } from '@/framework/utils/records';
import { callOnce } from '@/widgets/flows/callOnce';
import { type Page, PagedList } from '@/widgets/lists/PagedList';
import { GuardApi } from '../../../api/GuardApi';
import { type ExclusiveItem, NET_DISK_ENTRANCE } from '../bdNetDisk/netDiskEntrance';
import { joinEntrance } from '../joinEntrance';
import { BdNetDiskAddView } from './BdNetDiskAddView';
import { NetDiskEntry } from './NetDiskEntry';

/** From the net disk's own pages lists and records come as JSON text. */
interface FolderParams {
  access_token: string;
  parent_path?: string;
  selectPaths?: string[] | string;
  exclusiveItem?: ExclusiveItem | string;
}

/** One folder of the parent's net disk, to choose folders for the device. */
export class BdNetDiskAddController extends BaseController<FolderParams, BdNetDiskAddView> {
  private readonly entries = new PagedList<NetDiskEntry>(this, {
    load: ({ offset: start, limit }) => this.list(this.getParams().parent_path, { start, limit }),
    show: (paged) => this.viewPage?.reloadData({ paged }),
    limit: 50,
  });

  override async controllerMount({ selectPaths }: FolderParams): Promise<void> {
    const page = await this.initPageView(BdNetDiskAddView);
    page.reloadSelectData(getJSON<string[]>(selectPaths) ?? []);
    page
      .on('handlePressItem', (entry) => void this.openFolder(entry))
      .on('onPressFile', () => DApplication.showToast('只支持添加文件夹'))
      .on('onBaiduAdd', (paths) => void this.add(paths))
      .on('onLoadMore', this.entries.loadMore)
      .on('onReloadPress', this.entries.reload);
    this.entries.reload();
  }

  private async list(parent_path = '/', page?: { start: number; limit: number }): Promise<Page<NetDiskEntry>> {
    const { access_token } = this.getParams();
    const { list, has_more, errno } = await GuardApi.getBaiduMultimedia({ access_token, parent_path, ...page });
    if (!list && errno !== 0) throw { code: errno, msg: getBaiduErrorMSG(errno) };
    return { rows: NetDiskEntry.entitysWithArray(list), isOver: has_more !== 1 };
  }

  /** A folder only opens when there is something in it. */
  private async openFolder({ path: parent_path, isdir }: NetDiskEntry): Promise<void> {
    const found = isdir === 1 ? await callOnce(this, () => this.list(parent_path)) : { rows: [] };
    if (!found) return;
    if (found.rows.length === 0) {
      DApplication.showToast('该文件夹无内容');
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
    const entrance = getJSON<ExclusiveItem>(this.getParams().exclusiveItem) ?? {};
    if (this.closeDownTo('BdNetDisk')) this.emitEvent(AppEventNames.ExclusiveBaiDUListNeedRefresh, entrance);
    else this.dissmissViewController();
  }
}
