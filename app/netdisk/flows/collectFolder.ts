import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { NET_DISK_ENTRANCE } from '@/domain/netDisk/CollectedItem';
import { type BaseController, DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { askAndCall } from '@/widgets/flows/askAndCall';

/** Puts folders into the device's entrance to the net disk. Pages that show what is in it follow. */
export async function joinEntrance(contents: string[]): Promise<void> {
  await BaiduApi.postEntranceJoin(NET_DISK_ENTRANCE, { contents });
  DApplication.emit(AppEventNames.CollectBaiDUListNeedRefresh);
}

/** Asks before; `item` is the folder as `CollectedItem` writes it. */
export const collectFolder = (page: BaseController, name: string, item: string, onDone?: () => void): void =>
  askAndCall(page, {
    title: '收藏',
    message: `确认将${name}收藏吗?`,
    call: () => joinEntrance([item]),
    waitText: '正在收藏',
    doneText: '收藏成功',
    onDone,
  });
