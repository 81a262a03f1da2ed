/*
 * Gives PickerView its texts for the parent's own disk and draws entries as FileRow, of which only
 * folders respond.
 */
import type { ReactNode } from 'react';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import { FileRow } from '../../../widgets/FileRow';
import { PickerView } from '../../../widgets/PickerView';

export class BaiduEdifyView extends PickerView<BaiduFileEntity> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('百度网盘');
  protected readonly searchHint = '搜索网盘文件';
  protected override readonly emptyText = '还没有内容哦';

  /** Only what lies in a folder can be picked. */
  protected renderRow(file: BaiduFileEntity, onPress: () => void): ReactNode {
    // Without a handler the row is disabled: at the root 儿歌 can be pressed, 晚安曲.mp3 can't.
    return <FileRow file={file} onPress={file.isFolder ? onPress : undefined} />;
  }
}
