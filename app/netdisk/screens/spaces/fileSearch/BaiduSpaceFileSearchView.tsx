/*
 * Gives DiskSearchView its texts and draws results as FileRow, where files and folders can both be
 * pressed.
 */
import type { ReactNode } from 'react';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import { DiskSearchView } from '../../../widgets/DiskSearchView';
import { FileRow } from '../../../widgets/FileRow';

export class BaiduSpaceFileSearchView extends DiskSearchView<BaiduFileEntity, { title?: string }> {
  /**
   * With || an empty title falls back as well, not just a missing one.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title || '提取码空间搜索');
  /**
   * For a title of 儿歌 this reads 搜索儿歌.
   */
  protected readonly hint = `搜索${this.props.args.title || '提取码空间'}`;
  protected override readonly emptyText = '没有搜索到任何内容';

  protected renderRow(file: BaiduFileEntity, onPress: () => void): ReactNode {
    return <FileRow file={file} onPress={onPress} />;
  }
}
