import type { CommentMedia } from '@/domain/comments/ContentCommentEntity';
import { commonPaths } from '@/domain/shared/commonPaths';
import type { CommentType } from '@/framework/enums';
import { getUserApi } from '@/framework/http/addresses';
import { get, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';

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
  getCommentPreInfo: (resourceType: CommentType, resourceId: Id, recommend?: boolean, pid?: Id) =>
    get<CommentPreInfo>(
      getUserApi(
        commonPaths.GET_COMMENT_PREINFO,
        { resourceType },
        { resourceId, ...(recommend && pid && { recommend, pid }) },
      ),
    ),

  getCommentShareInfo: (resourceType: CommentType, resourceId: Id, commentId: Id) =>
    get<CommentShareInfo>(getUserApi(commonPaths.GET_COMMENT_SHARE, { resourceType }, { resourceId, commentId })),

  postComment: (resourceType: CommentType, resourceId: Id, body: CommentBody) =>
    post(getUserApi(commonPaths.POST_COMMENT, { resourceType }, { resourceId }), body),

  postBookSeriesDoThumb: (bookListId: Id, bookId: Id, body: CommentBody) =>
    post(getUserApi(commonPaths.POST_RECOMMEND_BOOK, { bookListId }, { bookId }), body),
};
