/*
 * Draws the entrance page: a bar with back, search and scan buttons, and beneath it the list of
 * cards. The rows reach the list through the inherited state, which the controller fills with
 * reloadHomeView. This view decides nothing about a press; it sends an event with the pressed item
 * or card, and the controller chooses where to go. Reaching the end of the list is also sent as an
 * event, which loads more cards.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';
import { CardView } from '@/widgets/cards/CardView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { SearchBar } from '@/widgets/search/SearchBar';

/**
 * An item is something within a card, while onPressMore carries the whole card, since its button
 * belongs to the card itself.
 */
interface BookHomeEvents {
  onBackPress: [];
  onSearchPress: [];
  onQRPress: [];
  onPressFunctionItem: [item: CardItem];
  onPressMore: [card: CardRecord];
  onScrollEnd: [];
}

/**
 * No navBarOptions are set here, because the page draws a bar of its own with the search field in
 * it.
 */
export class BookCategoryView extends ListPageView<CardRecord, object, BookHomeEvents> {
  /**
   * Hands the paged rows unchanged to the inherited reloadData, whose state is then spread into
   * the list.
   */
  reloadHomeView(paged: PagedRows<CardRecord>): void {
    this.reloadData(paged);
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <View style={styles.bar}>
          <Button accessibilityLabel="返回" style={styles.button} onPress={() => this.emit('onBackPress')}>
            <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.back} />
          </Button>
          <SearchBar onSearchPress={() => this.emit('onSearchPress')} />
          <Button accessibilityLabel="扫一扫" style={styles.button} onPress={() => this.emit('onQRPress')}>
            <ImageView source={G_IMAGE('icon_mirelo_qr.png')} style={styles.scan} />
          </Button>
        </View>
        <PListView
          {...this.list}
          contentContainerStyle={styles.cards}
          onLoadMore={() => this.emit('onScrollEnd')}
          renderItem={({ item, index }) => (
            <CardView
              card={item}
              index={index}
              onPressItem={(pressed) => this.emit('onPressFunctionItem', pressed)}
              onPressMore={(card) => this.emit('onPressMore', card)}
            />
          )}
        />
      </View>
    );
  }
}

/**
 * The page starts below the status bar by its own padding, as its bar is part of the content. The
 * buttons measure 44 by 44 so that the small icons, the arrow being only 8 wide, are easy to hit.
 * The cards leave room at the bottom through the padding of the list's content, not of the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  bar: { height: G_NAVBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  back: { width: 8, height: 16 },
  scan: { width: 22, height: 22 },
  cards: { paddingTop: 10, paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
});
