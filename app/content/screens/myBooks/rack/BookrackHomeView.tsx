import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { MODULE_CODE } from '@/framework/tracking/ModuleCode';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { type CodedTab, NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { BookCardGroupEntity } from '../../../records/BookCardGroupEntity';
import { BookCount } from '../../../widgets/BookCount';
import { BookrackCardList } from './BookrackCardList';

export interface CardSection {
  title: string;
  owned: boolean;
  data: BookCardGroupEntity[];
}

type ShelfRow = BookRecord | CardSection;

interface BookrackEvents {
  onChangeTab: [from: number, to: number];
  handleOnLoadMoreBook: [code: string];
  onPressReload: [code: string];
  onPressBookItem: [book: BookRecord];
  onPressGrindEars: [];
  cardCellDidClick: [group: BookCardGroupEntity, index: number, section: CardSection];
}

export class BookrackHomeView extends BasePageView<object, BookrackEvents, { shown: ShownTabs<CodedTab, ShelfRow> }> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('我的书架'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state = { shown: NO_TABS as ShownTabs<CodedTab, ShelfRow> };

  reloadData(shown: ShownTabs<CodedTab, ShelfRow>): void {
    this.setState({ shown });
  }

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

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PagedTabView
          averageTab
          shown={this.state.shown}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(code) => this.emit('handleOnLoadMoreBook', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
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
