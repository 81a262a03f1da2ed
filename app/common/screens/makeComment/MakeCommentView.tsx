/*
 * Draws the page for writing a comment: the commented thing with the stars, the text with its
 * files, and the recommended book if there is one. What changes on the page is kept in its state,
 * and the controller fills that state through the small setters. Typing and presses only go out as
 * events, so a new text or score shows once the controller has passed it back. The send button
 * emits the text from this state, which makes it the copy that gets posted.
 */
import { createRef, type ReactNode } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import type { UploadResourceItem } from '@/domain/comments/UploadResourceItem';
import { UploadResourceView } from '@/domain/comments/UploadResourceView';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { BookFullCell } from '@/widgets/books/BookFullCell';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { TextInputView } from '@/widgets/common/TextInputView';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import type { CommentedResource } from '../../api/CommentApi';
import { StarEvaluate } from '../../comments/StarEvaluate';
import { ResourceCard } from './ResourceCard';

interface MakeCommentArgs {
  /** The most characters that a comment can have. */
  max_length: number;
  /**
   * Only the starting value. Later scores come through reloadScore and live in the state.
   */
  score: number;
  isShowRecommendBook: boolean;
}

interface MakeCommentEvents {
  onChangeText: [text: string];
  toMakeComment: [text: string];
  onChangeScore: [score: number];
  onPressOpenPicker: [];
  onPressDelete: [item: UploadResourceItem];
  onPressReUpload: [item: UploadResourceItem];
  onPressFile: [item: UploadResourceItem];
  onReloadPress: [];
  onPressAdjustBook: [];
  onPressBook: [book: BookRecord];
}

interface MakeCommentState {
  content: string;
  isShowAddButton: boolean;
  addText: string;
  files: UploadResourceItem[];
  recommendBook?: BookRecord;
  resource?: CommentedResource;
  isLoading: boolean;
  hasFailed: boolean;
  score: number;
  tips: string;
}

/** The page for writing a comment. The user can write while it finds out what belongs to it. */
export class MakeCommentView extends BasePageView<MakeCommentArgs, MakeCommentEvents, MakeCommentState> {
  /**
   * The button reads the state when it is pressed, not when this field is set up. It therefore
   * sends the current text, and it doesn't matter that state is initialised further down.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    '发表评价',
    <NButton isSmall text="发表" style={styles.send} onPress={() => this.emit('toMakeComment', this.state.content)} />,
    undefined,
    { isCustom: true },
  );

  override hasIPhoneXBottom = true;

  /**
   * Loading starts as true, so the first drawing already shows the loading picture. The add button
   * stays hidden until the controller knows what may be added.
   */
  override state: MakeCommentState = {
    content: '',
    isShowAddButton: false,
    addText: '添加图片/视频',
    files: [],
    isLoading: true,
    hasFailed: false,
    score: this.props.args.score,
    tips: '',
  };

  /**
   * Empty until the page's scroller is mounted, hence the optional call in scrollToTop.
   */
  private readonly scroll = createRef<ScrollViewInstance>();

  /**
   * Leaving out the second argument clears an earlier failure, so a new attempt takes the reload
   * button away.
   */
  viewIsShowLoading(isLoading: boolean, hasFailed = false): void {
    this.setState({ isLoading, hasFailed });
  }

  /**
   * An undefined resource removes the card of the former book; while loading, the loading picture
   * takes its place.
   */
  prepareUploadInfo(resource: CommentedResource | undefined, tips: string): void {
    this.setState({ resource, tips });
  }

  reloadRecommendBook(recommendBook: BookRecord): void {
    this.setState({ recommendBook });
  }

  /**
   * The three are set together, so the button and its title always fit the files on show.
   */
  reloadResource(files: UploadResourceItem[], isShowAddButton: boolean, addText: string): void {
    this.setState({ files, isShowAddButton, addText });
  }

  reloadScore(score: number): void {
    this.setState({ score });
  }

  updateContent(content: string): void {
    this.setState({ content });
  }

  scrollToTop(): void {
    this.scroll.current?.scrollTo({ y: 0, animated: false });
  }

  private renderResource(): ReactNode {
    const { resource, isLoading, hasFailed } = this.state;
    // A reload keeps a known resource on screen; the picture appears only when there is nothing to
    // show.
    if (isLoading && !resource) return <LoadingPicture size={LOADING_SIZE} />;
    // A failure goes before a known resource, since this is the only way to ask for another
    // attempt from the page.
    if (hasFailed) return <NotLoaded onPress={() => this.emit('onReloadPress')} />;
    return resource && <ResourceCard resource={resource} />;
  }

  private renderRecommendBook(): ReactNode {
    const { recommendBook } = this.state;
    // Both are needed: the book may arrive after the first drawing, and an ordinary comment has
    // none.
    if (!this.props.args.isShowRecommendBook || !recommendBook) return null;
    return (
      <Card>
        <SectionTitle title="推荐的绘本" action="更换" onPress={() => this.emit('onPressAdjustBook')} />
        <BookFullCell data={recommendBook} onPress={(book) => this.emit('onPressBook', book)} />
      </Card>
    );
  }

  private renderText(): ReactNode {
    const { content, files, isShowAddButton, addText } = this.state;
    // Only colours the counter and is not given to the input as a limit. With 600, the 601st
    // character is accepted and turns the count to the warning colour; the controller refuses it
    // on sending.
    const { max_length } = this.props.args;
    return (
      <Card style={styles.card}>
        <TextInputView
          multiline
          accessibilityLabel="评价内容"
          placeholder="说说你和宝贝的感受吧，至少10个字"
          placeholderTextColor={ViewProps.COLOR_WEAK_TEXT}
          submitBehavior="newline"
          value={content}
          style={styles.input}
          changeText={(text) => this.emit('onChangeText', text)}
        />
        <Text style={[styles.count, content.length > max_length && styles.tooLong]}>
          {content.length}/{max_length}
        </Text>
        <UploadResourceView
          resources={files}
          showAddButton={isShowAddButton}
          addText={addText}
          onPressOpenPicker={() => this.emit('onPressOpenPicker')}
          onPressDelete={(item) => this.emit('onPressDelete', item)}
          onPressReUpload={(item) => this.emit('onPressReUpload', item)}
          onPressFile={(item) => this.emit('onPressFile', item)}
        />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Empty tips leave out the notice altogether, which is how it looks before the pre-info
    // arrives.
    const { tips, score } = this.state;
    return (
      <Page scroller={this.scroll}>
        {tips !== '' && <Notice text={tips} />}
        <Card style={styles.card}>
          {this.renderResource()}
          <StarEvaluate score={score} onChangeScore={(newScore) => this.emit('onChangeScore', newScore)} />
        </Card>
        {this.renderText()}
        {this.renderRecommendBook()}
      </Page>
    );
  }
}

/**
 * This and the styles stand below the class that uses them. That works because they are read when
 * a view is created or drawn, after the module has run to its end.
 */
const LOADING_SIZE = 60;

const styles = StyleSheet.create({
  send: { marginRight: ViewProps.SPACE },
  card: { paddingVertical: ViewProps.SPACE },
  input: {
    height: 140,
    paddingHorizontal: ViewProps.SPACE,
    fontSize: 15,
    lineHeight: 23,
  },
  count: { ...ViewProps.TEXT_NOTE, marginHorizontal: ViewProps.SPACE, marginBottom: 10, textAlign: 'right' },
  tooLong: { color: ViewProps.COLOR_WARNING },
});
