import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { RIGHT_TYPE } from '../GroupConsts';
import type { IdeaEntity } from '../records/IdeaEntity';
import { IdeaCellHeader } from './IdeaCellHeader';

interface CommentCellProps {
  topicEntity: IdeaEntity;
  /** The distance from the cell above. */
  style?: StyleProp<ViewStyle>;
  rightType: RIGHT_TYPE;
  onPressLike?: () => void;
  onPressComment?: () => void;
}

interface CountProps {
  label: string;
  picture: ImageName;
  count: number;
  onPress?: () => void;
}

const LONGEST_NAME = 10;

export const shortenName = (name: string, longest = LONGEST_NAME): string =>
  name.length > longest ? `${name.slice(0, longest)}...` : name;

const Count = ({ label, picture, count, onPress }: CountProps) => (
  <Button accessibilityLabel={`${label}${count}`} style={styles.count} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.countPicture} />
    <Text noFit style={ViewProps.TEXT_SMALL}>
      {count}
    </Text>
  </Button>
);

/** What a member of a group has written on one of its topics. */
export function CommentCell({ topicEntity: idea, style, rightType, onPressLike, onPressComment }: CommentCellProps) {
  const { headImg, nickname, created, ipAddress, content, topicName, likeCnt, commentCnt, isLike } = idea;

  const renderRight = () => {
    if (rightType === RIGHT_TYPE.like_text) {
      return likeCnt > 0 ? (
        <Text noFit style={ViewProps.TEXT_SMALL}>
          {`${likeCnt} 赞`}
        </Text>
      ) : null;
    }
    if (rightType !== RIGHT_TYPE.comment_like_image) return null;
    return (
      <View style={styles.counts}>
        <Count label="评论" picture="icon_moment_comment.png" count={commentCnt} onPress={onPressComment} />
        <Count
          label="点赞"
          picture={isLike ? 'icon_moment_liked.png' : 'icon_moment_unlike.png'}
          count={likeCnt}
          onPress={onPressLike}
        />
      </View>
    );
  };

  return (
    <View style={style}>
      <IdeaCellHeader
        image={headImg}
        name={shortenName(nickname)}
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

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', gap: 12 },
  count: { flexDirection: 'row', alignItems: 'center' },
  countPicture: { width: 18, height: 18, marginRight: 3 },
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
