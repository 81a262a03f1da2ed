import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { NET_DISK_ENTRANCE } from '@/domain/netDisk/CollectedItem';
import { type BaseController, DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { listCollected } from './listCollected';

/**
 * Puts folders into the device's entrance to the net disk, as `CollectedItem` writes them, and answers whether they are
 * there. Pages that show what is in it follow.
 */
export async function joinEntrance(page: BaseController, contents: string[]): Promise<boolean> {
  const join = async (): Promise<true> => {
    await BaiduApi.postEntranceJoin(NET_DISK_ENTRANCE, { contents });
    return true;
  };
  const find = async (): Promise<true | undefined> => {
    const collected = await listCollected();
    return contents.every((item) => collected.includes(item)) || undefined;
  };
  if (!(await callOnce(page, join, { waitText: '正在收藏', find }))) return false;
  DApplication.showToast('收藏成功');
  DApplication.emit(AppEventNames.CollectBaiDUListNeedRefresh);
  return true;
}

/** Asks before. */
export const collectFolder = async (page: BaseController, name: string, ...items: string[]): Promise<boolean> =>
  (await confirm(page, `确认将${name}收藏吗?`, { title: '收藏' })) === true && joinEntrance(page, items);
