/*
 * Loads the settings, shows them and writes single changes. A switch in the view goes straight to
 * write, while the limit of reviews first goes through a picker; both end in the same method, so
 * posting and updating happen in one place.
 */
import { MemoryCourseSetting, NO_LIMIT } from '@/domain/deviceSettings/MemoryCourseSetting';
import { BaseController, LoadedValue } from '@/framework';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { describeLimit, MemoryCourseSettingView } from './MemoryCourseSettingView';

/**
 * The choices are no limit and then 10 to 200 in steps of 10: index 0 gives 10 * 1 and index 19
 * gives 10 * 20.
 */
const LIMITS = [NO_LIMIT, ...Array.from({ length: 20 }, (_, index) => 10 * (index + 1))].map((value) => ({
  value,
  label: describeLimit(value),
}));

/** The rules for all Memoro courses, where the device doesn't keep them among its common settings. */
export class MemoryCourseSettingController extends BaseController<object, MemoryCourseSettingView> {
  private readonly setting = new LoadedValue<MemoryCourseSetting>(this, {
    load: async () => MemoryCourseSetting.entityWithObject((await MemoryCourseApi.getMemoryCourseSetting()).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryCourseSettingView);
    page
      .on('onReloadPress', this.setting.reload)
      .on('onPressReviewCnt', (limit) => void this.pickLimit(limit))
      .on('postSetting', (change) => void this.write(change));
    this.setting.load();
  }

  /**
   * A picker closed without a choice gives undefined; that and the present limit are not posted.
   */
  private async pickLimit(limit: number): Promise<void> {
    const reviewLimit = await pickChoice(this, { title: '复习数限制', choices: LIMITS, value: limit });
    if (reviewLimit !== undefined && reviewLimit !== limit) await this.write({ reviewLimit });
  }

  /**
   * Only the changed fields go to the server, such as autoRead alone; the second function lays the
   * same fields over the present setting for the view.
   */
  private async write(change: Partial<MemoryCourseSetting>): Promise<void> {
    await this.setting.write(
      () => MemoryCourseApi.postMemoryCourseSetting(change),
      (setting) => MemoryCourseSetting.copy(setting, change),
    );
  }
}
