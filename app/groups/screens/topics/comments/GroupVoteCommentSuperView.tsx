/*
 * Shows an idea on its topic as the header of a list, the comments as its rows, and the input bar
 * below. The controller hands in the subject and the comments through separate methods, so either
 * can change without the other. The bar and the list are steered through refs, and the typed text
 * lives in the bar, not in this state. Every press leaves as an event, and the view itself decides
 * nothing about likes or sending.
 */
import { createRef, type ReactNode } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { KeyboardArea } from '@/framework/screen/KeyboardArea';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { RIGHT_TYPE } from '../../../GroupConsts';
import type { CommentEntity } from '../../../records/CommentEntity';
import type { IdeaEntity } from '../../../records/IdeaEntity';
import type { TopicDetailEntity } from '../../../records/TopicDetailEntity';
import { CommentCell } from '../../../widgets/CommentCell';
import { TopicTitle } from '../TopicTitle';
import { GroupCommentInputView } from './GroupCommentInputView';
import { VoteCommentRow } from './VoteCommentRow';

/** What is commented on. */
export interface IdeaOfTopic {
  topic: TopicDetailEntity;
  idea: IdeaEntity;
}

interface CommentEvents {
  onReloadPress: [];
  onReloadComments: [];
  onRefresh: [];
  onLoadMore: [];
  onVoteCommentPress: [];
  onVoteLikePress: [];
  onCommentPress: [comment: CommentEntity];
  onSendPress: [text: string];
}

interface CommentState {
  subject: Loaded<IdeaOfTopic>;
  comments: PagedRows<CommentEntity>;
}

/** An idea with all that was written about it. */
export class GroupVoteCommentSuperView extends BasePageView<object, CommentEvents, CommentState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('详情', undefined, undefined, { style: { borderBottomWidth: 0 } });
  override hasIPhoneXBottom = true;
  /**
   * Both halves have a starting value, so the page can be drawn before anything has arrived.
   */
  override state: CommentState = { subject: { status: 'loading' }, comments: NOTHING_LOADED };

  private readonly input = createRef<GroupCommentInputView>();
  private readonly list = createRef<FlatList<CommentEntity>>();

  refreshVote(subject: Loaded<IdeaOfTopic>): void {
    this.setState({ subject });
  }

  refreshComments(comments: PagedRows<CommentEntity>): void {
    this.setState({ comments });
  }

  /**
   * Does nothing while the bar is not mounted.
   */
  showInputView(): void {
    this.input.current?.show();
  }

  /** What was typed and not sent. */
  get draft(): string {
    // An unmounted bar counts as an empty draft, so leaving is then not held up.
    return this.input.current?.text ?? '';
  }

  clearInputView(): void {
    this.input.current?.clear();
  }

  /** To the newest comment. */
  scrollToTop(): void {
    // New comments are put at the front of the list. Offset 0 lies above the header, so the idea
    // comes into view first and the newest comment follows under it.
    this.list.current?.scrollToOffset({ offset: 0 });
  }

  /**
   * Presses in this card concern the idea and carry no comment, unlike those in the rows below,
   * which send their comment along.
   */
  private renderHeader({ topic, idea }: IdeaOfTopic): ReactNode {
    return (
      <View style={styles.header}>
        <Card isPadded style={styles.subject}>
          <TopicTitle title={topic.title} />
          <CommentCell
            topicEntity={idea}
            rightType={RIGHT_TYPE.comment_like_image}
            onPressComment={() => this.emit('onVoteCommentPress')}
            onPressLike={() => this.emit('onVoteLikePress')}
          />
        </Card>
        <GroupHeader title="全部评论" style={styles.title} />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { subject, comments } = this.state;
    // A value that is already there keeps the page ready, whatever the status says: during a
    // refresh, or after one that failed, the old idea stays readable. Only without a value does
    // the status reach Page. The comments have no say in this; their list gets its own state
    // through paged and asks for its own reload with onReloadComments. The input bar stands beside
    // Page, not in it, so it is there in each of these states.
    const { value, status } = subject;
    return (
      <KeyboardArea style={StyleSheet.absoluteFill}>
        <Page
          isFixed
          status={value ? 'ready' : status}
          style={styles.page}
          onReloadPress={() => this.emit('onReloadPress')}
        >
          <PListView
            ref={this.list}
            paged={comments}
            keyboardShouldPersistTaps="handled"
            ListHeaderComponent={<>{value && this.renderHeader(value)}</>}
            renderItem={({ item }) => (
              <VoteCommentRow comment={item} onPressComment={() => this.emit('onCommentPress', item)} />
            )}
            renderEmptyView={() => <Empty text="暂时没有评论" />}
            renderNoMoreData={() => <NoMoreFooter text="哎呀，没有更多的评论内容啦～" />}
            onRefresh={() => this.emit('onRefresh')}
            onLoadMore={() => this.emit('onLoadMore')}
            onPressReload={() => this.emit('onReloadComments')}
          />
        </Page>
        <GroupCommentInputView ref={this.input} onSendPress={(text) => this.emit('onSendPress', text)} />
      </KeyboardArea>
    );
  }
}

/**
 * Only the header and the page are styled here; rows and input bar bring their own styles.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  header: { paddingBottom: 4 },
  subject: { gap: ViewProps.SPACE, backgroundColor: ViewProps.COLOR_TOPIC_BG },
  title: { marginTop: 10, paddingHorizontal: ViewProps.SPACE },
});
