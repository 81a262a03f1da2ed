/*
 * Shows the saved spaces as a list with search, adding and deleting, by filling in ListTab. Rows
 * come in through shareList, and presses go out through emit, those on a row together with its
 * item and index. The component itself loads and changes nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { DiskRow } from '../../../widgets/DiskRow';
import type { HomeEmit } from '../homeEvents';
import { ListAction, ListTab } from './ListTab';

interface SpaceTabProps {
  /** A code can be typed on the device itself. */
  isH1: boolean;
  /**
   * Rows with their paging state, passed to ListTab as they are. ListTab hides title and actions
   * while there are no rows, which is why the empty view offers the same events again as buttons.
   */
  shareList: PagedRows<SavedSpace>;
  emit: HomeEmit;
}

/**
 * The isH1 check stands twice, for the action over the list and for the button of the empty view;
 * both must agree. A row gets its delete button only once item.isExpired holds, and that button
 * emits onDeleteSpace, whereas the row itself emits onSpaceItem.
 */
export const BaiduNetSpaceTab = ({ isH1, shareList, emit }: SpaceTabProps) => (
  <ListTab
    searchHint="搜索我的提取码空间"
    title="我的提取码空间"
    actions={
      <>
        {isH1 && (
          <ListAction isFaint picture="baidu_code.png" text="提取码" onPress={() => emit('onGenerateCodeSpace')} />
        )}
        <ListAction
          picture="edify_voice_manager_add.png"
          text="生成提取码空间"
          onPress={() => emit('onGenerateShareSpace')}
        />
      </>
    }
    paged={shareList}
    onSearch={() => emit('onSearchShare')}
    onPressReload={() => emit('onReloadPress')}
    renderEmptyView={() => (
      <Empty text="提取码空间还没有内容哦！" picture="baidu_empty.png">
        <View style={styles.buttons}>
          <NButton text="粘贴网盘分享链接" onPress={() => emit('onGenerateShareSpace')} />
          {isH1 && <NButton text="输入提取码" onPress={() => emit('onGenerateCodeSpace')} />}
        </View>
      </Empty>
    )}
    renderItem={({ item, index }) => (
      <DiskRow
        name={item.name}
        picture={{ uri: item.coverUrl }}
        note={item.validity}
        right={
          item.isExpired && (
            <Button accessibilityLabel={`删除${item.name}`} onPress={() => emit('onDeleteSpace', item, index)}>
              <ImageView source={G_IMAGE('ui_delete_big.png')} style={styles.delete} />
            </Button>
          )
        }
        onPress={() => emit('onSpaceItem', item, index)}
      />
    )}
  />
);

const styles = StyleSheet.create({
  buttons: { gap: 12, width: 200, marginTop: 24 },
  delete: { width: 22, height: 22 },
});
