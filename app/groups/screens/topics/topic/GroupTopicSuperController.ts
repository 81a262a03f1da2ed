/*
 * Runs the page of one topic: it loads the topic, its article and its ideas, hands each to the
 * view and answers what the view reports. The topic has to come first, because the article is
 * found by its `articleId` and the ideas are asked for by its `type`; `showTopic` starts both when
 * a topic first has a value. Later reads go through `loadPage`. A vote or a like is applied to the
 * loaded values here, while writing and commenting happen on pages opened from here, which report
 * back through callbacks.
 */
import { BaseController, type Loaded, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { GroupApi } from '../../../api/GroupApi';
import { likeIdea } from '../../../flows/likeIdea';
import { PunchType } from '../../../GroupConsts';
import type { GroupParams } from '../../../records/GroupParams';
import { IdeaEntity } from '../../../records/IdeaEntity';
import { TopicDetailEntity } from '../../../records/TopicDetailEntity';
import { GroupTopicSuperView } from './GroupTopicSuperView';
import type { PressedIdea } from './TopicPage';

const { highTrack } = TrackDecorators;

interface TopicParams extends GroupParams {
  topicId: Id;
  /** Hears when the family has voted or written. */
  callback?: () => void;
}

/** A topic of a group: an article with what parents think of it, or a question with two sides to vote for. */
export class GroupTopicSuperController extends BaseController<TopicParams, GroupTopicSuperView> {
  private readonly params = this.getParams();
  /**
   * Whether the topic last shown had a value. It tells the first arrival from a refresh, and falls
   * back to false when the value goes, so that the next arrival starts the article and the ideas
   * anew.
   */
  private hasTopic = false;

  private readonly topic = new LoadedValue<TopicDetailEntity>(this, {
    load: async () => {
      const { groupType, topicId, mUid } = this.params;
      return TopicDetailEntity.entityWithObject((await GroupApi.getTopicDetail(groupType, topicId, mUid)).data);
    },
    show: (topic) => this.showTopic(topic),
  });
  private readonly essay = new LoadedValue<string>(this, {
    load: async () => {
      const { articleId } = this.topic.value ?? {};
      // A missing id gives NaN and an id of '0' gives 0; both are falsy, so no request is sent and
      // the article counts as loaded but empty.
      return Number(articleId)
        ? ((await GroupApi.getEssayHtml(articleId!, { traceId: this.traceId })).content ?? '')
        : '';
    },
    show: (essay) => this.viewPage?.refreshTopicEssay(essay),
  });
  /**
   * The limit holds for each request. A vote sends one request per side, so a page of it can bring
   * up to 20 rows.
   */
  private readonly ideas = new PagedList<IdeaEntity>(this, {
    load: (request) => this.readIdeas(request),
    show: (ideas) => this.viewPage?.refreshIdeas(ideas),
    limit: 10,
  });

  /** What was written or liked on a page above is read when this one is seen again. */
  private readonly noteChange = reloadOnReturn(this, () => this.loadPage());

  override async controllerMount({ groupType, mUid, topicId }: TopicParams): Promise<void> {
    this.mUid = mUid;
    // The type isn't known yet; `showTopic` fills it in when the topic arrives.
    this.attr = { groupType, topicId, groupId: mUid, topicType: '' };
    const page = await this.initPageView(GroupTopicSuperView);
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onReloadPress', this.topic.reload)
      .on('onReloadEssay', this.essay.reload)
      .on('onReloadIdeas', this.ideas.reload)
      .on('onWebPress', (message) => void WebViewManager.act(message, this))
      .on('onRefresh', () => this.loadPage())
      .on('onLoadMore', this.ideas.loadMore)
      .on('onAddIdeaPress', () => this.handleOnAddIdeaPress())
      .on('onAddIdeaContentPress', () => this.handleOnAddIdeaContentPress())
      .on('onVotePress', (side) => void this.handleOnVotePress(side))
      .on('onCellCommentPress', (idea) => this.handleOnCellCommentPress(idea))
      .on('onCellLikePress', (idea) => void this.handleOnCellLikePress(idea))
      .on('onCellAllPress', (idea) => this.handleOnCellAllPress(idea));
    // Started last, when the view exists and its events have handlers. The article and the ideas
    // aren't asked for here: they wait for the topic.
    this.topic.load();
  }

  // ---- Loading ----

  /** Everything is read again but the article, which stays. */
  private loadPage(): void {
    // Without a topic there is neither an `articleId` nor a `type` to read the rest by, so only
    // the topic is asked for, and its arrival starts the others.
    if (!this.topic.value) {
      this.topic.reload();
      return;
    }
    this.topic.refresh();
    this.ideas.refresh();
    // An article that failed or came back empty gets another try; for a topic without an
    // `articleId` this sends no request.
    if (!this.essay.value) this.essay.refresh();
  }

  /**
   * Called for each state of the topic, also for those without a value, such as a failed first
   * load.
   */
  private showTopic(topic: Loaded<TopicDetailEntity>): void {
    const { value } = topic;
    // Must be worked out before `hasTopic` is overwritten on the next line; the other way round it
    // would be false each time.
    const isFirst = value !== undefined && !this.hasTopic;
    this.hasTopic = value !== undefined;
    this.attr.topicType = value?.type ?? '';
    this.viewPage?.refreshTopic(topic);
    if (!isFirst) return;
    // Both loaders read `this.topic.value`, which is why they start only once there is one. A
    // refresh of the topic ends above and leaves them alone.
    this.essay.reload();
    this.ideas.reload();
  }

  /** Both sides of a vote are one list: each of its pages brings some of both. */
  private async readIdeas({ offset, limit }: PageRequest): Promise<Page<IdeaEntity>> {
    const { groupType, topicId, mUid } = this.params;
    const relationId = groupType === PunchType.course ? mUid : 0;
    // Called without a side, it leaves `voteIndex` out of the query.
    const read = async (side: { voteIndex?: number } = {}) => {
      const query = { relationId, offset, limit, traceId: this.traceId, ...side };
      return (await GroupApi.getIdeaList(groupType, topicId, query)).data;
    };
    if (this.topic.value?.type !== AppEventNames.VOTE) {
      return { rows: IdeaEntity.entitysWithArray((await read())?.datas) };
    }
    // Both sides are read at the same offset. If either request fails, the whole page fails, so
    // one side can't run ahead of the other.
    const sides = await Promise.all([0, 1].map((voteIndex) => read({ voteIndex })));
    // Take sides of 12 and 5 ideas. At offset 0 the total is 17, and the list isn't over, since 10
    // is less than 12. At offset 10 the first side sends its last 2 and ends, as 20 reaches 12,
    // and the second sends no rows, which ends it too. Its missing count makes the sum NaN, which
    // becomes undefined, as a sum of 0 does. Rows without a count never end a side, because
    // Infinity stands in for it.
    return {
      rows: sides.flatMap((side, index) => IdeaEntity.entitysWithArray(side?.datas, { affirmative: index === 0 })),
      // A side without further ideas sends nothing, not even how many it has.
      total: sides.reduce((total, side) => total + (side?.count ?? NaN), 0) || undefined,
      isOver: sides.every((side) => !side?.datas?.length || offset + limit >= (side.count ?? Infinity)),
    };
  }

  // ---- What the parent does ----

  @highTrack('attr')
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @highTrack('attr', 0)
  async handleOnVotePress(voteIndex: number): Promise<void> {
    const { groupType, topicId, mUid: relationId } = this.params;
    // A family that has joined already gets its topic back without a request. If the post throws,
    // `votedFor` isn't reached, so a refused vote isn't drawn as cast.
    const isVoted = await this.topic.change(async (topic) => {
      if (topic.isJoin) return topic;
      await GroupApi.postIdeaToTopic(groupType, topicId, { voteIndex, relationId });
      return topic.votedFor(voteIndex);
    });
    if (!isVoted) return;
    this.emitCallbackListener('callback');
    // The request may outlast the page: the callback is told of the vote in either case, but the
    // page is read again only while the controller is active.
    if (this.controllerIsActive) this.loadPage();
  }

  @highTrack('attr')
  handleOnAddIdeaPress(): void {
    this.openWriting('发表观点');
  }

  @highTrack('attr')
  handleOnAddIdeaContentPress(): void {
    // `||` makes an empty title fall back as well, not only a missing one.
    this.openWriting(this.topic.value?.getAddConVoteContentTitle() || '发表观点');
  }

  /**
   * Shared by both ways to write; only the title differs.
   */
  private openWriting(title: string): void {
    const { groupType, topicId, mUid: groupId } = this.params;
    // The patch comes first so that the ways to write go from the page without waiting for the
    // server; the reading of the real state is left to `noteChange`.
    const callback = (): void => {
      // The family writes once.
      this.topic.patch((topic) => TopicDetailEntity.copy(topic, { isJoin: true, isComment: true }));
      this.noteChange();
      this.emitCallbackListener('callback');
    };
    const params = { title, topicId, groupId, groupType, callback };
    this.openPage('GroupVoteSuper', params);
  }

  @highTrack('attr', 0)
  handleOnCellCommentPress({ uid }: PressedIdea): void {
    this.openComments(uid, true);
  }

  @highTrack('attr', 0)
  handleOnCellAllPress({ uid }: PressedIdea): void {
    this.openComments(uid);
  }

  /**
   * `showInput` stays undefined when the idea as a whole was pressed, and is true when its comment
   * count was.
   */
  private openComments(ideaId: Id, showInput?: true): void {
    const { groupType, topicId, mUid } = this.params;
    const params = { topicId, ideaId, groupType, mUid, showInput, callback: this.noteChange };
    this.openPage('GroupVoteCommentSuper', params);
  }

  @highTrack('attr', 0)
  async handleOnCellLikePress({ uid: ideaId, isLike = false }: PressedIdea): Promise<void> {
    await likeIdea(this, {
      groupType: this.params.groupType,
      ideaId,
      isLike,
      // `likeIdea` supplies the change, and this applies it to the idea with the same id; the
      // other rows keep their objects.
      show: (change) =>
        this.ideas.update((ideas) => ideas.map((idea) => (isSameId(idea.ideaId, ideaId) ? change(idea) : idea))),
    });
  }
}
