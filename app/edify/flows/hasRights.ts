import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../api/EdifyApi';

/** Whether the family may listen to an album; the server says why not. Who can't be asked, doesn't forbid it. */
export async function hasRights(page: BaseController, resourceId: Id, resourceType: string): Promise<boolean> {
  try {
    const { data } = await page.waitFor(() => EdifyApi.getEdifyContentsLockState({ resourceType, resourceId }));
    if (data.tips) DApplication.showToast(data.tips);
    return data.state !== 'NO_RIGHTS';
  } catch (failure) {
    Logger.info('The rights are not known.', failure);
    return true;
  }
}
