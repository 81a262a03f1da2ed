/*
 * Shows the kinds of cards as tabs with a long list in each, and above the list a row of filters
 * if the family owns the box. The view keeps which filter is marked, while the controller keeps
 * the one it loads with; onPressQuery carries a new choice from here to there. The page's status
 * belongs to the loading of the tabs, not to that of the cards.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { BookCardCell } from '@/widgets/books/BookCardCell';
import type { LiteracyCardRecord } from '@/widgets/books/BookRecord';
import { LargeListView } from '@/widgets/lists/LargeListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';

export interface ReadFilter {
  code: number;
  name: string;
}

/**
 * The view remembers a position in this list and the controller sends the code. A tab without a
 * choice falls back to 0 in both places, so 全部 has to stay first with code 0.
 */
const READ_FILTERS: ReadFilter[] = [
  { code: 0, name: '全部' },
  { code: 1, name: '已读' },
  { code: 2, name: '未读' },
];

/**
 * Used twice: for a box without tabs and for a tab without cards.
 */
const NO_CARDS = '还没有字卡呢';

interface CardClassifyEvents {
  handleOnLoadCardMore: [code: string];
  onPressQuery: [filter: ReadFilter, code: string];
  onReloadPress: [];
}

interface CardClassifyState extends TabsState<CodedTab, LiteracyCardRecord> {
  /**
   * How far the loading of the tabs has come; the page shows its reload button through it.
   */
  status: Loaded<unknown>['status'];
  /** The chosen filter of each tab. */
  chosen: Record<string, number>;
}

export class BookCardClassifyView extends TabsPageView<
  { title: string; owned: boolean },
  CardClassifyEvents,
  CardClassifyState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: CardClassifyState = { shown: NO_TABS, status: 'loading', chosen: {} };

  private renderFilters(code: string): ReactNode {
    const { chosen } = this.state;
    const selected = chosen[code] ?? 0;
    return (
      <ChoiceRow
        choices={READ_FILTERS}
        selected={selected}
        onChoose={(filter, index) => {
          // A tap on the marked filter does nothing, which spares the tab a reload.
          if (index === selected) return;
          // Copies the other tabs' choices. With 已读 chosen in bookCard12, its entry becomes 1 and
          // the rest keep theirs.
          this.setState({ chosen: { ...chosen, [code]: index } });
          this.emit('onPressQuery', filter, code);
        }}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PagedTabView
          pullModel
          {...this.tabs}
          emptyText={NO_CARDS}
          onLoadMore={(code) => this.emit('handleOnLoadCardMore', code)}
          renderPage={({ tab: { code }, list }) => (
            <>
              {this.props.args.owned && this.renderFilters(code)}
              <LargeListView
                {...list}
                emptyText={NO_CARDS}
                heightForIndexPath={() => G_PD_HEIGHT(144)}
                renderIndexPath={({ rowData }) => <BookCardCell data={rowData} />}
              />
            </>
          )}
        />
      </Page>
    );
  }
}
