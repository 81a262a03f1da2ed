/*
 * The search page for the user's own disk: files and folders alike are drawn as a FileRow, and
 * title and hint stay the same whatever folder is searched.
 */
import type { ReactNode } from 'react';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import { DiskSearchView } from '../../../widgets/DiskSearchView';
import { FileRow } from '../../../widgets/FileRow';

export class BaiduFileDetailSearchView extends DiskSearchView<BaiduFileEntity> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('百度网盘');
  protected readonly hint = '搜索网盘文件';
  protected override readonly emptyText = '还没有内容哦';

  protected renderRow(file: BaiduFileEntity, onPress: () => void): ReactNode {
    return <FileRow file={file} onPress={onPress} />;
  }
}
