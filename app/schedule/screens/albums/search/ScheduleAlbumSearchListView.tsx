import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { BasePageView, ViewProps } from '@/framework';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';

interface AlbumSearchEvents {
  onSubmitEditing: [keyword: string];
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [album: Album];
  onPressBack: [];
}

export class ScheduleAlbumSearchListView extends BasePageView<
  object,
  AlbumSearchEvents,
  { text: string; paged: PagedRows<Album> }
> {
  override hasIPhoneXBottom = true;
  override state = { text: '', paged: NOTHING_SEARCHED as PagedRows<Album> };

  reloadData(paged: PagedRows<Album>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    const { text, paged } = this.state;
    const close = (): void => this.emit('onPressBack');
    return (
      <View style={styles.page}>
        <SearchInputBar
          autoFocus
          showBottom
          showBackButton
          placeholder="搜索课程"
          searchText={text}
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => this.emit('onSubmitEditing', text.trim())}
          onPressBack={close}
          onPressCancel={close}
        />
        <PListView
          paged={paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <AlbumItem album={item} showBottom={false} onPress={(album) => this.emit('onPressItem', album)} />
          )}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_STATUSBAR_STYLE, backgroundColor: ViewProps.BG_COLOR_2 },
});
