/*
 * Draws the books of a scanned code in three columns and turns presses into events for the
 * controller. Rows arrive through `refreshBooks` and go into the list state that `renderChildren`
 * reads. The two ways on from here depend on that state: below found books stands a link to ask
 * for another one, while an empty result offers a search by title.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { IsbnResultCells } from '@/widgets/books/scanned/IsbnResultCells';
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { BookEntity } from '../../../records/BookEntity';
import { AskForBookLink } from '../../../widgets/AskForBookLink';

interface IsbnEvents {
  onBookItemPress: [book: BookEntity];
  onInputApplyPress: [];
  toSearchBook: [];
}

export class BookrackIsbnResultView extends ListPageView<BookEntity, object, IsbnEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('扫绘本');

  /**
   * Hands the rows to the inherited `reloadData`; the list props in `this.list` come from the base
   * class as well.
   */
  refreshBooks(paged: PagedRows<BookEntity>): void {
    this.reloadData(paged);
  }

  override renderChildren(): ReactNode {
    // `paged` is needed here for the footer alone: with no rows it is left undefined, so the link
    // to ask for a book doesn't stand beneath the empty view.
    const { paged } = this.state;
    return (
      <Page isFixed>
        <LargeListView
          {...this.list}
          numColumns={3}
          heightForIndexPath={() => IsbnResultCells.CELL_HEIGHT}
          renderIndexPath={({ rowData, row }) => (
            <IsbnResultCells.BookItem
              book={rowData}
              index={row}
              onPress={() => this.emit('onBookItemPress', rowData)}
            />
          )}
          renderFooter={
            paged.rows.length > 0
              ? () => (
                  <AskForBookLink text="没有找到想要的绘本,申请录入" onPress={() => this.emit('onInputApplyPress')} />
                )
              : undefined
          }
          renderEmpty={() => (
            <Empty
              text="哎呀，暂时没有找到你想要的内容"
              action="试一下输入标题搜索"
              onPress={() => this.emit('toSearchBook')}
            />
          )}
        />
      </Page>
    );
  }
}
