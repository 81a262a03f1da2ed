/*
 * Shows one idea: the author's header on top, then the text and, if there is one, the name of its
 * topic. The caller picks through rightType what stands at the header's end, and the press
 * handlers matter only for the kind with icons.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { shorten } from '@/framework/utils/texts';
import { RIGHT_TYPE } from '../GroupConsts';
import type { IdeaEntity } from '../records/IdeaEntity';
import { IdeaCellHeader } from './IdeaCellHeader';
import { IdeaCounts } from './IdeaCounts';

interface CommentCellProps {
  topicEntity: IdeaEntity;
  /** The distance from the cell above. */
  style?: StyleProp<ViewStyle>;
  rightType: RIGHT_TYPE;
  onPressLike?: () => void;
  onPressComment?: () => void;
}

/**
 * Longest nickname passed to shorten, before the header limits the width as well.
 */
const LONGEST_NAME = 10;

/** What a member of a group has written on one of its topics. */
export function CommentCell({ topicEntity: idea, style, rightType, onPressLike, onPressComment }: CommentCellProps) {
  const { headImg, nickname, created, ipAddress, content, topicName, likeCnt } = idea;

  // IdeaCellHeader calls this as a plain function, not as a component, so it must not use hooks.
  // Likes as text can't be pressed and vanish at 0; a count of 3 reads "3 赞". Any other rightType
  // leaves the place empty.
  const renderRight = () => {
    if (rightType === RIGHT_TYPE.like_text) {
      return likeCnt > 0 ? (
        <Text noFit style={ViewProps.TEXT_SMALL}>
          {`${likeCnt} 赞`}
        </Text>
      ) : null;
    }
    if (rightType !== RIGHT_TYPE.comment_like_image) return null;
    return <IdeaCounts idea={idea} onPressComment={onPressComment} onPressLike={onPressLike} />;
  };

  return (
    <View style={style}>
      <IdeaCellHeader
        image={headImg}
        name={shorten(nickname, LONGEST_NAME)}
        tags={idea.getTags()}
        created={created}
        ipAddress={ipAddress}
        renderRightView={renderRight}
      />
      <View style={styles.body}>
        <Text style={ViewProps.TEXT_BODY}>{content}</Text>
        {topicName ? (
          <Text numberOfLines={2} style={styles.topic}>
            {`#${topicName}`}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The left margin of 46 is the header's picture of 36 plus its gap of 10, so the text starts right
 * under the name. Change them together.
 */
const styles = StyleSheet.create({
  body: { marginTop: 8, marginLeft: 46, gap: 8 },
  topic: {
    ...ViewProps.TEXT_NOTE,
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
    overflow: 'hidden',
  },
});
