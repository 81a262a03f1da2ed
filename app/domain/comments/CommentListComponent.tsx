import { Component, type ReactNode } from 'react';
import type { Animated } from 'react-native';
import { DApplication, failureText, LatestCall, reasonOf } from '@/framework';
import type { CommentType } from '@/framework/enums';
import { type Subscription, VLKNativePlugin } from '@/framework/host';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { inNameOf } from '@/framework/http/inNameOf';
import { writes } from '@/framework/loading/pageNews';
import type { Id } from '@/framework/records/Id';
import { PageShownContext } from '@/framework/screen/PageShown';
import { type Page, PagedList, type PagedRows, type PageRequest } from '@/widgets/lists/PagedList';
import { ApiUtils } from '../shared/ApiUtils';
import { type CommentListProps, CommentListView } from './CommentListView';
import type { CommentSortItem } from './CommentSort';
import type { CommentSummary } from './CommentSummary';
import { ContentCommentEntity } from './ContentCommentEntity';
import { onCommentSent } from './commentSent';

export interface CommentListComponentProps extends CommentListProps {
  type: CommentType;
  uid: Id;
  /** Stands over the comments and scrolls with them. */
  renderHeader?: () => ReactNode;
  /** A star of the rating row was tapped; the first is 0. */
  onPressStar?: (index: number) => void;
  needShowLoading?: boolean;
  /** Comments are hidden on this phone: only the host's header and the book are left. */
  isNotShowComment?: boolean;
  /** How far the list has scrolled. With it the rating row stays at the list's top edge. */
  scrollY?: Animated.Value;
  /** The height of what stands over the comments' own head. */
  headerTop?: number;
}

interface CommentListState {
  paged?: PagedRows<ContentCommentEntity>;
  hasComments: boolean;
  commentSummary?: CommentSummary;
  isSummaryMissing?: boolean;
  summaryRefusal?: string;
  sortData: CommentSortItem[];
}

const SORT_DATA: CommentSortItem[] = [
  { name: '综合', code: 'default', isSelected: true },
  { name: '按赞', code: 'thumbCnt', isSelected: false },
  { name: '最新', code: 'created', isSelected: false },
];

const PAGE_SIZE = 10;

/**
 * All comments on a book, an album, a course ... It loads them itself, sends likes and follows comments that are
 * sent elsewhere. The page around it names the target and opens the page for writing.
 */
export class CommentListComponent extends Component<CommentListComponentProps, CommentListState> {
  static override contextType = PageShownContext;
  override state: CommentListState = { hasComments: false, sortData: SORT_DATA };

  /** Answers that come when the list has gone are dropped. */
  controllerIsActive = true;

  private readonly summaryCall = new LatestCall(this);
  private readonly likesUnderWay = new Set<number>();
  private isShown = true;
  /** What had been written when the page was covered. */
  private writesSeen = 0;
  private sentComments: Subscription | undefined;
  private network: Subscription | undefined;

  private readonly comments = new PagedList<ContentCommentEntity>(this, {
    load: (request) => this.loadComments(request),
    show: (paged) => this.showComments(paged),
    limit: PAGE_SIZE,
  });

  override componentDidMount(): void {
    this.controllerIsActive = true;
    this.network = DApplication.addListener<{ type: string }>(
      VLKNotification.HANDLE_NET_INFO_CHANGE_NOTIFY,
      ({ type }) => type !== 'none' && this.loadMissing(),
    );
    this.showTarget();
  }

  override componentDidUpdate({ type, uid, isNotShowComment }: CommentListComponentProps): void {
    this.follow(this.context as boolean);
    if (type === this.props.type && uid === this.props.uid && isNotShowComment === this.props.isNotShowComment) return;
    this.showTarget();
  }

  override componentWillUnmount(): void {
    this.controllerIsActive = false;
    this.sentComments?.remove();
    this.network?.remove();
  }

  /** On the page above a comment may have been liked. */
  private follow(isShown: boolean): void {
    if (isShown === this.isShown) return;
    this.isShown = isShown;
    if (isShown && this.writesSeen !== writes.count) this.refresh();
    this.writesSeen = writes.count;
  }

