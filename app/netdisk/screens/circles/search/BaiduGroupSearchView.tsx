/*
 * Supplies the title, hint and row of the search page for circles. A row shows avatar and name,
 * and passes its press to the callback that comes with the item.
 */
import type { ReactNode } from 'react';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import { ViewProps } from '@/framework';
import { DiskRow } from '../../../widgets/DiskRow';
import { DiskSearchView } from '../../../widgets/DiskSearchView';

export class BaiduGroupSearchView extends DiskSearchView<BaiduGroupEntity> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('搜索网盘群');
  protected readonly hint = '搜索网盘群';

  protected renderRow({ name, avatar_url: uri }: BaiduGroupEntity, onPress: () => void): ReactNode {
    return <DiskRow name={name} picture={{ uri }} onPress={onPress} />;
  }
}
