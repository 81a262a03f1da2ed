/*
 * Draws the tabs of new albums, each as a list split into weeks, with cards for the kinds of
 * albums over the first one. The controller fills the state through reloadData, and presses go
 * back to it as events. The one order it takes directly is changeTab, which moves the tab view
 * through a ref. Which rows belong to which tab is settled in the inherited tabs, so the code here
 * deals with drawing alone.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { CollapsibleTabView } from '@/widgets/tabs/CollapsibleTabView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { type AlbumTypeCard, groupByWeek, type LatestAlbum, type WeekSection } from '../../../records/LatestAlbums';

/**
 * Each tuple lists the arguments a handler gets, in order. Both numbers of onTabChange are
 * positions in the tabs, not codes.
 */
interface LatestCreatedEvents {
  onReloadPress: [code: string];
  onTabChange: [from: number, to: number];
  onAlbumItemPress: [album: LatestAlbum];
  onHeaderItemPress: [card: AlbumTypeCard];
}

interface LatestCreatedState extends TabsState<CodedTab, LatestAlbum> {
  /** The kinds of albums, over the first tab's list. */
  cards: AlbumTypeCard[];
}

/**
 * Two cards fit in a row: 36 is the padding of 12 on both sides plus the gap of 12 between them. A
 * window 375 wide gives cards of 169.5.
 */
const CARD_WIDTH = (G_WIN_WIDTH - 36) / 2;

export class LatestCreatedAlbumView extends TabsPageView<object, LatestCreatedEvents, LatestCreatedState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('最新专辑');
  /**
   * The state starts with no tabs and no cards, so the page can be drawn before the controller has
   * sent anything.
   */
  override state: LatestCreatedState = { shown: NO_TABS, cards: [] };

  private readonly tabView = createRef<CollapsibleTabView<CodedTab>>();

  /**
   * Does nothing while the tab view is not mounted, since the ref is still null then.
   */
  changeTab(index: number): void {
    this.tabView.current?.goToPage(index);
  }

  /**
   * An arrow property, so that it can be given to cards.map as it is and still reach emit. The
   * text block is laid over the picture and comes after it, which puts it on top.
   */
  private readonly renderCard = (card: AlbumTypeCard, index: number): ReactNode => (
    <Button key={index} accessibilityLabel={card.name} onPress={() => this.emit('onHeaderItemPress', card)}>
      <ImageView source={{ uri: card.image }} style={styles.card} />
      <View style={styles.cardTexts}>
        <Text noFit numberOfLines={1} style={styles.cardName}>
          {card.name}
        </Text>
        <Text noFit numberOfLines={1} style={styles.cardInfo}>
          {card.info}
        </Text>
        <Text noFit numberOfLines={1} style={styles.cardInfo}>
          {card.rangeTag}
        </Text>
      </View>
    </Button>
  );

  /**
   * The weeks are worked out anew from all loaded rows at each drawing, so a week that goes on
   * into the next page of results is grouped from the whole list and not page by page.
   */
  private renderList(index: number, list: TabListProps<LatestAlbum>): ReactNode {
    const { cards } = this.state;
    // The cards need loaded albums below them. While the first tab has no rows there is no header,
    // even when the cards have already come.
    const hasCards = index === 0 && cards.length > 0 && list.paged.rows.length > 0;
    return (
      <VLKSectionList<LatestAlbum, WeekSection>
        {...list}
        stickySectionHeadersEnabled
        sections={groupByWeek(list.paged.rows)}
        ListHeaderComponent={hasCards ? <View style={styles.cards}>{cards.map(this.renderCard)}</View> : undefined}
        renderSectionHeader={({ section: { title } }) => (title ? <Text style={styles.week}>{title}</Text> : null)}
        renderItem={({ item }) => (
          <AlbumItem album={item} hasArrow onPress={(album) => this.emit('onAlbumItemPress', album)} />
        )}
        renderEmptyComponent={() => <Empty text="暂时没有专辑~" />}
      />
    );
  }

  /**
   * The inherited tabs are spread before the handlers, so the handlers written here win over any
   * of the same name in them.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PagedTabView
          ref={this.tabView}
          averageTab
          {...this.tabs}
          onPressReload={(code) => this.emit('onReloadPress', code)}
          onChangeTab={(from, to) => this.emit('onTabChange', from, to)}
          renderPage={({ index, list }) => this.renderList(index, list)}
        />
      </Page>
    );
  }
}

/**
 * The card keeps a shape of 85 to 43, so a width of 169.5 gives a height of about 85.7. The week
 * title has a background of its own because section headers stick, and the rows would otherwise
 * show through it as they scroll beneath.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12 },
  card: { width: CARD_WIDTH, height: (CARD_WIDTH * 43) / 85, borderRadius: ViewProps.CORNER_SMALL },
  // The texts are white, whatever the picture.
  cardTexts: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 12,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: 'rgba(0,0,0,0.25)',
  },
  cardName: { fontSize: 16, fontWeight: 'bold', color: '#FFF' },
  cardInfo: { fontSize: 11, color: '#FFF' },
  week: {
    ...ViewProps.TEXT_HEADING,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 10,
    backgroundColor: ViewProps.COLOR_BG,
  },
});
