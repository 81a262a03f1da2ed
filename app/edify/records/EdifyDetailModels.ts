/*
 * Gives an album that could become a course, and a course that already is one, the same surface to
 * callers. The base class does the naming and the joined check, and reaches ids through three
 * abstract getters. The album answers them from its fields; the course answers with its own uid as
 * the course id and 0 for album and session.
 */
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { CommentType } from '@/framework/enums';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { LEARNING_TYPE, learningNameOf } from './learning';

const NAMES: Record<string, string> = {
  [LEARNING_TYPE.SUPER_EBBINGHAUS]: '艾宾浩斯\n曲线播放',
  [LEARNING_TYPE.SUBSCRIBE]: '订阅播放',
};

/** What an album that could be a course, and a course that is one, tell alike. */
export abstract class IEdifyCourseAlbumModel extends Entity {
  uid: Id = '';
  name = '';
  coverUrl = '';
  alarmId: Id = 0;
  learningMode = '';
  newLearningNum = 0;
  newLearningWeekdays: number[] = [];
  cycleNum = 0;
  repeatNum = 0;
  lessonMode = '';
  enableComment = false;
  totalDays = 0;
  commentResourceId: Id = 0;
  commentResourceType: CommentType = CommentType.album;
  levelInfo: { name?: string; color?: string } | undefined = undefined;

  abstract getCourseId(): Id;
  abstract getAlbumId(): Id;
  abstract getSessionId(): Id;

  isJoin(): boolean {
    // Ids may be numbers or strings, so both 0 and '0' mean not joined.
    return Number(this.getCourseId()) !== 0;
  }

  getLearningModeName(): string {
    // An unknown mode gives an empty text, where learningNameOf alone would fall back to its usual
    // name. The `in` test looks at keys, which works because each key of LEARNING_TYPE equals its
    // value.
    return NAMES[this.learningMode] ?? (this.learningMode in LEARNING_TYPE ? learningNameOf(this.learningMode) : '');
  }

  getNewLearnWeekdaysRange(): string {
    return EdifyTableUtil.handleDayArray(this.newLearningWeekdays);
  }
}

/** An album with the settings that the server recommends for it. */
export class EdifyAlbumDetailModel extends IEdifyCourseAlbumModel {
  albumId: Id = 0;
  courseId: Id = 0;
  sessionId: Id = 0;
  articleId: Id = '';
  duration = 0;
  weekdays: number[] = [];

  override getCourseId(): Id {
    return this.courseId;
  }

  override getAlbumId(): Id {
    return this.albumId;
  }

  override getSessionId(): Id {
    return this.sessionId;
  }
}

/** A course that the device has. */
export class EdifyCourseDetailModel extends IEdifyCourseAlbumModel {
  speedTimes = 0;
  /** As HTML. */
  info = '';

  override getCourseId(): Id {
    return this.uid;
  }

  override getAlbumId(): Id {
    return 0;
  }

  override getSessionId(): Id {
    return 0;
  }
}
