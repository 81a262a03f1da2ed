import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { DiskList } from './DiskList';
import { SearchEntry } from './SearchEntry';

interface PickerEvents<Row> {
  onPressItem: [row: Row, index: number];
  onSearchFile: [];
}

/** Where parents begin to look for something to pick. */
export abstract class PickerView<Row> extends ListPageView<Row, unknown, PickerEvents<Row>> {
  protected abstract readonly searchHint: string;
  protected abstract renderRow(row: Row, onPress: () => void): ReactNode;
  protected readonly emptyText: string | undefined = undefined;

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <SearchEntry text={this.searchHint} onPress={() => this.emit('onSearchFile')} />
        <DiskList
          {...this.list}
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
