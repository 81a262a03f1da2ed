/*
 * Two small buttons side by side, each with a picture and a number taken from the idea. Nothing is
 * kept or changed here: a press goes straight to the caller's handler, and another number or
 * picture appears only when the caller passes an idea with other values.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { IdeaEntity } from '../records/IdeaEntity';

interface CountProps {
  label: string;
  picture: ImageName;
  count: number;
  onPress?: () => void;
}

interface IdeaCountsProps {
  idea: IdeaEntity;
  onPressComment?: () => void;
  onPressLike?: () => void;
}

/**
 * The label runs straight into the number, so 3 comments are announced as "评论3". A count of 0 is
 * still drawn.
 */
const Count = ({ label, picture, count, onPress }: CountProps) => (
  <Button accessibilityLabel={`${label}${count}`} style={styles.count} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.picture} />
    <Text noFit style={ViewProps.TEXT_SMALL}>
      {count}
    </Text>
  </Button>
);

/** How many have commented on an idea and liked it. Each can be done here. */
export const IdeaCounts = ({ idea: { commentCnt, likeCnt, isLike }, onPressComment, onPressLike }: IdeaCountsProps) => (
  <View style={styles.counts}>
    <Count label="评论" picture="icon_moment_comment.png" count={commentCnt} onPress={onPressComment} />
    <Count
      label={isLike ? '已点赞' : '点赞'}
      picture={isLike ? 'icon_moment_liked.png' : 'icon_moment_unlike.png'}
      count={likeCnt}
      onPress={onPressLike}
    />
  </View>
);

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', gap: 12 },
  count: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 18, height: 18, marginRight: 3 },
});
