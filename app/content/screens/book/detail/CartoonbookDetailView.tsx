/*
 * Draws the page of one picture book: a scrolling column of sections, a rating bar, a footer and a
 * navigation bar whose title fades in on scrolling. The controller feeds it through reloadData
 * with whichever fields have changed, and taps go back as events. Until the book has a uid, a
 * loading cover or an error view stands in for the content. The two lists of related books are fed
 * through refs after rendering, and one animated scroll value links the scroll view with the
 * navigation bar.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { CommentSummary } from '@/domain/comments/CommentSummary';
import { CommentToEvaluate } from '@/domain/comments/CommentToEvaluate';
import type { ContentCommentEntity } from '@/domain/comments/ContentCommentEntity';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import { Button } from '@/widgets/basic/Button';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookDetailHeader } from '@/widgets/books/BookDetailHeader';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookRelatedView } from '@/widgets/books/BookRelatedView';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { hideWhileScrolling } from '@/widgets/flows/hideWhileScrolling';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { type BookDetail, BookDetailEntity, type BookLanguage } from '../../../records/BookDetail';
import { BookComments } from './BookComments';
import { BookFooter } from './BookFooter';
import { BookIntro } from './BookIntro';
import { BookLanguages } from './BookLanguages';
import { BookWords } from './BookWords';

interface BookDetailEvents {
  onPressLike: [comment: ContentCommentEntity];
  onPressComment: [comment: ContentCommentEntity];
  onPressCommentResource: [comment: ContentCommentEntity, index: number];
  onCheckAllEvaluation: [];
  onPressWish: [];
  onPressPurchase: [];
  onPressAddSchedule: [book: BookDetailEntity];
  onPressPushToDevice: [];
  onBackPress: [];
  onReloadPress: [];
  onPressCorrect: [];
  onSharePress: [];
  onPressPlayVideo: [];
  onPressCollect: [];
  onPressAudition: [language: BookLanguage];
  onPressStartStudy: [];
  onPressViewAllWords: [];
  onPressStar: [index: number];
  onPressBook: [book: BookRecord];
}

export interface BookDetailState {
  status: Loaded<unknown>['status'];
  /**
   * Most sections read the book from here; detail adds canPush and the two lists of related books.
   */
  bookEntity: BookDetailEntity;
  detail?: BookDetail;
  showFooter: boolean;
  /**
   * Missing until it is loaded; the comments and the rating bar stay away until then.
   */
  commentSummary?: CommentSummary;
  commentList: ContentCommentEntity[];
  showMoreComment: boolean;
  isScrolling: boolean;
}

/**
 * The scroll offset at which the title is fully visible. It fades in over the last 30 points: if
 * this came to 363, the title would be invisible up to 333, half visible at 348 and complete at
 * 363.
 */
const TITLE_SHOWN_AT = G_PD_WIDTH(223) + 140;

export class CartoonbookDetailView extends BasePageView<
  { deviceType: string; isNotShowComment: boolean },
  BookDetailEvents,
  BookDetailState
