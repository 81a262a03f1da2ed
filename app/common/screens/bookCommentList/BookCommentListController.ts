/*
 * Opens the comment list of one book and, when a star is pressed there, turns its index into a
 * score with scoreOfStar and opens the 'MakeComment' screen with that score, the same uid and the
 * book type.
 */
import { scoreOfStar } from '@/domain/comments/starScore';
import { BaseController } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { BookCommentListView } from './BookCommentListView';

/** All comments on one picture book. */
export class BookCommentListController extends BaseController<{ uid: Id }> {
  override async controllerMount({ uid }: { uid: Id }): Promise<void> {
    this.mUid = uid;
    const page = await this.initPageView(BookCommentListView, { uid });
    page.on('onPressStar', (index) => {
      const params = { score: scoreOfStar(index), uid, type: CommentType.book };
      this.openPage('MakeComment', params);
    });
  }
}
