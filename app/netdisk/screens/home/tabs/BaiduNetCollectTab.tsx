import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { Empty } from '@/widgets/basic/Empty';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { DiskRow } from '../../../widgets/DiskRow';
import type { HomeEmit } from '../homeEvents';
import { ListAction, ListTab } from './ListTab';

interface CollectTabProps {
  /** As the server writes them. */
  collectList: PagedRows<string>;
  emit: HomeEmit;
}

export const BaiduNetCollectTab = ({ collectList, emit }: CollectTabProps) => (
  <ListTab
    searchHint="搜索我的收藏"
    title="收藏的外链"
    actions={<ListAction picture="baidu_sort.png" text="管理" onPress={() => emit('onPressCollectSort')} />}
    paged={collectList}
    onSearch={() => emit('onSearchCollect')}
    onPressReload={() => emit('onReloadPress')}
    renderEmptyView={() => <Empty picture="baidu_empty.png" text="还没有收藏内容哦" />}
    renderItem={({ item, index }) => (
      <DiskRow
        name={new CollectedItem(item).title}
        picture="guard_file.png"
        onPress={() => emit('onPressCollectItem', item, index)}
      />
    )}
  />
);
