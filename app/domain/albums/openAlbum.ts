import { type BaseController, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';

/** The host's page of an album. */
export const openAlbum = (page: BaseController, { uid }: { uid?: Id | null }): Promise<unknown> =>
  DJumpManager.doJump({ code: DJumpManager.NATIVE_ALBUM_DETAIL_CODE, params: { uid } }, page);
