/*
 * Keeps the topic, the article and the ideas as state and chooses the body that draws them: two
 * columns for a vote, a list under an article for the rest. Each refresh method replaces one key
 * of the state, so the three can arrive in any order. Presses go back to the controller as events,
 * from the bodies through `tell`. The scroll offset bypasses the state: it goes into an animated
 * value that the bar reads, so scrolling doesn't render the page again.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { BasePageView, type Loaded } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import type { IdeaEntity } from '../../../records/IdeaEntity';
import type { TopicDetailEntity } from '../../../records/TopicDetailEntity';
import { GroupScienceTopic } from './GroupScienceTopic';
import { GroupVSTopicView } from './GroupVSTopicView';
import type { Report, TopicEvents } from './TopicPage';

interface TopicState {
  topic: Loaded<TopicDetailEntity>;
  essay: Loaded<string>;
  ideas: PagedRows<IdeaEntity>;
}

/** One topic. Its title comes into the bar as the page scrolls. */
export class GroupTopicSuperView extends BasePageView<object, TopicEvents, TopicState> {
  override hasIPhoneXBottom = true;
  /**
   * Topic and article count as loading before anything was asked for, so the first render has a
   * state to draw.
   */
  override state: TopicState = {
    topic: { status: 'loading' },
    essay: { status: 'loading' },
    ideas: NOTHING_LOADED,
  };

  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = (offset: number): void => this.scrollY.setValue(offset);
  /**
   * The cast is needed because one function serves all events, whose arguments differ; `Report`
   * gives the callers their checks back, name by name.
   */
  private readonly tell = ((name: never, ...args: never) => this.emit(name, ...args)) as Report;

  refreshTopic(topic: Loaded<TopicDetailEntity>): void {
    this.setState({ topic });
  }

  refreshTopicEssay(essay: Loaded<string>): void {
    this.setState({ essay });
  }

  refreshIdeas(ideas: PagedRows<IdeaEntity>): void {
    this.setState({ ideas });
  }

  override renderChildren(): ReactNode {
    const { topic, essay, ideas } = this.state;
    // A topic with a value is drawn as ready whatever its status, so a refresh that fails doesn't
    // take the page away. Status matters only while there is no value.
    const { value, status } = topic;
    // False as well while there is no topic; the body chosen then isn't drawn, because it waits
    // for `value`.
    const isVote = value?.type === AppEventNames.VOTE;
    const Body = isVote ? GroupVSTopicView : GroupScienceTopic;
    return (
      <>
        <Page
          isFixed
          status={value ? 'ready' : status}
          onReloadPress={() => this.emit('onReloadPress')}
          bottom={
            !isVote &&
            !value?.isJoin && (
              <BottomBar>
                <NButton text="发表观点" onPress={() => this.emit('onAddIdeaPress')} />
              </BottomBar>
            )
          }
        >
          {value && <Body topic={value} essay={essay} ideas={ideas} report={this.tell} onScroll={this.handleScroll} />}
        </Page>
        <AnimateNav
          scrollY={this.scrollY}
          name={value?.title}
          preLeftView={<ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />}
          onLeftPress={() => this.emit('onBackPress')}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  back: { width: 8, height: 16 },
});
