import { Entity } from '@/framework/records/Entity';
import { type DateValue, formatDateString } from '@/framework/utils/dates';

/** A picture or a video that belongs to a comment. */
export interface CommentMedia {
  type: 'image' | 'video';
  url: string;
}

/** A comment on a book, an album, a course ... */
export class ContentCommentEntity extends Entity {
  uid = 0;
  /** The comment is public. Until it has been reviewed nobody can open, answer or like it. */
  canReply = false;
  userName = '';
  headImg = '';
  /** 0 to 10. */
  score = 0;
  content = '';
  created: DateValue = '';
  /** The editors liked it. */
  isGood = false;
  /** The signed-in user liked it. */
  isThumb = false;
  thumbCnt = 0;
  /** How many answers it has. */
  commentCnt = 0;
  files: CommentMedia[] = [];
  /** The region that it was sent from. */
  ipAddress = '';

  /** As it is once the user has liked it. */
  asLiked(): ContentCommentEntity {
    return ContentCommentEntity.copy(this, { isThumb: true, thumbCnt: this.thumbCnt + 1 });
  }

  getTimeFormat(): string {
    return formatDateString(this.created, 'yyyy-mm-dd');
  }

  getIpAddress(): string {
    return this.ipAddress && `来自${this.ipAddress}`;
  }
}
