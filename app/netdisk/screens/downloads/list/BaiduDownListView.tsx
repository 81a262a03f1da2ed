import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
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
  onReloadPress: [];
}

interface DownListState {
  paged: PagedRows<Download>;
}

export class BaiduDownListView extends BasePageView<DownListArgs, DownListEvents, DownListState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    <FolderTitle name={this.props.args.name} />,
    this.props.args.isFolder ? null : '同步',
  );
  override hasIPhoneXBottom = true;
  override state: DownListState = { paged: NOTHING_LOADED };

  reloadData(state: DownListState): void {
    this.setState(state);
  }

  private renderBottom(): ReactNode {
    return (
      <BottomBar>
        <NButton isBordered text="远程删除" onPress={() => this.emit('onDeletePress')} />
        {this.state.paged.rows.length > 0 && <NButton text="推送播放" onPress={() => this.emit('onPushDevice')} />}
      </BottomBar>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page} bottom={this.props.args.isFolder && this.renderBottom()}>
        <SearchEntry text="搜索下载文件" onPress={() => this.emit('onSearchFile')} />
        <DiskList
          paged={this.state.paged}
          onPressReload={() => this.emit('onReloadPress')}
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
