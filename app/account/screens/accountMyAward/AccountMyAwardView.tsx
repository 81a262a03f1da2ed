/*
 * Draws the prizes and the chips as two tabs under a bar of its own, and reports touches as
 * events. The controller hands in each list through a separate method, and `setState` merges it,
 * so the other list stays as it was. Nothing is loaded or decided here: a press goes out with its
 * record or tab code, and the answer comes back as new rows or as the dialog.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type BaseController, BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { ScrollableTabView } from '@/widgets/tabs/ScrollableTabView';
import type { ChipEntity } from '../../records/ChipEntity';
import type { PrizeEntity } from '../../records/PrizeEntity';
import { type AwardCode, CHIP_CODE, GOODS_CODE, TAB_DATA } from './awardTabs';
import { ChipComposeResultView, type ComposedAward } from './ChipComposeResultView';
import { ChipListPage } from './ChipListPage';
import { MyAwardTabBar } from './MyAwardTabBar';
import { PrizeListPage } from './PrizeListPage';

interface MyAwardEvents {
  onNavLeftPress: [];
  onNavRightPress: [];
  onTabChange: [code: AwardCode];
  onGoodCellPress: [prize: PrizeEntity];
  onChipCellPress: [chip: ChipEntity];
  onGoodsRefresh: [];
  onGoodsLoadMore: [];
  onChipsRefresh: [];
  /**
   * One event serves both lists and therefore needs the code, while refreshing has a name for each
   * list. Chips have no event for loading more, because the controller marks them as over after
   * one answer.
   */
  onReloadPress: [code: AwardCode];
}

interface MyAwardState {
  prizes: PagedRows<PrizeEntity>;
  chips: PagedRows<ChipEntity>;
}

export class AccountMyAwardView extends BasePageView<unknown, MyAwardEvents, MyAwardState> {
  override hasIPhoneXBottom = true;
  override state: MyAwardState = { prizes: NOTHING_LOADED, chips: NOTHING_LOADED };

  fullAwardReloadData(prizes: PagedRows<PrizeEntity>): void {
    this.setState({ prizes });
  }

  chipAwardReloadData(chips: PagedRows<ChipEntity>): void {
    this.setState({ chips });
  }

  /**
   * The dialog lives in the controller's modal layer and not in this view's tree, which is why the
   * controller is passed in. Closing has to go through the same controller to take it away again.
   */
  showChipComposeDialog(controller: BaseController, award: ComposedAward): void {
    void controller.showModalToggle({
      children: <ChipComposeResultView award={award} onClose={() => void controller.removeModalTaggle()} />,
      style: styles.dialog,
    });
  }

  /**
   * An arrow property keeps `this` when the tab view calls it. The index is looked up in
   * `TAB_DATA`, whose order therefore has to match the children below, prizes and then chips; an
   * index without an entry emits nothing.
   */
  private readonly changeTab = ({ i }: { i: number }): void => {
    const tab = TAB_DATA[i];
    if (tab) this.emit('onTabChange', tab.code);
  };

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <ScrollableTabView
          style={styles.tabs}
          onChangeTab={this.changeTab}
          renderTabBar={(tabs) => (
            <MyAwardTabBar
              {...tabs}
              onLeftPress={() => this.emit('onNavLeftPress')}
              onRightPress={() => this.emit('onNavRightPress')}
            />
          )}
        >
          <PrizeListPage
            key={GOODS_CODE}
            paged={this.state.prizes}
            onRefresh={() => this.emit('onGoodsRefresh')}
            onLoadMore={() => this.emit('onGoodsLoadMore')}
            onReloadPress={() => this.emit('onReloadPress', GOODS_CODE)}
            onCellPress={(prize) => this.emit('onGoodCellPress', prize)}
          />
          <ChipListPage
            key={CHIP_CODE}
            paged={this.state.chips}
            onRefresh={() => this.emit('onChipsRefresh')}
            onReloadPress={() => this.emit('onReloadPress', CHIP_CODE)}
            onCellPress={(chip) => this.emit('onChipCellPress', chip)}
          />
        </ScrollableTabView>
      </Page>
    );
  }
}

/**
 * The tab bar carries the left and right buttons itself, so the page starts at the upper edge and
 * is padded by just the height of the status bar.
 */
const styles = StyleSheet.create({
  page: { marginTop: 0, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  tabs: { backgroundColor: ViewProps.COLOR_BG },
  dialog: { justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
});
