import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { askAboutHeard } from '@/domain/weekPlan/askAboutHeard';
import { type BaseController, DApplication, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { isGiven, type PickTarget } from '../records/PickTarget';

/** A folder as a listening course knows it. */
export interface CourseFolder {
  uid: Id;
  name: string;
  type: 'BAIDU_PAN' | 'BAIDU_PAN_SHARE';
  /** Only a share is opened with these. */
  shareInfo?: { uk: Id; shortUrl: string; spwd: string };
}

interface Addition {
  folder: CourseFolder;
  files: readonly BaiduFileEntity[];
  uk: Id;
  pick: PickTarget;
  question: string;
}

const CONTENTS_PAGE = 'EdifyVoiceManager';

const findContentsPage = (): BaseController | undefined =>
  [...DApplication.getRouteMap().values()].findLast(({ pageName }) => pageName === `${CONTENTS_PAGE}Controller`);

/**
 * Adds files to the course or the contents that the parent picks for, and goes back to the page that shows them. Without
 * either a new course begins with them, and its settings open.
 */
export async function addToCourse(page: BaseController, addition: Addition): Promise<void> {
  const { folder, files, uk, pick, question } = addition;
  if (!(await confirm(page, question, { title: '收藏' }))) return;
  const { courseId, resourceId, endCourseId } = pick.flags;
  const forceRestart = await askAboutHeard(page, courseId);
  if (forceRestart === undefined) return;

  const { uid, name, type: resourceType } = folder;
  const added = await callOnce(page, async () => {
    const sessionId = pick.isContinueAdd ? pick.flags.sessionId : (await BaiduApi.getEdifySessionInit({}, {})).data;
    if (!isGiven(courseId) && !isGiven(sessionId)) throw { msg: '添加熏陶失败，请稍后再试' };
    const joined = pick.isContinueAdd && isGiven(resourceId) ? resourceId : uid;
    const datas = files.map(({ fs_id: contentId, title, path: contentPath }) => ({
      contentId,
      name: title,
      contentPath,
      resourceType,
      resourceId: uid,
    }));
    const target = isGiven(courseId) ? { courseId, forceRestart } : { sessionId, resourceType, resourceId: joined };
    await page.inItsName(() => BaiduApi.postEdifyContentAdd({ ...target, resources: [folder], datas, uk }));
    return { sessionId };
  });
  if (!added) return;
  if (pick.isContinueAdd) {
    // It shows the files also to a parent who has gone back by himself meanwhile.
    if (page.controllerIsActive) await page.jumpBack(CONTENTS_PAGE);
    else findContentsPage()?.onJumpBack(undefined);
    return;
  }
  if (!page.controllerIsActive) return;
  const { sessionId } = added;
  const source = { sourceType: 'BAIDU_PAN', sourceId: uid, resourceType, resourceId: uid };
  const params = { name, sessionId, ...source, ...(endCourseId !== undefined && { endCourseId }) };
  await DJumpManager.doJump({ code: 'EdifyAdjustPlanNew', params }, page);
}
