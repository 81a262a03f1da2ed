/*
 * Lists the best results of every kind, one section for each. A section's items come in two forms:
 * a book item is an array, drawn as one block of covers, and any other is a single result with a
 * cell of its own. The footer leads to the kind's own tab if there may be more. The page is given
 * a loaded value and not pages of rows, so it has nothing to read on at its end.
 */
import { StyleSheet, View } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { type SearchEntity, SearchStyle } from '../../../records/SearchEntity';
import { NOTHING_FOUND } from './nothingFound';
import { SearchCheckAllButton } from './SearchCheckAllButton';
import { SearchResultCell } from './SearchResultCell';
import { resultsOf, type SearchOverview, type SearchSection } from './searchSections';

interface SearchAllResultPageProps {
  overview: Loaded<SearchOverview>;
  onPressItem: (result: SearchEntity) => void;
  /**
   * The index is the place within its section, not within the whole list.
   */
  onPressItemMore: (index: number, code: string) => void;
  onPressCheckAll: (type: string) => void;
  onPressInputBook: () => void;
  onPressReload: () => void;
}

/** So many results of a kind may be followed by more in its tab. */
const MAY_HAVE_MORE = 3;

/** The best of all kinds. */
export function SearchAllResultPage({ overview, ...props }: SearchAllResultPageProps) {
  const { value, status } = overview;
  // The footer counts with resultsOf and not by rows, since several books share one row: three
  // results bring the button, two only the gap. STYLE_ALL goes along with the index of a track, so
  // that the controller looks it up in the overview and not in a tab. The book section alone has
  // an action in its header, to propose a book.
  return (
    <VLKSectionList<SearchEntity | SearchEntity[], SearchSection>
      stickySectionHeadersEnabled
      paged={{ status, hasMore: true }}
      sections={value?.sections ?? []}
      onPressReload={props.onPressReload}
      renderEmptyComponent={() => <Empty text={NOTHING_FOUND} />}
      renderSectionHeader={({ section: { title, type } }) =>
        title ? (
          <View style={styles.header}>
            <SectionTitle
              title={title}
              {...(type === SearchStyle.STYLE_BOOK && { action: '申请绘本录入', onPress: props.onPressInputBook })}
            />
          </View>
        ) : null
      }
      renderItem={({ item, index }) =>
        Array.isArray(item) ? (
          <BookWrapView initialData={item} onPress={props.onPressItem} />
        ) : (
          <SearchResultCell
            cardStyle={item.resourceType}
            data={item}
            onPressItem={props.onPressItem}
            onPressMore={() => props.onPressItemMore(index, SearchStyle.STYLE_ALL)}
          />
        )
      }
      renderSectionFooter={({ section }) =>
        resultsOf(section).length >= MAY_HAVE_MORE ? (
          <SearchCheckAllButton title={section.title} onPress={() => props.onPressCheckAll(section.type)} />
        ) : (
          <View style={styles.gap} />
        )
      }
    />
  );
}

/**
 * Headers stick to the top while rows pass beneath them, so they need a ground of their own.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: 6, backgroundColor: ViewProps.BG_COLOR_2 },
  gap: { height: 8, backgroundColor: ViewProps.COLOR_BG },
});
