/*
 * Shows a search bar above the list of found courses. The typed text lives in the state of this
 * view and reaches the controller only when the search is submitted; the results come back as
 * paged, which the base class turns into the properties of the list.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseCell } from '../../widgets/MemoryCourseCell';

interface MemoryCourseSearchEvents {
  onPressBack: [];
  /**
   * Carries the text as typed, blanks included; the controller removes them.
   */
  onSubmitEditing: [text: string];
  onPressItem: [course: MemoryCourseEntity];
}

/**
 * Adds the typed text to the list's state, so a new result and a keystroke change different
 * fields.
 */
interface MemoryCourseSearchState extends ListState<MemoryCourseEntity> {
  text: string;
}

export class MemoryCourseSearchView extends ListPageView<
  MemoryCourseEntity,
  object,
  MemoryCourseSearchEvents,
  MemoryCourseSearchState
> {
  /**
   * Before the first search the list starts from NOTHING_SEARCHED.
   */
  override state: MemoryCourseSearchState = { text: '', paged: NOTHING_SEARCHED };

  /**
   * An empty text submits nothing. Back and cancel send the same event. With "handled", a tap on a
   * course counts at once while the keyboard is open, instead of only closing it.
   */
  override renderChildren(): ReactNode {
    const { text } = this.state;
    return (
      <Page isFixed style={styles.page}>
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
          {...this.list}
          style={styles.list}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <MemoryCourseCell showRightArrow data={item} onPressItem={() => this.emit('onPressItem', item)} />
          )}
        />
      </Page>
    );
  }
}

/**
 * The page starts at the top of the screen, so the padding keeps the search bar below the status
 * bar.
 */
const styles = StyleSheet.create({
  page: { marginTop: 0, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  list: { backgroundColor: ViewProps.COLOR_BG },
});
