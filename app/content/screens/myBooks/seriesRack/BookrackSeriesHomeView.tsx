/*
 * Shows the shelf's tabs under a bar of its own, which holds the title and perhaps a search
 * button, or the search field once that button was pressed. The typed text lives in this view's
 * state and reaches the controller through onSearch, when it is submitted or when the field has
 * been emptied. The rows come back through the shown state, and renderPage chooses the list for
 * the tab's code. Presses leave as events that carry the pressed record.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { CoveredEnd } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { SeriesCell, type SeriesRecord } from '../../../widgets/SeriesCell';

interface SeriesHomeEvents {
  onBackOff: [];
  /**
   * The text is optional: an event without it tells the controller to drop the search.
   */
  onSearch: [text?: string];
  onPressBookItem: [book: BookRecord];
  onPressCollectionItem: [set: SeriesRecord];
  onPressSeries: [series: SeriesRecord];
}

interface SeriesHomeState extends TabsState<CodedTab, BookRecord> {
  /** The search field stays once it is there. */
  showSearch: boolean;
  /**
   * The text exactly as typed; spaces at its ends are cut only when it is sent.
   */
  text: string;
}

export class BookrackSeriesHomeView extends TabsPageView<{ canSearch: boolean }, SeriesHomeEvents, SeriesHomeState> {
  /**
   * NO_TABS stands in until the controller delivers the first tabs, so the view can already be
   * drawn.
   */
  override state: SeriesHomeState = { shown: NO_TABS, showSearch: false, text: '' };

  /**
   * Emptying the field ends the search without a press on the search key. Going from "a" to
   * nothing emits onSearch, while going from "a" to "ab" only updates the state. As an arrow
   * function it keeps its this when handed to the input bar.
   */
  private readonly changeText = (text: string): void => {
    // Read before setState, since the test below needs the text from before this change.
    const wasFilled = this.state.text !== '';
    this.setState({ text });
    if (wasFilled && text === '') this.emit('onSearch');
  };

  /**
   * A submitted text is trimmed, so " bear " is sent as "bear" and a text of blanks alone is not
   * sent at all. Nothing sets showSearch back to false, so the back button leaves the page in both
   * forms of the bar instead of closing the field.
   */
  private renderBar(): ReactNode {
    const { showSearch, text } = this.state;
    const goBack = (): void => this.emit('onBackOff');
    if (showSearch) {
      return (
        <SearchInputBar
          autoFocus
          showBackButton
          placeholder="搜索系列绘本"
          searchText={text}
          onChangeText={this.changeText}
          onSearchPress={() => text.trim() && this.emit('onSearch', text.trim())}
          onPressBack={goBack}
        />
      );
    }
    return (
      <View style={styles.bar}>
        <Button accessibilityLabel="返回" style={styles.side} onPress={goBack}>
          <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />
        </Button>
        <Text style={styles.title}>我的书架</Text>
        <View style={styles.side}>
          {this.props.args.canSearch && (
            <Button accessibilityLabel="搜索" style={styles.side} onPress={() => this.setState({ showSearch: true })}>
              <ImageView source={G_IMAGE('searchIcon.png')} style={styles.search} />
            </Button>
          )}
        </View>
      </View>
    );
  }

  /**
   * Books get a waterfall and sets get wide cards in one column; any code that matches neither
   * falls through to the series grid.
   */
  private renderPage(code: string, list: TabListProps<BookRecord>): ReactNode {
    if (code === MODULE_CODE.BOOKSHELF_ADD_BOOK.code) {
      return (
        <BookWaterfall
          paged={list.paged}
          onPress={(book) => this.emit('onPressBookItem', book)}
          onLoadMore={list.onLoadMore}
          onPressReload={list.onPressReload}
        />
      );
    }
    // The tabs type every row as a BookRecord, while sets and series are emitted as SeriesRecord.
    // The casts here and in the grid below only change the type; the record itself is passed on as
    // it came.
    if (code === MODULE_CODE.BOOKSHELF_SYSTEM_BOOK.code) {
      return (
        <PListView
          {...list}
          renderEmptyView={() => <Empty text="没有找到内容哦！" />}
          renderItem={({ item }) => (
            <Button
              accessibilityLabel={item.name}
              style={styles.set}
              onPress={() => this.emit('onPressCollectionItem', item as SeriesRecord)}
            >
              <ImageView
                needPlaceholder
                resizeMode="cover"
                source={G_URI_IMAGE(item.coverUrl)}
                style={styles.setCover}
              />
              <Text numberOfLines={1} style={styles.setName}>
                {item.name}
              </Text>
            </Button>
          )}
        />
      );
    }
    return (
      <PListView
        {...list}
        numColumns={2}
        renderItem={({ item }) => (
          <SeriesCell series={item as SeriesRecord} onPress={(series) => this.emit('onPressSeries', series)} />
        )}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        {this.renderBar()}
        <CoveredEnd value={G_IOS_IPHONEX_MARGIN_BOTTOM}>
          <PagedTabView averageTab {...this.tabs} renderPage={({ tab, list }) => this.renderPage(tab.code, list)} />
        </CoveredEnd>
      </View>
    );
  }
}

/**
 * page pads by the height of the status bar because the bar is drawn by this view. side has the
 * same width of 50 at both ends of the bar, so the title stays centred with or without a search
 * button. set hides its overflow, which makes the cover follow the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  bar: { height: G_NAVBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { width: 50, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  back: { width: 8, height: 16 },
  search: { width: 20, height: 20 },
  title: { flex: 1, textAlign: 'center', fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  set: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_BG,
  },
  setCover: { height: G_PD_WIDTH(138) },
  setName: { ...ViewProps.TEXT_TITLE, lineHeight: 45, paddingHorizontal: 12, fontWeight: 'bold' },
});
