/*
 * Draws one comment as a row: the avatar at the left, the name, stars, text, media and footer
 * beside it, and marks in the top right corner. The cell keeps no state; a tap hands the comment
 * itself to the handler that came in through the props, and the caller decides what happens. The
 * entity's canReply steers several parts at once: without it the text can't be tapped, the two
 * count buttons are left out and the review label may appear.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ContentCommentEntity } from './ContentCommentEntity';
import { MediaGrid } from './MediaGrid';
import { SmallStars } from './SmallStars';

type OnPress = (comment: ContentCommentEntity) => void;

export interface CommentCellProps {
  data?: ContentCommentEntity | null;
  style?: StyleProp<ViewStyle>;
  /** Doesn't tell that the comment is still under review. */
  noShowSigned?: boolean;
  /**
   * Lifts the limit of six lines on the text.
   */
  showAllContent?: boolean;
  /** Comments are hidden on this phone. */
  isNotShowComment?: boolean;
  /**
   * Called by a tap on the avatar; without it the avatar gets no handler.
   */
  onPressHeader?: OnPress;
  onPressContent?: OnPress;
  onPressComment?: OnPress;
  /**
   * Called for a comment that is liked already too, so the receiver has to check isThumb.
   */
  onPressLike?: OnPress;
  /**
   * The index is the position in the comment's files, starting at 0.
   */
  onPressResource?: (comment: ContentCommentEntity, index: number) => void;
}

interface CountButtonProps {
  label: string;
  picture: ImageName;
  count: number;
  onPress: () => void;
}

/**
 * The accessibility label joins the words and the number, so label 点赞 with count 3 is read as 点赞3.
 */
const CountButton = ({ label, picture, count, onPress }: CountButtonProps) => (
  <Button accessibilityLabel={`${label}${count}`} style={styles.countButton} onPress={onPress}>
    <Image source={G_IMAGE(picture) as number} contentFit="contain" style={styles.countPicture} />
    <Text style={ViewProps.TEXT_SMALL}>{count}</Text>
  </Button>
);

/**
 * It is wrapped in memo, which compares props by identity: a comment changed in place would not be
 * drawn again, so a change has to arrive as another object. Handlers that are created anew on each
 * render of the parent would defeat the comparison.
 */
function Cell(props: CommentCellProps) {
  const { data, style, noShowSigned = false, showAllContent = false, isNotShowComment = false } = props;
  const { onPressHeader, onPressContent, onPressComment, onPressLike, onPressResource } = props;
  if (!data || isNotShowComment) return null;
  // The files are read without a null check, so an entity must hold a list, though it may be
  // empty; then the grid is left out.
  const { canReply, files } = data;
  return (
    <View style={[styles.cell, style]}>
      <ImageView
        needPlaceholder
        resizeMode="cover"
        source={G_URI_IMAGE(data.headImg)}
        style={styles.avatar}
        accessibilityLabel={data.userName}
        onPress={onPressHeader && (() => onPressHeader(data))}
      />
      <View style={styles.body}>
        <Text numberOfLines={1} style={styles.name}>
          {data.userName}
        </Text>
        <SmallStars score={data.score} />
        <Text
          numberOfLines={showAllContent ? undefined : 6}
          style={styles.content}
          onPress={canReply && onPressContent ? () => onPressContent(data) : undefined}
        >
          {data.content}
        </Text>
        {files.length > 0 && (
          <MediaGrid files={files} onPressFile={onPressResource && ((index) => onPressResource(data, index))} />
        )}
        <View style={styles.footer}>
          <Text numberOfLines={1} style={[ViewProps.TEXT_SMALL, styles.origin]}>
            {[data.getTimeFormat(), data.getIpAddress()].filter(Boolean).join('   ')}
          </Text>
          {canReply && (
            <>
              <CountButton
                label="回复"
                picture="icon_moment_comment.png"
                count={data.commentCnt}
                onPress={() => onPressComment?.(data)}
              />
              <CountButton
                label={data.isThumb ? '已点赞' : '点赞'}
                picture={data.isThumb ? 'icon_moment_liked.png' : 'icon_moment_unlike.png'}
                count={data.thumbCnt}
                onPress={() => onPressLike?.(data)}
              />
            </>
          )}
        </View>
      </View>
      <View pointerEvents="none" style={styles.corner}>
        {!canReply && !noShowSigned && <Text style={styles.review}>审核中</Text>}
        {data.isGood && <Image source={G_IMAGE('comment_excellent.png') as number} style={styles.badge} />}
      </View>
    </View>
  );
}

/** One comment with its pictures. Only a public one can be opened, answered and liked. */
export const CommentCell = memo(Cell);

/**
 * The corner is positioned absolutely and takes no room in the row, so the name keeps 60 free at
 * its right for the badge, which is 55 wide. The footer has a fixed height of 44, which keeps its
 * size the same whether or not the buttons, 40 high, are there.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    paddingHorizontal: ViewProps.SPACE,
    paddingTop: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  body: { flex: 1, marginLeft: 10 },
  name: { ...ViewProps.TEXT_BODY, marginRight: 60, marginBottom: 5 },
  content: { ...ViewProps.TEXT_BODY, marginVertical: 10, color: ViewProps.COLOR_TITLE },
  footer: { flexDirection: 'row', alignItems: 'center', height: 44 },
  origin: { flex: 1 },
  countButton: { flexDirection: 'row', alignItems: 'center', height: 40, marginLeft: 16, gap: 4 },
  countPicture: { width: 18, height: 18 },
  corner: { position: 'absolute', top: 0, right: 0, flexDirection: 'row' },
  review: { ...ViewProps.TEXT_SMALL, marginTop: 15, marginRight: 15, color: ViewProps.COLOR_WARNING },
  badge: { width: 55, height: 55 },
});
