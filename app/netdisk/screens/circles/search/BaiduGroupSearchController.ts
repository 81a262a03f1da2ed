import { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import { DJumpManager } from '@/framework';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import type { GroupSearchParams } from '../../../params';
import { BaiduGroupSearchView } from './BaiduGroupSearchView';

/** Finds circles by name, among those that the opener has loaded. */
export class BaiduGroupSearchController extends DiskSearchController<BaiduGroupEntity, GroupSearchParams> {
  private readonly circles = BaiduGroupEntity.entitysWithArray(this.getParams().groupRecords);

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduGroupSearchView));
  }

  protected find(keyword: string): Promise<Page<BaiduGroupEntity>> {
    return Promise.resolve({ rows: this.circles.filter(({ name }) => name.includes(keyword)), isOver: true });
  }

  protected open({ gid, name }: BaiduGroupEntity): void {
    const { access_token, uk } = this.getParams();
    const params = { access_token, uk, fileType: 'all', gid, name } as const;
    void DJumpManager.doJump({ code: 'BaiduGroupFileList', params }, this);
  }
}
