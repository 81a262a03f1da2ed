import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { BaseController } from '@/framework';
import { Entity } from '@/framework/records/Entity';
import { PagedList } from '@/widgets/lists/PagedList';
import { SettingScheduleFailListView } from './SettingScheduleFailListView';

/** Something that the device did not do. */
export class ScheduleFailure extends Entity {
  name = '';
  iconUrl = '';
  info = '';
  reason = '';
}

/** Why the device has missed what it should have played. */
export class SettingScheduleFailListController extends BaseController<{ code?: string }> {
  override async controllerMount({ code = 'EdifyTaskFail' }: { code?: string }): Promise<void> {
    const page = await this.initPageView(SettingScheduleFailListView);
    const failures = new PagedList<ScheduleFailure>(this, {
      async load() {
        const { data } = await SettingApi.getSettingEventsMessage({ code });
        return { rows: ScheduleFailure.entitysWithArray(data), isOver: true };
      },
      show: (paged) => page.reloadData({ paged }),
    });
    page.on('onRefresh', failures.refresh).on('onReloadPress', failures.reload);
    failures.reload();
  }
}
