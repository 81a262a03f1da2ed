/*
 * Draws the word-card boxes as a list in sections, whose titles stay pinned at the top while their
 * boxes scroll by. A row shows the cover with the number of cards laid over its lower left corner,
 * and beside it the name, the publisher and the info. The component keeps no state: sections and
 * reload handler come in as props, and a press goes back out through onPress.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { BookImage } from '@/widgets/books/BookImage';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { TabListProps } from '@/widgets/tabs/PagedTabView';
import type { BookCardGroupEntity } from '../../../records/BookCardGroupEntity';
import type { CardSection } from './BookrackHomeView';

/**
 * The inherited props are typed with CardSection, so a row of the paged list is a whole section,
 * not a single box.
 */
interface CardListProps extends TabListProps<CardSection> {
  /**
   * The section goes along with the box because owned is kept on the section, and
   * BookrackHomeController reads it from there.
   */
  onPress: (group: BookCardGroupEntity, index: number, section: CardSection) => void;
}

/** The boxes of word cards. */
export const BookrackCardList = ({ paged, onPress, ...list }: CardListProps) => (
  <VLKSectionList<BookCardGroupEntity, CardSection>
    stickySectionHeadersEnabled
    moduleCode={list.moduleCode}
    paged={paged}
    sections={paged.rows}
    onPressReload={list.onPressReload}
    ListFooterComponent={<></>}
    renderEmptyComponent={() => <Empty text="还没有字卡呢" />}
    renderSectionHeader={({ section }) => <Text style={styles.title}>{section.title}</Text>}
    renderItem={({ item, index, section }) => (
      <Button accessibilityLabel={item.name} style={styles.row} onPress={() => onPress(item, index, section)}>
        <BookImage img={G_URI_IMAGE(item.coverUrl)} imageWidth={G_PD_WIDTH(90)} imageHeight={G_PD_WIDTH(120)}>
          <Text noFit style={styles.count}>{`${item.cardCnt}张`}</Text>
        </BookImage>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={ViewProps.TEXT_HEADING}>
            {item.name}
          </Text>
          <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
            {item.publisher}
          </Text>
          <Text numberOfLines={2} style={ViewProps.TEXT_SMALL}>
            {item.info}
          </Text>
        </View>
      </Button>
    )}
  />
);

/**
 * The last two digits of the count's background are its alpha, 0x99 of 0xFF or 60 percent, so the
 * cover shows through. texts takes flex 1 to fill the width beside the cover, which gives its
 * lines an edge to be cut at.
 */
const styles = StyleSheet.create({
  title: {
    ...ViewProps.TEXT_TITLE,
    paddingHorizontal: ViewProps.SPACE,
    lineHeight: 44,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, paddingVertical: 10, paddingHorizontal: ViewProps.SPACE },
  count: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingHorizontal: 6,
    borderTopRightRadius: 8,
    fontSize: 11,
    lineHeight: 18,
    color: '#FFF',
    backgroundColor: '#26323F99',
  },
  texts: { flex: 1, gap: 6 },
});
