import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { type BaseController, DApplication, DJumpManager } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import type { ShareParams } from '../params';
import type { PickFlags } from '../records/PickTarget';
import type { DiskAccount } from './DiskSignIn';
import { findFolderId } from './listFolders';

/** How pages of spaces hand a saved one on. */
const toShareParams = (space: SavedSpace): ShareParams => ({
  uid: space.uid,
  name: space.name,
  dir: space.dir,
  shortURL: space.shortUrl,
  spwd: space.spwd,
  pwd: space.code,
  shareid: space.shareId,
  shareUk: space.shareUk,
  link: space.link,
  expiredAt: space.expiredAt,
  spaceId: space.spaceId,
  isCreated: true,
});

interface Opening {
  account: DiskAccount;
  /** `PickTarget.flags` or `forPicking`. */
  pick?: PickFlags;
  /** The space was deleted there. */
  refreshCallback?: () => void;
}

/** The maker's categories where a space has them, else its files. */
export const openSpace = (page: BaseController, space: SavedSpace, { account, pick, ...opening }: Opening) =>
  DJumpManager.doJump(
    {
      code: space.customSpaceEnabled ? 'BaiduSpaceCategory' : 'BaiduSpaceList',
      params: { ...account, ...pick, ...toShareParams(space), ...opening },
    },
    page,
  );

const GONE = '该文件夹已不存在';

async function openInSpace(page: BaseController, item: CollectedItem, opening: Opening): Promise<void> {
  const { account, pick, refreshCallback } = opening;
  const answer = await callOnce(page, () => BaiduApi.getDataFromShareId(item.shareId, account.uk));
  if (!answer || !page.controllerIsActive) return;
  if (!answer.data) {
    DApplication.showToast(GONE);
    return;
  }
  const space = toShareParams(SavedSpace.entityWithObject(answer.data));
  const folder = { dir: item.path, name: item.title, isFromCollect: true };
  const params = { ...account, ...pick, ...space, ...folder };
  const { customFolderId: folderId } = item;
  if (folderId) await DJumpManager.doJump({ code: 'BaiduSpaceCategoryFiles', params: { ...params, folderId } }, page);
  else await DJumpManager.doJump({ code: 'BaiduSpaceList', params: { ...params, refreshCallback } }, page);
}

/** Opens what the parents have collected, as the server has written it: a folder of their own disk or of a space. */
export async function openCollected(page: BaseController, text: string, opening: Opening): Promise<void> {
  const item = new CollectedItem(text);
  if (item.shareId) return openInSpace(page, item, opening);
  const { account, pick } = opening;
  const params = { ...account, ...pick, parent_path: item.path, name: item.title };
  if (!pick) return DJumpManager.doJump({ code: 'BaiduFileDetailList', params: { ...params, isCollect: true } }, page);
  // A folder can only be picked by its id, and an item of the entrance has but its path.
  const found = await callOnce(page, async () => ({ fs_id: await findFolderId(account.access_token, item.path) }));
  if (!found || !page.controllerIsActive) return undefined;
  const { fs_id } = found;
  if (fs_id) return DJumpManager.doJump({ code: 'BaiduFileDetailList', params: { ...params, fs_id } }, page);
  DApplication.showToast(GONE);
  return undefined;
}
