import type { Album } from '@/common/records/AlbumEntity';
import { openAlbum } from '@/content/openAlbum';
import { type BaseController, DJumpManager } from '@/framework';
import { CONTENT_PICKED, type PickedAlbum } from '../../../flows/pickedContent';

/** What the album is chosen for; each page of the way passes it on. */
export interface RepeatParams {
  /** The schedule whose page is open below. */
  isUpRereadAlbum?: boolean;
  /** Nothing is chosen: the host's page of the album opens. */
  isAddEdify?: boolean;
}

export function chooseRepeatAlbum(page: BaseController<RepeatParams>, { uid = 0, name = '' }: Album): void {
  const { isUpRereadAlbum, isAddEdify } = page.getParams();
  if (isAddEdify) {
    void openAlbum(page, { uid });
  } else if (isUpRereadAlbum) {
    page.emitEvent(CONTENT_PICKED, { type: 'reread', uid, name } satisfies PickedAlbum);
    if (!page.closeDownTo('ScheduleDetails')) page.dissmissViewController();
  } else {
    void DJumpManager.doJump({ code: 'ScheduleDetails', params: { uid, name, type: 'reread' } }, page);
  }
}
