/*
 * Loads the groups and saves each switch at once, without a draft or a save button. The view shows
 * what LoadedValue holds, so a switch appears there after the server has accepted it.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { type QuestionType, QuestionTypeGroup, switchType } from '../../records/QuestionTypeGroup';
import { MemoryCourseFilterSubjectView } from './MemoryCourseFilterSubjectView';

/** The types of questions that the device asks in all courses, by subjects. */
export class MemoryCourseFilterSubjectController extends BaseController<object, MemoryCourseFilterSubjectView> {
  private readonly groups = new LoadedValue<QuestionTypeGroup[]>(this, {
    load: async () => QuestionTypeGroup.entitysWithArray((await MemoryCourseApi.getMemoryCourseSubjectSetting()).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryCourseFilterSubjectView);
    page.on('onReloadPress', this.groups.reload).on('onPressItem', (type) => void this.switch(type));
    this.groups.load();
  }

  /**
   * The type carries its value before the press, so choose true is posted as false.
   */
  private async switch({ questionType, choose: before }: QuestionType): Promise<void> {
    const choose = !before;
    const write = async (groups: QuestionTypeGroup[]): Promise<QuestionTypeGroup[]> => {
      const { data } = await MemoryCourseApi.postMemoryCourseSubjectSetting({ questionType, choose });
      // An answer without data counts as a failure: throwing keeps switchType from running, so the
      // groups aren't changed.
      if (!data) throw { msg: '设置失败' };
      return switchType(groups, questionType, choose);
    };
    // The message of success depends on the result of change, so it doesn't follow a failed write.
    if (await this.groups.change(write, '修改中...')) DApplication.showToast('设置成功');
  }
}
