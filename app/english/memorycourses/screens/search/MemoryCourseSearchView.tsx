import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseCell } from '../../widgets/MemoryCourseCell';

interface MemoryCourseSearchEvents {
  onPressBack: [];
  onSubmitEditing: [text: string];
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [course: MemoryCourseEntity];
}

interface MemoryCourseSearchState {
  text: string;
  paged: PagedRows<MemoryCourseEntity>;
}

export class MemoryCourseSearchView extends BasePageView<object, MemoryCourseSearchEvents, MemoryCourseSearchState> {
  override hasIPhoneXBottom = true;
  override state: MemoryCourseSearchState = { text: '', paged: NOTHING_SEARCHED };

  reloadData(paged: PagedRows<MemoryCourseEntity>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    const { text, paged } = this.state;
    return (
      <View style={styles.page}>
        <SearchInputBar
          autoFocus
          showBottom
          searchText={text}
          placeholder="搜索课程"
          onChangeText={(typed) => this.setState({ text: typed })}
          onSearchPress={() => text && this.emit('onSubmitEditing', text)}
          onPressBack={() => this.emit('onPressBack')}
          onPressCancel={() => this.emit('onPressBack')}
        />
        <PListView<MemoryCourseEntity>
          paged={paged}
          style={styles.list}
          keyboardShouldPersistTaps="handled"
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <MemoryCourseCell showRightArrow data={item} onPressItem={() => this.emit('onPressItem', item)} />
          )}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  list: { backgroundColor: ViewProps.COLOR_BG },
});
