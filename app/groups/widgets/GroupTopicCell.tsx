/*
 * Shows a topic as a card that can be pressed anywhere to open it. A vote shows its two sides, or
 * the result once the child has joined; an essay shows an invitation in words. The cell is
 * memoized, so it draws again only when a prop is a new reference: changing a topic in place won't
 * show, and a fresh onPress on each render of the list undoes the saving.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { Button } from '@/widgets/basic/Button';
import type { TopicListEntity } from '../records/TopicListEntity';
import { VoteResult, VoteSides } from './VoteSides';

interface GroupTopicCellProps {
  topicEntity: TopicListEntity;
  /**
   * Only the first position, 0, gets the NEW label; no date is looked at.
   */
  cellIndex: number;
  onPress: (topic: TopicListEntity) => void;
}

/** A topic of a group: an article to talk about, or a question with two sides. */
export const GroupTopicCell = memo(function GroupTopicCell({
  topicEntity: topic,
  cellIndex,
  onPress,
}: GroupTopicCellProps) {
  const { type, title, info, isJoin, voteOptions, votedIndex, percents } = topic;
  const isVote = type === AppEventNames.VOTE;
  // Types other than vote and essay draw nothing, yet still count in the list's index.
  if (!isVote && type !== AppEventNames.ESSAY) return null;
  // Always gives two names, so the vote views can rely on both. A missing side becomes an empty
  // string.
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
      {isVote &&
        (isJoin ? (
          <VoteResult names={names} votedIndex={votedIndex} percents={percents} />
        ) : (
          <VoteSides names={names} />
        ))}
      {!isVote && (
        <Text noFit style={styles.check}>
          {isJoin ? '看看大家的想法' : '立即参与'}
        </Text>
      )}
    </Button>
  );
});

/**
 * The hash is nested in the title's text, so it flows with the first line and longer titles wrap
 * beneath it.
 */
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
});
