/*
 * Draws a topic as one paged list of ideas, with the title and the article as the list's header,
 * so that they scroll away with the rows. The header follows the state of the essay: a failed load
 * gives a line to retry, a non-empty text gives the article, and the two are checked apart from
 * each other. No data is changed here: presses, pulls and page requests leave by name through
 * `report`, and the scroll offset through `onScroll`.
 */
import { View } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import { IntroPage } from '@/widgets/media/IntroPage';
import { RIGHT_TYPE } from '../../../GroupConsts';
import type { IdeaEntity } from '../../../records/IdeaEntity';
import { CommentCell } from '../../../widgets/CommentCell';
import { TopicTitle } from '../TopicTitle';
import { pressesOn, type Report, type TopicBodyProps } from './TopicPage';

/**
 * Worked out once, when the module loads. With a window 375 wide and a SPACE of 15, the article
 * would be 345 wide.
 */
const ARTICLE = { width: G_WIN_WIDTH - 2 * ViewProps.SPACE };

/**
 * An essay of '' is falsy and draws no card, so a topic without an article goes straight from its
 * title to the ideas.
 */
const TopicArticleHeader = ({ topic, essay, report }: Pick<TopicBodyProps, 'topic' | 'essay' | 'report'>) => (
  <View>
    <Card isPadded>
      <TopicTitle title={topic.title} />
    </Card>
    {essay.status === 'failed' && <NotLoaded text="文章加载失败" onPress={() => report('onReloadEssay')} />}
    {essay.value ? (
      <Card>
        <IntroPage
          source={{ html: essay.value }}
          style={ARTICLE}
          onPressItem={(message) => report('onWebPress', message)}
        />
      </Card>
    ) : null}
    <SectionTitle hasBar title="家长观点" />
  </View>
);

/** A screen reader reaches the counts; they lead to the same page as the rest of the row. */
function ScienceIdeaRow({ idea, report }: { idea: IdeaEntity; report: Report }) {
  // The row's own press is taken out; what remains, `onPressComment` and `onPressLike`, fits the
  // cell as it is.
  const { onPress, ...counts } = pressesOn(idea, report);
  return (
    <Card>
      <Button accessible={false} role="none" style={{ padding: ViewProps.SPACE }} onPress={onPress}>
        <CommentCell topicEntity={idea} rightType={RIGHT_TYPE.comment_like_image} {...counts} />
      </Button>
    </Card>
  );
}

/** A topic with an article, and what parents think of it. */
export const GroupScienceTopic = ({ topic, essay, ideas, report, onScroll }: TopicBodyProps) => (
  <PListView
    paged={ideas}
    scrollEventThrottle={16}
    ListHeaderComponent={<TopicArticleHeader topic={topic} essay={essay} report={report} />}
    renderItem={({ item }) => <ScienceIdeaRow idea={item} report={report} />}
    onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
    onRefresh={() => report('onRefresh')}
    onLoadMore={() => report('onLoadMore')}
    onPressReload={() => report('onReloadIdeas')}
  />
);
