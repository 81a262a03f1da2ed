/*
 * Asks the server in one call for up to 1000 saved spaces of an account and returns them as
 * entities.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { Id } from '@/framework/records/Id';

/** All that the parent has saved. */
export async function listSpaces(uk: Id): Promise<SavedSpace[]> {
  const { data } = await BaiduApi.getSharelinkList({ offset: 0, limit: 1000, uk, from: 'APP' });
  return SavedSpace.entitysWithArray(data?.datas);
}
