import type { ScheduleTrack } from '@/domain/weekPlan/ScheduleItem';
import type { BaseController } from '@/framework';
import { VLKNotification } from '@/framework/host/VLKNotification';

/** Lets the user pick a track on the host's page; only the page that asked last hears of it. */
export function pickHostTrack(page: BaseController, onPick: (track: ScheduleTrack) => void): void {
  VLKNotification.onUpdateScheduleRemindTrack = ({ trackId: uid, trackName: name, sourceId, sourceName }) => {
    VLKNotification.onUpdateScheduleRemindTrack = null;
    if (page.controllerIsActive) onPick({ uid, name, sourceId, sourceName });
  };
  page.openPage('MineAlbumHome', { isSelectTrack: true });
}
