import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { DiskList } from './DiskList';
import { SearchEntry } from './SearchEntry';

interface PickerEvents<Row> {
  onPressItem: [row: Row, index: number];
  onSearchFile: [];
  onReloadPress: [];
}

interface PickerState<Row> {
  paged: PagedRows<Row>;
}

/** Where parents begin to look for something to pick. */
export abstract class PickerView<Row> extends BasePageView<unknown, PickerEvents<Row>, PickerState<Row>> {
  override hasIPhoneXBottom = true;
  override state: PickerState<Row> = { paged: NOTHING_LOADED };

  protected abstract readonly searchHint: string;
  protected abstract renderRow(row: Row, onPress: () => void): ReactNode;
  protected readonly emptyText: string | undefined = undefined;

  reloadData(state: PickerState<Row>): void {
    this.setState(state);
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <SearchEntry text={this.searchHint} onPress={() => this.emit('onSearchFile')} />
        <DiskList
          paged={this.state.paged}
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
});
