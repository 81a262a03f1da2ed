/*
 * Lets a parent choose the types of questions for one course and saves them together. The loaded
 * groups stay as the server gave them, while the switches pile up in a separate map; the draft
 * that is shown is the one laid over the other. Saving compares both, asks about the learning
 * records if a type was dropped, posts the result, and then closes the page and tells its opener.
 */
import { BaseController, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { chosenTypes, type QuestionType, QuestionTypeGroup, switchType } from '../../records/QuestionTypeGroup';
import { DEVICE_OFFLINE } from '../../texts';
import { MemoryScreenCourseView } from './MemoryScreenCourseView';

interface MemoryScreenCourseParams {
  uid?: Id;
  /** The first step of adding a course, whose opener does the second one. */
  isAddCourse?: boolean;
  /** The child has learned in it before, and then paused it. */
  hasLearned?: boolean;
  refreshCallback?: (answer: { isAddCourse?: boolean }) => void;
}

/** The types of questions that the device asks in one course. */
export class MemoryScreenCourseController extends BaseController<MemoryScreenCourseParams, MemoryScreenCourseView> {
  /** What the parent has switched and not saved, by the types. */
  private switched = new Map<Id, boolean>();

  private readonly groups = new LoadedValue<QuestionTypeGroup[]>(this, {
    load: async () =>
      QuestionTypeGroup.entitysWithArray((await MemoryCourseApi.getCourseQroupName(this.courseId)).data),
    show: ({ status }) => this.viewPage?.reloadData({ status, groups: this.draft }),
  });

  /**
   * Falls back to 0 when the page was opened without a uid.
   */
  private get courseId(): Id {
    return this.getParams().uid ?? 0;
  }

  private get draft(): QuestionTypeGroup[] {
    return this.applyTo(this.groups.value ?? []);
  }

  /**
   * The map holds one entry for each type, so the last switch of a type counts, however often it
   * was pressed.
   */
  private applyTo(groups: QuestionTypeGroup[]): QuestionTypeGroup[] {
    return [...this.switched].reduce((changed, [type, choose]) => switchType(changed, type, choose), groups);
  }

  /**
   * Compares the results and not the map: a type switched off and on again keeps its entry, but
   * the chosen types are the same and nothing counts as changed.
   */
  private get isChanged(): boolean {
    return chosenTypes(this.draft).join() !== chosenTypes(this.groups.value ?? []).join();
  }

  override async controllerMount({ isAddCourse = false }: MemoryScreenCourseParams): Promise<void> {
    const page = await this.initPageView(MemoryScreenCourseView, { isAddCourse });
    page
      .on('onReloadPress', this.groups.reload)
      .on('onPressItem', (type) => this.switch(type))
      .on('onPressPreserve', () => void this.onPressPreserve());
    this.groups.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  /**
   * The view hands over the type as it was drawn, so the new value is the opposite of its choose.
   */
  private switch({ questionType, choose }: QuestionType): void {
    this.switched.set(questionType, !choose);
    this.viewPage?.reloadData({ groups: this.draft });
  }

  private async onPressPreserve(): Promise<void> {
    // Without loaded groups the press does nothing, and the device isn't asked. The draft is read
    // after the wait, so it includes switches made meanwhile.
    if (!this.groups.value || !(await requireDeviceOnline(DEVICE_OFFLINE))) return;
    const wanted = chosenTypes(this.draft);
    // Saved 1, 2 and wanted 2, 3 is reduced, because 1 is gone; saved 1 and wanted 1, 2 is not.
    const isReduced = chosenTypes(this.groups.value).some((type) => !wanted.includes(type));
    const { isAddCourse, hasLearned = false } = this.getParams();
    if (isAddCourse || !isReduced) {
      // Nobody was asked whether what the child has learned may be deleted.
      await this.save(isReduced && hasLearned);
      return;
    }
    const forgets = await confirm(
      this,
      '是否删除该题型的之前的学习记录，不删除，还会继续推送复习，不再推送新学，若删除则下次加入要从头新学',
      { title: '提示', cancelTitle: '不删除', enterTitle: '删除', timer: true, touchAreaEnable: false },
    );
    // Closing the question without an answer gives undefined and saves nothing. Deleting posts
    // decreased as false, keeping the records posts it as true.
    if (forgets !== undefined) await this.save(!forgets);
  }

  private async save(decreased: boolean): Promise<void> {
    const { courseId } = this;
    const { isAddCourse = false } = this.getParams();
    // Lays the switches over the groups it is given, and returns them only after the server has
    // accepted the post.
    const write = async (groups: QuestionTypeGroup[]): Promise<QuestionTypeGroup[]> => {
      const changed = this.applyTo(groups);
      await MemoryCourseApi.postQuestionSetting(courseId, { questionType: chosenTypes(changed), decreased });
      return changed;
    };
    // On failure the page stays open with its switches, so the parent can try again.
    if (!(await callOnce(this, () => this.groups.change(write)))) return;
    const change = isAddCourse ? 'addNewMireloCourse' : 'modifyMireloCourseQuestionType';
    this.inItsName(() => VLKNativePlugin.pushCourseUpdateInformation(courseId, change));
    this.dissmissViewController();
    // The answer tells whether an opener was still there to do the second step of adding.
    const isHeard = this.emitCallbackListener('refreshCallback', { isAddCourse });
    // The page that adds the course has closed meanwhile, and the device has heard of it.
    if (isAddCourse && !isHeard)
      await callOnce(this, () => MemoryCourseApi.postAddMemoryCourse({ courseIds: [courseId] }));
  }
}
