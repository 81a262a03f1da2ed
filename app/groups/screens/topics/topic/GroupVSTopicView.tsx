/*
 * Draws a vote as one plain scroll: the question on top, then the ideas of both sides next to each
 * other. The two columns aren't lists of their own, so they move together, and further ideas come
 * by a button below them, not by reaching the end.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { VoteResult, VoteSides } from '../../../widgets/VoteSides';
import { TopicTitle } from '../TopicTitle';
import { FoldText } from './FoldText';
import type { TopicBodyProps } from './TopicPage';
import { VoteIdeaColumns } from './VoteIdeaColumns';

/**
 * `isJoin` decides between the two sides as buttons and the result, so percentages appear only
 * after the family has taken part. The text is its own key: a changed text mounts a new
 * `FoldText`, which starts with fresh state.
 */
const VoteTopicHeader = ({ topic, report }: Pick<TopicBodyProps, 'topic' | 'report'>) => {
  const { title, content, isJoin, sideNames, votedIndex, percents } = topic;
  return (
    <Card isPadded style={styles.header}>
      <TopicTitle title={title} />
      {content ? <FoldText key={content} text={content} /> : null}
      {isJoin ? (
        <VoteResult names={sideNames} votedIndex={votedIndex} percents={percents} />
      ) : (
        <VoteSides names={sideNames} onPress={(side) => report('onVotePress', side)} />
      )}
      <Text style={styles.joined}>{topic.getJoinCount()}</Text>
    </Card>
  );
};

/** A question with two sides, and what parents of each side think. */
export const GroupVSTopicView = ({ onScroll, ...props }: TopicBodyProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    scrollEventThrottle={16}
    contentContainerStyle={styles.content}
    onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
  >
    <VoteTopicHeader {...props} />
    <VoteIdeaColumns {...props} />
  </ScrollView>
);

/**
 * The extra space at the bottom keeps the last row clear of the system's bottom margin.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  header: { gap: ViewProps.SPACE },
  joined: { ...ViewProps.TEXT_SMALL, textAlign: 'center' },
});
