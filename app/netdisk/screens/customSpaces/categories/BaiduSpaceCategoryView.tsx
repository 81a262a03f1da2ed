import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SpaceCategory } from '@/domain/netDisk/records/customSpace';
import { BasePageView, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { DiskList } from '../../../widgets/DiskList';
import { DiskRow } from '../../../widgets/DiskRow';
import { FolderTitle } from '../../../widgets/FolderTitle';
import { SearchEntry } from '../../../widgets/SearchEntry';

interface CategoriesArgs {
  name: string;
  canDelete: boolean;
}

interface CategoriesEvents {
  handlePressItem: [category: SpaceCategory];
  onSearchFile: [];
  onLoadMore: [];
  onReloadPress: [];
}

interface CategoriesState {
  paged: PagedRows<SpaceCategory>;
}

export class BaiduSpaceCategoryView extends BasePageView<CategoriesArgs, CategoriesEvents, CategoriesState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    <FolderTitle name={this.props.args.name} />,
    this.props.args.canDelete ? '删除' : undefined,
  );
  override hasIPhoneXBottom = true;
  override state: CategoriesState = { paged: NOTHING_LOADED };

  reloadData(state: CategoriesState): void {
    this.setState(state);
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <SearchEntry text="搜索提取码空间" onPress={() => this.emit('onSearchFile')} />
        <DiskList
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => <Empty picture="baidu_empty.png" text="该文件夹内无可播文件" />}
          renderItem={({ item }) => (
            <DiskRow
              name={item.name}
              picture={{ uri: item.coverUrl }}
              onPress={() => this.emit('handlePressItem', item)}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
});
