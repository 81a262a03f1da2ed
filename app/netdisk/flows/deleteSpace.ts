import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { type BaseController, DApplication, type RefreshesOpener } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { DiskSignIn } from './DiskSignIn';
import { listSpaces } from './listSpaces';

/** Where only the answer was lost, or another parent was quicker, the space is gone all the same. */
export async function removeSpace(page: BaseController, uid: Id, uk: Id): Promise<true> {
  try {
    await page.inItsName(() => BaiduApi.postBaiduDeleteShareLinks(uid, { uk }));
  } catch (failure) {
    const left = await listSpaces(uk).catch(() => undefined);
    if (!left || left.some((space) => isSameId(space.uid, uid))) throw failure;
  }
  return true;
}

/** For a page that shows something of a space: the opener's list follows, and the page closes. */
export function closeDeleted(page: BaseController<RefreshesOpener>): void {
  page.emitCallbackListener('refreshCallback', {});
  page.dissmissViewController();
}

/** Without asking. */
export async function deleteSpace(page: BaseController<RefreshesOpener>, signIn: DiskSignIn, uid: Id): Promise<void> {
  if (!(await callOnce(page, async () => removeSpace(page, uid, await signIn.getUk())))) return;
  DApplication.showToast('删除成功');
  closeDeleted(page);
}

export async function askToDeleteSpace(
  page: BaseController<RefreshesOpener>,
  signIn: DiskSignIn,
  uid: Id = '',
): Promise<void> {
  if (await confirm(page, '确认将当前提取码空间删除吗？', { title: '删除' })) await deleteSpace(page, signIn, uid);
}
