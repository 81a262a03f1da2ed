import { type Task, TaskEntity } from '@/domain/coins/records/TaskEntity';
import { type BaseController, DJumpManager } from '@/framework';
import { GuideManager } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';

/** This one begins on the host's main page, wherever the server sends it. */
const MAIN_PAGE_GUIDE = 119;

async function startGuide(page: BaseController, task: Task): Promise<void> {
  const { guideId, guideJump, points, status } = task;
  if (!guideId || !(await GuideManager.checkGuidePrecondition(guideId)) || !page.controllerIsActive) return;
  const isFinished = status === TaskEntity.TASK_STASTUS_FINISHED;
  if (isFinished && !(await confirm(page, '该任务已完成, 是否需要重新引导', { title: '重新引导' }))) return;
  GuideManager.prepareGuide(guideId, points);
  const target = Number(guideId) === MAIN_PAGE_GUIDE ? { code: DJumpManager.NATIVE_MAIN_HOME_CODE } : guideJump;
  if (target) await DJumpManager.doJump({ ...target, params: { ...guideJump?.params, isGuide: true } }, page);
}

/**
 * Leads the user to where a task is done: through its guide, to the article to read for it, or to its page. Answers false
 * where there is nothing to open.
 */
export async function openTask(page: BaseController, task: Task, taskType: string): Promise<boolean> {
  const { guideId, publicizeId, jump } = task;
  if (Number(guideId)) await startGuide(page, task);
  else if (Number(publicizeId)) {
    const params = { missionDetail: task, taskType, ...(jump && { jump }) };
    await DJumpManager.doJump({ code: 'MissionScorePublicizeTask', params }, page);
  } else if (jump?.code) await DJumpManager.doJump({ ...jump, params: { ...jump.params } }, page);
  else return false;
  return true;
}
