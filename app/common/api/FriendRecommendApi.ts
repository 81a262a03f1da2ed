import { commonPaths } from '@/domain/shared/commonPaths';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { callbackAnswer } from '@/framework/http/callbackAnswer';
import { HttpWrap } from '@/framework/http/HttpWrap';

export interface SharePoster {
  uid: number;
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

const currentUser = async () => ({ userId: (await getCommonIds()).userId ?? 0 });

/** Recommending the app to friends for Vel币. */
export const FriendRecommendApi = {
  async getSharePosters(id: number) {
    const url = await getUserApi(commonPaths.GET_RECOMMEND_FRIEND_SHARE_POSTER, {}, { id });
    return callbackAnswer<SharePosters>((callback) => HttpWrap.httpGet(url, callback));
  },

  /** `data` is "done" when the server counts the task as finished. */
  async commitShareTask(taskId: number) {
    const url = await getUserApi(commonPaths.POST_MISSION_COMMIT_TASK, await currentUser());
    const body = { taskType: 'daily', taskId, publicizeId: 0 };
    return callbackAnswer<{ data?: string }>((callback) => HttpWrap.httpPost(url, body, callback));
  },

  async getShareReport() {
    const page = { offset: 0, limit: MOST_RECORDS };
    const url = await getUserApi(commonPaths.GET_RECOMMEND_FRIEND_SHARE_REPORT, await currentUser(), page);
    return callbackAnswer<{ records?: ShareReward[] | null }>((callback) => HttpWrap.httpGet(url, callback));
  },
};
