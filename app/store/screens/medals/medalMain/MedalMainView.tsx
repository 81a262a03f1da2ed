/*
 * Shows all medals of a child in two tabs under a header that scrolls away. The controller
 * supplies the data through refreshData, and presses go back to it as events with the indexes it
 * needs to find a category. TabView owns the scrolling and hands out its animated value, which is
 * kept in the state because both the tab bar and the navigation bar follow it. The distances at
 * the top are all derived from the header's height, so they have to change together.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { PListView } from '@/widgets/lists/PListView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { type FullTabBarRecord, TabView } from '@/widgets/tabs/TabView';
import type { MedalCategory, MedalOverview, MedalSummary } from '../../../records/MedalOverview';
import { MEDAL_HEADER_HEIGHT, MedalHeader, TAB_BAR_OVERLAP } from '../MedalHeader';
import { MedalNav } from '../MedalNav';
import { MedalGroup } from './MedalGroup';
import type { SeenMedals } from './SeenMedals';

/** The medals of the child that they are shown for. */
export interface MedalsOfChild {
  baby: BabyEntity;
  overview: MedalOverview;
  seen: SeenMedals;
}

interface MedalMainEvents {
  onBackClick: [];
  onShareClick: [];
  onItemClick: [medal: MedalSummary];
  /**
   * categoryIndex counts within the list of that tab, not across both.
   */
  medalGroupMoreClick: [categoryIndex: number, tabIndex: number];
  onTabChange: [index: number];
  onReloadPress: [];
}

interface MedalMainState {
  medals: Loaded<MedalsOfChild>;
  /**
   * A placeholder at 0 until TabView passes its own value through makeScrollTrans.
   */
  scrollY: Animated.Value;
}

interface MedalTab {
  title: string;
  list: 'upgradedMedals' | 'specialMedals';
}

/**
 * The position is the tabIndex that goes out with the events, and the controller takes 0 for the
 * upgraded medals. Reordering the tabs means changing it there as well.
 */
const MEDAL_TABS: readonly MedalTab[] = [
  { title: '升级勋章', list: 'upgradedMedals' },
  { title: '特殊勋章', list: 'specialMedals' },
];

/**
 * Made once for the module. Wrapped during a render it would be a new component type each time,
 * and React would mount the lists afresh and lose their scroll position.
 */
const MedalList = HPageViewHoc(PListView<MedalCategory>);

/**
 * The room is smaller than the header that is drawn in it, so the tab bar starts over the header's
 * lower edge and its round corners show the picture behind them.
 */
const HEADER_ROOM = MEDAL_HEADER_HEIGHT - TAB_BAR_OVERLAP;
/**
 * The scroll distance at which the tab bar reaches the navigation bar. The minimum in
 * MEDAL_HEADER_HEIGHT keeps it at NAV_HEIGHT + 31 or more, so the navigation bar has turned white
 * before the tab bar gets there.
 */
const TABBAR_ARRIVES = HEADER_ROOM - ViewProps.NAV_HEIGHT;

/** All medals in two tabs, under the child that collects them. */
export class MedalMainView extends BasePageView<object, MedalMainEvents, MedalMainState> {
  override hasIPhoneXBottom = true;
  override state: MedalMainState = { medals: { status: 'loading' }, scrollY: new Animated.Value(0) };

  refreshData(medals: Loaded<MedalsOfChild>): void {
    this.setState({ medals });
  }

  /** Its corners are round until it stands under the navigation bar. */
  private renderTabBar(record: FullTabBarRecord<MedalTab>): ReactNode {
    // The square ground behind the tabs appears within the last point. With an arrival at 119 the
    // opacity is 0 up to 118, 0.5 at 118.5 and 1 from 119 on. Without the clamp it would run far
    // below 0 at the top of the page and above 1 further down.
    const opacity = this.state.scrollY.interpolate({
      inputRange: [TABBAR_ARRIVES - 1, TABBAR_ARRIVES],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    });
    return (
      <View>
        <Animated.View style={[styles.tabBarGround, { opacity }]} />
        <Tabbar {...record} style={styles.tabBar} />
      </View>
    );
  }

