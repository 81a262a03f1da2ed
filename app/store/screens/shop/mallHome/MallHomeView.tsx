/*
 * Shows the goods of the coin mall as a grid of two columns and reports a tap on one of them as
 * onItemPress, together with its service. The state of the list comes from the base class through
 * this.list, and what follows a tap is up to whoever listens.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { CommodityCard } from '../../../widgets/CommodityCard';

interface MallHomeEvents {
  onItemPress: [service: Service];
}

export class MallHomeView extends ListPageView<Service, object, MallHomeEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币商城');

  /**
   * An arrow field keeps this bound when the list calls it, and stays the same function from one
   * render to the next.
   */
  private readonly renderCommodity = ({ item }: { item: Service }): ReactNode => (
    <View style={styles.cell}>
      <CommodityCard service={item} onPress={(service) => this.emit('onItemPress', service)} />
    </View>
  );

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <PListView
          {...this.list}
          numColumns={2}
          renderItem={this.renderCommodity}
          renderNoMoreData={() => <NoMoreFooter text="没有更多商品啦~" />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  cell: { width: '50%', alignItems: 'center', marginTop: 20 },
});
