/*
 * Keeps the comments on each book, series or other resource of a world and sums them up as
 * ratings. The method "of" is the way in: at the first request it invents samples from the
 * resource's id, and later it hands out the same array, which add changes in place. ratingOf sums
 * up anew at each call, so a new comment counts at once.
 */
import type { CommentBody } from '@/common/api/CommentApi';
import type { CommentMedia } from '@/domain/comments/ContentCommentEntity';
import type { Id } from '@/framework/records/Id';
import { sampleFace, samplePicture, sampleVideo } from '../../media/sampleMedia';
import { timeText } from '../../server/timeText';
import { addressOfUpload } from '../../server/uploads';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { SAMPLE_COMMENTS } from './sampleComments';

export interface StoredComment {
  uid: number;
  canReply: boolean;
  userName: string;
  headImg: string;
  /**
   * Two points make a star, rounded up: 7 counts as four stars.
   */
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
/**
 * Used twice: as the base of how many samples are picked at most, and as the count from which an
 * average is shown.
 */
const FEWEST_FOR_AVERAGE = 5;

/** Some things are talked about more than others, and some are liked better. */
const pickSamples = (resourceId: number) =>
  SAMPLE_COMMENTS.filter(({ score }) => score > resourceId % 8).slice(0, FEWEST_FOR_AVERAGE + (resourceId % 19));

/** The comments on each book, album ... They come into being when somebody first asks for them. */
class CommentMemory {
  private readonly comments = new Map<string, StoredComment[]>();
  /**
   * Numbers the comments written in the app from 900000 up. Invented uids are the resource's id
   * times 100 plus a position, such as 710101, so the two stay apart as long as resource ids are
   * below 9000.
   */
  private written = 0;

  constructor(private readonly world: World) {}

  of(type: string, resourceId: string): StoredComment[] {
    const key = `${type}/${resourceId}`;
    // Inventing needs a number, so an id that isn't one counts as 0. An empty world gets an empty
    // list, which is stored as well, so that later comments have a place to go.
    const known = this.comments.get(key) ?? (this.world.isEmpty ? [] : this.invent(Number(resourceId) || 0));
    this.comments.set(key, known);
    return known;
  }

  /**
   * The id decides the choice: 7101 leaves remainder 5 by 8 and 14 by 19, so it takes at most 19
   * samples that score above 5. Dates go back 1, 4, 7 days and so on, which puts the newest first.
   * The sample is spread after the defaults, so its own values win.
   */
  private invent(resourceId: number): StoredComment[] {
    return pickSamples(resourceId).map(({ pictures = 0, hasVideo = false, ...sample }, index) => ({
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

  /**
   * Searches just the lists that have been asked for before; a comment on an untouched resource
   * isn't found.
   */
  find(commentId: string): StoredComment | undefined {
    return [...this.comments.values()].flat().find(({ uid }) => uid === Number(commentId));
  }

  add(type: string, resourceId: string, { score, content, file }: CommentBody): void {
    const { user } = this.world;
    // Going through "of" makes sure that the samples exist first, so even the first written
    // comment stands on top of them.
    this.of(type, resourceId).unshift({
      uid: 900_000 + this.written++,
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

export const commentMemoryOf = remember((world) => new CommentMemory(world));

export function summarise(comments: StoredComment[]) {
  const total = comments.length;
  const sum = comments.reduce((scores, { score }) => scores + score, 0);
  // The average is rounded to one decimal: scores of 8, 9 and 9 give 8.7. With no comments it is
  // 0, as dividing by zero would give NaN.
  return {
    levelScores: [1, 2, 3, 4, 5].map((star) => comments.filter(({ score }) => Math.ceil(score / 2) === star).length),
    totalComment: total,
    avgScore: total > 0 ? Math.round((sum * 10) / total) / 10 : 0,
    showScore: total >= FEWEST_FOR_AVERAGE,
  };
}

/** What stands beside the name of a book, a series ... */
export function ratingOf(world: World, type: string, resourceId: Id = '') {
  // As text, the ids 7301 and "7301" lead to the same list. Asking for a rating already brings the
  // comments into being.
  const { avgScore: score, totalComment: commentCnt } = summarise(commentMemoryOf(world).of(type, String(resourceId)));
  return { score, commentCnt };
}
