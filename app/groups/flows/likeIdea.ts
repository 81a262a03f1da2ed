import { type BaseController, DApplication, type Failure } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import type { Id } from '@/framework/records/Id';
import { GroupApi } from '../api/GroupApi';
import type { PunchType } from '../GroupConsts';
import { IdeaEntity } from '../records/IdeaEntity';

interface Like {
  groupType: PunchType;
  ideaId: Id;
  isLike: boolean;
  /** Changes the idea wherever the page shows it. */
  show: (change: (idea: IdeaEntity) => IdeaEntity) => void;
}

const markedAs =
  (isLike: boolean) =>
  (idea: IdeaEntity): IdeaEntity =>
    idea.isLike === isLike ? idea : IdeaEntity.copy(idea, { isLike, likeCnt: idea.likeCnt + (isLike ? 1 : -1) });

/**
 * Likes an idea, which everybody can do once. It shows at once, and goes again when the server doesn't take it; then the
 * page looks what holds. Answers whether the family likes it from now on.
 */
export async function likeIdea(page: BaseController, { groupType, ideaId, isLike, show }: Like): Promise<boolean> {
  if (isLike) {
    DApplication.showToast('已经点赞了');
    return false;
  }
  show(markedAs(true));
  try {
    await GroupApi.postTopicLike(groupType, ideaId, { traceId: page.traceId });
  } catch (failure) {
    show(markedAs(false));
    page.showErrorToast(failure as Failure);
    tellPages('doubt');
    return false;
  }
  // What was read meanwhile may be older than the like.
  show(markedAs(true));
  DApplication.showToast('点赞成功');
  return true;
}
