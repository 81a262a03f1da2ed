/*
 * Draws the series page: a header over tabs for introduction, books and comments, with the
 * navigation bar and a floating like button on top. The controller passes in what it has loaded
 * through reloadData, and presses go back to it as events; areCommentsShown is the one value this
 * code sets itself. The pages of all tabs share one scroll handler, which shrinks and stretches
 * the like button. A failed series covers the page only while there are no tabs, whereas the
 * introduction has an error and a reload of its own.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CommentListComponent } from '@/domain/comments/CommentListComponent';
import { type Loaded, Text, ViewProps } from '@/framework';
import { CommentType } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { SuspendingButton } from '@/widgets/common/SuspendingButton';
import { hideWhileScrolling } from '@/widgets/flows/hideWhileScrolling';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { PListView } from '@/widgets/lists/PListView';
import { IntroPage, type PageMessage } from '@/widgets/media/IntroPage';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { PageFlatList, PageScrollView } from '@/widgets/tabs/tabPages';
import type { BookEntity } from '../../../records/BookEntity';
import { BookSeriesEntity } from '../../../records/BookSeriesEntity';
import { BookCount } from '../../../widgets/BookCount';
import { SeriesBookCell } from './SeriesBookCell';
import { SeriesHeader } from './SeriesHeader';

interface SeriesRealEvents {
  onBackPress: [];
  onRightPress: [];
  /**
   * Reads the series again, and the books with it as long as no tab is open.
   */
  onReloadPress: [];
  /**
   * Reads only the introduction again, leaving the series and the books as they are.
   */
  onReloadIntro: [];
  onPressItem: [book: BookEntity];
  onPressCheckComment: [book: BookEntity];
  onPressCollect: [book: BookEntity];
  onPressPlayVideo: [];
  onPressDoThumb: [];
  onPressRecommend: [];
  /**
   * The index of the pressed star; the controller turns it into a score.
   */
  onPressStar: [index: number];
  onWebPress: [message: PageMessage];
}

interface SeriesRealState extends TabsState<CodedTab, BookEntity> {
  /**
   * How the load of the series stands. The introduction carries its own status.
   */
  status: Loaded<unknown>['status'];
  bookEntity: BookSeriesEntity;
  /**
   * True puts the number of likes into the header, false leaves it to the floating button. The two
   * are not shown together.
   */
  likeShowInHeader: boolean;
  intro: Loaded<string>;
  /** There the like button would lie over the stars to rate with. */
  areCommentsShown: boolean;
}

/**
 * Wrapped once, outside of rendering. Wrapping it during a render would make a new component type
 * each time, and React would mount the list afresh and lose its scroll position.
 */
const BookPageList = HPageViewHoc(PListView<BookEntity>);

/**
 * Has to equal the height in the styles of SeriesHeader, since the tabs are told this number and
 * do not get it from the header.
 */
const HEADER_HEIGHT = 168;

export class BookSeriesRealView extends TabsPageView<
  { uid: Id; isNotShowComment: boolean },
  SeriesRealEvents,
  SeriesRealState
