/*
 * Shows a search field above the books that can be recommended. The typed text and the loaded rows
 * are the state: typing changes the text alone, so earlier results stay until the controller calls
 * `reloadBookList`. Searching, paging and presses leave as events, and the empty view offers to
 * ask for a missing book.
 */
import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { BookFullCell } from '@/widgets/books/BookFullCell';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';

export interface RecommendedBook extends BookRecord {
  /**
   * Left out means yes; the cell and the controller both compare with `false`.
   */
  canRecommend?: boolean;
}

interface RecommendEvents {
  onSearchPress: [text: string];
  onLoadMore: [];
  onReloadPress: [];
  onPressBook: [book: RecommendedBook];
  onInputApplyPress: [];
}

export class BookRecommendView extends BasePageView<
  object,
  RecommendEvents,
  { text: string; paged: PagedRows<RecommendedBook> }
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('我来推荐'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * The list starts from the value for "not searched yet", which is cast because it is shared
   * between searches for different kinds of rows.
   */
  override state = { text: '', paged: NOTHING_SEARCHED as PagedRows<RecommendedBook> };

  reloadBookList(paged: PagedRows<RecommendedBook>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    // The text is trimmed on its way out and not in the field: " 小熊 " is searched as 小熊 while the
    // spaces stay visible. Spaces alone go out as an empty text, which the controller answers with
    // a dialog.
    const { text, paged } = this.state;
    return (
      <Page isFixed>
        <SearchInputBar
          showBackButton={false}
          maxLength={50}
          contentStyle={{ marginLeft: ViewProps.SPACE }}
          placeholder="请搜索你要推荐的绘本进行推荐!"
          searchText={text}
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => this.emit('onSearchPress', text.trim())}
        />
        <PListView
          paged={paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => (
            <Empty text="没有找到你要的内容哦" action="申请绘本录入" onPress={() => this.emit('onInputApplyPress')} />
          )}
          renderItem={({ item }) => (
            <Card>
              <BookFullCell
                data={{ ...item, title: item.name ?? item.title }}
                canRecommend={item.canRecommend !== false}
                onPress={() => this.emit('onPressBook', item)}
              />
            </Card>
          )}
        />
      </Page>
    );
  }
}
