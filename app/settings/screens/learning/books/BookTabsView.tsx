/*
 * Draws tabs with a grid of book covers under each and turns presses, scrolling and reloading into
 * events for the controller. The controller sets the state: `status` decides what the surrounding
 * page shows, `shown` carries the tabs and their books. Subclasses can put something above the
 * books of a tab or have the end of the list told.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Page } from '@/widgets/basic/Page';
import { BookImage } from '@/widgets/books/BookImage';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';

/**
 * The least a book needs to be drawn here; subclasses may use richer records, which come back
 * whole in onPressCell.
 */
export interface CoveredBook {
  readonly name: string;
  readonly coverUrl: string;
  readonly mask: MaskEntry[];
}

/**
 * OnLoadMore names a tab by its code, while onChangeChildTab hands over the tab itself.
 */
interface BookTabsEvents<Tab, Book> {
  OnLoadMore: [code: string];
  onReloadPress: [];
  onPressCell: [book: Book];
  /** Something in the page of a tab was chosen. */
  onChangeChildTab: [tab: Tab, index: number];
}

interface BookTabsState<Tab extends CodedTab, Book> extends TabsState<Tab, Book> {
  status: LoadedStatus;
}

const COLUMNS = 3;
/**
 * A window 375 wide gives (375 - 75) / 3 = 100 for a cover, and with the factor 1.34 below a
 * height of 134.
 */
const COVER_WIDTH = (G_WIN_WIDTH - 75) / COLUMNS;
/**
 * Three columns and the padding on both sides fill the window exactly, so the cells need no gaps
 * of their own. Changing the list's horizontal padding means changing this too.
 */
const COLUMN_WIDTH = (G_WIN_WIDTH - 2 * ViewProps.SPACE) / COLUMNS;

/** Covers in three columns, under tabs. */
export abstract class BookTabsView<Tab extends CodedTab, Book extends CoveredBook> extends TabsPageView<
  { title?: string },
  BookTabsEvents<Tab, Book>,
  BookTabsState<Tab, Book>
> {
  /**
   * Starts as loading with no tabs, so there is something valid to draw before the controller's
   * first update.
   */
  override state: BookTabsState<Tab, Book> = { status: 'loading', shown: NO_TABS };

  /** Under the last book stands that there are no more. */
  protected readonly tellsEnd: boolean = false;

  /** Stands above the books of a tab. */
  protected renderAbove(_tab: Tab): ReactNode {
    return null;
  }

  /**
   * The cover is what can be pressed, not the name under it. The name also serves as the cover's
   * label for screen readers.
   */
  private renderBook(book: Book): ReactNode {
    return (
      <View style={styles.cell}>
        <BookImage
          img={G_URI_IMAGE(book.coverUrl)}
          mask={book.mask}
          imageWidth={COVER_WIDTH}
          imageHeight={COVER_WIDTH * 1.34}
          accessibilityLabel={book.name}
          onPress={() => this.emit('onPressCell', book)}
        />
        <Text numberOfLines={3} style={styles.name}>
          {book.name}
        </Text>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    // Two kinds of reload meet here: this one asks for the tabs again, while the books of a tab
    // are loaded through the events of PagedTabView.
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PagedTabView
          {...this.tabs}
          pullModel
          activeTextStyle={styles.activeTab}
          inactiveTextStyle={styles.tab}
          onLoadMore={(code) => this.emit('OnLoadMore', code)}
          renderPage={({ tab, list }) => (
            <View style={styles.page}>
              {this.renderAbove(tab)}
              <PListView
                {...list}
                numColumns={COLUMNS}
                hideBottomView={!this.tellsEnd}
                contentContainerStyle={styles.books}
                renderItem={({ item }) => this.renderBook(item)}
              />
            </View>
          )}
        />
      </Page>
    );
  }
}

/**
 * The cells take the full column width and centre a narrower cover. A name may be a little wider
 * than its cover: (375 - 50) / 3 is about 108 beside 100.
 */
const styles = StyleSheet.create({
  tab: { fontSize: 15, color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  page: { flex: 1 },
  books: { paddingHorizontal: ViewProps.SPACE, paddingBottom: ViewProps.SPACE },
  cell: { width: COLUMN_WIDTH, alignItems: 'center', marginTop: ViewProps.SPACE },
  name: {
    ...ViewProps.TEXT_BODY,
    maxWidth: (G_WIN_WIDTH - 50) / COLUMNS,
    marginTop: ViewProps.SPACE_SMALL,
    textAlign: 'center',
  },
});
