/*
 * Shows the collected links as a list with search, a sorting action and a view for when there are
 * none. It holds no state: rows come in as a prop, and each press goes out through emit.
 */
import { Empty } from '@/widgets/basic/Empty';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { CollectedRow } from '../../../widgets/CollectedRow';
import type { HomeEmit } from '../homeEvents';
import { ListAction, ListTab } from './ListTab';

interface CollectTabProps {
  /** As the server writes them. */
  collectList: PagedRows<string>;
  emit: HomeEmit;
}

/**
 * No onLoadMore is passed, because the controller loads this list whole.
 */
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
      <CollectedRow item={item} onPress={() => emit('onPressCollectItem', item, index)} />
    )}
  />
);
