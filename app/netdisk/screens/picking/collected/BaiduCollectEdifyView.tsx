/*
 * Gives PickerView its title, hint and empty text for the collected items, and draws each string
 * as a CollectedRow whose press handler comes from the base class.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { CollectedRow } from '../../../widgets/CollectedRow';
import { PickerView } from '../../../widgets/PickerView';

export class BaiduCollectEdifyView extends PickerView<string> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('百度网盘收藏');
  protected readonly searchHint = '搜索网盘收藏';
  protected override readonly emptyText = '还没有收藏内容哦';

  protected renderRow(item: string, onPress: () => void): ReactNode {
    return <CollectedRow item={item} onPress={onPress} />;
  }
}
