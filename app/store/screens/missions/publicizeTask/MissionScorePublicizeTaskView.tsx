/*
 * Shows the article of a reading task and, once the web content has loaded, the button that
 * finishes the task. The controller pushes in the article with its load status and later the
 * updated task. The button reports the seconds read, which go on to the controller as an event.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { IntroPage } from '@/widgets/media/IntroPage';
import { webSignIn } from '@/widgets/media/webSignIn';
import type { ReadingTask } from '../../../records/ReadingTask';
import { PublicizeBottomButton } from './PublicizeBottomButton';

const getSignIn = webSignIn(' ');

interface PublicizeTaskEvents {
  onFulfillTask: [seconds: number];
  onReloadPress: [];
}

interface PublicizeTaskState {
  article: Loaded<string>;
  isArticleShown: boolean;
  task: ReadingTask;
}

/** An article, and under it what reading it brings. */
export class MissionScorePublicizeTaskView extends BasePageView<
  { task: ReadingTask },
  PublicizeTaskEvents,
  PublicizeTaskState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.task.name ?? '');
  override hasIPhoneXBottom = true;
  /**
   * The task is copied from the arguments into the state because its status changes later; the
   * arguments keep the task as it was when the page opened.
   */
  override state: PublicizeTaskState = {
    article: { status: 'loading' },
    isArticleShown: false,
    task: this.props.args.task,
  };

  /**
   * Leaves isArticleShown alone: once an article has been shown, a later update doesn't take the
   * button away.
   */
  refreshHTMLContent(article: Loaded<string>): void {
    this.setState({ article });
  }

  refreshMissionTaskDetail(task: ReadingTask): void {
    this.setState({ task });
  }

  /**
   * An empty article counts as none: Empty is drawn, no onLoadEnd arrives, and so the button
   * doesn't appear. The button's timers start when it mounts, so time spent loading isn't counted
   * as reading.
   */
  override renderChildren(): ReactNode {
    const { article, isArticleShown, task } = this.state;
    return (
      <Page status={article.status} style={styles.page} onReloadPress={() => this.emit('onReloadPress')}>
        {article.value ? (
          <IntroPage
            acceptsOtherCookies
            getSignIn={getSignIn}
            source={{ html: article.value }}
            onLoadEnd={() => this.setState({ isArticleShown: true })}
          />
        ) : (
          <Empty />
        )}
        {isArticleShown && (
          <PublicizeBottomButton task={task} onPress={(seconds) => this.emit('onFulfillTask', seconds)} />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
});
