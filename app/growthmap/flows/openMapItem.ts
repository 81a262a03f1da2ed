import { openAlbum } from '@/domain/albums/openAlbum';
import { type BaseController, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { GrowthMapNodeItem } from '../records/GrowthMapNodeInfo';

/** An article opens in the host's web container. */
export const openEssay = (page: BaseController, { name, mapId }: { name: string; mapId: Id }): Promise<void> =>
  DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params: { title: name, uid: mapId } }, page);

/** Opens the listening plan, the article or the album that an item stands for. What is none of them opens nothing. */
export async function openMapItem(page: BaseController, item: GrowthMapNodeItem, isFromMap = false): Promise<void> {
  const { mapType, mapId, deviceEdifyId } = item;
  if (mapType === 'edify') {
    const params = { uid: mapId, deviceEdifyId, ...(isFromMap && { isFromMap }) };
    await DJumpManager.doJump({ code: DJumpManager.NATIVE_EDIFY_PLAN_DETAIL_CODE, params }, page);
  } else if (mapType === 'essay') await openEssay(page, item);
  else if (mapType === 'album') await openAlbum(page, { uid: mapId });
}
