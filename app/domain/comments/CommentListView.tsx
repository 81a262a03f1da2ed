/*
 * Puts together the list, its head and the rating row that can stay in view, without loading
 * anything itself. The props mix what ListView understands with what is meant for the head and the
 * cells; render separates the two and passes the rest on. Taps travel back through the handlers in
 * the props. The summary and the comments arrive independently, so the head has to make sense with
 * either of them missing.
 */
import { Component, type ReactNode } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { reasonOf, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { BookFullCell } from '@/widgets/books/BookFullCell';
import { MoreFailedFooter } from '@/widgets/lists/ListFooters';
import { ListView, type ListViewProps } from '@/widgets/lists/ListView';
import { CommentCell, type CommentCellProps } from './CommentCell';
import { CommentHeader, ratingTop } from './CommentHeader';
import { CommentSort, type CommentSortItem } from './CommentSort';
import { type CommentSummary, getStarProgress } from './CommentSummary';
import type { ContentCommentEntity } from './ContentCommentEntity';
import { PinnedRatingRow } from './RatingRow';

/** The list's own properties, which a host may set too: a tab page hands in its scroll handler. */
export type CommentListProps = Omit<
  ListViewProps<ContentCommentEntity>,
  'renderItem' | 'data' | 'onLoadMore' | 'onRefresh' | 'ListHeaderComponent' | 'renderEmptyComponent'
>;

/**
 * Taken from the cell's own props, so the signatures here can't differ from those that the cell
 * calls.
 */
type CellHandlers = Pick<CommentCellProps, 'onPressLike' | 'onPressContent' | 'onPressComment' | 'onPressResource'>;

interface CommentListViewProps extends CommentListProps, CellHandlers {
  /** Also while others are being loaded. */
  hasComments: boolean;
  /**
   * Undefined until a summary has been loaded; until then neither the rating head nor the pinned
   * row is drawn.
   */
  commentSummary?: CommentSummary;
  isSummaryMissing?: boolean;
  summaryRefusal?: string;
  sortData: CommentSortItem[];
  renderHeader?: () => ReactNode;
  isNotShowComment?: boolean;
  /**
   * Without it there is no pinned rating row, just the one in the head that scrolls away.
   */
  scrollY?: Animated.Value;
  headerTop?: number;
  onPressStar?: (index: number) => void;
  onPressSortItem: (item: CommentSortItem) => void;
  /**
   * Not picked out in render, so it reaches ListView with the remaining props.
   */
  onLoadMore: () => void;
  onReloadPress: () => void;
  onReloadSummary: () => void;
}

/** Draws the comments under their summary. */
export class CommentListView extends Component<CommentListViewProps> {
  /**
   * The host's header and the book don't depend on isNotShowComment, while the rating head and the
   * sort row do. The sort row waits for hasComments, as there is nothing to put in order before
   * that.
   */
  private renderListHeader() {
    const { renderHeader, commentSummary, isNotShowComment, sortData, onPressSortItem } = this.props;
    const { onPressStar, isSummaryMissing, summaryRefusal, onReloadSummary, hasComments } = this.props;
    // The empty object lets the fields be read before there is a summary; each is then undefined
    // and CommentHeader's defaults would apply.
    const { resource, showScore, totalComment, avgScore, canComment } = commentSummary ?? {};
    return (
      <>
        {renderHeader?.()}
        {resource && (
          <View style={styles.book}>
            <BookFullCell data={resource} />
          </View>
        )}
        {/* Without any comments the list itself says that the load has failed. */}
        {isSummaryMissing && !commentSummary && hasComments && (
          <MoreFailedFooter refusal={summaryRefusal} onPress={onReloadSummary} />
        )}
        {commentSummary && !isNotShowComment && (
          <CommentHeader
            showScore={showScore}
            totalComment={totalComment}
            score={avgScore}
            canComment={canComment}
            starProgress={getStarProgress(commentSummary)}
            onPressStar={onPressStar}
          />
        )}
        {!isNotShowComment && hasComments && (
          <CommentSort data={sortData} style={styles.sort} onPressItem={onPressSortItem} />
        )}
      </>
    );
  }

  /**
   * As a field it stays the same function between renders and keeps its this. The handlers go on
   * to the cell unwrapped; a new arrow function here would make each memoised cell draw again.
   */
  private readonly renderComment = (comment: ContentCommentEntity): ReactNode => {
    const { onPressLike, onPressContent, onPressComment, onPressResource } = this.props;
    return (
      <CommentCell
        data={comment}
        onPressLike={onPressLike}
        onPressContent={onPressContent}
        onPressComment={onPressComment}
        onPressResource={onPressResource}
      />
    );
  };

  private readonly renderEmpty = (): ReactNode => (
    <Empty
      text="点击评论，轻松赚钱Vel币"
      picture="no_data_comment.png"
      pictureStyle={styles.emptyPicture}
      style={styles.empty}
    />
  );

  /**
   * The failure is read from the props when this runs, so the text belongs to the latest state of
   * the list.
   */
  private readonly renderError = (): ReactNode => (
    <GroupNetErrorView detail={reasonOf(this.props.paged?.failure)} onReloadPress={this.props.onReloadPress} />
  );

  override render(): ReactNode {
    // Takes out the props that ListView isn't meant to get; those with an underscore are named
    // just to keep them out of listProps. A property added to CommentListViewProps for the head or
    // the cells has to be added here as well, or it ends up on ListView.
    const {
      hasComments: _hasComments,
      commentSummary,
      isSummaryMissing: _isSummaryMissing,
      summaryRefusal: _summaryRefusal,
      sortData: _sortData,
      renderHeader: _renderHeader,
      isNotShowComment,
      scrollY,
      headerTop = 0,
      onPressStar,
      onPressSortItem: _onPressSortItem,
      onPressLike: _onPressLike,
      onPressContent: _onPressContent,
      onPressComment: _onPressComment,
      onPressResource: _onPressResource,
      onReloadPress: _onReloadPress,
      onReloadSummary: _onReloadSummary,
      ...listProps
    } = this.props;
    // The same defaults as in CommentHeader, so both rating rows agree on whether rating is
    // possible and where the row stands. With headerTop 200 the pinned row gets top 275 when
    // scores are shown, and 200 when they aren't.
    const { canComment = true, showScore = false } = commentSummary ?? {};
    return (
      <>
        <ListView<ContentCommentEntity>
          {...listProps}
          renderItem={this.renderComment}
          ListHeaderComponent={this.renderListHeader()}
          renderEmptyComponent={this.renderEmpty}
          renderErrorComponent={this.renderError}
        />
        {scrollY && commentSummary && canComment && !isNotShowComment && (
          <PinnedRatingRow scrollY={scrollY} top={headerTop + ratingTop(showScore)} onPressStar={onPressStar} />
        )}
      </>
    );
  }
}

/**
 * The empty state starts at the top, 90 down, rather than in the middle, because the head stands
 * above it.
 */
const styles = StyleSheet.create({
  book: { paddingVertical: 15, borderBottomWidth: 5, borderBottomColor: ViewProps.COLOR_BG, backgroundColor: '#fff' },
  sort: { backgroundColor: ViewProps.BG_COLOR_2 },
  empty: {
    justifyContent: 'flex-start',
    paddingTop: 90,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  emptyPicture: { width: G_PD_WIDTH(267), height: G_PD_WIDTH(186) },
});
