/*
 * Answers the requests for reading, writing, liking and sharing comments. The handlers share one
 * comment memory, taken from the server's world once, when they are registered, and `describe`,
 * which turns a resource type and id into the title, cover and rating shown beside the comments.
 * Handlers refuse by throwing a `Refusal`, so the lines after a check can rely on it.
 */
import { CommentApi, type CommentBody } from '@/common/api/CommentApi';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { page } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { booksOf, series, sets } from '../books/catalogue';
import { COLLECTION } from '../content/albums';
import { findAlbum } from '../content/catalogue';
import { planRecords } from '../edify/plans';
import { commentMemoryOf, ratingOf, type StoredComment, summarise } from './CommentMemory';

/**
 * Keyed by the `order` value of the query. Both put the larger first: 5 likes come before 2.
 * Creation times are compared as text, so newest first holds only while text order and time order
 * agree in their format.
 */
const ORDERS: Record<string, (one: StoredComment, other: StoredComment) => number> = {
  thumbCnt: (one, other) => other.thumbCnt - one.thumbCnt,
  created: (one, other) => other.created.localeCompare(one.created),
};

/**
 * Both ways of posting go through this check. A score of 0 fails and 10 passes; nine characters of
 * content are too few, and spaces count.
 */
const isAcceptable = ({ score, content }: CommentBody) => score > 0 && score <= 10 && content.length >= 10;

/** Comments on books, albums and courses. */
export function answerComments(server: SimulatedServer): void {
  const memory = commentMemoryOf(server.world);

  // Finds something to show for an unknown id as well. An id that is missing or not a number
  // counts as 0.
  const describe = (type: string, resourceId = '') => {
    const index = Number(resourceId) || 0;
    const books = booksOf(server.world);
    // An unknown id still gets a book, the same one each time: with 20 books, id 45 gives 45 % 20
    // = 5, the sixth. This needs at least one book in the world.
    const book = books.find(({ uid }) => uid === index) ?? books[index % books.length]!;
    const others = [...series, ...sets, ...planRecords(server.world, undefined), COLLECTION];
    // A book's id is not looked up in the other lists, where an equal uid could take its place.
    // For other types the first match in the order of `others` wins, then `findAlbum` is asked; if
    // that gives nothing too, the book above lends its title and cover.
    const other = type === 'book' ? undefined : (others.find(({ uid }) => uid === index) ?? findAlbum(index));
    return {
      uid: index,
      title: other?.name ?? book.title,
      coverUrl: (other ?? book).coverUrl,
      ...ratingOf(server.world, type, resourceId),
      tags: ['3-6岁', '亲子'],
    };
  };

  server.on(
    'GET',
    commonPaths.GET_COMMENT_SUMMARY,
    answerTo(ApiUtils.getCommentSummary, ({ params: { type = '' }, query, world }) => {
      const { resourceId = '', isBook } = query;
      const summary = summarise(memory.of(type, resourceId));
      const resource = isBook ? { resource: describe(type, resourceId) } : {};
      return { ...summary, ...resource, canComment: world.user !== null };
    }),
  );

  server.on(
    'GET',
    commonPaths.GET_COMMENT_LIST,
    answerTo(ApiUtils.getCommentList, ({ params: { type = '' }, query }) => {
      const { resourceId = '', order = '', offset, limit } = query;
      const comments = memory.of(type, resourceId);
      // `sort` works in place, so it gets a copy and the memory's own order stays as it is. An
      // order missing from `ORDERS` keeps that order. The count below is taken before paging: it
      // is the number of all comments, not of those on the page.
      const sorted = ORDERS[order] ? [...comments].sort(ORDERS[order]) : comments;
      return { datas: page(sorted, { offset: Number(offset), limit: Number(limit) }), count: comments.length };
    }),
  );

  server.on(
    'POST',
    commonPaths.POST_COMMENT_LIKE,
    answer(({ params: { commentId = '' } }) => {
      const comment = memory.find(commentId);
      if (!comment) throw new Refusal('这条评论已经被删除', 404);
      // A repeated like must not count twice: 4 likes become 5, and a second request leaves 5. The
      // flag therefore has to be tested before it is set.
      if (!comment.isThumb) comment.thumbCnt += 1;
      comment.isThumb = true;
    }),
  );

  server.on(
    'GET',
    commonPaths.GET_COMMENT_PREINFO,
    answerTo(CommentApi.getCommentPreInfo, ({ params: { resourceType = '' }, query }) => {
      // The same description goes out under one of two keys, `recommendContent` if the query asks
      // for a recommendation and `resource` otherwise.
      const resource = describe(resourceType, query.resourceId);
      return {
        allowImage: true,
        allowVideo: true,
        allowScore: true,
        limitNum: 6,
        tips: '优质评价有机会获得Vel币奖励，评价审核通过后展示。',
        ...(query.recommend ? { recommendContent: resource } : { resource }),
      };
    }),
  );

  server.on<CommentBody>(
    'POST',
    commonPaths.POST_COMMENT,
    answer(({ params: { resourceType = '' }, query, body }) => {
      if (!isAcceptable(body)) throw new Refusal('评价内容不符合要求', 400);
      memory.add(resourceType, query.resourceId ?? '', body);
    }),
  );

  server.on<CommentBody>(
    'POST',
    commonPaths.POST_RECOMMEND_BOOK,
    answer(({ query, body }) => {
      if (!isAcceptable(body)) throw new Refusal('推荐内容不符合要求', 400);
      // The type is fixed, so a recommendation is stored like a comment posted on the book with
      // this id.
      memory.add('book', query.bookId ?? '', body);
    }),
  );

  server.on(
    'GET',
    commonPaths.GET_COMMENT_SHARE,
    answerTo(CommentApi.getCommentShareInfo, ({ params: { resourceType = '' }, query }) => {
      const { resourceId = '', commentId = '' } = query;
      const resource = describe(resourceType, resourceId);
      const comment = memory.find(commentId);
      if (!comment) throw new Refusal('这条评论已经被删除', 404);
      const qrcodeUrl = `https://www.velko.example/share/${resourceType}/${resourceId}`;
      // `resource` comes after the spread, so it would win over a field of that name in the
      // comment. The link is built from the type and id of the request, not from the comment.
      return { ...comment, resource: { ...resource, qrcodeUrl, info: '扫码一起读' } };
    }),
  );
}
