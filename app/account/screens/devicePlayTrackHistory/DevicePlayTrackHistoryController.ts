/*
 * Feeds the page of one day's tracks. Mounting opens the view and passes it to showDays of the
 * base class, and loadDay then fetches a day whole.
 */
import type { Page } from '@/widgets/lists/PagedList';
import { AccountApi } from '../../api/AccountApi';
import { PlayDayController } from '../../playHistory/PlayDayController';
import type { PlayDayParams } from '../../playHistory/PlayDayView';
import { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';
import { DevicePlayTrackHistoryView } from './DevicePlayTrackHistoryView';

/** The tracks that the device has played on one day, all in one answer. */
export class DevicePlayTrackHistoryController extends PlayDayController<TrackPlayLogEntity> {
  override async controllerMount(params: PlayDayParams): Promise<void> {
    this.showDays(await this.initPageView(DevicePlayTrackHistoryView, params), params);
  }

  /**
   * Takes no offset, since there is no second piece to ask for; isOver tells the list to stop
   * after these rows.
   */
  protected override async loadDay(day: string): Promise<Page<TrackPlayLogEntity>> {
    const { data } = await AccountApi.getTrackPlayHistoryOfDay(day);
    return { rows: TrackPlayLogEntity.entitysWithArray(data?.slices), isOver: true };
  }
}
