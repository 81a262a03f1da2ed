/*
 * Checks for an online device and a valid `index`, then opens a confirm dialog that is given the
 * push as its action. The promise settles once the dialog has been asked for, not when the tracks
 * have been pushed.
 */
import { DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { requireDeviceOnline } from '../flows/requireDeviceOnline';
import { showConfirmDialog } from './messageDialogs';
import type { Screen } from './overlays';

/** Asks, and lets the current device play the tracks, starting with the one at `index`. */
export async function showPushTracksToDeviceDialog(
  screen: Screen,
  tracks: readonly unknown[] | null | undefined,
  index = 0,
  albumId = 0,
): Promise<void> {
  if (!(await requireDeviceOnline())) return;
  // An empty list ends here too: index 0 isn't below length 0.
  if (!tracks || index < 0 || index >= tracks.length) {
    DApplication.showToast('推送数据错误');
    return;
  }
  const push = () => VLKNativePlugin.pushTracksToDevice({ tracks: [...tracks], albumId }, index);
  const buttons = { cancelTitle: '取消', enterTitle: '推送设备' };
  showConfirmDialog(screen, '温馨提示', '确定要推送内容到设备吗？', push, buttons);
}
