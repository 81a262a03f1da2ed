/*
 * Switches between two contents below one search field: a panel with a search prompt, the history
 * and a link to ask for a book, or the books that were found. The switch is `found` in the state.
 * Starting a search sets it to an empty list, typing removes it, and answers from the controller
 * are taken only while it is there. So results never stand under a text that was changed after the
 * search.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { KeywordChips } from '@/widgets/flows/KeywordChips';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import { AskForBookLink } from '../../../widgets/AskForBookLink';

interface BookSearchEvents {
  onBackPress: [];
  onSearchPress: [text: string];
  onHistoryItemPress: [text: string];
  onClearHistoryPress: [];
  onLoadMore: [];
  onReloadPress: [];
  onBookItemPress: [book: BookRecord];
  onInputApplyPress: [];
}

interface BookSearchState {
  history: string[];
  searchText: string;
  /** Nothing while the user hasn't searched for the text that stands there. */
  found?: PagedRows<BookRecord>;
}

export class BookSearchView extends BasePageView<object, BookSearchEvents, BookSearchState> {
  override hasIPhoneXBottom = true;
  /**
   * `found` is missing here, so the page opens with the panel.
   */
  override state: BookSearchState = { history: [], searchText: '' };

  reloadHistory(history: string[]): void {
    this.setState({ history });
  }

  /**
   * Example: 小熊 is searched, then the text becomes 小熊出发, which clears `found`. When the books for
   * 小熊 arrive, `shown` is undefined, the updater returns null, and React leaves the state alone.
   * The updater form matters, since it sees typing that is still waiting to be applied.
   */
  refreshBooks(found: PagedRows<BookRecord>): void {
    // An answer that comes after the text has been changed is for the old one.
    this.setState(({ found: shown }) => (shown ? { found } : null));
  }

  /**
   * `found` has to be set before the event goes out, or `refreshBooks` would drop the answer. Text
   * made of spaces is trimmed to nothing: the panel stays, but the event is still sent, so that
   * the controller can tell the user that the keyword is empty.
   */
  private readonly search = (): void => {
    const searchText = this.state.searchText.trim();
    if (searchText) this.setState({ found: NOTHING_LOADED });
    this.emit('onSearchPress', searchText);
  };

  /**
   * For a pressed history keyword. It also puts the keyword into the field, so that the text and
   * the results below belong together.
   */
  private readonly searchAgain = (searchText: string): void => {
    this.setState({ searchText, found: NOTHING_LOADED });
    this.emit('onHistoryItemPress', searchText);
  };

  private renderPanel(): ReactNode {
    const { history, searchText } = this.state;
    // Looks at the text as typed, so a single space already counts as text and moves the content
    // from the centre to the top.
    const isBare = history.length === 0 && searchText === '';
    // With `handled`, a tap on the prompt or a keyword works while the keyboard is open; by
    // default the first tap would just close the keyboard.
    return (
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={isBare && styles.centred}>
        {searchText !== '' && (
          <Button accessibilityLabel={`搜一搜${searchText}`} style={styles.prompt} onPress={this.search}>
            <ImageView source={G_IMAGE('searchIcon.png')} style={styles.promptIcon} />
            <Text style={ViewProps.TEXT_BODY}>搜一搜</Text>
            <Text numberOfLines={1} style={styles.promptText}>
              {searchText}
            </Text>
          </Button>
        )}
        {history.length > 0 && (
          <>
            <SectionTitle title="搜索历史" action="清空" onPress={() => this.emit('onClearHistoryPress')} />
            <View style={styles.chips}>
              <KeywordChips keywords={history} onPress={this.searchAgain} />
            </View>
          </>
        )}
        <View style={styles.apply}>
          <AskForBookLink text="申请绘本录入" onPress={() => this.emit('onInputApplyPress')} />
          <Text style={styles.note}>{'申请想要支持的绘本\n小编收到申请后会提前安排上架'}</Text>
        </View>
      </ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    // `NOTHING_LOADED` is an object and thus true, so the list takes the panel's place as soon as
    // a search starts. The footer waits until there are rows and no more pages: someone who can
    // still scroll on isn't asked yet whether the book is missing, and for an empty list it is
    // left out.
    const { searchText, found } = this.state;
    return (
      <Page isFixed style={styles.page}>
        <SearchInputBar
          showBottom
          showBackButton={false}
          maxLength={20}
          contentStyle={styles.searchField}
          placeholder="查找支持阅读的绘本"
          searchText={searchText}
          onChangeText={(typed) => this.setState({ searchText: typed, found: undefined })}
          onSearchPress={this.search}
          onPressCancel={() => this.emit('onBackPress')}
        />
        {found ? (
          <BookWaterfall
            paged={found}
            onPress={(book) => this.emit('onBookItemPress', book)}
            onLoadMore={() => this.emit('onLoadMore')}
            onPressReload={() => this.emit('onReloadPress')}
            renderFooter={
              found.hasMore || found.rows.length === 0
                ? undefined
                : () => (
                    <AskForBookLink text="没有找到想要的绘本,申请录入" onPress={() => this.emit('onInputApplyPress')} />
                  )
            }
          />
        ) : (
          this.renderPanel()
        )}
      </Page>
    );
  }
}

/**
 * `centred` needs `flexGrow`: it stretches the content to the height of the scroll view, and
 * without that there would be no room to centre in. In the prompt, `flex: 1` gives the keyword the
 * width that is left over, so a long one is cut to its single line instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_STATUSBAR_STYLE, backgroundColor: ViewProps.BG_COLOR_2 },
  searchField: { marginLeft: ViewProps.SPACE },
  centred: { flexGrow: 1, justifyContent: 'center' },
  prompt: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: ViewProps.SPACE },
  promptIcon: { width: 16, height: 16 },
  promptText: { ...ViewProps.TEXT_BODY, flex: 1, color: ViewProps.COLOR_MAIN },
  chips: { paddingHorizontal: ViewProps.SPACE, paddingTop: 8 },
  apply: { alignItems: 'center', paddingVertical: 30 },
  note: { ...ViewProps.TEXT_NOTE, textAlign: 'center' },
});
