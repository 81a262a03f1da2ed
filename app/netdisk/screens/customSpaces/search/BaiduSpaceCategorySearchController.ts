/*
 * Searches one custom space by keyword, either for folders or for files, one page of hits at a
 * time. The tab in the view decides the kind: its changeTab event stores the choice and repeats
 * the search, and both the request and the handling of a tapped hit read that stored kind. A found
 * folder opens its own screen, while a found file is played.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { BaiduFileEntity, type CustomSpaceFile } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { SpaceFolder } from '../../../folders/SpaceFolder';
import type { SpaceCategorySearchParams, SpaceSearchType } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { shareOf } from '../../../records/shareOf';
import { BaiduSpaceCategorySearchView } from './BaiduSpaceCategorySearchView';

/** Finds folders or files anywhere in a custom space. */
export class BaiduSpaceCategorySearchController extends DiskSearchController<
  CustomSpaceFile,
  SpaceCategorySearchParams
> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  private type: SpaceSearchType = this.getParams().type ?? 'folders';

  override async controllerMount({ title }: SpaceCategorySearchParams): Promise<void> {
    const page = await this.initPageView(BaiduSpaceCategorySearchView, { title, type: this.type });
    page.on('changeTab', (type) => {
      // Stored before the search is repeated, since find reads it for the request.
      this.type = type as SpaceSearchType;
      this.results.searchAgain();
    });
    this.start(page);
  }

  protected async find(keyword: string, { offset, limit }: PageRequest): Promise<Page<CustomSpaceFile>> {
    await this.signIn.get();
    const { spaceId = '' } = this.getParams();
    const { data } = await BaiduApi.searchBaiduSpaceCategory(spaceId, this.type, keyword, offset, limit);
    return { rows: data?.datas ?? [], total: data?.count };
  }

  protected open(hit: CustomSpaceFile): void {
    const { account } = this.signIn;
    if (!account) return;
    const params = this.getParams();
    const share = shareOf(params);
    const { uid: folderId, name, path: dir, fsId: fsid } = hit;
    if (this.type === 'folders') {
      // Later entries win: the hit's own folderId, name, dir and fsid replace any of the same name
      // from the account, the share or the flags.
      const folder = { ...account, ...share, ...new PickTarget(params).flags, folderId, name, dir, fsid };
      this.openPage('BaiduSpaceCategoryFiles', folder);
      return;
    }
    const space = new SpaceFolder(account, { ...share, dir: params.dir });
    // A file goes along with its folderId, whereas a folder hit is known by its uid.
    for (const file of BaiduFileEntity.ofCustomSpace([hit])) void space.playOne(this, file, hit.folderId);
  }
}
