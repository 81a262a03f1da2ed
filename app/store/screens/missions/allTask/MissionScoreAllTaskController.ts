import { type Task, TaskEntity } from '@/domain/coins/records/TaskEntity';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import type { Subscription } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { MissionApi } from '../../../api/MissionApi';
import { openTask } from '../../../flows/openTask';
import { TaskCategory } from '../../../records/TaskCategory';
import { MissionScoreAllTaskView, type TaskPlace } from './MissionScoreAllTaskView';

interface AllTaskParams {
  /** The kind of tasks. */
  missionSection?: { name?: string; type?: string };
  /** The task to point at, by its own id or by that of its novice guide. */
  uid?: Id;
  guideId?: Id;
}

const FIRST_TASKS = 'newbie';
/** By then the parent has seen where the list begins. */
const SCROLLS_AFTER_MS = 1000;

/** Whether it is the one that was asked for; 0 asks for none. */
const isAskedFor = (asked: Id | undefined, id: Id | null | undefined): boolean =>
  Boolean(Number(asked)) && isSameId(asked, id);

/** All tasks of one kind, of which the coin home shows the first. */
export class MissionScoreAllTaskController extends BaseController<AllTaskParams, MissionScoreAllTaskView> {
  private taskType = FIRST_TASKS;
  private scrolling: Subscription | undefined;
  private isScrollDue = true;
  private readonly tasks = new LoadedValue<TaskCategory[]>(this, {
    load: async () => {
      const { allTasks } = await MissionApi.getAllTasks(this.taskType);
      return TaskCategory.entitysWithArray(allTasks).filter(({ tasks }) => tasks.length > 0);
    },
    show: (tasks) => {
      this.viewPage?.refreshSectionDataSource(tasks);
      if (tasks.status === 'ready') this.scrollTo(tasks.value);
    },
  });

  override async controllerMount({ missionSection }: AllTaskParams): Promise<void> {
    this.taskType = missionSection?.type || FIRST_TASKS;
    const page = await this.initPageView(MissionScoreAllTaskView, { title: missionSection?.name || '全部任务' });
    page.on('onMissionItemPress', (task) => void this.onMissionItemPress(task)).on('onReloadPress', this.tasks.reload);
    this.addEventListener<{ taskType?: string; taskId?: Id } | undefined>('updateMissionFinishTask', (finished) =>
      this.handleUpdateMissionFinishTask(finished),
    );
    this.endWithScreen(listenToHost('MissionScoreTaskCompleteEvent', () => this.refreshAllTask()));
    this.tasks.load();
  }

  private refreshAllTask(): void {
    this.isScrollDue = true;
    this.tasks.refresh();
  }

  /** Marked at once; the server knows whether it can be done again. */
  private handleUpdateMissionFinishTask({ taskType, taskId }: { taskType?: string; taskId?: Id } = {}): void {
    if (!taskType || !Number(taskId)) return;
    const mark = (task: Task): Task =>
      isSameId(task.uid, taskId) ? { ...task, status: TaskEntity.TASK_STASTUS_FINISHED } : task;
    this.tasks.adjust((categories) =>
      categories.map((category) => TaskCategory.copy(category, { tasks: category.tasks.map(mark) })),
    );
  }

  @TrackDecorators.cellTrack()
  async onMissionItemPress(task: Task): Promise<void> {
    // To have read the article is all there is to do here: what it leads to is on offer in the coin home.
    const shown = Number(task.publicizeId) ? { ...task, jump: undefined } : task;
    const isOpened = await openTask(this, shown, this.taskType);
    if (!isOpened) DApplication.showToast('没有文章的需求，根据eventCode前往做进行其他的任务');
  }

  // ---- The task that the page was opened for ----

  private findPlace(categories: readonly TaskCategory[]): TaskPlace | undefined {
    const { uid, guideId } = this.getParams();
    const places = categories.map(({ tasks }, sectionIndex) => {
      const index = tasks.findIndex((task) => isAskedFor(guideId, task.guideId) || isAskedFor(uid, task.uid));
      return { sectionIndex, itemIndex: index + 1 };
    });
    return places.findLast(({ itemIndex }) => itemIndex > 0);
  }

  private scrollTo(categories: readonly TaskCategory[] = []): void {
    if (!this.isScrollDue) return;
    this.isScrollDue = false;
    const place = this.findPlace(categories);
    if (!place) return;
    this.scrolling?.remove();
    const scroll = () => this.viewPage?.scrollToLocation({ ...place, animated: true, viewOffset: 0 });
    this.scrolling = this.startTimer(scroll, SCROLLS_AFTER_MS);
  }
}
