import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Subscription } from '@/framework/host/Host';
import { listenToHost } from '@/framework/host/listenToHost';
import type { Id } from '@/framework/records/Id';

const TEXTS: Partial<Record<number, string>> = {
  0: '正在下载，请到下载列表查看',
  [-2]: '设备空间不足，请清理设备后再下载',
};

let hearing: Subscription | undefined;

/**
 * Tells the parent what the device says to a download. The answer can come when the page that asked has closed, and is
 * told once, whichever pages are open.
 */
export function hearDownloadReplies(): void {
  hearing?.remove();
  hearing = listenToHost('Notification_ADD_DOWN_LOAD_APP_EVENT', ({ data }) => {
    const text = TEXTS[data?.code ?? Number.NaN];
    if (text) DApplication.showToast(text);
  });
}

/** A folder of the parent's own disk that the device has, or shall have, in its storage. */
export const toDownloadTask = (path: string, uk: Id) => ({
  priority: 1,
  biz: 'bdCloud',
  type: 'album',
  albumId: path,
  ext: { uk },
});

/** The device downloads these folders of the parent's own disk. */
export function downloadFolders(page: BaseController, paths: readonly string[], uk: Id): void {
  hearDownloadReplies();
  const datas = paths.map((path) => toDownloadTask(path, uk));
  page.inItsName(() => VLKNativePlugin.sendAddDownloadTask({ datas }));
}