  /** The list itself tells that a page is missing. */
  showErrorToast(): void {}

  private showTarget(): void {
    this.sentComments?.remove();
    this.sentComments = onCommentSent(this.props, this.refresh);
    this.setState({ commentSummary: undefined });
    this.reload();
  }

  private readonly reload = (): void => {
    void this.loadSummary();
    if (!this.props.isNotShowComment) this.comments.reload();
  };

  /** The comments shown stay until the new one has joined them. */
  private readonly refresh = (): void => {
    void this.loadSummary();
    if (!this.props.isNotShowComment) this.comments.refresh();
  };

  private loadMissing(): void {
    if (this.state.isSummaryMissing) void this.loadSummary();
    this.comments.checkAgain(true);
  }

  private async loadSummary(): Promise<void> {
    const { type, uid } = this.props;
    this.setState({ isSummaryMissing: false });
    try {
      const answer = await this.summaryCall.run(() => ApiUtils.getCommentSummary(type, uid, type === 'book'));
      if (answer?.data) this.setState({ commentSummary: answer.data });
    } catch (failure) {
      Logger.info('The summary of the comments is missing.', failure);
      this.setState({ isSummaryMissing: true, summaryRefusal: reasonOf(failure) });
    }
  }

  private async loadComments(request: PageRequest): Promise<Page<ContentCommentEntity>> {
    const { type, uid } = this.props;
    const order = this.state.sortData.find(({ isSelected }) => isSelected)?.code ?? 'default';
    const { data } = await ApiUtils.getCommentList(type, uid, { ...request, order });
    return { rows: ContentCommentEntity.entitysWithArray(data?.datas), total: data?.count };
  }

  private showComments(paged: PagedRows<ContentCommentEntity>): void {
    const { needShowLoading = true } = this.props;
    if (paged.status === 'loading') {
      if (needShowLoading) this.setState({ paged });
    } else this.setState({ paged, hasComments: paged.rows.length > 0 });
  }

  private readonly handleSort = ({ code, isSelected }: CommentSortItem): void => {
    if (isSelected) return;
    const sortData = SORT_DATA.map((item) => ({ ...item, isSelected: item.code === code }));
    this.setState({ sortData }, this.comments.reload);
  };

  private readonly handleLike = ({ uid, isThumb }: ContentCommentEntity): void => {
    if (isThumb) DApplication.showToast('已点赞');
    else if (!this.likesUnderWay.has(uid)) void this.like(uid);
  };

  private async like(uid: number): Promise<void> {
    this.likesUnderWay.add(uid);
    try {
      await this.comments.write(
        // The comment is the same for whichever child.
        () => inNameOf({}, () => ApiUtils.postCommentLike(this.props.type, uid)),
        (comments) => comments.map((comment) => (comment.uid === uid ? comment.asLiked() : comment)),
      );
      if (this.controllerIsActive) DApplication.showToast('点赞成功');
    } catch (failure) {
      if (this.controllerIsActive) DApplication.showToast(failureText(failure));
    } finally {
      this.likesUnderWay.delete(uid);
    }
  }

  private readonly openDetail = ({ uid }: ContentCommentEntity): void =>
    VLKNativePlugin.openCommentDetail(String(uid), this.props.type);

  private readonly openMedia = ({ files }: ContentCommentEntity, index: number): void =>
    VLKNativePlugin.showImageOrVideo(files, index);

  override render(): ReactNode {
    const { type: _type, uid: _uid, needShowLoading: _needShowLoading, ...viewProps } = this.props;
    return (
      <CommentListView
        {...viewProps}
        {...this.state}
        onLoadMore={this.comments.loadMore}
        onReloadPress={this.reload}
        onReloadSummary={() => void this.loadSummary()}
        onPressSortItem={this.handleSort}
        onPressLike={this.handleLike}
        onPressContent={this.openDetail}
        onPressComment={this.openDetail}
        onPressResource={this.openMedia}
      />
    );
  }
}
