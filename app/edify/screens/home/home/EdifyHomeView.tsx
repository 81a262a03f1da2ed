import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';
import { CardView } from '@/widgets/cards/CardView';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { GuideTargets } from '../../../flows/GuideTargets';

interface HomeEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [item: CardItem];
  onPressMore: [card: CardRecord];
  onCreateEdify: [card: CardRecord];
  onPressEdifyLesson: [lesson: CardItem, index: number];
}

/** The card with the ways to courses and albums. */
const ENTRIES = 'cardStyle_2';

export class EdifyHomeView extends BasePageView<object, HomeEvents, { paged: PagedRows<CardRecord> }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏陶');
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<CardRecord> };

  readonly targets = new GuideTargets();

  reloadData(fields: { paged: PagedRows<CardRecord> }): void {
    this.setState(fields);
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item, index }) => (
            <View ref={item.type === ENTRIES ? this.targets.mark('entries') : undefined}>
              <CardView
                card={item}
                index={index}
                onPressItem={(pressed) => this.emit('onPressItem', pressed)}
                onPressMore={(card) => this.emit('onPressMore', card)}
                onCreateEdify={(card) => this.emit('onCreateEdify', card)}
                onPressEdifyLesson={(lesson, place) => this.emit('onPressEdifyLesson', lesson, place)}
              />
            </View>
          )}
        />
      </Page>
    );
  }
}
