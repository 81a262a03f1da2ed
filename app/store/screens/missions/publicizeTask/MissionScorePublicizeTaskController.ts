/*
 * Lets the user read an article and then reports the task as finished to earn its coins. The task
 * from the page's parameters is kept here and copied with a new status when it is finished, either
 * by the user's own press or by an event from the host. Reporting goes through commit, which
 * checks the server's task list when the answer is not a clear success. What follows depends on
 * the task type and on whether a jump leads further.
 */
import { getArticle } from '@/domain/articles/getArticle';
import { TaskEntity } from '@/domain/coins/records/TaskEntity';
import { BaseController, DApplication, DJumpManager, type Failure, LoadedValue } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import type { HostEvents } from '@/framework/host/HostModules';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { CoinApi } from '../../../api/CoinApi';
import { MissionApi } from '../../../api/MissionApi';
import type { ReadingTask } from '../../../records/ReadingTask';
import { MissionScorePublicizeTaskView } from './MissionScorePublicizeTaskView';

interface PublicizeTaskParams {
  missionDetail: ReadingTask;
  taskType?: string;
  /** Where the task goes on when the article was read. */
  jump?: JumpRecord;
}

/** Reading an article for coins. */
export class MissionScorePublicizeTaskController extends BaseController<
  PublicizeTaskParams,
  MissionScorePublicizeTaskView
> {
  /**
   * Replaced at mount before the article loads, since the loader reads publicizeId from here.
   */
  private task: ReadingTask = {};
  private readonly article = new LoadedValue<string>(this, {
    load: async () => (await getArticle(this.task.publicizeId ?? 0)).content ?? '',
    show: (article) => this.viewPage?.refreshHTMLContent(article),
  });

  override async controllerMount({ missionDetail }: PublicizeTaskParams): Promise<void> {
    // The spread comes last, so a status in missionDetail wins over the normal one, which is a
    // default for tasks that carry none.
    this.task = { status: TaskEntity.TASK_STASTUS_NORMAL, ...missionDetail };
    const page = await this.initPageView(MissionScorePublicizeTaskView, { task: this.task });
    page.on('onFulfillTask', (seconds) => void this.onFulfillTask(seconds)).on('onReloadPress', this.article.reload);
    this.addEventListener<HostEvents['handleMissionScoreTaskCompleteResult']>(
      VLKNotification.HANDLE_MISSION_SCORE_TASK_COMPLETE_RESULT,
      ({ data }) => {
        // The event may concern another task, so the ids are compared before this page shows
        // itself as finished.
        if (isSameId(data?.taskId, this.task.uid)) this.showFinished();
      },
    );
    // Without a usable article id nothing is requested; 'ready' with no value then brings up the
    // view's empty state.
    if (Number(this.task.publicizeId)) this.article.load();
    else {
      DApplication.showToast('获取内容请求失败');
      page.refreshHTMLContent({ status: 'ready' });
    }
  }

  private showFinished(): void {
    // Makes a new object instead of changing the old one, which the view's state may still hold.
    this.task = { ...this.task, status: TaskEntity.TASK_STASTUS_FINISHED };
    this.viewPage?.refreshMissionTaskDetail(this.task);
  }

  /**
   * The order of the branches matters: a sign-in ends with its toast even if a jump was given, and
   * a jump is followed only after success. No outcome from callOnce means there is nothing to
   * report.
   */
  @TrackDecorators.clickTrack()
  async onFulfillTask(publicizeDuration: number): Promise<void> {
    const { taskType = '', jump } = this.getParams();
    const outcome = await callOnce(this, () => this.commit(taskType, publicizeDuration));
    if (!outcome) return;
    const { isDone } = outcome;
    if (taskType === 'signIn') DApplication.showToast(isDone ? '签到成功' : '签到失败');
    else if (!isDone) DApplication.showToast('任务失败，请重试');
    else if (jump?.code) this.goOn(jump);
    else this.finish(taskType);
  }

  /**
   * Sends the reading time in seconds, with 0 standing in for missing ids. It resolves to isDone
   * true or false when the server has answered, and rejects if the request failed and the task
   * list doesn't show it as counted.
   */
  private async commit(taskType: string, publicizeDuration: number): Promise<{ isDone: boolean }> {
    const { uid, publicizeId } = this.task;
    const body = { taskType, taskId: uid ?? 0, publicizeId: publicizeId ?? 0, publicizeDuration };
    const userId = await DApplication.getUserId();
    // The failure is caught and kept as a value, so that the task list can be asked before giving
    // up.
    const answer = await this.inItsName(() => CoinApi.postFinishTask(userId, body)).catch((failure: Failure) => ({
      data: undefined,
      failure,
    }));
    // The list is asked only when the answer isn't 'done'. If that check fails as well, it counts
    // as not finished, and the first failure is the one thrown below.
    if (answer.data === 'done' || (await this.isCounted(taskType).catch(() => false))) return { isDone: true };
    if ('failure' in answer) throw answer.failure;
    return { isDone: false };
  }

  /** An earlier try may have been taken whose answer was lost: the server takes no second one then. */
  private async isCounted(taskType: string): Promise<boolean> {
    const { allTasks } = await MissionApi.getAllTasks(taskType);
    const tasks = allTasks?.flatMap((category) => category.tasks ?? []);
    // A task missing from the list gives an empty object, so the result is false. Otherwise a
    // higher count is enough: with 2 known here, a 3 from the server means the try was taken, even
    // if the status isn't finished yet.
    const { status, finishedCnt } = tasks?.find(({ uid }) => isSameId(uid, this.task.uid)) ?? {};
    return status === TaskEntity.TASK_STASTUS_FINISHED || (finishedCnt ?? 0) > (this.task.finishedCnt ?? 0);
  }

  /** There is more to do where it leads to: the task isn't shown as finished yet. */
  private goOn(jump: JumpRecord): void {
    DApplication.showToast('提交完成');
    // The jump and its params are copied, so changes to them on the way don't reach the page's own
    // parameters.
    if (this.controllerIsActive) void DJumpManager.doJump({ ...jump, params: { ...jump.params } }, this);
  }

  /**
   * The events go out before the check for an active page, so listeners learn of the new points
   * and the finished task even if the user has left.
   */
  private finish(taskType: string): void {
    DApplication.emit('updateMissionScorePoints');
    DApplication.emit('updateMissionFinishTask', { taskType, taskId: this.task.uid });
    if (!this.controllerIsActive) return;
    this.showFinished();
    const { isLast, points } = this.task;
    // The page closes through the callback of the finished message, and only for the last task;
    // otherwise it stays open with the task marked finished.
    if (isLast) UIKit.showMissionFinished(this, points ?? 0, () => this.dissmissViewController());
  }
}
