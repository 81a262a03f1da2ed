/*
 * Shows the score header of a book, the comments it is given and, if asked, a button that leads to
 * the rest. It keeps no state and loads nothing: the numbers come from the summary, and taps go
 * straight to the handlers in the props.
 */
import { StyleSheet, View } from 'react-native';
import { CommentCell } from '@/domain/comments/CommentCell';
import { CommentHeader } from '@/domain/comments/CommentHeader';
import { type CommentSummary, getStarProgress } from '@/domain/comments/CommentSummary';
import type { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { ViewProps } from '@/framework';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { SeeAllButton } from '../../../widgets/SeeAllButton';

interface BookCommentsProps {
  summary: CommentSummary;
  comments: ContentCommentEntity[];
  /**
   * Decided by the caller, since the list passed in is already cut short and can't tell how many
   * more there are.
   */
  showMore: boolean;
  onPressLike: (comment: ContentCommentEntity) => void;
  onPressComment: (comment: ContentCommentEntity) => void;
  /**
   * The index tells which of the comment's files was pressed; the controller passes it on together
   * with those files.
   */
  onPressResource: (comment: ContentCommentEntity, index: number) => void;
  onPressAll: () => void;
}

/** How others rate the book, and what the first of them say. */
export function BookComments({ summary, comments, showMore, ...handlers }: BookCommentsProps) {
  const { showScore, totalComment, avgScore } = summary;
  // Pressing the content of a comment does the same as pressing its comment button. Rating is
  // turned off in the header, because the page has a bar of its own for that.
  return (
    <View>
      <SectionTitle title="评价" />
      <CommentHeader
        canComment={false}
        showScore={showScore}
        totalComment={totalComment}
        score={avgScore}
        starProgress={getStarProgress(summary)}
      />
      {comments.map((comment, index) => (
        <CommentCell
          key={index}
          data={comment}
          onPressLike={handlers.onPressLike}
          onPressComment={handlers.onPressComment}
          onPressContent={handlers.onPressComment}
          onPressResource={handlers.onPressResource}
        />
      ))}
      {showMore && (
        <View style={styles.all}>
          <SeeAllButton text="查看全部" label="查看全部评价" onPress={handlers.onPressAll} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ all: { margin: ViewProps.SPACE } });
