/*
 * Draws the home cards in a list and passes their presses on as events. Over a card that the
 * novice guide can use it lays invisible views, one for each entry, and marks the named ones in
 * `targets`. The controller first calls `showCard` and then `targets.show`, so the marked views
 * are in the window when the guide needs them.
 */
import { createRef, type ReactNode } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';
import { CardView } from '@/widgets/cards/CardView';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { guidedNameOf, isGuidedCard } from './guidedEntries';

interface HomeEvents {
  onPressItem: [item: CardItem];
  onPressMore: [card: CardRecord];
  onCreateEdify: [card: CardRecord];
  onPressEdifyLesson: [lesson: CardItem, index: number];
}

export class EdifyHomeView extends ListPageView<CardRecord, object, HomeEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏陶');

  /**
   * Open to the controller, which shows the guide with it; the marks are set while the cards
   * render.
   */
  readonly targets = new GuideTargets();
  private readonly cards = createRef<FlatList<CardRecord>>();

  showCard(index: number): void {
    // Without animation the card is in place sooner, as the guide goes on right after this call.
    this.cards.current?.scrollToIndex({ index, animated: false });
  }

  /** Places over the entries of a card, a little wider than these. */
  private renderTargets({ ceil = [] }: CardRecord): ReactNode {
    return (
      <View style={styles.targets}>
        {ceil?.map((item, index) => {
          // An entry without a name still gets its view, only unmarked. Left out, it would shift
          // the others, since the row spreads them with 'space-between'.
          const name = guidedNameOf(item);
          // `collapsable={false}` keeps Android from dropping a view that draws nothing; the guide
          // would then have nothing to point at.
          return (
            <View
              key={index}
              ref={name ? this.targets.mark(name) : undefined}
              collapsable={false}
              style={styles.target}
            />
          );
        })}
      </View>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          ref={this.cards}
          {...this.list}
          contentContainerStyle={styles.content}
          renderItem={({ item, index }) => (
            <View>
              <CardView
                card={item}
                index={index}
                onPressItem={(pressed) => this.emit('onPressItem', pressed)}
                onPressMore={(card) => this.emit('onPressMore', card)}
                onCreateEdify={(card) => this.emit('onCreateEdify', card)}
                onPressEdifyLesson={(lesson, place) => this.emit('onPressEdifyLesson', lesson, place)}
              />
              {isGuidedCard(item) && this.renderTargets(item)}
            </View>
          )}
        />
      </Page>
    );
  }
}

/**
 * `pointerEvents: 'none'` lets presses through to the card below the targets.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  targets: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 22,
    pointerEvents: 'none',
  },
  target: { width: 90, flexShrink: 1 },
});
