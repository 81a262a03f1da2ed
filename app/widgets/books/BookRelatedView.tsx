/*
 * Keeps the related books in its own state, which a page fills by calling `reloadData` through a
 * ref. Each call first draws the section, or removes it when there are no books, and then passes
 * the books on to the inner `ListView`. The list therefore gets its rows through its own
 * `reloadData` and not through props.
 */
import { createRef, PureComponent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupHeader } from '../common/GroupHeader';
import { ListView } from '../lists/ListView';
import { BookItem } from './BookItem';
import type { BookRecord } from './BookRecord';

export interface RelatedBooks<Book extends BookRecord = BookRecord> {
  title?: string;
  books?: Book[];
}

interface BookRelatedViewProps<Book extends BookRecord> {
  onPress?: (book: Book) => void;
}

/**
 * `BookImage` adds the page edge to the width it gets, so it is taken off here and the whole item
 * comes out at `G_PD_WIDTH(90)`.
 */
const COVER_WIDTH = G_PD_WIDTH(90) - BookItem.shadowMargin;
const COVER_HEIGHT = G_PD_WIDTH(120);
/**
 * Room for the title under each cover. The list has a fixed height, so a larger title in
 * `BookItem` needs a larger value here.
 */
const TITLE_HEIGHT = 40;

/** A titled row of books beside the one that a page shows. It takes no room until it has some. */
export class BookRelatedView<Book extends BookRecord = BookRecord> extends PureComponent<
  BookRelatedViewProps<Book>,
  { record?: RelatedBooks<Book> }
> {
  override state: { record?: RelatedBooks<Book> } = {};

  private readonly list = createRef<ListView<Book>>();

  /**
   * Replaces what was shown before. Without books the section is gone after the drawing, the ref
   * is null and the inner call is skipped.
   */
  reloadData(record?: RelatedBooks<Book>): void {
    // The list exists only once there are books, so it gets them after the drawing.
    this.setState({ record }, () => this.list.current?.reloadData(record?.books ?? []));
  }

  /**
   * An arrow function in a field keeps `this` and stays the same function between drawings. The
   * first book gets no margin, as the list's padding already sets it off.
   */
  private readonly renderBook = (book: Book, index: number): ReactNode => (
    <BookItem
      data={book}
      imageWidth={COVER_WIDTH}
      imageHeight={COVER_HEIGHT}
      style={index > 0 && styles.nextBook}
      onPress={this.props.onPress}
    />
  );

  override render(): ReactNode {
    const { title, books = [] } = this.state.record ?? {};
    if (books.length === 0) return null;
    return (
      <View style={styles.section}>
        <GroupHeader title={title} style={styles.header} textStyle={styles.title} />
        <View style={styles.list}>
          <ListView
            ref={this.list}
            horizontal
            moduleCode="recommend"
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.books}
            renderItem={this.renderBook}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  section: { marginTop: 30 },
  header: { paddingHorizontal: 15, backgroundColor: 'transparent' },
  title: { fontWeight: '600' },
  list: { height: COVER_HEIGHT + TITLE_HEIGHT },
  books: { paddingHorizontal: 15 },
  nextBook: { marginLeft: 15 },
});
