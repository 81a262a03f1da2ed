/*
 * Draws the search bar and, below it, the results: one page for each tab once there are tabs, and
 * the overview alone until then. Data comes in through state, where the overview stands apart from
 * the lists of the tabs, and presses go out as events through emit. The view itself changes
 * nothing but the typed text. Each tab's page gets its list from PagedTabView, except the one for
 * all kinds, which reads the overview from state.
 */
import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { CoveredEnd } from '@/widgets/basic/Page';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { CollapsibleTabView } from '@/widgets/tabs/CollapsibleTabView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { TabFrame } from '@/widgets/tabs/tabFrames';
import { type SearchEntity, SearchStyle } from '../../../records/SearchEntity';
import { SearchAllResultPage } from './SearchAllResultPage';
import { SearchBookResultPage } from './SearchBookResultPage';
import { SearchTypeResultPage } from './SearchTypeResultPage';
import type { SearchOverview } from './searchSections';

interface SearchResultEvents {
  onSearchPress: [text: string];
  onChangeText: [text: string];
  onPressItem: [result: SearchEntity];
  onPressItemMore: [index: number, code: string];
  onPressCheckAll: [code: string];
  onPressInputBook: [];
  tabOnLayout: [frames: readonly TabFrame[]];
  onBackPress: [];
}

interface SearchResultState extends TabsState<CodedTab, SearchEntity> {
  text: string;
  overview: Loaded<SearchOverview>;
}

export class SearchResultView extends TabsPageView<{ searchText: string }, SearchResultEvents, SearchResultState> {
  /**
   * The first render has the searched text in the bar, no tabs and a loading overview, so
   * renderResults takes the branch without tabs.
   */
  override state: SearchResultState = {
    text: this.props.args.searchText,
    shown: NO_TABS,
    overview: { status: 'loading' },
  };

  private readonly tabView = createRef<CollapsibleTabView<CodedTab>>();

  /**
   * Does nothing while no tabs are drawn, because the ref is empty then. The wish for a page isn't
   * kept for later.
   */
  goToPage(index: number): void {
    this.tabView.current?.goToPage(index);
  }

  private readonly openResult = (result: SearchEntity): void => this.emit('onPressItem', result);

  private readonly showMore = (index: number, code: string): void => this.emit('onPressItemMore', index, code);

  private renderOverview(): ReactNode {
    return (
      <SearchAllResultPage
        overview={this.state.overview}
        onPressItem={this.openResult}
        onPressItemMore={this.showMore}
        onPressCheckAll={(type) => this.emit('onPressCheckAll', type)}
        onPressInputBook={() => this.emit('onPressInputBook')}
        onPressReload={() => this.emit('onPressReload', SearchStyle.STYLE_ALL)}
      />
    );
  }

  /**
   * The code of the tab chooses the page. The list goes unused for the overview, whose results are
   * in state.overview.
   */
  private renderPage(code: string, list: TabListProps<SearchEntity>): ReactNode {
    if (code === SearchStyle.STYLE_ALL) return this.renderOverview();
    // onPressItem comes after the spread, so it wins over a property of that name in the list.
    const pageProps = { ...list, onPressItem: this.openResult };
    if (code === SearchStyle.STYLE_BOOK) return <SearchBookResultPage {...pageProps} />;
    // Takes every code but the two above, so a kind without a page of its own still gets a plain
    // list.
    return <SearchTypeResultPage {...pageProps} onPressItemMore={this.showMore} />;
  }

  private renderResults(): ReactNode {
    const { shown } = this.state;
    // The first answer brings the tabs; there may be none when nothing was found.
    if (shown.tabs.length === 0) return this.renderOverview();
    return (
      <PagedTabView
        ref={this.tabView}
        {...this.tabs}
        tabOnLayout={(frames) => this.emit('tabOnLayout', frames)}
        renderPage={({ tab, list }) => this.renderPage(tab.code, list)}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { text } = this.state;
    return (
      <View style={{ flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 }}>
        <SearchInputBar
          showBackButton
          searchText={text}
          onChangeText={(typed) => {
            // The bar shows the text from state, so a typed letter would be lost without this.
            // State may change only after the event is out, which is why the event carries the
            // text itself.
            this.setState({ text: typed });
            this.emit('onChangeText', typed);
          }}
          onSearchPress={() => this.emit('onSearchPress', this.state.text)}
          onPressBack={() => this.emit('onBackPress')}
        />
        <View style={{ flex: 1 }}>
          <CoveredEnd value={G_IOS_IPHONEX_MARGIN_BOTTOM}>{this.renderResults()}</CoveredEnd>
        </View>
      </View>
    );
  }
}
