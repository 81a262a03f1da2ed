/*
 * Runs the page of one course: it loads the course and the two tabs below it, and turns presses
 * into other pages, sounds or calls to the server. Adding is a chain: a sale where the state asks
 * for one, then the page of question types, whose callback adds the course. Calls that change the
 * course go through write, and a course that comes in is compared with what the opener's lists
 * were last known to say.
 */
import { BaseController, DJumpManager, LoadedValue, type RefreshesOpener } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import type { KnowledgePoint } from '../../records/KnowledgePoint';
import { CourseDetailEntity, TO_BE_BOUGHT } from '../../records/MemoryCourseEntity';
import { KNOWLEDGE, type KnowledgeRow, loadKnowledge, QUESTION_TYPES } from './courseKnowledge';
import { MemoryCourseInfoView } from './MemoryCourseInfoView';

interface MemoryCourseInfoParams extends RefreshesOpener {
  uid?: Id;
}

/** One course: here it is added or bought, paused, and opened for how the device teaches it. */
export class MemoryCourseInfoController extends BaseController<MemoryCourseInfoParams, MemoryCourseInfoView> {
  private readonly sound = new PageSound(this);

  private readonly course = new LoadedValue<CourseDetailEntity>(this, {
    load: async () => CourseDetailEntity.entityWithObject((await MemoryCourseApi.getMemoryCourse(this.courseId)).data),
    show: ({ value: course, status }) => {
      this.viewPage?.reloadData({ course, status });
      if (course && status === 'ready') this.compareWithLists(course);
    },
  });

  private readonly tabs = new PagedTabs<CodedTab, KnowledgeRow>(this, {
    load: (tab, request) => loadKnowledge(this.courseId, tab, request),
    limit: 50,
    show: (shown) => this.viewPage?.reloadData({ shown }),
  });

  /**
   * This runs when the jump to the web page resolves and takes no result from it, so it only reads
   * again. A sale on a page of the app calls noteSale as its onSuccess, which can therefore go
   * straight on to the question types.
   */
  private readonly noteWebSale = reloadOnReturn(this, () => this.refresh());

  private readonly noteSale = reloadOnReturn(this, () => {
    this.refresh();
    this.chooseTypes();
  });

  /** What the lists below say about the course; nothing after they were told to read it again. */
  private listed = '';

  private get courseId(): Id {
    return this.getParams().uid ?? 0;
  }

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryCourseInfoView, { sound: this.sound });
    page
      .on('onReloadPress', () => {
        this.course.reload();
        this.tabs.reload(KNOWLEDGE.code);
      })
      .on('onPressItem', () => this.openPage('MemoryCourseLearningModel', { uid: this.courseId }))
      .on('onPressAddCourse', () => this.addOrBuy())
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressPoint', (point) => this.play(point))
      .on('onPressSeeAllWord', ({ isSeeLearned }) =>
        this.openPage('MemoryCourseSeeAllWord', { courseId: this.courseId, isSeeLearned }),
      );
    // Its types may have been changed in its settings.
    this.on('return', () => this.tabs.refresh(QUESTION_TYPES.code));
    // The handlers are bound and the page exists by now, so what these two loads show has
    // somewhere to go.
    this.course.load();
    this.tabs.open([KNOWLEDGE, QUESTION_TYPES], 0);
  }

  /**
   * The tab of question types is left out, as it is refreshed on return to this page.
   */
  private refresh(): void {
    this.course.refresh();
    this.tabs.refresh(KNOWLEDGE.code);
  }

  private tellLists(): void {
    this.listed = '';
    this.emitCallbackListener('refreshCallback', {});
  }

  /** It was bought, or a call that seemed to fail has changed it all the same. */
  private compareWithLists({ join, state }: CourseDetailEntity): void {
    // The text always holds at least the word for join, so an empty `listed` can only mean that
    // nothing is known. The first course to come is just noted. If 'false BUY' was noted and 'true
    // BUY' comes, the lists are told.
    const listed = `${join} ${state}`;
    if (this.listed && this.listed !== listed) this.tellLists();
    this.listed = listed;
  }

  /** Of a call that fails perhaps only the answer was lost: the course is read again. */
  private async write(call: () => Promise<object>): Promise<object> {
    try {
      return await call();
    } catch (failure) {
      // Not awaited, so the failure reaches the caller at once. If the course did change,
      // compareWithLists finds that out when the new reading arrives.
      this.course.refresh();
      throw failure;
    }
  }

  /**
   * The cards share one sound, so the one that still runs is stopped before the next begins.
   */
  private play({ audioLink }: KnowledgePoint): void {
    this.sound.stop();
    this.sound.play(audioLink);
  }

  // ---- Adding ----

  private addOrBuy(): void {
    // A course to be bought that has a purchaseLink goes to the web page even if it has a jump
    // too. In the remaining cases the question types come next.
    const { state, purchaseLink: linkUrl, jump = {} } = this.course.value ?? {};
    if (state === TO_BE_BOUGHT && linkUrl) {
      const code = DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE;
      void DJumpManager.doJump({ code, params: { linkUrl } }, this).then(this.noteWebSale);
    } else if (state === TO_BE_BOUGHT && jump.code) {
      // onSuccess stands last, so a parameter of that name in the jump cannot replace it. A param
      // of null adds nothing.
      const params = { ...jump.param, onSuccess: this.noteSale };
      void DJumpManager.doJump({ code: jump.code, params }, this);
    } else this.chooseTypes();
  }

  /** The device hears of the course there, and then the server adds it. */
  private chooseTypes(): void {
    const hasLearned = (this.course.value?.learnedCnt ?? 0) > 0;
    const params = { uid: this.courseId, isAddCourse: true, hasLearned, refreshCallback: () => void this.add() };
    this.openPage('MemoryScreenCourse', params);
  }

  private async add(): Promise<void> {
    const call = () => MemoryCourseApi.postAddMemoryCourse({ courseIds: [this.courseId] });
    // Without a result from callOnce the course is not marked as joined and the lists are left
    // alone.
    if (!(await callOnce(this, () => this.write(call)))) return;
    // The lists are told before the course is adjusted. That empties `listed`, so the course with
    // join set is only noted; in the other order it would differ from the noted text and the lists
    // would be told twice.
    this.tellLists();
    this.course.adjust((course) => CourseDetailEntity.copy(course, { join: true }));
  }

  // ---- Pausing ----

  override navRightButtonPress(): void {
    askAndCall(this, {
      title: '提示',
      message: '确认暂停新学吗？暂停之后不再学该课的新内容，为保证学习效果还会继续复习之前学过的内容',
      touchAreaEnable: false,
      call: () => this.write(() => MemoryCourseApi.deleteMemoryCourse({ courseId: this.courseId })),
      mustFollow: () => this.tellLists(),
      onDone: () => this.dissmissViewController(),
    });
  }
}
