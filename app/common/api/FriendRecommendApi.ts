import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldPost } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';

export interface SharePoster {
  uid?: number;
  /** The thumbnail. */
  coverUrl?: string;
  coverMaxUrl?: string;
  /** What the poster's QR code says. */
  link?: string;
}

export interface SharePosters {
  title?: string;
  btnText?: string;
  posters?: SharePoster[] | null;
}

/** What a shared poster brought on one day. */
export interface ShareReward {
  date?: string | number;
  points?: number;
  readCnt?: number;
}

const MOST_RECORDS = 1000;

/** Recommending the app to friends for Vel币. */
export const FriendRecommendApi = {
  getSharePosters: (id: Id) =>
    oldGet<SharePosters>(getUserApi(commonPaths.GET_RECOMMEND_FRIEND_SHARE_POSTER, {}, { id })),

  /** `data` is "done" when the server counts the task as finished. */
  commitShareTask: async (taskId: Id) =>
    oldPost<{ data?: string }>(getUserApi(commonPaths.POST_MISSION_COMMIT_TASK), {
      taskType: 'daily',
      taskId,
      publicizeId: 0,
    }),

  getShareReport: async () =>
    oldGet<{ records?: ShareReward[] | null }>(
      getUserApi(
        commonPaths.GET_RECOMMEND_FRIEND_SHARE_REPORT,
        {},
        {
          offset: 0,
          limit: MOST_RECORDS,
        },
      ),
    ),
};
