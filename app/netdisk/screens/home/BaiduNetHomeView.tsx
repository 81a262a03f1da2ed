/*
 * Shows the home page: five tabs, their bar and, over four of them, a title with one optional
 * button. The controller fills the lists, user and membership in the state with reloadData; only
 * the tab index is set here, as the tabs are switched. The tabs receive their part of the state
 * and a bound emit, so their presses reach the controller as events without passing through
 * methods of this class.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { Loaded } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { ScrollableTabView } from '@/widgets/tabs/ScrollableTabView';
import { BaiduNetHomeTabBar } from './BaiduNetHomeTabBar';
import { HomeTitleBar } from './HomeTitleBar';
import type { HomeEvents } from './homeEvents';
import { HOME_TABS, SPACES } from './homeTabs';
import { BaiduNetCollectTab } from './tabs/BaiduNetCollectTab';
import { BaiduNetFileTab } from './tabs/BaiduNetFileTab';
import { BaiduNetGroupTab } from './tabs/BaiduNetGroupTab';
import { BaiduNetMineTab } from './tabs/BaiduNetMineTab';
import { BaiduNetSpaceTab } from './tabs/BaiduNetSpaceTab';
import { ListAction } from './tabs/ListTab';

interface HomeArgs {
  initialPage: number;
  isMax: boolean;
  isH1: boolean;
}

/**
 * Each part starts as not loaded and is replaced on its own, so a slow answer for one tab doesn't
 * hold up the others.
 */
interface HomeState {
  tabPageIndex: number;
  fileList: PagedRows<BaiduFileEntity>;
  collectList: PagedRows<string>;
  groupRecords: PagedRows<BaiduGroupEntity>;
  shareList: PagedRows<SavedSpace>;
  baiduUserInfo: Loaded<BaiduUser>;
  vipInfo: Loaded<BaiduVipEntity>;
}

/** Five tabs over their bar. */
export class BaiduNetHomeView extends StatePageView<HomeArgs, HomeEvents, HomeState> {
  override hasIPhoneXBottom = true;
  override state: HomeState = {
    tabPageIndex: this.props.args.initialPage,
    fileList: NOTHING_LOADED,
    collectList: NOTHING_LOADED,
    groupRecords: NOTHING_LOADED,
    shareList: NOTHING_LOADED,
    baiduUserInfo: { status: 'loading' },
    vipInfo: { status: 'loading' },
  };

  /**
   * The title follows through setState; the event then lets the controller load what the new tab
   * needs.
   */
  private readonly changeTab = ({ i }: { i: number }): void => {
    this.setState({ tabPageIndex: i });
    this.emit('onChangeTab', i);
  };

  /** Devices of the Max class keep nothing in an order of their own, and those of the H1 class download nothing. */
  private renderButton(): ReactNode {
    const { isMax, isH1 } = this.props.args;
    if (isMax) return null;
    // The order of the tests matters: a Max device gets no button at all, while an H1 device still
    // gets the sort button on the spaces (index 3) and loses only the download list.
    if (this.state.tabPageIndex === SPACES) {
      return <ListAction picture="baidu_sort.png" text="排序" onPress={() => this.emit('onPressSpaceSort')} />;
    }
    if (isH1) return null;
    return (
      <ImageView
        source={G_IMAGE('baidu_down_list.png')}
        accessibilityLabel="下载列表"
        style={styles.downloads}
        onPress={() => this.emit('onDownList')}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { tabPageIndex, fileList, collectList, groupRecords, shareList, baiduUserInfo, vipInfo } = this.state;
    const { initialPage, isH1 } = this.props.args;
    // The controller clamps the initial page to the tabs and later indexes come from the tab view,
    // so an entry exists. The fifth has no title, and so no title bar.
    const { title } = HOME_TABS[tabPageIndex]!;
    // Bound, because the tabs call it as a plain function.
    const emit = this.emit.bind(this);
    // The tabs must stand in the order of HOME_TABS, whose index picks the label and the title.
    return (
      <>
        <ScrollableTabView
          initialPage={initialPage}
          style={styles.tabs}
          renderTabBar={({ activeTab, goToPage }) => (
            <BaiduNetHomeTabBar activeTab={activeTab} avatar={baiduUserInfo.value?.avatar_url} goToPage={goToPage} />
          )}
          onChangeTab={this.changeTab}
        >
          <BaiduNetFileTab emit={emit} fileList={fileList} />
          <BaiduNetCollectTab emit={emit} collectList={collectList} />
          <BaiduNetGroupTab emit={emit} vipInfo={vipInfo} groupRecords={groupRecords} />
          <BaiduNetSpaceTab emit={emit} isH1={isH1} shareList={shareList} />
          <BaiduNetMineTab emit={emit} baiduUserInfo={baiduUserInfo} vipInfo={vipInfo} />
        </ScrollableTabView>
        {title && (
          <HomeTitleBar title={title} onBack={() => this.emit('onBack')}>
            {this.renderButton()}
          </HomeTitleBar>
        )}
      </>
    );
  }
}

/**
 * The reversed column puts the bar beneath the pages.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'column-reverse' },
  downloads: { width: 24, height: 24 },
});
