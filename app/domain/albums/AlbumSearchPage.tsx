/*
 * Puts a search bar above a list of albums and keeps the typed text in its own state. Typing only
 * changes that state; the owner hears of a keyword when search is pressed, and passes the albums
 * in through the list's props.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';
import { SearchInputBar } from '@/widgets/search/SearchInputBar';
import type { Album } from './AlbumEntity';

interface AlbumSearchPageProps extends PListViewProps<Album> {
  placeholder: string;
  /**
   * Gets the text without outer spaces: " cat " arrives as "cat". Blank input isn't held back and
   * arrives as an empty string.
   */
  onSearch: (keyword: string) => void;
  /**
   * Both back and cancel in the search bar end here.
   */
  onClose: () => void;
  /** Under the albums. */
  bottom?: ReactNode;
}

/** Finds albums by a keyword. What is not named here goes to their list. */
export function AlbumSearchPage({ placeholder, onSearch, onClose, bottom, ...list }: AlbumSearchPageProps) {
  const [text, setText] = useState('');
  return (
    <Page isFixed style={styles.page} bottom={bottom}>
      <SearchInputBar
        autoFocus
        showBottom
        placeholder={placeholder}
        searchText={text}
        onChangeText={setText}
        onSearchPress={() => onSearch(text.trim())}
        onPressBack={onClose}
        onPressCancel={onClose}
      />
      <PListView {...list} />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_STATUSBAR_STYLE, backgroundColor: ViewProps.BG_COLOR_2 },
});
