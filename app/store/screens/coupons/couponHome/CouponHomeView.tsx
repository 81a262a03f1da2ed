/*
 * Draws the row of states, the tabs with their coupons and the button that leads to entering a
 * code. The controller hands in the status, the tabs and the chosen state one by one, and each
 * lands in the page's state; presses go back to it as events. The view itself loads and filters
 * nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { type Loaded, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { CouponCell } from '../../../widgets/CouponCell';

/**
 * Further events that the controller listens to, such as onChangeTab and onLoadMore, come with
 * TabsPageView.
 */
interface CouponHomeEvents {
  onPressQuery: [index: number];
  /**
   * The code of the tab whose list is to be read again.
   */
  onRefresh: [code: string];
  onReloadPress: [];
  onCouponCellPress: [coupon: Coupon];
  onFooterPress: [];
}

interface CouponHomeState extends TabsState<CodedTab, Coupon> {
  /**
   * Tells how loading the categories went, not the coupons: without categories there are no tabs
   * to show.
   */
  status: Loaded<unknown>['status'];
  selectQuery: number;
}

/**
 * The order matters, since view and controller both refer to a state by its index, and index 0 is
 * chosen at the start. `code` is what the server is asked for.
 */
export const COUPON_STATES = [
  { code: 'valid', name: '可使用' },
  { code: 'used', name: '已使用' },
  { code: 'expired', name: '已过期' },
];

export class CouponHomeView extends TabsPageView<object, CouponHomeEvents, CouponHomeState> {
  /**
   * `style` stands after the spread, so it replaces a style from NAVBAR_STYLE as a whole and isn't
   * merged with it.
   */
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE(
      '优惠券',
      <ImageView accessibilityLabel="说明" source={G_IMAGE('icon_about.png')} style={styles.about} />,
    ),
    style: { borderBottomWidth: 0 },
  };
  /**
   * `selectQuery` must begin with the same index as in the controller, which reports it only when
   * it changes.
   */
  override state: CouponHomeState = { status: 'loading', shown: NO_TABS, selectQuery: 0 };

  refreshStatus(status: CouponHomeState['status']): void {
    this.setState({ status });
  }

  reloadTabs(shown: CouponHomeState['shown']): void {
    this.setState({ shown });
  }

  /**
   * Only marks the choice; the controller has the lists read again itself.
   */
  reloadSelectQuery(selectQuery: number): void {
    this.setState({ selectQuery });
  }

  /**
   * What is set after the spread wins over props of the same name in `list`.
   */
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
    const { status, selectQuery } = this.state;
    return (
      <Page
        isFixed
        status={status}
        bottom={
          <BottomBar>
            <NButton text="输入激活码" onPress={() => this.emit('onFooterPress')} />
          </BottomBar>
        }
        onReloadPress={() => this.emit('onReloadPress')}
      >
        <ChoiceRow
          choices={COUPON_STATES}
          selected={selectQuery}
          onChoose={(_state, index) => this.emit('onPressQuery', index)}
        />
        <PagedTabView
          {...this.tabs}
          averageTab
          renderPage={({ list }) => this.renderCoupons(list)}
          onRefresh={(code) => this.emit('onRefresh', code)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  about: { width: 19, height: 19 },
});
