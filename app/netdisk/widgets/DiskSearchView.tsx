import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import { DiskList } from './DiskList';

interface SearchEvents<Row> {
  onSearch: [keyword: string];
  onPressItem: [row: Row, index: number];
  /** From a button under the results. */
  onPushDevice: [];
  /** From a button in a row. */
  onDeleteSpace: [space: Row];
  /** From tabs over the results. */
  changeTab: [type: string];
  onCancle: [];
  onLoadMore: [];
  onReloadPress: [];
}

interface SearchState<Row> {
  text: string;
  paged: PagedRows<Row>;
}

/**
 * A search page of this area. It searches when the keyboard's key is pressed.
 *
 *     export class BaiduGroupSearchView extends DiskSearchView<BaiduGroupEntity> {
 *       override navBarOptions = ViewProps.NAVBAR_STYLE('搜索网盘群');
 *       protected override readonly hint = '搜索网盘群';
 *       protected override renderRow(circle, onPress) { return <DiskRow name={circle.name} ... onPress={onPress} />; }
 *     }
 */
export abstract class DiskSearchView<Row, Args = unknown> extends StatePageView<
  Args,
  SearchEvents<Row>,
  SearchState<Row>
> {
  override hasIPhoneXBottom = true;
  override state: SearchState<Row> = { text: '', paged: NOTHING_SEARCHED };

  protected abstract readonly hint: string;
  protected readonly emptyText: string = '没有搜索到相关内容哦';
  protected abstract renderRow(row: Row, onPress: () => void): ReactNode;

  /** Between field and results, as tabs. */
  protected renderTop(): ReactNode {
    return null;
  }

  /** Under the results. */
  protected renderBottom(): ReactNode {
    return null;
  }

  override renderChildren(): ReactNode {
    const { text, paged } = this.state;
    return (
      <Page isFixed style={styles.page} bottom={paged.rows.length > 0 && this.renderBottom()}>
        <SearchInputBar
          autoFocus
          showBackButton={false}
          placeholder={this.hint}
          searchText={text}
          contentStyle={styles.field}
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => this.emit('onSearch', text)}
          onPressCancel={() => this.emit('onCancle')}
        />
        {this.renderTop()}
        <DiskList
          paged={paged}
          keyboardShouldPersistTaps="handled"
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => <Empty picture="baidu_empty.png" text={this.emptyText} />}
          renderItem={({ item, index }) => this.renderRow(item, () => this.emit('onPressItem', item, index))}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  field: { marginLeft: ViewProps.SPACE },
});
