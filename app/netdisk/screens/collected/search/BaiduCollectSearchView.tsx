/*
 * Gives the search page for collected items its title, hint and rows. A row gets the item as it
 * was stored and leaves its presentation to CollectedRow.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { CollectedRow } from '../../../widgets/CollectedRow';
import { DiskSearchView } from '../../../widgets/DiskSearchView';

export class BaiduCollectSearchView extends DiskSearchView<string> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('网盘收藏搜索');
  protected readonly hint = '搜索收藏';

  protected renderRow(item: string, onPress: () => void): ReactNode {
    return <CollectedRow item={item} onPress={onPress} />;
  }
}
