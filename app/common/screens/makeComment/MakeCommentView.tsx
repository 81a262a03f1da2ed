import { createRef, type ReactNode } from 'react';
import { ActivityIndicator, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { BookFullCell } from '@/widgets/books/BookFullCell';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { TextInputView } from '@/widgets/common/TextInputView';
import { MoreFailedFooter } from '@/widgets/lists/ListFooters';
import type { CommentedResource } from '../../api/CommentApi';
import { StarEvaluate } from '../../comments/StarEvaluate';
import type { UploadResourceItem } from '../../comments/UploadResourceItem';
import { UploadResourceView } from '../../comments/UploadResourceView';
import { ResourceCard } from './ResourceCard';

interface MakeCommentArgs {
  /** The most characters that a comment can have. */
  max_length: number;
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
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    '发表评价',
    <Button
      accessibilityLabel="发表"
      style={styles.send}
      onPress={() => this.emit('toMakeComment', this.state.content)}
    >
      <Text noFit style={styles.sendText}>
        发表
      </Text>
    </Button>,
    undefined,
    { isCustom: true },
  );

  override hasIPhoneXBottom = true;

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

  private readonly scroll = createRef<ScrollViewInstance>();

  viewIsShowLoading(isLoading: boolean, hasFailed = false): void {
    this.setState({ isLoading, hasFailed });
  }

  prepareUploadInfo(resource: CommentedResource | undefined, tips: string): void {
    this.setState({ resource, tips });
  }

  reloadRecommendBook(recommendBook: BookRecord): void {
    this.setState({ recommendBook });
  }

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
    if (isLoading && !resource) return <ActivityIndicator accessibilityLabel="加载中" style={styles.loading} />;
    if (hasFailed) return <MoreFailedFooter onPress={() => this.emit('onReloadPress')} />;
    return resource && <ResourceCard resource={resource} />;
  }

  private renderRecommendBook(): ReactNode {
    const { recommendBook } = this.state;
    if (!this.props.args.isShowRecommendBook || !recommendBook) return null;
    return (
      <View style={styles.card}>
        <View style={styles.bookTitle}>
          <Text style={styles.heading}>推荐的绘本</Text>
          <Button accessibilityLabel="更换绘本" style={styles.change} onPress={() => this.emit('onPressAdjustBook')}>
            <Text style={styles.changeText}>更换</Text>
          </Button>
        </View>
        <BookFullCell data={recommendBook} onPress={(book) => this.emit('onPressBook', book)} />
      </View>
    );
  }

  private renderText(): ReactNode {
    const { content, files, isShowAddButton, addText } = this.state;
    const { max_length } = this.props.args;
    return (
      <View style={styles.card}>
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
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { tips, score } = this.state;
    return (
      <ScrollView
        ref={this.scroll}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        style={ViewProps.CONTAINER_NORMAL_STYLE}
        contentContainerStyle={styles.content}
      >
        {tips !== '' && <Text style={styles.tips}>{tips}</Text>}
        <View style={styles.card}>
          {this.renderResource()}
          <StarEvaluate score={score} onChangeScore={(newScore) => this.emit('onChangeScore', newScore)} />
        </View>
        {this.renderText()}
        {this.renderRecommendBook()}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  send: {
    height: 28,
    marginRight: 15,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  sendText: { fontSize: 14, color: '#FFF' },
  content: { padding: 12, gap: 12 },
  tips: {
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    color: ViewProps.COLOR_BODY,
    backgroundColor: '#FFF6E0',
  },
  card: { paddingVertical: 15, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  loading: { height: 60, marginBottom: 15 },
  input: {
    height: 140,
    paddingHorizontal: 15,
    fontSize: 15,
    lineHeight: 23,
    textAlignVertical: 'top',
    color: ViewProps.COLOR_TITLE,
  },
  count: { marginHorizontal: 15, marginBottom: 10, textAlign: 'right', fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  tooLong: { color: ViewProps.COLOR_WARNING },
  bookTitle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 15 },
  heading: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  change: { height: 40, justifyContent: 'center' },
  changeText: { fontSize: 14, color: ViewProps.COLOR_MAIN },
});
