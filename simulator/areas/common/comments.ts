import { CommentApi, type CommentBody } from '@/common/api/CommentApi';
import type { CommentMedia } from '@/domain/comments/ContentCommentEntity';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { sampleFace, samplePicture, sampleVideo } from '../../media/sampleMedia';
import { page } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { addressOfUpload } from '../../server/uploads';
import { serverTime } from '../../world/clocks';
import { booksOf } from '../books/catalogue';
import { SAMPLE_COMMENTS } from './sampleComments';

interface StoredComment {
  uid: number;
  canReply: boolean;
  userName: string;
  headImg: string;
  score: number;
  content: string;
  created: string;
  isGood: boolean;
  isThumb: boolean;
  thumbCnt: number;
  commentCnt: number;
  files: CommentMedia[];
  ipAddress: string;
}

const PHOTOS = ['读绘本', '画画', '搭积木', '睡着了', '听故事', '郊游'];
const FEWEST_FOR_AVERAGE = 5;

/** The comments on each book, album ... They come into being when somebody first asks for them. */
class CommentMemory {
  private readonly comments = new Map<string, StoredComment[]>();

  constructor(private readonly server: SimulatedServer) {}

  of(type: string, resourceId: string): StoredComment[] {
    const key = `${type}/${resourceId}`;
    const known = this.comments.get(key) ?? (this.server.world.isEmpty ? [] : this.invent(Number(resourceId) || 0));
    this.comments.set(key, known);
    return known;
  }

  private invent(resourceId: number): StoredComment[] {
    return SAMPLE_COMMENTS.map(({ pictures = 0, hasVideo = false, ...sample }, index) => ({
      uid: resourceId * 100 + index + 1,
      canReply: true,
      headImg: sampleFace(index),
      created: timeText(serverTime().subtract(index * 3 + 1, 'day')),
      isGood: false,
      isThumb: false,
      thumbCnt: (index * 7) % 31,
      commentCnt: (index * 3) % 8,
      ipAddress: ['广东', '浙江', '', '四川'][index % 4] ?? '',
      ...sample,
      files: [
        ...Array.from({ length: pictures }, (_, picture) => ({
          type: 'image' as const,
          url: samplePicture('photo', PHOTOS[(index + picture) % PHOTOS.length]!),
        })),
        ...(hasVideo ? [{ type: 'video' as const, url: sampleVideo(index) }] : []),
      ],
    }));
  }

  find(commentId: string): StoredComment | undefined {
    return [...this.comments.values()].flat().find(({ uid }) => uid === Number(commentId));
  }

  add(type: string, resourceId: string, { score, content, file }: CommentBody): void {
    const { user } = this.server.world;
    this.of(type, resourceId).unshift({
      uid: 900_000 + this.server.requests.length,
      canReply: false,
      userName: user?.name ?? '',
      headImg: user?.avatarUrl || sampleFace(0),
      score,
      content,
      created: timeText(),
      isGood: false,
      isThumb: false,
      thumbCnt: 0,
      commentCnt: 0,
      files: file.map(({ type, key }) => ({ type, url: addressOfUpload(key) })),
      ipAddress: '广东',
    });
  }
}

const ORDERS: Record<string, (one: StoredComment, other: StoredComment) => number> = {
  thumbCnt: (one, other) => other.thumbCnt - one.thumbCnt,
  created: (one, other) => other.created.localeCompare(one.created),
};

function summarise(comments: StoredComment[]) {
  const total = comments.length;
  const sum = comments.reduce((scores, { score }) => scores + score, 0);
  return {
    levelScores: [1, 2, 3, 4, 5].map((star) => comments.filter(({ score }) => Math.ceil(score / 2) === star).length),
    totalComment: total,
    avgScore: total > 0 ? Math.round((sum * 10) / total) / 10 : 0,
    showScore: total >= FEWEST_FOR_AVERAGE,
  };
}

const isAcceptable = ({ score, content }: CommentBody) => score > 0 && score <= 10 && content.length >= 10;

/** Comments on books, albums and courses. */
export function answerComments(server: SimulatedServer): void {
  const memory = new CommentMemory(server);

  const describe = (type: string, resourceId = '') => {
    const { avgScore: score, totalComment: commentCnt } = summarise(memory.of(type, resourceId));
    const index = Number(resourceId) || 0;
    const books = booksOf(server.world);
    const { title, coverUrl } =
      books.find(({ uid }) => type === 'book' && uid === index) ?? books[index % books.length]!;
    return { uid: index, title, coverUrl, score, commentCnt, tags: ['3-6岁', '亲子'] };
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
      if (!comment.isThumb) comment.thumbCnt += 1;
      comment.isThumb = true;
    }),
  );

  server.on(
    'GET',
    commonPaths.GET_COMMENT_PREINFO,
    answerTo(CommentApi.getCommentPreInfo, ({ params: { resourceType = '' }, query }) => {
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
      return { ...comment, resource: { ...resource, qrcodeUrl, info: '扫码一起读' } };
    }),
  );
}
