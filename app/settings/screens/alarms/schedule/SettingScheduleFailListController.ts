/*
 * Loads the messages about missed tasks and passes them to the view. `PagedList` stands between
 * the two: the view's refresh and reload events start a reading, and its results come back through
 * `show`.
 */
import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { SettingApi } from '../../../api/SettingApi';
import { ScheduleFailure } from '../../../records/ScheduleFailure';
import { SettingScheduleFailListView } from './SettingScheduleFailListView';

/** Why the device has missed what it should have played. */
export class SettingScheduleFailListController extends BaseController<{ code?: string }> {
  override async controllerMount({ code = 'EdifyTaskFail' }: { code?: string }): Promise<void> {
    // The page must exist first, since `show` and the events below use it.
    const page = await this.initPageView(SettingScheduleFailListView);
    const failures = new PagedList<ScheduleFailure>(this, {
      async load() {
        const { data } = await SettingApi.getSettingEventsMessage({ code });
        // One answer brings the whole list, so there is no further page to ask for.
        return { rows: ScheduleFailure.entitysWithArray(data), isOver: true };
      },
      show: (paged) => page.reloadData(paged),
    });
    page.on('onRefresh', failures.refresh).on('onReloadPress', failures.reload);
    failures.reload();
  }
}
