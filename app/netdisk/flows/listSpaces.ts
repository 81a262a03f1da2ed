import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { Id } from '@/framework/records/Id';

/** For what is written from it: a list that is missing is no empty one. */
export async function readSpaces(uk: Id): Promise<SavedSpace[] | undefined> {
  const { data } = await BaiduApi.getSharelinkList({ offset: 0, limit: 1000, uk, from: 'APP' });
  return SavedSpace.entitysIfAny(data?.datas);
}

/** All that the parent has saved. */
export const listSpaces = async (uk: Id): Promise<SavedSpace[]> => (await readSpaces(uk)) ?? [];
