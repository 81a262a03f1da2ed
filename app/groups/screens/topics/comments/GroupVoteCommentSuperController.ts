/*
 * Runs the page of one idea: it loads the topic with the idea as one subject, and the comments as
 * a paged list beside it. Both push their changes to the view, whose presses come back as events.
 * A press on a comment is remembered in mReply until the next text is sent, which makes that text
 * an answer. Likes and new comments change the loaded values on the spot, and a refresh then
 * brings what the server has.
 */
import { BaseController, DApplication, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { formatDateString } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { GroupApi } from '../../../api/GroupApi';
import { likeIdea } from '../../../flows/likeIdea';
import { CommentEntity } from '../../../records/CommentEntity';
import type { GroupParams } from '../../../records/GroupParams';
import { IdeaEntity } from '../../../records/IdeaEntity';
import { TopicDetailEntity } from '../../../records/TopicDetailEntity';
import { LONGEST_IDEA } from '../longestIdea';
import { GroupVoteCommentSuperView, type IdeaOfTopic } from './GroupVoteCommentSuperView';

const { highTrack } = TrackDecorators;

/**
 * Rows in one page of comments, and also how many of the newest ones findSent looks through.
 */
const PAGE = 20;

interface CommentParams extends GroupParams {
  topicId: Id;
  ideaId: Id;
  /** The parent wants to write a comment at once. */
  showInput?: boolean;
  /** Hears of each like and comment. */
  callback?: () => void;
}

/** An idea on a topic, and the comments on it. */
export class GroupVoteCommentSuperController extends BaseController<CommentParams, GroupVoteCommentSuperView> {
  private readonly params = this.getParams();
  /** The comment that the parent answers; without one the next comment is about the idea. */
  private mReply: CommentEntity | undefined;
  /**
   * Set by loadPage and used up by the first subject that is ready, so later changes of the
   * subject, such as a like, don't open the input again.
   */
  private isInputDue = false;

  private readonly subject = new LoadedValue<IdeaOfTopic>(this, {
    load: async () => {
      const { groupType, topicId, ideaId, mUid } = this.params;
      // Asked for at the same time. If either call fails the whole load fails, so there is never
      // an idea without its topic.
      const [topic, idea] = await Promise.all([
        GroupApi.getTopicDetail(groupType, topicId, mUid),
        GroupApi.getIdeaDetail(groupType, ideaId),
      ]);
      return {
        topic: TopicDetailEntity.entityWithObject(topic.data),
        idea: IdeaEntity.entityWithObject(idea.data),
      };
    },
    show: (subject) => this.showSubject(subject),
  });
  private readonly comments = new PagedList<CommentEntity>(this, {
    load: async (request) => {
      return { rows: await this.readComments(request) };
    },
    show: (comments) => this.viewPage?.refreshComments(comments),
    limit: PAGE,
  });

  override async controllerMount({ groupType, mUid, topicId }: CommentParams): Promise<void> {
    this.mUid = mUid;
    // The type of the topic is not known yet; showSubject fills it in.
    this.attr = { groupType, topicId, groupId: mUid, topicType: '' };
    const page = await this.initPageView(GroupVoteCommentSuperView);
    page
      .on('onReloadPress', () => this.loadPage())
      .on('onReloadComments', this.comments.reload)
      .on('onRefresh', () => this.loadPage())
      .on('onLoadMore', this.comments.loadMore)
      .on('onVoteCommentPress', () => this.handleOnVoteCommentPress())
      .on('onVoteLikePress', () => void this.handleOnVoteLikePress())
      .on('onCommentPress', (comment) => this.handleOnCommentPress(comment))
      .on('onSendPress', (text) => void this.handleOnSendPress(text));
    this.loadPage();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Nothing typed means the page may go at once; otherwise the answer of askToLeave counts.
    return !this.viewPage?.draft || askToLeave(this);
  }

  private loadPage(): void {
    // Set before the refresh, because showSubject looks at it when the subject arrives.
    this.isInputDue = Boolean(this.params.showInput);
    this.subject.refresh();
    this.comments.refresh();
  }

  private async readComments(request: PageRequest): Promise<CommentEntity[]> {
    const { groupType, ideaId } = this.params;
    const { data } = await GroupApi.getCommentList(groupType, ideaId, { ...request, traceId: this.traceId });
    return CommentEntity.entitysWithArray(data?.datas);
  }

  private showSubject(subject: Loaded<IdeaOfTopic>): void {
    this.attr.topicType = subject.value?.topic.type ?? '';
    this.viewPage?.refreshVote(subject);
    // While the subject is loading or has failed the flag stays set, so the input still opens when
    // a later load succeeds.
    if (!this.isInputDue || subject.status !== 'ready') return;
    this.isInputDue = false;
    // Takes the same way as a press on the idea's own comment button, so the text is about the
    // idea and not an answer.
    this.handleOnVoteCommentPress();
  }

  // ---- What the parent does ----

  @highTrack('attr')
  async handleOnVoteLikePress(): Promise<void> {
    const { idea } = this.subject.value ?? {};
    // A press before the subject has loaded has nothing to like.
    if (!idea) return;
    const { groupType, ideaId } = this.params;
    // Gives likeIdea the means to change the shown idea; the topic beside it stays as it was.
    const show = (change: (shown: IdeaEntity) => IdeaEntity) =>
      this.subject.patch(({ topic, idea: shown }) => ({ topic, idea: change(shown) }));
    // Without success there is neither a callback nor a refresh.
    if (!(await likeIdea(this, { groupType, ideaId, isLike: idea.isLike, show }))) return;
    this.emitCallbackListener('callback');
    // An answer that is under way may be older than the like.
    if (this.controllerIsActive) this.subject.refresh();
  }

  @highTrack()
  handleOnVoteCommentPress(): void {
    // Forgets a comment that was pressed earlier, or the text would be sent as an answer to it.
    this.mReply = undefined;
    this.viewPage?.showInputView();
  }

  @highTrack('attr', 0)
  handleOnCommentPress(comment: CommentEntity): void {
    this.mReply = comment;
    this.viewPage?.showInputView();
  }

  @highTrack('attr')
  async handleOnSendPress(text: string): Promise<void> {
    if (text === '') DApplication.showToast('输入文字为空');
    else if (text.length > LONGEST_IDEA) {
      // A text of exactly 520 units is sent, one of 521 gets this dialog. In both refusals the
      // draft stays in the input, as only send clears it.
      UIKit.showConfirmDialog(this, '提示', `评论内容不能超过${LONGEST_IDEA}个字符`);
    } else await this.send(text);
  }

  private async send(text: string): Promise<void> {
    const { groupType, ideaId } = this.params;
    // Read once before the waits. The parent can press another comment meanwhile, and the row in
    // the list and the request must still name the same one.
    const reply = this.mReply;
    // Built before the request, as it serves twice: as the row put on top of the list, and as the
    // pattern by which findSent recognises the comment on the server.
    const comment = await this.describeComment(text, reply);
    const query = { traceId: this.traceId, commentId: reply?.commentId };
    const send = () => GroupApi.postLeaveMessage(groupType, ideaId, text, query);
    const isSent = await this.comments.write<object | undefined>(
      () => callOnce<object>(this, send, { find: () => this.findSent(comment) }),
      (comments) => [comment, ...comments],
    );
    // A comment that was not sent leaves the draft and mReply alone, so the parent can try again.
    if (!isSent) return;
    // Stands before the check below, so the callback is told of the comment even when this page
    // was closed during the request. What follows concerns the open page only.
    this.emitCallbackListener('callback');
    if (!this.controllerIsActive) return;
    this.mReply = undefined;
    this.viewPage?.clearInputView();
    this.viewPage?.scrollToTop();
    // Counts the new comment without reading the idea again: 4 comments become 5.
    this.subject.adjust(({ topic, idea }) => ({
      topic,
      idea: IdeaEntity.copy(idea, { commentCnt: idea.commentCnt + 1 }),
    }));
    // The server knows its id.
    this.comments.refresh();
  }

  private async findSent({ content, nickname, replierId }: CommentEntity): Promise<CommentEntity | undefined> {
    // Reads afresh from offset 0, whatever the list has loaded so far.
    const newest = await this.readComments({ offset: 0, limit: PAGE });
    // The new comment has no id to compare yet, so text, nickname and the answered comment have to
    // agree together. Without a match the result is undefined.
    return newest.find(
      (comment) =>
        comment.content === content && comment.nickname === nickname && isSameId(comment.replierId, replierId),
    );
  }

  /** The new comment, as it looks until the list was read again. */
  private async describeComment(content: string, reply?: CommentEntity): Promise<CommentEntity> {
    // The topic is missing as long as the subject has not loaded; the comment is then described
    // without a vote.
    const { topic } = this.subject.value ?? {};
    const user = await DApplication.getUserInfo();
    // Only in a vote that the parent has joined does votedIndex name a side. With votedIndex 1 the
    // comment carries the second of sideNames and is not affirmative; with 0 it carries the first
    // and is.
    const hasVoted = topic?.type === AppEventNames.VOTE && topic.isJoin;
    return CommentEntity.entityWithObject({
      content,
      headImg: user?.avatarUrl,
      nickname: user?.name,
      created: formatDateString(serverTime(), 'yyyy-mm-dd'),
      affirmative: topic?.votedIndex === 0,
      voteContent: hasVoted ? topic.sideNames[topic.votedIndex] : '',
      replierId: reply?.commentId,
      replierNickname: reply?.nickname,
    });
  }
}
