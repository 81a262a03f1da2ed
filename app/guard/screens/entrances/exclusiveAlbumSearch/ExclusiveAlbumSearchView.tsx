import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import { RowSelection } from '@/widgets/flows/RowSelection';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import { CheckableAlbumItem } from '../CheckableAlbumItem';

interface SearchEvents {
  onSubmitEditing: [keyword: string];
  onExclusiveAdd: [uids: string[]];
  onPressBack: [];
  onReloadPress: [];
}

interface SearchState {
  text: string;
  paged: PagedRows<Album>;
  /** Outlives further searches. */
  selected: RowSelection<string>;
}

export class ExclusiveAlbumSearchView extends BasePageView<object, SearchEvents, SearchState> {
  override hasIPhoneXBottom = true;
  override state: SearchState = { text: '', paged: NOTHING_SEARCHED, selected: new RowSelection<string>() };

  reloadData(paged: PagedRows<Album>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    const { text, paged, selected } = this.state;
    const close = (): void => this.emit('onPressBack');
    return (
      <View style={styles.page}>
        <SearchInputBar
          autoFocus
          showBottom
          placeholder="搜索专辑/搜藏"
          searchText={text}
          onChangeText={(newText) => this.setState({ text: newText })}
          onSearchPress={() => this.emit('onSubmitEditing', text.trim())}
          onPressBack={close}
          onPressCancel={close}
        />
        <PListView
          hideBottomView
          paged={paged}
          onPressReload={() => this.emit('onReloadPress')}
          renderEmptyView={() => <Empty text="没有找到专辑" />}
          renderItem={({ item }) => (
            <CheckableAlbumItem
              album={item}
              showBottom={false}
              isSelect={selected.has(String(item.uid))}
              onPress={({ uid }) => this.setState({ selected: selected.toggle(String(uid)) })}
            />
          )}
        />
        {paged.rows.length > 0 && (
          <BottomBar>
            <NButton text="添加" onPress={() => this.emit('onExclusiveAdd', selected.ids)} />
          </BottomBar>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_STATUSBAR_STYLE, backgroundColor: ViewProps.BG_COLOR_2 },
});
