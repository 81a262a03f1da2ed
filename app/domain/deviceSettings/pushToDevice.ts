import { type BaseController, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import { BaiduApi } from '../netDisk/BaiduApi';
import type { SimpleModeEntrance } from './SimpleModeOptions';

const NET_DISK_PAGES = ['BaiduDisk', 'BaiduDiskHome'];

/** The device plays from the net disk only for a parent who has signed in there; who hasn't is led to it. */
async function checkBDLoginStatus(page: BaseController): Promise<boolean> {
  const answer = await page.callWithWait(() => BaiduApi.getBaiduToken({ from: 'bdHome' }));
  if (!answer) return false;
  const { token, qrUrl: linkUrl } = answer.data;
  if (token && !linkUrl) return true;
  const code = DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE;
  if (linkUrl) await DJumpManager.doJump({ code, params: { title: '', linkUrl } }, page);
  return false;
}

/** The device plays what the row leads to, if the parent wants that. */
export async function pushToDevice(page: BaseController, { jump }: SimpleModeEntrance): Promise<void> {
  const isNetDisk = NET_DISK_PAGES.includes(jump?.code ?? '');
  if (isNetDisk && !(await checkBDLoginStatus(page))) return;
  if (!(await requireDeviceOnline('当前设备不在线哦'))) return;
  const buttons = { title: '推送设备', enterTitle: '推送设备' };
  if (!(await confirm(page, '确定要推送内容到设备吗？', buttons))) return;
  const content = isNetDisk
    ? { channel: 'bdFavorite' }
    : { channel: 'collections', collectionId: jump?.params?.uid as string | number | undefined };
  page.inItsName(() => VLKNativePlugin.pushCompilationsToDevice(content));
}
