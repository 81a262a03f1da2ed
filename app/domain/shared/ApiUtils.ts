import type { CommentType } from '@/framework/enums';
import type { JumpRecord } from '@/framework/host';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import type { CallbackAnswer } from '@/framework/http/callbackAnswer';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { HttpCallback } from '@/framework/http/serverRequests';
import type { CommentSummary } from '../comments/CommentSummary';
import { commonPaths } from './commonPaths';

export interface PageQuery {
  offset: number;
  limit: number;
}

export type CommentOrder = 'default' | 'thumbCnt' | 'created';

export interface CommentPage {
  datas?: object[] | null;
  /** How many comments there are in all. */
  count?: number;
}

/** Where an advertisement stands. */
export const ADType = {
  bookpageads: 'bookPageAds',
  bookclickads: 'bookClickAds',
  bookinteractionads: 'bookInteractionAds',
} as const;

export interface LineAd {
  coverUrl?: string;
  jump?: JumpRecord;
}

/** One page of what a home card leads to. */
export interface CardPage<Item> {
  lists?: Item[];
  total?: number;
}

export interface GroupMessage {
  uid: number;
  /** 0 is unread. */
  status?: number;
  message?: string;
  created?: string | number;
  member?: { avatarUrl?: string };
  group?: object;
}

/** Calls that several areas share. */
export const ApiUtils = {
  getCommonIds,

  /** How a book, an album ... was rated. A book's own record comes along with `isBook`. */
  getCommentSummary: async (type: CommentType, uid: number | string, isBook?: boolean) =>
    HttpWrap.promiseNewGet<CommentSummary | null>(
      await getUserApi(commonPaths.GET_COMMENT_SUMMARY, { type }, { resourceId: uid, ...(isBook && { isBook }) }),
    ),

  getCommentList: async (type: CommentType, uid: number | string, page: PageQuery & { order: CommentOrder }) =>
    HttpWrap.promiseNewGet<CommentPage | null>(
      await getUserApi(commonPaths.GET_COMMENT_LIST, { type }, { resourceId: uid, ...page }),
    ),

  postCommentLike: async (type: CommentType, commentId: number | string) =>
    HttpWrap.promiseNewPost(await getUserApi(commonPaths.POST_COMMENT_LIKE, { type, commentId })),

  getLineAd: async (type: string | number) =>
    HttpWrap.promiseNewGet<LineAd[] | null>(await getUserApi(commonPaths.GET_LINE_AD, {}, { type })),

  getCardMoreNew: async <Item extends object>(cardId: number | string, page: PageQuery) =>
    HttpWrap.promiseNewGet<CardPage<Item> | null>(
      await getUserApi(commonPaths.GET_CARD_MORE_NEW, { cardId }, { ...page }),
    ),

  getCardMore: <Item extends object>(
    cardId: number | string,
    page: PageQuery,
    callback: HttpCallback<CallbackAnswer & CardPage<Item>>,
  ) => HttpWrap.httpGet(getUserApi(commonPaths.GET_CARD_MORE, { cardId }, { ...page }), callback),

  getLatestReadBook: async (page: PageQuery) =>
    HttpWrap.promiseNewGet<object[] | null>(await getUserApi(commonPaths.GET_LATEST_READ_BOOK, {}, { ...page })),

  getTrackDetailNew: async (trackId: number | string) =>
    HttpWrap.promiseNewGet<{ linkFixd?: string } | null>(
      await getUserApi(commonPaths.GET_TRACK_DETAIL_NEW, { trackId }),
    ),

  getGroupMessage: (
    query: Partial<PageQuery>,
    callback: HttpCallback<CallbackAnswer & { messages?: GroupMessage[]; total?: number }>,
  ) => HttpWrap.httpGet(getUserApi(commonPaths.GET_GROUP_MESSAGE, {}, { ...query }), callback),

  patchMessageRead: (uids: number[], callback: HttpCallback<CallbackAnswer & { data?: string }>) =>
    HttpWrap.httpPatch(getUserApi(commonPaths.PATCH_MESSAGE_READ), { uids }, callback),

  getMineFamilys: async () => HttpWrap.promiseGet<object>(await getUserApi(commonPaths.GET_MINE_FAMILYS)),

  /** What the parent can choose as the daily amount of AI chat. */
  getAiChatLimitOptions: async () =>
    HttpWrap.promiseNewGet<{ value: number | string; name: string }[] | null>(
      await getUserApi(commonPaths.GET_AI_CHAT_LIMIT_OPTIONS),
    ),
};
