/*
 * Lays out two tabs, a waterfall of books and a sectioned list of word cards. The tab state goes
 * into PagedTabView through this.tabs, and renderPage picks the list by the tab's code. The view
 * requests no data itself: presses and paging are emitted as events that BookrackHomeController
 * answers.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { BookCardGroupEntity } from '../../../records/BookCardGroupEntity';
import { BookCount } from '../../../widgets/BookCount';
import { BookrackCardList } from './BookrackCardList';

export interface CardSection {
  title: string;
  owned: boolean;
  /**
   * React Native's section lists read the items of a section from a field of this name.
   */
  data: BookCardGroupEntity[];
}

/**
 * Both tabs share one state type, so a row is a book or a section; the tab's code tells which.
 */
type ShelfRow = BookRecord | CardSection;

interface BookrackEvents {
  handleOnLoadMoreBook: [code: string];
  onPressBookItem: [book: BookRecord];
  onPressGrindEars: [];
  cardCellDidClick: [group: BookCardGroupEntity, index: number, section: CardSection];
}

export class BookrackHomeView extends TabsPageView<object, BookrackEvents, TabsState<CodedTab, ShelfRow>> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('我的书架'), style: { borderBottomWidth: 0 } };

  /**
   * The header hangs on the total: at 0 there is neither the count nor the button inside it, at 12
   * it reads 共拥有12本.
   */
  private renderBooks({ paged, onLoadMore, onPressReload }: TabListProps<ShelfRow>): ReactNode {
    return (
      <BookWaterfall
        paged={paged}
        renderHeader={() =>
          paged.total > 0 ? (
            <BookCount text={`共拥有${paged.total}本`}>
              <NButton isSmall text="绘本磨耳朵" style={{ width: 100 }} onPress={() => this.emit('onPressGrindEars')} />
            </BookCount>
          ) : null
        }
        onPress={(book) => this.emit('onPressBookItem', book)}
        onLoadMore={onLoadMore}
        onPressReload={onPressReload}
      />
    );
  }

  /**
   * Any tab other than the bookshelf is drawn as the card list. The cast narrows the shared row
   * type and holds because the controller's load returns sections for the card tab.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PagedTabView
          averageTab
          {...this.tabs}
          onLoadMore={(code) => this.emit('handleOnLoadMoreBook', code)}
          renderPage={({ tab, list }) =>
            tab.code === MODULE_CODE.BOOKSHELF_BOOK.code ? (
              this.renderBooks(list)
            ) : (
              <BookrackCardList
                {...list}
                paged={list.paged as PagedRows<CardSection>}
                onPress={(...pressed) => this.emit('cardCellDidClick', ...pressed)}
              />
            )
          }
        />
      </Page>
    );
  }
}
