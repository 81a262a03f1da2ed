/*
 * Feeds the page of one day's albums from the server, a piece at a time. Mounting opens the view
 * and hands it to showDays of the base class along with the days to show; loadDay supplies the
 * rows for a day.
 */
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { AccountApi } from '../../api/AccountApi';
import { PlayDayController } from '../../playHistory/PlayDayController';
import type { PlayDayParams } from '../../playHistory/PlayDayView';
import { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import { DevicePlayAlbumHistoryView } from './DevicePlayAlbumHistoryView';

/** The albums that the device has played on one day. */
export class DevicePlayAlbumHistoryController extends PlayDayController<AlbumPlayLogEntity> {
  override async controllerMount(params: PlayDayParams): Promise<void> {
    this.showDays(await this.initPageView(DevicePlayAlbumHistoryView, params), params);
  }

  /**
   * The offset asks for the rows from that place on, and the total tells the list how many there
   * are. An answer without data counts as no rows and a total of 0.
   */
  protected override async loadDay(day: string, { offset }: PageRequest): Promise<Page<AlbumPlayLogEntity>> {
    const { data } = await AccountApi.getAlbumPlayHistoryOfDay(day, offset);
    return { rows: AlbumPlayLogEntity.entitysWithArray(data?.datas), total: data?.count ?? 0 };
  }
}
