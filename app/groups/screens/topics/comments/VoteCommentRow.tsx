/*
 * Draws one comment: a header with picture, name, tags and date, and the text under it. An answer
 * starts with the name of the person it is addressed to. The row keeps no state and only passes on
 * the press on its answer icon.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { shorten } from '@/framework/utils/texts';
import { ImageView } from '@/widgets/basic/ImageView';
import type { CommentEntity } from '../../../records/CommentEntity';
import { IdeaCellHeader } from '../../../widgets/IdeaCellHeader';

/**
 * Holds for the name in the header only. The label of the icon and the name in front of an answer
 * use the full one.
 */
const LONGEST_NAME = 15;

interface VoteCommentRowProps {
  comment: CommentEntity;
  /**
   * Reached through the icon alone; a tap on the text or the rest of the row does nothing.
   */
  onPressComment: () => void;
}

/** A comment on an idea, or an answer to another one. */
export function VoteCommentRow({ comment, onPressComment }: VoteCommentRowProps) {
  // The comment must be a real CommentEntity, because getTags is called on it below.
  const { headImg, nickname, created, ipAddress, content, isReply, replierNickname, commentId } = comment;
  return (
    <View style={styles.row}>
      <IdeaCellHeader
        image={headImg}
        name={shorten(nickname, LONGEST_NAME)}
        tags={comment.getTags()}
        created={created}
        ipAddress={ipAddress}
        renderRightView={() =>
          // One that was just written can be answered as soon as the server has told its id.
          commentId ? (
            <ImageView
              accessibilityLabel={`回复${nickname}`}
              source={G_IMAGE('icon_moment_comment.png')}
              style={styles.answer}
              onPress={onPressComment}
            />
          ) : null
        }
      />
      <Text style={styles.content}>
        {isReply && (
          <>
            回复 <Text style={styles.name}>{replierNickname}</Text>：{' '}
          </>
        )}
        {content}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: ViewProps.SPACE, paddingVertical: 10, backgroundColor: ViewProps.BG_COLOR_2 },
  answer: { width: 18, height: 18 },
  content: { ...ViewProps.TEXT_BODY, marginTop: 8, marginLeft: 46 },
  name: { color: ViewProps.COLOR_SUBTITLE },
});
