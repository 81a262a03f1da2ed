/*
 * Lets a parent search the downloads: the inherited view is the search page, while this class
 * supplies the title, hint, row and an optional button.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { BottomButton } from '@/widgets/common/BottomButton';
import { DiskSearchView } from '../../../widgets/DiskSearchView';
import { DownloadRow } from '../DownloadRow';
import type { Download } from '../downloads';

export class BaiduDownSearchView extends DiskSearchView<Download, { isFolder: boolean }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('下载搜索');
  protected readonly hint = '搜索下载文件';

  protected renderRow(download: Download, onPress: () => void): ReactNode {
    return <DownloadRow download={download} onPress={onPress} />;
  }

  protected override renderBottom(): ReactNode {
    // When isFolder is false the expression is false, which React renders as nothing, so no button
    // appears.
    return this.props.args.isFolder && <BottomButton text="推送播放" onPress={() => this.emit('onPushDevice')} />;
  }
}
