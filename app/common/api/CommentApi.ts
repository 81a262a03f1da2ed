import type { CommentMedia } from '@/domain/comments/ContentCommentEntity';
import { commonPaths } from '@/domain/shared/commonPaths';
import type { CommentType } from '@/framework/enums';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';

/** What a comment belongs to, as the screens about one comment show it. */
export interface CommentedResource {
  coverUrl?: string;
  title?: string;
  /** The average, 0 to 10. */
  score?: number;
}

export interface RecommendedBook extends CommentedResource {
  uid?: number;
}

/** What the writer of a comment may do. */
export interface CommentPreInfo {
  allowImage?: boolean;
  allowVideo?: boolean;
  allowScore?: boolean;
  /** The most files that a comment can have. */
  limitNum?: number;
  resource?: CommentedResource;
  recommendContent?: RecommendedBook;
  tips?: string;
}

export interface SharedResource extends CommentedResource {
  /** What the poster's QR code says. */
  qrcodeUrl?: string;
  /** Stands under the QR code. */
  info?: string;
}

/** The comment's own fields, beside what it belongs to. */
export interface CommentShareInfo {
  resource?: SharedResource;
  [field: string]: unknown;
}

export interface CommentBody {
  score: number;
  content: string;
  /** By the keys that the object storage gave them. */
  file: { type: CommentMedia['type']; key: string }[];
}

/** The server calls for writing and sharing a comment. Lists read theirs through `ApiUtils`. */
export const CommentApi = {
  /** With `recommend` a book is recommended to the list `pid`; neither counts without the other. */
  getCommentPreInfo: async (
    resourceType: CommentType,
    resourceId: number | string,
    recommend?: boolean,
    pid?: number | string,
  ) =>
    HttpWrap.promiseNewGet<CommentPreInfo | null>(
      await getUserApi(
        commonPaths.GET_COMMENT_PREINFO,
        { resourceType },
        { resourceId, ...(recommend && pid && { recommend, pid }) },
      ),
    ),

  getCommentShareInfo: async (resourceType: CommentType, resourceId: number | string, commentId: number | string) =>
    HttpWrap.promiseNewGet<CommentShareInfo | null>(
      await getUserApi(commonPaths.GET_COMMENT_SHARE, { resourceType }, { resourceId, commentId }),
    ),

  postComment: async (resourceType: CommentType, resourceId: number | string, body: CommentBody) =>
    HttpWrap.promiseNewPost(await getUserApi(commonPaths.POST_COMMENT, { resourceType }, { resourceId }), body),

  postBookSeriesDoThumb: async (bookListId: number | string, bookId: number | string, body: CommentBody) =>
    HttpWrap.promiseNewPost(await getUserApi(commonPaths.POST_RECOMMEND_BOOK, { bookListId }, { bookId }), body),
};
