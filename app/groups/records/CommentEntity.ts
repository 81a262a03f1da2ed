import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { TagLook } from '../widgets/IdeaTag';
import { voteTags } from './IdeaEntity';

/** What somebody has written under an idea. */
export class CommentEntity extends Entity {
  /** 0 as long as the server has not told it. */
  commentId: Id = 0;
  headImg = '';
  nickname = '';
  content = '';
  created = '';
  /** The comment that this one answers; 0 when it is about the idea itself. */
  replierId: Id = 0;
  replierNickname = '';
  /** The side that the author has voted for, in words. */
  voteContent = '';
  affirmative = false;
  ipAddress = '';

  get isReply(): boolean {
    return Number(this.replierId) !== 0;
  }

  getTags(): TagLook[] {
    return voteTags(this.voteContent, this.affirmative);
  }
}
