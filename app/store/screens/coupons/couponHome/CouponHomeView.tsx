import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { type CodedTab, NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { CouponCell } from '../../../widgets/CouponCell';

interface CouponHomeEvents {
  onPressQuery: [index: number];
  onChangeTab: [from: number, to: number];
  onRefresh: [code: string];
  onLoadMore: [code: string];
  /** Without a code there are no tabs yet. */
  onPressReload: [code?: string];
  onCouponCellPress: [coupon: Coupon];
  onFooterPress: [];
}

interface CouponHomeState {
  status: Loaded<unknown>['status'];
  shown: ShownTabs<CodedTab, Coupon>;
  selectQuery: number;
}

export const COUPON_STATES = [
  { code: 'valid', name: '可使用' },
  { code: 'used', name: '已使用' },
  { code: 'expired', name: '已过期' },
];

export class CouponHomeView extends BasePageView<object, CouponHomeEvents, CouponHomeState> {
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE(
      '优惠券',
      <ImageView accessibilityLabel="说明" source={G_IMAGE('icon_about.png')} style={styles.about} />,
    ),
    style: { borderBottomWidth: 0 },
  };
  override hasIPhoneXBottom = true;
  override state: CouponHomeState = { status: 'loading', shown: NO_TABS, selectQuery: 0 };

  refreshStatus(status: CouponHomeState['status']): void {
    this.setState({ status });
  }

  reloadTabs(shown: CouponHomeState['shown']): void {
    this.setState({ shown });
  }

  reloadSelectQuery(selectQuery: number): void {
    this.setState({ selectQuery });
  }

  private renderCoupons(list: TabListProps<Coupon>): ReactNode {
    return (
      <PListView
        {...list}
        renderItem={({ item }) => (
          <CouponCell coupon={item} onPress={({ coupon }) => this.emit('onCouponCellPress', coupon)} />
        )}
        renderEmptyView={() => <Empty picture="icon_no_coupon.png" text="呀，还没有优惠券哦~" />}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { status, shown, selectQuery } = this.state;
    return (
      <Page
        isFixed
        status={status}
        bottom={
          <BottomBar>
            <NButton text="输入激活码" onPress={() => this.emit('onFooterPress')} />
          </BottomBar>
        }
        onReloadPress={() => this.emit('onPressReload')}
      >
        <ChoiceRow
          choices={COUPON_STATES}
          selected={selectQuery}
          onChoose={(_state, index) => this.emit('onPressQuery', index)}
        />
        <PagedTabView
          shown={shown}
          averageTab
          renderPage={({ list }) => this.renderCoupons(list)}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onRefresh={(code) => this.emit('onRefresh', code)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  about: { width: 19, height: 19 },
});
