import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { VSComponent } from '@/widgets/common/VSComponent';
import { VSProgress } from '@/widgets/common/VSProgress';
import type { TopicListEntity } from '../records/TopicListEntity';

interface GroupTopicCellProps {
  topicEntity: TopicListEntity;
  cellIndex: number;
  onPress: (topic: TopicListEntity) => void;
}

const SIDE = { mWidth: G_PD_WIDTH(135), mHeight: 36 };

/** Both sides of a question, before the family has voted. */
const Sides = ({ names: [positive, negative] }: { names: string[] }) => (
  <View style={styles.sides}>
    <VSComponent {...SIDE} text={positive} />
    <ImageView source={G_IMAGE('group_vs.png')} style={styles.versus} />
    <VSComponent {...SIDE} invert text={negative} />
  </View>
);

function Result({ topic, names: [positive, negative] }: { topic: TopicListEntity; names: string[] }) {
  const { votedIndex, percents } = topic;
  return (
    <View style={styles.result}>
      <View style={styles.sides}>
        <View style={styles.side}>
          <Text numberOfLines={1} style={[styles.sideName, styles.positive]}>
            {positive}
          </Text>
          {votedIndex === 0 && <ImageView source={G_IMAGE('positive_icon.png')} style={styles.voted} />}
        </View>
        <View style={[styles.side, styles.otherSide]}>
          {votedIndex === 1 && <ImageView source={G_IMAGE('negative_icon.png')} style={styles.voted} />}
          <Text numberOfLines={1} style={[styles.sideName, styles.negative]}>
            {negative}
          </Text>
        </View>
      </View>
      <View style={styles.sides}>
        <Text noFit style={styles.positive}>{`${percents[0]}%`}</Text>
        <VSProgress progress={percents[0] / 100} width={G_PD_WIDTH(210)} height={10} />
        <Text noFit style={styles.negative}>{`${percents[1]}%`}</Text>
      </View>
    </View>
  );
}

/** A topic of a group: an article to talk about, or a question with two sides. */
export const GroupTopicCell = memo(function GroupTopicCell({
  topicEntity: topic,
  cellIndex,
  onPress,
}: GroupTopicCellProps) {
  const { type, title, info, isJoin, voteOptions } = topic;
  const isVote = type === AppEventNames.VOTE;
  if (!isVote && type !== AppEventNames.ESSAY) return null;
  const names = [0, 1].map((side) => voteOptions[side]?.name ?? '');
  return (
    <Button accessibilityLabel={title} style={styles.card} onPress={() => onPress(topic)}>
      <View style={styles.titleLine}>
        {cellIndex === 0 && (
          <Text noFit style={styles.new}>
            NEW
          </Text>
        )}
        <Text style={styles.title}>
          <Text style={styles.hash}># </Text>
          {title}
        </Text>
      </View>
      {info ? <Text style={ViewProps.TEXT_SMALL}>{info}</Text> : null}
      {isVote && (isJoin ? <Result topic={topic} names={names} /> : <Sides names={names} />)}
      {!isVote && (
        <Text noFit style={styles.check}>
          {isJoin ? '看看大家的想法' : '立即参与'}
        </Text>
      )}
    </Button>
  );
});

const styles = StyleSheet.create({
  card: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    padding: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    gap: 10,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
  titleLine: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  new: {
    marginTop: 4,
    paddingHorizontal: 6,
    borderRadius: 8,
    fontSize: 11,
    lineHeight: 16,
    color: '#fff',
    backgroundColor: ViewProps.COLOR_WARNING,
    overflow: 'hidden',
  },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
  hash: { color: ViewProps.COLOR_SUBTITLE },
  check: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: ViewProps.COLOR_MAIN,
    borderRadius: 14,
    fontSize: 13,
    lineHeight: 26,
    color: ViewProps.COLOR_MAIN,
  },
  sides: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
  versus: { width: 26, height: 26 },
  result: { gap: 10 },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  otherSide: { justifyContent: 'flex-end' },
  sideName: { flexShrink: 1, fontSize: 14, fontWeight: '600' },
  voted: { width: 16, height: 16 },
  positive: { color: ViewProps.COLOR_WARNING },
  negative: { color: ViewProps.COLOR_NEGATIVE_BG },
});
