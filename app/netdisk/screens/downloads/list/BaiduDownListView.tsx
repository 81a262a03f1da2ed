/*
 * Draws the downloads page: an entry to the search, the rows and, for the files of one folder, a
 * bar to remove the folder or push its files. Presses on these go out as events for the
 * controller, and the rows come in through the paged state. The same view serves both levels, with
 * isFolder deciding between the bar below and the 同步 button in the navigation bar.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { DiskList } from '../../../widgets/DiskList';
import { FolderTitle } from '../../../widgets/FolderTitle';
import { SearchEntry } from '../../../widgets/SearchEntry';
import { DownloadRow } from '../DownloadRow';
import type { Download } from '../downloads';

interface DownListArgs {
  name: string;
  /** The files of one folder are shown. */
  isFolder: boolean;
}

interface DownListEvents {
  onPressItem: [download: Download, index: number];
  onSearchFile: [];
  onPushDevice: [];
  onDeletePress: [];
}

export class BaiduDownListView extends ListPageView<Download, DownListArgs, DownListEvents> {
  /**
   * A folder's page has no right button, since synchronising is offered for the list of folders.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    <FolderTitle name={this.props.args.name} />,
    this.props.args.isFolder ? null : '同步',
  );

  /**
   * A folder can be removed even when no rows are shown, but there must be at least one for the
   * push button to appear.
   */
  private renderBottom(): ReactNode {
    return (
      <BottomBar>
        <NButton isBordered text="远程删除" onPress={() => this.emit('onDeletePress')} />
        {this.state.paged.rows.length > 0 && <NButton text="推送播放" onPress={() => this.emit('onPushDevice')} />}
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    // For the list of folders bottom is false, which means no bar.
    return (
      <Page isFixed style={styles.page} bottom={this.props.args.isFolder && this.renderBottom()}>
        <SearchEntry text="搜索下载文件" onPress={() => this.emit('onSearchFile')} />
        <DiskList
          {...this.list}
          renderEmptyView={() => (
            <Empty picture="baidu_empty.png" text={'还没有下载内容哦！\n文件远程下载到设备本地离线播放'} />
          )}
          renderItem={({ item, index }) => (
            <DownloadRow download={item} onPress={() => this.emit('onPressItem', item, index)} />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
});
