/*
 * Lays out books in a wrapping grid that doesn't scroll by itself, with covers sized from the
 * width of the container. Books arrive as `initialData` or through `reloadData` on a ref, and both
 * end up in `state.books`, where the later one wins. `isSet` decides what an empty grid draws:
 * nothing at all, or a picture with a text.
 */
import { PureComponent, type ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import { Image } from '../basic/Image';
import { BookItem } from './BookItem';
import type { BookRecord } from './BookRecord';

interface BookWrapViewProps<Book extends BookRecord> {
  initialData?: Book[];
  onPress?: (book: Book) => void;
  containerWidth?: number;
  columnCount?: number;
  marginH?: number;
  marginV?: number;
  /** A cover's height in widths. */
  hwPercentage?: number;
  emptyText?: string;
  emptyTextStyle?: StyleProp<TextStyle>;
  emptyStyle?: StyleProp<ViewStyle>;
  onViewLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
}

interface BookWrapViewState<Book> {
  initialData?: Book[];
  books: Book[];
  /** Before books were set there is nothing to show, not even that there are none. */
  isSet: boolean;
}

const TITLE_HEIGHT = 32;

/** A fixed grid of books. Screens give it the books once as `initialData`, or whenever they change by `reloadData`. */
export class BookWrapView<Book extends BookRecord = BookRecord> extends PureComponent<
  BookWrapViewProps<Book>,
  BookWrapViewState<Book>
> {
  static override contextType = HWContext;

  override state: BookWrapViewState<Book> = { books: [], isSet: false };

  static getDerivedStateFromProps<Book extends BookRecord>(
    { initialData }: BookWrapViewProps<Book>,
    state: BookWrapViewState<Book>,
  ): BookWrapViewState<Book> | null {
    // Arrays are compared by identity. A new render with the same array therefore keeps what
    // `reloadData` set, while a new array replaces it, even one with equal content. Leaving the
    // prop out keeps the books too.
    if (!initialData || initialData === state.initialData) return null;
    // An empty `initialData` doesn't count as set, since a screen may pass it while it still
    // waits; once `isSet` is true it stays true.
    return { initialData, books: initialData, isSet: state.isSet || initialData.length > 0 };
  }

  /**
   * An empty array counts as an answer here and brings up the empty view.
   */
  reloadData(books: Book[]): void {
    this.setState({ books, isSet: true });
  }

  private renderEmpty(): ReactNode {
    const { emptyText, emptyStyle, emptyTextStyle } = this.props;
    return (
      <View style={[styles.empty, emptyStyle]}>
        <Image source={G_IMAGE('book_report_empty.png') as number} contentFit="contain" style={styles.emptyPicture} />
        <Text style={[styles.emptyText, emptyTextStyle]}>{emptyText || '没有数据'}</Text>
      </View>
    );
  }

  override render(): ReactNode {
    const {
      containerWidth = G_WIN_WIDTH,
      columnCount = 3,
      marginH = 15,
      marginV = 20,
      hwPercentage = 1.3,
    } = this.props;
    const { books, isSet } = this.state;
    if (books.length === 0) return isSet ? this.renderEmpty() : null;

    // There is one margin more than there are columns, for the right edge. With a width of 375 and
    // the defaults this is (375 - 60) / 3 = 105, the cover is 136.5 high and its box 168.5.
    // Rounding down keeps a full row from growing wider than the container, which would wrap its
    // last book.
    const coverWidth = Math.floor((containerWidth - marginH * (columnCount + 1)) / columnCount);
    const coverHeight = coverWidth * hwPercentage;
    const boxStyle = {
      width: coverWidth,
      height: coverHeight + TITLE_HEIGHT,
      marginLeft: marginH,
      marginTop: marginV,
    };
    // The index serves as key for books whose `uid` is missing or 0.
    return (
      <View style={[styles.grid, { width: containerWidth }, this.props.style]} onLayout={this.props.onViewLayout}>
        {books.map((book, index) => (
          <View key={book.uid || index} style={boxStyle}>
            <BookItem
              data={book}
              imageWidth={coverWidth - BookItem.shadowMargin}
              imageHeight={coverHeight}
              onPress={this.props.onPress}
            />
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 15, backgroundColor: ViewProps.BG_COLOR_2 },
  empty: { alignItems: 'center', paddingTop: 60, paddingBottom: 120 },
  emptyPicture: { width: G_PD_WIDTH(279), height: G_PD_WIDTH(132) },
  emptyText: { marginTop: 28, fontSize: 13, color: '#4D4D4D' },
});