> {
  override hasIPhoneXBottom = true;
  /**
   * An empty entity instead of undefined lets the sections and the navigation bar read their
   * fields without checks while loading.
   */
  override state: BookDetailState = {
    status: 'loading',
    bookEntity: new BookDetailEntity(),
    showFooter: false,
    commentList: [],
    showMoreComment: false,
    isScrolling: false,
  };

  /**
   * Has to stand before handleScroll, since fields are set up in order and that one takes this
   * value.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(this.scrollY);
  /**
   * Puts the scrolling state into isScrolling, which takes the rating bar away while the user
   * scrolls.
   */
  private readonly scrolling = hideWhileScrolling((isScrolling) => this.setState({ isScrolling }));
  private readonly similar = createRef<BookRelatedView>();
  private readonly recommended = createRef<BookRelatedView>();

  override componentWillUnmount(): void {
    // Its callback sets state on this view, so it is stopped before the view goes.
    this.scrolling.stop();
    super.componentWillUnmount?.();
  }

  reloadData(fields: Partial<BookDetailState>): void {
    // The related lists are filled in the callback because they aren't mounted before the first
    // book is rendered; their refs would still be null if read right after setState.
    this.setState(fields as BookDetailState, () => {
      // Updates of comments, footer or status carry no detail and leave the related lists alone.
      if (!fields.detail) return;
      this.similar.current?.reloadData(fields.detail.similarBooks);
      this.recommended.current?.reloadData(fields.detail.recommend);
    });
  }

  /**
   * Kept in a field, so both lists get the same function on every render.
   */
  private readonly openBook = (book: BookRecord): void => this.emit('onPressBook', book);

  private renderBook(): ReactNode {
    const { bookEntity, detail, commentSummary, commentList, showMoreComment } = this.state;
    const { deviceType, isNotShowComment } = this.props.args;
    // Introduction, languages and words drop out by themselves when they have nothing to show. The
    // comments are decided here: they must not be hidden, the summary must have arrived and there
    // must be at least one. Summary and list load apart, so one can be there before the other. A
    // throttle of 16 milliseconds reports scrolling about once per frame at 60 frames a second.
    return (
      <Animated.ScrollView
        {...this.scrolling.handlers}
        scrollEventThrottle={16}
        onScroll={this.handleScroll}
        contentContainerStyle={styles.content}
      >
        <BookDetailHeader showMask dataSource={bookEntity} onPressPlayVideo={() => this.emit('onPressPlayVideo')} />
        <BookIntro text={bookEntity.info} />
        <BookLanguages
          languages={bookEntity.languages}
          onPressCollect={() => this.emit('onPressCollect')}
          onPressAudition={(language) => this.emit('onPressAudition', language)}
        />
        <BookWords
          words={bookEntity.alphabetWords}
          total={bookEntity.alphabetWordCount}
          canPush={Boolean(detail?.canPush)}
          deviceType={deviceType}
          onPressStudy={() => this.emit('onPressStartStudy')}
          onPressAll={() => this.emit('onPressViewAllWords')}
        />
        {!isNotShowComment && commentSummary && commentList.length > 0 && (
          <BookComments
            summary={commentSummary}
            comments={commentList}
            showMore={showMoreComment}
            onPressLike={(comment) => this.emit('onPressLike', comment)}
            onPressComment={(comment) => this.emit('onPressComment', comment)}
            onPressResource={(comment, index) => this.emit('onPressCommentResource', comment, index)}
            onPressAll={() => this.emit('onCheckAllEvaluation')}
          />
        )}
        <BookRelatedView ref={this.similar} onPress={this.openBook} />
        <BookRelatedView ref={this.recommended} onPress={this.openBook} />
      </Animated.ScrollView>
    );
  }

  private renderActions(): ReactNode {
    return (
      <View style={styles.actions}>
        <Button accessibilityLabel="我要纠错" style={styles.action} onPress={() => this.emit('onPressCorrect')}>
          <Text noFit style={styles.correct}>
            我要纠错
          </Text>
        </Button>
        <Button accessibilityLabel="分享" style={styles.action} onPress={() => this.emit('onSharePress')}>
          <ImageView source={G_IMAGE('share_gray.png')} style={styles.share} />
        </Button>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { status, bookEntity, showFooter, commentSummary, isScrolling } = this.state;
    const { deviceType, isNotShowComment } = this.props.args;
    // Once a book is there it stays on show, even if a later refresh fails: the cover and the
    // error view both need this to be false.
    const isKnown = Boolean(bookEntity.uid);
    // false while there is no book, which React draws as nothing; a page without a book can't be
    // shared or corrected.
    const actions = isKnown && this.renderActions();
    // The navigation bar is outside all the conditions, so the user can go back while the page
    // loads and after a failure. The rating bar sits inside the body and the footer after it,
    // which puts the rating bar above the footer and not on top of it.
    return (
      <View style={styles.page}>
        {isKnown && (
          <View style={styles.body}>
            {this.renderBook()}
            {!isNotShowComment && commentSummary?.canComment && !isScrolling && (
              <View style={styles.rating}>
                <CommentToEvaluate onPressStar={(index) => this.emit('onPressStar', index)} />
              </View>
            )}
          </View>
        )}
        {!isKnown && status === 'loading' && <LoadingCover />}
        {!isKnown && status !== 'loading' && <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />}
        {isKnown && showFooter && (
          <BookFooter
            book={bookEntity}
            deviceType={deviceType}
            onPressWish={() => this.emit('onPressWish')}
            onPressPurchase={() => this.emit('onPressPurchase')}
            onPressAddSchedule={() => this.emit('onPressAddSchedule', bookEntity)}
            onPressPushToDevice={() => this.emit('onPressPushToDevice')}
          />
        )}
        <AnimateNav
          bgShowAlway
          scrollY={this.scrollY}
          name={bookEntity.title}
          titleWidth={G_WIN_WIDTH - 240}
          titleStyle={{ color: ViewProps.COLOR_TITLE }}
          titleOpacityRange={{ inputRange: [0, TITLE_SHOWN_AT - 30, TITLE_SHOWN_AT], outputRange: [0, 0, 1] }}
          preLeftView={<ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />}
          onLeftPress={() => this.emit('onBackPress')}
          preRightView={actions}
          delayRightView={actions}
        />
      </View>
    );
  }
}

/**
 * The rating bar is placed against the bottom of the body and covers the end of the scroll view;
 * the bottom padding of the content leaves 70 points free, so that the last section can be
 * scrolled clear of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  content: { paddingBottom: 70 },
  body: { flex: 1 },
  // Over the page, so that it doesn't move when this goes.
  rating: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  actions: { flexDirection: 'row', alignItems: 'center' },
  action: { height: G_NAVBAR_HEIGHT, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  correct: { fontSize: 14, color: ViewProps.COLOR_WARNING },
  share: { width: 24, height: 24 },
  back: { width: 8, height: 16 },
});