  /**
   * The list gets the overview's array untouched, so the index of a row is also its place in the
   * controller's data. Sorting or filtering here would make the fold button act on another
   * category.
   */
  private renderTab({ overview, seen }: MedalsOfChild, { list }: MedalTab, tabIndex: number): ReactNode {
    return (
      <MedalList
        data={overview[list]}
        checkHasLoadData={false}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <MedalGroup
            category={item}
            seen={seen}
            onPressMedal={(medal) => this.emit('onItemClick', medal)}
            onPressFold={() => this.emit('medalGroupMoreClick', index, tabIndex)}
          />
        )}
        renderNoMoreData={() => <NoMoreFooter text="没有更多勋章啦~" />}
        renderEmptyView={() => (
          <Empty
            text="暂无勋章，敬请期待~"
            picture="icon_no_medal.png"
            pictureStyle={styles.noMedal}
            textStyle={styles.noMedalText}
          />
        )}
      />
    );
  }

  /**
   * frozeTop and makeHeaderHeight have to agree with TABBAR_ARRIVES: the tab bar stops at
   * NAV_HEIGHT after scrolling HEADER_ROOM less that height. makeScrollTrans sets the state so
   * that both bars are drawn again with the value that really moves.
   */
  private renderMedals(medals: MedalsOfChild): ReactNode {
    const { baby, overview } = medals;
    return (
      <TabView<MedalTab>
        tabs={[...MEDAL_TABS]}
        tabNameConvert={({ title }) => title}
        activeTextStyle={styles.activeTab}
        inactiveTextStyle={styles.tab}
        frozeTop={ViewProps.NAV_HEIGHT}
        makeHeaderHeight={() => HEADER_ROOM}
        makeScrollTrans={(scrollY) => this.setState({ scrollY })}
        renderScrollHeader={() => (
          <MedalHeader baby={baby} finishedCnt={overview.finishedCnt} totalCnt={overview.totalCnt} />
        )}
        renderTabBar={(record) => this.renderTabBar(record)}
        renderScene={({ item, index }) => this.renderTab(medals, item, index)}
        onChangeTab={(_from, to) => this.emit('onTabChange', to)}
      />
    );
  }

  override renderChildren(): ReactNode {
    // Value and status are looked at separately, so medals that are there stay mounted under the
    // cover or the error. Without a value the bar gets neither scrollY nor an action, which makes
    // it plain and leaves out the button to the wall. It is drawn last to stay on top, so the user
    // can leave in each state.
    const { value, status } = this.state.medals;
    return (
      <View style={styles.page}>
        {value && this.renderMedals(value)}
        {status === 'loading' && <LoadingCover />}
        {status === 'failed' && <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />}
        <MedalNav
          scrollY={value && this.state.scrollY}
          action={value && '我的勋章墙'}
          onBackPress={() => this.emit('onBackClick')}
          onActionPress={() => this.emit('onShareClick')}
        />
      </View>
    );
  }
}

/**
 * tabBarGround fills the box of the tab bar and is square, which hides the round corners once it
 * is opaque. The picture for no medals keeps a ratio of 3 to 2: a width of 375 gives a height of
 * 250.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  tabBarGround: { ...StyleSheet.absoluteFill, backgroundColor: ViewProps.BG_COLOR_2 },
  tabBar: { borderTopLeftRadius: 14, borderTopRightRadius: 14, borderBottomWidth: 0 },
  tab: { fontSize: 18, fontWeight: '400', color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 18, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  list: { paddingTop: ViewProps.SPACE_SMALL, paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  noMedal: { width: G_WIN_WIDTH, height: (G_WIN_WIDTH * 2) / 3 },
  noMedalText: { marginTop: 0 },
});