> {
  /**
   * An empty series lets the header and the title render before anything has arrived.
   * likeShowInHeader starts as true, so no like button appears until it is known whether the
   * reader has liked the series.
   */
  override state: SeriesRealState = {
    shown: NO_TABS,
    status: 'loading',
    bookEntity: new BookSeriesEntity(),
    likeShowInHeader: true,
    intro: { status: 'loading' },
    areCommentsShown: false,
  };

  private readonly scrollY = new Animated.Value(0);
  /**
   * Null whenever the button is not rendered, for instance on the comments, so the calls through
   * it are optional.
   */
  private readonly likeButton = createRef<SuspendingButton>();
  /**
   * One instance for all tabs, so the button follows whichever page is being scrolled.
   */
  private readonly scrolling = hideWhileScrolling((isHidden) =>
    isHidden ? this.likeButton.current?.toShrink() : this.likeButton.current?.toStretchin(),
  );

  override componentWillUnmount(): void {
    // Stopped with the page, so that it does not go on driving a button that is gone.
    this.scrolling.stop();
    super.componentWillUnmount?.();
  }

  /**
   * The line with the number of books appears only for a total above 0. Where comments are hidden
   * the cell gets no onPressComments and leaves that button out. The bar for recommending a book
   * lies under the list and depends on the series' enableRecommend.
   */
  private renderBooks(list: TabListProps<BookEntity>): ReactNode {
    const { enableRecommend } = this.state.bookEntity;
    return (
      <>
        <BookPageList
          {...list}
          {...this.scrolling.handlers}
          style={styles.books}
          ListHeaderComponent={
            list.paged.total > 0 ? <BookCount text={`该系列共有${list.paged.total}本`} /> : undefined
          }
          renderItem={({ item }) => (
            <SeriesBookCell
              book={item}
              onPress={() => this.emit('onPressItem', item)}
              onPressComments={
                this.props.args.isNotShowComment ? undefined : () => this.emit('onPressCheckComment', item)
              }
              onPressWish={() => this.emit('onPressCollect', item)}
            />
          )}
        />
        {enableRecommend && (
          <BottomBar>
            <NButton text="推荐一本" onPress={() => this.emit('onPressRecommend')} />
          </BottomBar>
        )}
      </>
    );
  }

  /**
   * Books and comments are recognised by their codes, and whatever is left is taken for the
   * introduction. A further kind of tab needs a branch of its own before the last return.
   */
  private renderTab(code: string, list: TabListProps<BookEntity>): ReactNode {
    if (code === MODULE_CODE.BOOK_SERIES_DETAIL_SERIES_REAL.code) return this.renderBooks(list);
    if (code === MODULE_CODE.BOOK_SERIES_DETAIL_COMMENT_REAL.code) {
      return (
        <CommentListComponent
          {...this.scrolling.handlers}
          uid={this.props.args.uid}
          type={CommentType.booklist}
          ContainerPageView={PageFlatList}
          contentContainerStyle={styles.comments}
          onPressStar={(index) => this.emit('onPressStar', index)}
        />
      );
    }
    return <PageScrollView {...this.scrolling.handlers}>{this.renderIntro()}</PageScrollView>;
  }

  private renderIntro(): ReactNode {
    const { value: html, status } = this.state.intro;
    if (status === 'loading') return <LoadingCover />;
    if (status === 'failed') {
      return <GroupNetErrorView style={styles.introError} onReloadPress={() => this.emit('onReloadIntro')} />;
    }
    // Reached only after loading and failure are ruled out, so no text here means that the
    // introduction really is empty.
    if (!html) return <Empty />;
    return <IntroPage source={{ html }} initHeight={50} onPressItem={(message) => this.emit('onWebPress', message)} />;
  }

  private renderLikeButton(): ReactNode {
    const { likeShowInHeader, bookEntity, shown, areCommentsShown } = this.state;
    // No button for a reader who had liked the series before, over the comments, or before the
    // tabs are open. After a like given on this page it stays, with the filled heart and the
    // raised count; the controller ignores further presses.
    if (likeShowInHeader || areCommentsShown || shown.tabs.length === 0) return null;
    const { isThumb, thumbCnt } = bookEntity;
    return (
      <SuspendingButton
        ref={this.likeButton}
        location={{ right: 0, top: ViewProps.NAV_HEIGHT + SeriesHeader.TEXTS_END }}
        frozeWidth={37}
        onPress={() => this.emit('onPressDoThumb')}
      >
        <View style={styles.like}>
          <ImageView
            source={G_IMAGE(isThumb ? 'icon_moment_liked.png' : 'icon_moment_unlike.png')}
            style={styles.heart}
          />
          <Text noFit style={ViewProps.TEXT_NOTE}>{`${thumbCnt}人赞过`}</Text>
        </View>
      </SuspendingButton>
    );
  }

  override renderChildren(): ReactNode {
    const { shown, status, bookEntity, likeShowInHeader } = this.state;
    // There is nothing to share before the series has opened its tabs. Until then this is false,
    // and the bar gets neither a picture nor a press handler on the right.
    const share = shown.tabs.length > 0 && <ImageView source={G_IMAGE('share_gray.png')} style={styles.share} />;
    return (
      <View style={styles.page}>
        <PagedTabView
          headerRespond
          averageTab
          {...this.tabs}
          makeHeaderHeight={() => HEADER_HEIGHT}
          renderScrollHeader={() => (
            <SeriesHeader
              series={bookEntity}
              showsLikes={likeShowInHeader}
              onPressVideo={() => this.emit('onPressPlayVideo')}
            />
          )}
          onChangeTab={(from, to) => {
            const { code } = MODULE_CODE.BOOK_SERIES_DETAIL_COMMENT_REAL;
            // Looks up the tab being moved to by its index, because the tabs differ between
            // series: the comments are at index 2 with an introduction and at index 1 without. An
            // index with no tab counts as not the comments.
            this.setState({ areCommentsShown: shown.tabs[to]?.code === code });
            // The controller makes the actual change and, for the introduction, starts its load.
            this.emit('onChangeTab', from, to);
          }}
          renderPage={({ tab, list }) => this.renderTab(tab.code, list)}
        />
        {status === 'failed' && shown.tabs.length === 0 && (
          <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />
        )}
        {status === 'loading' && <LoadingCover />}
        {this.renderLikeButton()}
        <AnimateNav
          bgShowAlway
          titleShowAlway
          scrollY={this.scrollY}
          name={bookEntity.name}
          titleStyle={{ color: ViewProps.COLOR_TITLE }}
          preLeftView={<ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />}
          onLeftPress={() => this.emit('onBackPress')}
          preRightView={share}
          onRightPress={share ? () => this.emit('onRightPress') : undefined}
        />
      </View>
    );
  }
}

/**
 * The padding at the top of the page keeps the header clear of the navigation bar, which is drawn
 * over it. The like button is rounded only on the left, with 19 for a height of 37, as its right
 * side sits at the edge of the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  comments: { paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  introError: { paddingVertical: 60 },
  books: { backgroundColor: ViewProps.COLOR_BG },
  like: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 37,
    paddingLeft: 10,
    paddingRight: 14,
    borderTopLeftRadius: 19,
    borderBottomLeftRadius: 19,
    // The page under it is white, too.
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
    boxShadow: '0 2px 8px #4D638033',
  },
  heart: { width: 18, height: 18 },
  share: { width: 24, height: 24 },
  back: { width: 8, height: 16 },
});
