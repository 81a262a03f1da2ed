/*
 * Draws the tabs of new books, each a list with the filters and a banner as its header. Books,
 * filters and banners arrive separately and in no fixed order, so each has its own place in the
 * state and the page is drawn with whatever is there. The view remembers which options are marked,
 * while the controller keeps the values that are sent. A tap on an option therefore updates the
 * state here and also sends an event with the filter, the index and the tab's code.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { LineAd } from '@/domain/shared/ApiUtils';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { SizeImage } from '@/widgets/common/SizeImage';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { BookLatestCell } from './BookLatestCell';

/**
 * The controller sends the field and the option's value to the server; the option's name is what
 * gets tracked.
 */
export interface BookFilter {
  name: string;
  field: string;
  options: { name: string; value: string }[];
}

interface LatestEvents {
  onPressItem: [book: BookRecord];
  onPressBanner: [ad: LineAd];
  onPressQueryItem: [filter: BookFilter, index: number, code: string];
}

interface LatestState extends TabsState<CodedTab, BookRecord> {
  filters: BookFilter[];
  /** By the tab's code and the filter's place. */
  chosen: Record<string, number>;
  /**
   * By the tab's code; a tab without an entry has no banner.
   */
  banners: Record<string, LineAd>;
}

export class BookLatestView extends TabsPageView<object, LatestEvents, LatestState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('最新绘本', G_IMAGE('searchIcon.png'));
  override state: LatestState = { shown: NO_TABS, filters: [], chosen: {}, banners: {} };

  showBanner(code: string, ad: LineAd): void {
    // Works from the latest state, because banners of several tabs can arrive close together and
    // none may overwrite another.
    this.setState(({ banners }) => ({ banners: { ...banners, [code]: ad } }));
  }

  private renderHeader(code: string): ReactNode {
    const { filters, chosen, banners } = this.state;
    const ad = banners[code];
    return (
      <>
        {filters.map((filter, place) => {
          // The first filter of the tab BOOK_LATEST_CLICK has the key "BOOK_LATEST_CLICK 0". The
          // code is part of it because all tabs share the filters but not the marks.
          const key = `${code} ${place}`;
          return (
            <ChoiceRow
              key={place}
              choices={filter.options}
              selected={chosen[key] ?? 0}
              onChoose={(_option, index) => {
                // The mark moves at once, before the reloaded books arrive.
                this.setState({ chosen: { ...chosen, [key]: index } });
                this.emit('onPressQueryItem', filter, index, code);
              }}
            />
          );
        })}
        {ad?.coverUrl ? (
          <Button accessibilityLabel="活动" style={styles.banner} onPress={() => this.emit('onPressBanner', ad)}>
            <SizeImage source={{ uri: ad.coverUrl }} limitWidth={G_WIN_WIDTH - 2 * ViewProps.SPACE} />
          </Button>
        ) : null}
      </>
    );
  }

  /**
   * The header is built per tab and given to the list itself, so filters and banner belong to the
   * list's content.
   */
  private renderList(code: string, list: TabListProps<BookRecord>): ReactNode {
    return (
      <PListView
        {...list}
        ListHeaderComponent={<>{this.renderHeader(code)}</>}
        renderItem={({ item }) => <BookLatestCell book={item} onPress={(book) => this.emit('onPressItem', book)} />}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PagedTabView averageTab {...this.tabs} renderPage={({ tab, list }) => this.renderList(tab.code, list)} />
      </Page>
    );
  }
}

/**
 * The margin at the left and right is what the banner's limitWidth takes off the window's width,
 * so the two must change together.
 */
const styles = StyleSheet.create({
  banner: { margin: ViewProps.SPACE, marginBottom: 0, borderRadius: ViewProps.CORNER, overflow: 'hidden' },
});
