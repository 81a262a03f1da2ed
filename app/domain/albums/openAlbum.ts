import { type BaseController, DJumpManager } from '@/framework';

/** The host's page of an album. */
export const openAlbum = (page: BaseController, { uid }: { uid?: number | string | null }): Promise<unknown> =>
  DJumpManager.doJump({ code: DJumpManager.NATIVE_ALBUM_DETAIL_CODE, params: { uid } }, page);
