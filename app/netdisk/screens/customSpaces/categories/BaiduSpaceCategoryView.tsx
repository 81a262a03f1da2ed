/*
 * Draws a space's top categories as a list below a search entry. It decides nothing about
 * navigation: presses leave as events for the controller, and the list's rows and loading state
 * arrive ready in this.list from the base class.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SpaceCategory } from '@/domain/netDisk/records/customSpace';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { DiskList } from '../../../widgets/DiskList';
import { DiskRow } from '../../../widgets/DiskRow';
import { FolderTitle } from '../../../widgets/FolderTitle';
import { SearchEntry } from '../../../widgets/SearchEntry';

interface CategoriesArgs {
  name: string;
  canDelete: boolean;
}

/**
 * The controller also listens for onLoadMore and onReloadPress; those come with ListPageView.
 */
interface CategoriesEvents {
  handlePressItem: [category: SpaceCategory];
  onSearchFile: [];
}

export class BaiduSpaceCategoryView extends ListPageView<SpaceCategory, CategoriesArgs, CategoriesEvents> {
  /**
   * Evaluated once, when the view is constructed, so name and canDelete must be final by then.
   * Without canDelete the right side is undefined and there is no 删除 to press.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    <FolderTitle name={this.props.args.name} />,
    this.props.args.canDelete ? '删除' : undefined,
  );

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <SearchEntry text="搜索提取码空间" onPress={() => this.emit('onSearchFile')} />
        <DiskList
          {...this.list}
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
