/*
 * Draws the search bar above the rows of the base view and reports presses as events. The typed
 * text lives in the state: each change is stored, drawn again in the bar, and sent along when
 * search is pressed. The controller decides what a press does, and calls inputFocus to bring up
 * the keyboard.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import { SearchInputBar, type SearchInputBarHandle } from '@/widgets/search/SearchInputBar';
import { BaseSettingView } from '../../../page/BaseSettingView';

/**
 * Each tuple is the argument list of its event: a search carries the text, going back carries
 * nothing.
 */
interface SearchEvents {
  onSearchPress: [text: string];
  onBackPress: [];
}

/** A search bar in place of the navigation bar. */
export class SettingSearchView extends BaseSettingView<{ searchText?: string }, SearchEvents> {
  private readonly searchBar = createRef<SearchInputBarHandle>();

  inputFocus(): void {
    // Before the bar is mounted the ref is null, and the call does nothing.
    this.searchBar.current?.focus();
  }

  inputDisFocus(): void {
    this.searchBar.current?.blur();
  }

  /**
   * An arrow function in a field, so it keeps its `this` when handed to the bar as a prop.
   */
  private readonly changeText = (searchText: string): void => {
    this.reloadData({ searchText });
    // Who clears the text wants to type another one.
    if (!searchText) this.inputFocus();
  };

  protected override initNavBar(): null {
    return null;
  }

  protected override initContainerStyle(style: ViewStyle): ViewStyle {
    // Takes away the container's top margin, as no navigation bar stands above; the page style
    // leaves room for the status bar instead.
    return { ...style, marginTop: 0 };
  }

  override renderChildren(): ReactNode {
    const { searchText = '' } = this.state;
    return (
      <View style={styles.page}>
        <SearchInputBar
          ref={this.searchBar}
          searchText={searchText}
          placeholder="搜索功能"
          maxLength={20}
          showBackButton={false}
          showBottom
          style={styles.bar}
          contentStyle={styles.capsule}
          inputStyle={styles.input}
          onChangeText={this.changeText}
          onSearchPress={() => this.emit('onSearchPress', searchText)}
          onPressCancel={() => this.emit('onBackPress')}
        />
        {super.renderChildren()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  bar: { height: 54, paddingLeft: ViewProps.SPACE, paddingRight: 5 },
  capsule: { height: 32, marginRight: 0, borderRadius: 16 },
  input: { height: 32, fontSize: 14 },
});
