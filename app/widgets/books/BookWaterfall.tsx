/*
 * Shows books in a three-column `LargeListView`, with a mode for ticking them. The books come in
 * through the `paged` prop, or through a ref on which a screen calls `reloadData` and its sibling
 * methods, which hand books and states on to the inner list. Ticks are kept here as keys in
 * `state.ticked`: a tap reaches `handleSelect`, which changes the set and then tells the screen,
 * and `renderBook` reads the set whenever a book is drawn.
 */
import { createRef, PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HWContext } from '@/framework';
import { LargeListView } from '../lists/LargeListView';
import { LoadingCover } from '../lists/LoadingView';
import type { PagedRows } from '../lists/PagedList';
import { BookItem } from './BookItem';
import type { BookRecord } from './BookRecord';

interface BookWaterfallProps<Book extends BookRecord> {
  /** What a `PagedList` has, in place of the methods that show books and states. */
  paged?: PagedRows<Book>;
  onPress?: (book: Book) => void;
  /** Taps tick and untick books. */
  isEdit?: boolean;
  onSelectItem?: (book: Book, isSelected: boolean) => void;
  onLoadMore?: () => void;
  onPressReload?: () => void;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  renderEmpty?: () => ReactNode;
  emptyText?: string;
  scrollEnabled?: boolean;
  useCachedImage?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface BookWaterfallState {
  isLoading: boolean;
  isEdit: boolean;
  /** Books that scroll out of sight are drawn anew when they come back, and must still be ticked then. */
  ticked: Set<unknown>;
}

const COLUMNS = 3;
/** Below a cover: its title, and the space to the next row. */
const BELOW_COVER = 56;

/**
 * A book without a `uid` is its own key, so its tick holds just as long as the same object is
 * passed in again.
 */
const keyOf = (book: BookRecord): unknown => book.uid ?? book;

/** An endless list of books in three columns. */
export class BookWaterfall<Book extends BookRecord = BookRecord> extends PureComponent<
  BookWaterfallProps<Book>,
  BookWaterfallState
> {
  static override contextType = HWContext;

  override state: BookWaterfallState = { isLoading: false, isEdit: false, ticked: new Set() };

  static getDerivedStateFromProps<Book extends BookRecord>(
    { isEdit = false, paged }: BookWaterfallProps<Book>,
    { isEdit: wasEdit, ticked }: BookWaterfallState,
  ): Partial<BookWaterfallState> | null {
    // The mode is copied into the state so that a switch can be noticed here. Entering and leaving
    // both start with an empty set.
    if (isEdit !== wasEdit) return { isEdit, ticked: new Set() };
    if (!paged || ticked.size === 0) return null;
    // Ticks of books that have left the rows are dropped: with 1 and 2 ticked and rows 2 and 3,
    // only 2 remains. Without `paged` the rows aren't known here, so `reloadData` leaves the ticks
    // as they are.
    return { ticked: new Set(paged.rows.map(keyOf).filter((key) => ticked.has(key))) };
  }

  private readonly list = createRef<LargeListView<Book>>();

  /**
   * The cover stays until `reloadData` or `showError`; `showNoMore` and `hasMoreData` don't take
   * it away.
   */
  showLoading(): void {
    this.setState({ isLoading: true });
  }

  reloadData(books: Book[]): void {
    this.list.current?.reloadData(books);
    this.setState({ isLoading: false });
  }

  showNoMore(): void {
    this.list.current?.showNoMore();
  }

  hasMoreData(hasMore: boolean): void {
    this.list.current?.hasMoreData(hasMore);
  }

  showError(): void {
    this.list.current?.showError();
    this.setState({ isLoading: false });
  }

  private get coverSize() {
    // If the window were 375 wide and `G_PD_WIDTH` gave back its argument, this would be (375 - 60
    // - 10) / 3, so 101 wide and 135 high, and a row 191 high.
    const width = Math.floor((G_WIN_WIDTH - COLUMNS * G_PD_WIDTH(20) - G_PD_WIDTH(10)) / COLUMNS);
    return { width, height: Math.floor(width * 1.34) };
  }

  private readonly getRowHeight = (): number => this.coverSize.height + BELOW_COVER;

  private readonly handleSelect = (book: Book, isSelected: boolean): void => {
    // The set is changed in place, so a tap doesn't render the list again. It must be read from
    // the state at the time of the tap, because `getDerivedStateFromProps` may have put a new set
    // there.
    const { ticked } = this.state;
    if (isSelected) ticked.add(keyOf(book));
    else ticked.delete(keyOf(book));
    this.props.onSelectItem?.(book, isSelected);
  };

  private readonly renderBook = ({ rowData: book }: { rowData: Book }): ReactNode => {
    const { width, height } = this.coverSize;
    return (
      <BookItem
        key={book.uid}
        data={book}
        imageWidth={width - BookItem.shadowMargin}
        imageHeight={height}
        isEdit={this.state.isEdit}
        isSelected={this.state.ticked.has(keyOf(book))}
        useCachedImage={this.props.useCachedImage}
        style={styles.book}
        onPress={this.props.onPress}
        onSelectItem={this.handleSelect}
      />
    );
  };

  override render(): ReactNode {
    const { emptyText = '还没有绘本呢', scrollEnabled = true, style } = this.props;
    return (
      <View style={[styles.container, style]}>
        <LargeListView
          ref={this.list}
          paged={this.props.paged}
          numColumns={COLUMNS}
          heightForIndexPath={this.getRowHeight}
          renderIndexPath={this.renderBook}
          renderHeader={this.props.renderHeader}
          renderFooter={this.props.renderFooter}
          renderEmpty={this.props.renderEmpty}
          emptyText={emptyText}
          scrollEnabled={scrollEnabled}
          onLoadMore={this.props.onLoadMore}
          onPressReload={this.props.onPressReload}
        />
        {this.state.isLoading && <LoadingCover />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  book: { marginTop: 12, marginLeft: G_PD_WIDTH(12) },
});
