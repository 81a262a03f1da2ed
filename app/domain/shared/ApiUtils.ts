/*
 * Gathers requests for comments, advertisements, home cards, reading, messages and families. Each
 * request method here fills a path from `commonPaths` through `getUserApi`, whose second argument
 * holds the values for the path and whose third holds the query, and passes the address on to a
 * request function. Nothing is kept between calls. The result types are only declared: no method
 * checks the fields of a reply.
 */
import type { CommentType } from '@/framework/enums';
import type { JumpRecord } from '@/framework/host';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet, oldPatch, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { CommentSummary } from '../comments/CommentSummary';
import { commonPaths } from './commonPaths';

/**
 * Sent as it stands in the query of the comment list, so these spellings are part of the request.
 */
export type CommentOrder = 'default' | 'thumbCnt' | 'created';

interface CommentPage {
  /**
   * Can be null as well as missing; a default value in destructuring would cover only the missing
   * one.
   */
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
  uid?: number;
  /** 0 is unread. */
  status?: number;
  message?: string;
  /**
   * Text or a number, so a reader has to handle both before showing it.
   */
  created?: string | number;
  member?: { avatarUrl?: string };
  group?: { uid?: Id };
}

/** Calls that several areas share. */
export const ApiUtils = {
  getCommonIds,

  /** How a book, an album ... was rated. A book's own record comes along with `isBook`. */
  getCommentSummary: (type: CommentType, uid: Id, isBook?: boolean) =>
    getIfAny<CommentSummary>(
      getUserApi(commonPaths.GET_COMMENT_SUMMARY, { type }, { resourceId: uid, ...(isBook && { isBook }) }),
    ),

  // The type belongs to the path, while the uid goes into the query as `resourceId`, beside the
  // fields of the page and the order.
  getCommentList: (type: CommentType, uid: Id, page: PageRequest & { order: CommentOrder }) =>
    getIfAny<CommentPage>(getUserApi(commonPaths.GET_COMMENT_LIST, { type }, { resourceId: uid, ...page })),

  postCommentLike: (type: CommentType, commentId: Id) =>
    post(getUserApi(commonPaths.POST_COMMENT_LIKE, { type, commentId })),

  getLineAd: (type: string | number) => getIfAny<LineAd[]>(getUserApi(commonPaths.GET_LINE_AD, {}, { type })),

  // Takes the same arguments as `getCardMore` but uses another path and request function, so the
  // two aren't interchangeable without checking how the caller reads the result. `Item` is the
  // caller's own claim about the entries.
  getCardMoreNew: <Item extends object>(cardId: Id, page: PageRequest) =>
    getIfAny<CardPage<Item>>(getUserApi(commonPaths.GET_CARD_MORE_NEW, { cardId }, page)),

  getCardMore: <Item extends object>(cardId: Id, page: PageRequest) =>
    oldGet<CardPage<Item>>(getUserApi(commonPaths.GET_CARD_MORE, { cardId }, page)),

  getLatestReadBook: (page: PageRequest) => getIfAny<object[]>(getUserApi(commonPaths.GET_LATEST_READ_BOOK, {}, page)),

  getTrackDetailNew: (trackId: Id) =>
    get<{ linkFixd?: string }>(getUserApi(commonPaths.GET_TRACK_DETAIL_NEW, { trackId })),

  getGroupMessage: (query: Partial<PageRequest>) =>
    oldGet<{ messages?: GroupMessage[]; total?: number }>(getUserApi(commonPaths.GET_GROUP_MESSAGE, {}, query)),

  // Marks several messages with one request; the uids travel in the body, not in the path.
  patchMessageRead: (uids: number[]) =>
    oldPatch<{ data?: string }>(getUserApi(commonPaths.PATCH_MESSAGE_READ), { uids }),

  getMineFamilys: () => oldGet(getUserApi(commonPaths.GET_MINE_FAMILYS)),

  /** What the parent can choose as the daily amount of AI chat. */
  getAiChatLimitOptions: () =>
    getIfAny<{ value: number | string; name: string }[]>(getUserApi(commonPaths.GET_AI_CHAT_LIMIT_OPTIONS)),
};
