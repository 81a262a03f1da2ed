/*
 * Gives PickerView its title and hint for saved spaces and draws each as a DiskRow with the
 * picture from pictureOf. It sets no emptyText, so the base class decides that.
 */
import type { ReactNode } from 'react';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { ViewProps } from '@/framework';
import { DiskRow } from '../../../widgets/DiskRow';
import { pictureOf } from '../../../widgets/FileRow';
import { PickerView } from '../../../widgets/PickerView';

export class BaiduSpaceEdifyView extends PickerView<SavedSpace> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('提取码空间');
  protected readonly searchHint = '搜索提取码文件';

  protected renderRow(space: SavedSpace, onPress: () => void): ReactNode {
    return <DiskRow name={space.name} picture={pictureOf(space)} onPress={onPress} />;
  }
}
