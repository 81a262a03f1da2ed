/*
 * Lets the parent set the daily amount and the strength of learning for one course. Each choice is
 * written as soon as it is picked, and the model that the server answers with replaces the one on
 * the page. The question types are changed on a page of their own, which is opened only while the
 * device is online.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { LearningModel } from '../../records/LearningModel';
import { DEVICE_OFFLINE } from '../../texts';
import { MemoryCourseLearningModelView } from './MemoryCourseLearningModelView';

/** How fast and how thoroughly the child learns one course. */
export class MemoryCourseLearningModelController extends BaseController<{ uid?: Id }, MemoryCourseLearningModelView> {
  private readonly model = new LoadedValue<LearningModel>(this, {
    load: () => this.read(),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  private get courseId(): Id {
    return this.getParams().uid ?? 0;
  }

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryCourseLearningModelView);
    page
      .on('onReloadPress', this.model.reload)
      .on('onPressLeaning', () => void this.pickAmount())
      .on('onPressLeaningModel', () => void this.pickMode())
      .on('onPressScreenCourse', () => void this.openQuestionTypes());
    this.model.load();
  }

  private async read(): Promise<LearningModel> {
    return LearningModel.entityWithObject((await MemoryCourseApi.getMemoryCourseModel(this.courseId)).data);
  }

  private async pickAmount(): Promise<void> {
    const value = this.model.value?.dailyLeaningCnt;
    const dailyLeaningCnt = await pickNumber(this, {
      title: '每日新学量',
      from: 5,
      to: 50,
      step: 5,
      unit: '个',
      value,
    });
    // An outcome without a number writes nothing. The picker starts at 5, so no real choice is
    // lost by testing for 0.
    if (dailyLeaningCnt) await this.write({ dailyLeaningCnt });
  }

  private async pickMode(): Promise<void> {
    const modes = rowsWith(this.model.value?.modes, 'modeId', 'strengthMode');
    const choices = modes.map(({ modeId, strengthMode }) => ({ value: modeId, label: strengthMode }));
    const value = this.model.value?.getMode()?.modeId;
    const modeId = await pickChoice(this, { title: '学习强度', choices, value });
    // Compared with undefined and not just tested, because an id may be 0 and would then count as
    // no choice.
    if (modeId !== undefined) await this.write({ modeId });
  }

  /** The server takes both at once: the other one stays as it is by now. */
  private async write(change: { dailyLeaningCnt?: number; modeId?: Id }): Promise<void> {
    const { courseId } = this;
    await this.model.change(async (model) => {
      const { dailyLeaningCnt } = model;
      // The mode is 0 when none is marked as chosen.
      const modeId = model.getMode()?.modeId ?? 0;
      // The change is spread last, so it wins over the current values: a model with amount 10 and
      // mode 3, changed by an amount of 20, sends 20 and 3.
      const { data } = await MemoryCourseApi.setMemoryCourseModel({ dailyLeaningCnt, modeId, courseId, ...change });
      // An answer without data does not tell how the model stands now, so it is read once more.
      return data ? LearningModel.entityWithObject(data) : this.read();
    });
  }

  private async openQuestionTypes(): Promise<void> {
    if (!(await requireDeviceOnline(DEVICE_OFFLINE))) return;
    // Only the uid goes along. The course page also sends isAddCourse and a callback, since there
    // the choice is a step in adding the course.
    await DJumpManager.doJump({ code: 'MemoryScreenCourse', params: { uid: this.courseId } }, this);
  }
}
