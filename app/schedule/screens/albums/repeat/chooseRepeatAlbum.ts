import type { Album } from '@/domain/albums/AlbumEntity';
import { openAlbum } from '@/domain/albums/openAlbum';
import { CONTENT_PICKED, type PickedAlbum } from '@/domain/weekPlan/pickedContent';
import type { BaseController } from '@/framework';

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
    page.openPage('ScheduleDetails', { uid, name, type: 'reread' });
  }
}
