import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { DiskSignIn } from './DiskSignIn';

/** Without asking. The opener's list follows, and the page closes, as it shows what is gone. */
export async function deleteSpace(page: BaseController, signIn: DiskSignIn, uid: Id): Promise<void> {
  const isDeleted = await callOnce(page, async () =>
    BaiduApi.postBaiduDeleteShareLinks(uid, { uk: await signIn.getUk() }),
  );
  if (!isDeleted) return;
  DApplication.showToast('删除成功');
  page.emitCallbackListener('refreshCallback', {});
  page.dissmissViewController();
}

export async function askToDeleteSpace(page: BaseController, signIn: DiskSignIn, uid: Id = ''): Promise<void> {
  if (await confirm(page, '确认将当前提取码空间删除吗？', { title: '删除' })) await deleteSpace(page, signIn, uid);
}
