import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { askAboutHeard } from '@/domain/weekPlan/askAboutHeard';
import { type BaseController, DApplication, DJumpManager } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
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
  findFolder: () => Promise<CourseFolder>;
  files: readonly BaiduFileEntity[];
  uk: Id;
  pick: PickTarget;
  question: string;
}

const CONTENTS_PAGE = 'EdifyVoiceManager';

const findContentsPage = (): BaseController | undefined =>
  [...DApplication.getRouteMap().values()].findLast(({ pageName }) => pageName === `${CONTENTS_PAGE}Controller`);

/** Whether they are in the course or the contents that they were to join. */
async function areThere(files: readonly BaiduFileEntity[], { flags, isContinueAdd }: PickTarget): Promise<boolean> {
  if (!isContinueAdd) return false;
  const { courseId, sessionId, resourceType, resourceId } = flags;
  const target = isGiven(courseId) ? { courseId } : { sessionId, resourceType, resourceId };
  const { contents = [] } = (await BaiduApi.getEdifyContents(target)).data ?? {};
  return files.every(({ fs_id }) => contents.some(({ uid }) => isSameId(uid, fs_id)));
}

/**
 * Adds files to the course or the contents that the parent picks for, and goes back to the page that shows them. Without
 * either a new course begins with them, and its settings open.
 */
export async function addToCourse(page: BaseController, addition: Addition): Promise<void> {
  const { findFolder, files, uk, pick, question } = addition;
  if (!(await confirm(page, question, { title: '收藏' }))) return;
  const { courseId, resourceId, endCourseId } = pick.flags;
  const forceRestart = await askAboutHeard(page, courseId);
  if (forceRestart === undefined) return;

  const add = async () => {
    const folder = await findFolder();
    const { uid, name, type: resourceType } = folder;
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
    const source = { sourceType: 'BAIDU_PAN', sourceId: uid, resourceType, resourceId: uid };
    const newCourse = { name, sessionId, ...source, ...(endCourseId !== undefined && { endCourseId }) };
    return { newCourse: pick.isContinueAdd ? undefined : newCourse };
  };
  const find = async () => ((await areThere(files, pick)) ? { newCourse: undefined } : undefined);
  const added = await callOnce(page, add, { find });
  if (!added) return;
  const { newCourse: params } = added;
  if (params) {
    if (page.controllerIsActive) await DJumpManager.doJump({ code: 'EdifyAdjustPlanNew', params }, page);
  } else if (page.controllerIsActive) await page.jumpBack(CONTENTS_PAGE);
  // It shows the files also to a parent who has gone back by himself meanwhile.
  else findContentsPage()?.onJumpBack(undefined);
}
