/*
 * Splits one list of ideas into a column for each side, with a single footer below both. Since the
 * sides share their pages, the footer speaks for both: one press asks for more of each. The
 * columns are drawn in each state of the list, so rows that are already there stay above a loading
 * or failed footer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from '@/widgets/lists/ListFooters';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { pressesOn, type TopicBodyProps } from './TopicPage';
import { VoteIdeaCard } from './VoteIdeaCard';

type ColumnsProps = Pick<TopicBodyProps, 'topic' | 'ideas' | 'report'>;

/**
 * The position is the number of the side: 0 for and 1 against, the same numbers that a vote sends
 * and `votedIndex` is compared with. Swapping the entries would put the wrong title over the
 * ideas.
 */
const SIDES = [
  { title: '正方想法', color: ViewProps.COLOR_WARNING, picture: 'icon_topic_add_idea_1.png' },
  { title: '反方想法', color: ViewProps.COLOR_NEGATIVE_BORDER, picture: 'icon_topic_add_idea.png' },
] as const;

/** The family can write once, for the side that it has voted for. */
function Column({ side, topic, ideas, report }: ColumnsProps & { side: 0 | 1 }) {
  const { title, color, picture } = SIDES[side];
  // Three things must hold: the family has voted, hasn't written yet, and this is the column of
  // its side. After a vote for side 1, only the second column offers to write.
  const canWrite = topic.isJoin && !topic.isComment && topic.votedIndex === side;
  return (
    <View style={styles.column}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      {canWrite && (
        <Card isInset style={styles.add} onPress={() => report('onAddIdeaContentPress')}>
          <ImageView source={G_IMAGE(picture)} style={styles.addPicture} />
          <Text style={ViewProps.TEXT_NOTE}>问问宝宝的想法...</Text>
        </Card>
      )}
      {ideas.rows
        .filter(({ affirmative }) => affirmative === (side === 0))
        .map((idea, index) => (
          <VoteIdeaCard key={index} idea={idea} {...pressesOn(idea, report)} />
        ))}
    </View>
  );
}

/**
 * The status is looked at before `hasMore`, so that a page on its way or a failed one isn't
 * covered by the button for more.
 */
function renderFooter({ ideas: { rows, hasMore, status }, report }: ColumnsProps): ReactNode {
  // Shared by the button and the retry line, so a page that failed is asked for by the same event
  // as a new one.
  const loadMore = () => report('onLoadMore');
  if (status === 'loading') return <LoadingPicture style={styles.loading} />;
  // A failure of the first page reloads the ideas from the start, unlike one of a later page,
  // which only repeats the request for more.
  if (status === 'failed') return <GroupNetErrorView onReloadPress={() => report('onReloadIdeas')} />;
  if (status === 'loadingMore') return <LoadingMoreFooter />;
  if (status === 'moreFailed') return <MoreFailedFooter onPress={loadMore} />;
  if (hasMore) {
    return (
      <Button style={styles.more} onPress={loadMore}>
        <Text style={ViewProps.TEXT_BODY}>加载更多</Text>
        <ImageView source={G_IMAGE('icon_down_bold.png')} style={styles.arrow} />
      </Button>
    );
  }
  // Reached when nothing is under way and nothing more is to come. A list without rows shows the
  // end mark and the empty picture.
  return (
    <>
      <NoMoreFooter />
      {rows.length === 0 && <Empty />}
    </>
  );
}

/** What parents think, each side in a column of its own. */
export const VoteIdeaColumns = (props: ColumnsProps) => (
  <>
    <View style={styles.columns}>
      <Column {...props} side={0} />
      <Column {...props} side={1} />
    </View>
    {renderFooter(props)}
  </>
);

/**
 * Equal `flex` gives both columns the same width: with a window 375 wide and a SPACE of 15, each
 * would get (375 - 30 - 10) / 2 = 167.5.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 10, marginTop: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  column: { flex: 1, gap: 10 },
  title: { ...ViewProps.TEXT_TITLE, fontWeight: '600', textAlign: 'center' },
  add: { alignItems: 'center', paddingVertical: ViewProps.SPACE },
  addPicture: { width: 48, height: 48, marginBottom: 8 },
  loading: { height: 160 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 50 },
  arrow: { width: 12, height: 7, marginLeft: 6 },
});
