/*
 * Supplies the gallery with samples of the two search bars and of a whole search page.
 * `SearchPage` joins the pieces: a search puts the keyword into the field, adds it to the history
 * and starts the lookup. History and results come back through callbacks that set the state, and
 * `render` shows one or the other depending on whether the field still holds the searched keyword.
 */
import { Component, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BaseController, DApplication, Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { KeywordChips } from '../flows/KeywordChips';
import { KeywordSearch, NOTHING_SEARCHED } from '../flows/KeywordSearch';
import { SearchHistory } from '../flows/SearchHistory';
import type { WidgetSample } from '../gallery';
import type { Page, PagedRows } from '../lists/PagedList';
import { PListView } from '../lists/PListView';
import { SearchBar } from './SearchBar';
import { SearchInputBar } from './SearchInputBar';

/**
 * Returns a handler, so the text is fixed when the handler is made. `SearchField` makes a new one
 * on each render and so shows the current text.
 */
const toast = (text: string) => () => DApplication.showToast(text);

/**
 * `isBare` leaves out the back and cancel buttons, and gives the capsule a left margin in place of
 * the back button.
 */
function SearchField({ initialText = '', isBare = false }: { initialText?: string; isBare?: boolean }) {
  const [text, setText] = useState(initialText);
  return (
    <SearchInputBar
      searchText={text}
      placeholder="请搜索你要推荐的绘本进行推荐!"
      showBackButton={!isBare}
      showBottom
      contentStyle={isBare && styles.bare}
      onChangeText={setText}
      onSearchPress={toast(`搜索：${text}`)}
      onPressBack={toast('返回')}
      onPressCancel={isBare ? undefined : toast('取消')}
    />
  );
}

const BOOKS = ['好饿的毛毛虫', '猜猜我有多爱你', '晚安，月亮', '月亮的味道', '月亮，生日快乐', '爷爷一定有办法'];

/** A server for the sample; the keyword "断网" fails. */
async function findBooks(keyword: string): Promise<Page<string>> {
  // The delay of 400 ms leaves time to see the page while it loads.
  await new Promise((resolve) => setTimeout(resolve, 400));
  // What is thrown is a plain object with a `msg`, not an `Error`.
  if (keyword === '断网') throw { msg: '网络超时，请检查网络环境' };
  // "月亮" finds three of the titles. `isOver` says that no further page follows, as all matches
  // come at once.
  return { rows: BOOKS.filter((title) => title.includes(keyword)), isOver: true };
}

interface SearchPageState {
  text: string;
  history: string[];
  paged: PagedRows<string>;
}

/** Stands for the controller and the page view of a search page. */
class SearchPage extends Component<{ controller: BaseController }, SearchPageState> {
  override state: SearchPageState = { text: '', history: [], paged: NOTHING_SEARCHED };

  private readonly history = new SearchHistory((history) => this.setState({ history }));
  /**
   * Field initialisers run after the base constructor has set `props`, so the controller can be
   * read here. A constructor added to this class would have to pass the props on to `super`.
   */
  private readonly books = new KeywordSearch<string>(this.props.controller, {
    load: findBooks,
    show: (paged) => this.setState({ paged }),
  });

  /**
   * The history's callback sets state, so loading waits until the component is mounted. Nothing
   * waits for the result here.
   */
  override componentDidMount(): void {
    void this.history.load();
  }

  /**
   * An arrow function, because the chips get it as a bare callback and it needs `this`. The text
   * is set here too, since a pressed chip brings a keyword that the field doesn't hold yet.
   */
  private readonly search = (text: string): void => {
    this.setState({ text });
    this.history.add(text);
    this.books.search(text);
  };

  override render(): ReactNode {
    const { text, history, paged } = this.state;
    // After a search for "月亮", typing "月亮的" hides the results and brings the history back;
    // deleting the last letter shows them again without a new search. The first check keeps an
    // empty field from counting as searched. `keyword` is not part of the state, so a change to it
    // alone draws nothing.
    const isSearched = text !== '' && text === this.books.keyword;
    return (
      <View style={styles.page}>
        <SearchInputBar
          searchText={text}
          placeholder="月亮"
          showBottom
          onChangeText={(changed) => this.setState({ text: changed })}
          onSearchPress={() => this.search(text)}
          onPressBack={() => this.props.controller.dissmissViewController()}
        />
        {!isSearched && history.length > 0 && (
          <View style={styles.history}>
            <View style={styles.historyTitle}>
              <Text style={styles.title}>搜索历史</Text>
              <Button onPress={this.history.clear}>
                <Text style={styles.clear}>清空</Text>
              </Button>
            </View>
            <KeywordChips keywords={history} onPress={this.search} />
          </View>
        )}
        {isSearched && (
          <PListView
            paged={paged}
            renderItem={({ item }) => <Text style={styles.book}>{item}</Text>}
            onLoadMore={this.books.loadMore}
            onRefresh={this.books.searchAgain}
          />
        )}
      </View>
    );
  }
}

export const gallery: WidgetSample[] = [
  { title: '搜索页', isPage: true, render: (controller) => <SearchPage controller={controller} /> },
  {
    title: '绘本搜索入口',
    // The bar around it is a row with a height of 44, because `SearchBar` grows along its parent
    // and would otherwise have no width or height to fill.
    render: () => (
      <View style={styles.bar}>
        <SearchBar onSearchPress={toast('打开搜索')} />
      </View>
    ),
  },
  {
    title: '绘本搜索入口，可清除',
    render: () => (
      <View style={styles.bar}>
        <SearchBar value="猜猜我有多爱你" onSearchPress={toast('打开搜索')} onDeletePress={toast('清除')} />
      </View>
    ),
  },
  { title: '搜索输入栏', render: () => <SearchField /> },
  {
    title: '搜索输入栏，长文字',
    render: () => <SearchField initialText="好饿的毛毛虫和一百层的房子，还有猜猜我有多爱你" />,
  },
  { title: '没有返回和取消', render: () => <SearchField isBare initialText="晚安，月亮" /> },
];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  history: { padding: 16 },
  historyTitle: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  title: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  clear: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  book: { paddingHorizontal: 16, paddingVertical: 14, fontSize: 15, color: ViewProps.COLOR_TITLE },
  bare: { marginLeft: 15 },
  bar: { flexDirection: 'row', height: 44, paddingRight: 16, backgroundColor: '#fff' },
});
