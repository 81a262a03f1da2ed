/*
 * Lists the files of the root folder and turns searching, loading more, reloading and pressing a
 * row into events. It keeps no state of its own.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { FileRow } from '../../../widgets/FileRow';
import type { HomeEmit } from '../homeEvents';
import { ListTab } from './ListTab';

interface FileTabProps {
  fileList: PagedRows<BaiduFileEntity>;
  emit: HomeEmit;
}

/**
 * onLoadMore is needed here, since files arrive page by page.
 */
export const BaiduNetFileTab = ({ fileList, emit }: FileTabProps) => (
  <ListTab
    searchHint="搜索网盘文件"
    paged={fileList}
    onSearch={() => emit('onSearchFile')}
    onLoadMore={() => emit('onLoadFileMore')}
    onPressReload={() => emit('onReloadPress')}
    renderItem={({ item, index }) => <FileRow file={item} onPress={() => emit('handleFilePressItem', item, index)} />}
  />
);
