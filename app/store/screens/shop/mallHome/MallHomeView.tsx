import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { CommodityCard } from '../../../widgets/CommodityCard';

interface MallHomeEvents {
  onLoadMore: [];
  onReloadPress: [];
  onItemPress: [service: Service];
}

export class MallHomeView extends BasePageView<object, MallHomeEvents, { paged: PagedRows<Service> }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币商城');
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<Service> };

  refreshCommodities(paged: PagedRows<Service>): void {
    this.setState({ paged });
  }

  private readonly renderCommodity = ({ item }: { item: Service }): ReactNode => (
    <View style={styles.cell}>
      <CommodityCard service={item} onPress={(service) => this.emit('onItemPress', service)} />
    </View>
  );

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <PListView
          paged={this.state.paged}
          numColumns={2}
          renderItem={this.renderCommodity}
          renderNoMoreData={() => <NoMoreFooter text="没有更多商品啦~" />}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  cell: { width: '50%', alignItems: 'center', marginTop: 20 },
});
