import { type BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { GroupApi } from '../api/GroupApi';
import type { TaskEntity } from '../records/TaskEntity';

/** Lets a family listen to a day of a course before the child joins, if that day is open for it. */
export async function playTrial(page: BaseController, { canTryListening, trackIds: ids }: TaskEntity): Promise<void> {
  if (!canTryListening) return;
  const answer = await page.callWithWait(() => GroupApi.getTrackList({ ids, traceId: page.traceId }));
  if (!answer || !page.controllerIsActive) return;
  const tracks = answer.tracks ?? [];
  if (tracks.length === 0) DApplication.showToast('获取音频失败');
  else {
    const source = { sourcePageCode: page.pageName, sourceButtonCode: 'tryListen' };
    VLKNativePlugin.doOpenNativePlayerCenter({ tracks, isOpen: true, ...source });
  }
}
