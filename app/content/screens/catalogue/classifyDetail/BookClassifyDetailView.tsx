/*
 * Draws the tabs of a category, each with a row of sort orders above its books. The controller
 * supplies the tabs and their rows; this view itself remembers only which order is marked in each
 * tab. A tap on an order marks it at once and sends an event, upon which the controller reloads
 * that tab.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { BookClassifyEntity } from '../../../records/BookClassifyEntity';

export interface BookOrder {
  code: string;
  name: string;
}

/**
 * The first entry is the default twice over, for the mark in this view and for the controller's
 * request, so moving the entries changes both together.
 */
export const ORDERS: BookOrder[] = [
  { code: 'orderNum', name: '综合排序' },
  { code: 'play', name: '播放最多' },
  { code: 'updated', name: '最近更新' },
];

interface ClassifyDetailEvents {
  handleOnLoadMore: [code: string];
  onPressBook: [book: BookClassifyEntity];
  onPressQuery: [order: BookOrder, code: string];
}

interface ClassifyDetailState extends TabsState<CodedTab, BookClassifyEntity> {
  /**
   * The index into ORDERS by tab code; a missing code means index 0.
   */
  chosen: Record<string, number>;
}

export class BookClassifyDetailView extends TabsPageView<{ title: string }, ClassifyDetailEvents, ClassifyDetailState> {
  /**
   * The title is read once, when the view is created.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: ClassifyDetailState = { shown: NO_TABS, chosen: {} };

  override renderChildren(): ReactNode {
    const { chosen } = this.state;
    return (
      <Page isFixed>
        <PagedTabView
          pullModel
          {...this.tabs}
          emptyText="还没有绘本呢"
          onLoadMore={(code) => this.emit('handleOnLoadMore', code)}
          renderPage={({ tab: { code }, list }) => (
            <>
              <ChoiceRow
                choices={ORDERS}
                selected={chosen[code] ?? 0}
                onChoose={(order, index) => {
                  // The other tabs keep their marks: choosing 最近更新 in book7601 adds book7601: 2 to
                  // what is already there.
                  this.setState({ chosen: { ...chosen, [code]: index } });
                  // The code goes along because the controller has to know which tab to reload.
                  this.emit('onPressQuery', order, code);
                }}
              />
              <BookWaterfall
                paged={list.paged}
                onPress={(book) => this.emit('onPressBook', book)}
                onLoadMore={list.onLoadMore}
                onPressReload={list.onPressReload}
              />
            </>
          )}
        />
      </Page>
    );
  }
}
