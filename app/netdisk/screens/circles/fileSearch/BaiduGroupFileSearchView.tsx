/*
 * Gives the common search page its title, hint and empty text for the files of a circle, and draws
 * each hit as a file row that passes its press on.
 */
import type { ReactNode } from 'react';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import { DiskSearchView } from '../../../widgets/DiskSearchView';
import { FileRow } from '../../../widgets/FileRow';

export class BaiduGroupFileSearchView extends DiskSearchView<BaiduFileEntity> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('群文件搜索');
  protected readonly hint = '搜索群文件';
  protected override readonly emptyText = '没有搜索到任何内容';

  protected renderRow(file: BaiduFileEntity, onPress: () => void): ReactNode {
    return <FileRow file={file} onPress={onPress} />;
  }
}
