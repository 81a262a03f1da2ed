/*
 * Lists samples of the tab widgets, each a title with a function that draws it. The bars run
 * inside a small component that holds the chosen tab, as the bar itself doesn't.
 * `CollapsingSample` puts one page for each entry of `PAGES` under a header that scrolls away.
 * `PagedTabsSample` shows paged loading: `PagedTabs` calls `load`, hands its result to `show`, and
 * the new state draws `PagedTabView`, whose events lead back into `PagedTabs`.
 */
import { Component, createRef, type ReactNode, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { type BaseController, Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Empty } from '../basic/Empty';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import type { WidgetSample } from '../gallery';
import { makeStories, type Story, StoryRow } from '../lists/gallery';
import { LargeListView } from '../lists/LargeListView';
import { PListView } from '../lists/PListView';
import { VLKSectionList } from '../lists/VLKSectionList';
import { ChoiceRow } from './ChoiceRow';
import { HFlatList } from './HFlatList';
import { HLargeListHoc } from './HLargeListHoc';
import { HPageViewHoc } from './HPageViewHoc';
import { NO_TABS, PagedTabs, type ShownTabs } from './PagedTabs';
import { PagedTabView, type TabListProps } from './PagedTabView';
import { ScrollableTabView } from './ScrollableTabView';
import { Tabbar, type TabbarProps } from './Tabbar';
import { TabView } from './TabView';
import { PageScrollView } from './tabPages';

const THREE = ['绘本', '字卡', '我的绘本'];
const MANY = ['推荐', '睡前故事', '儿歌', '国学启蒙', '英语磨耳朵', '科普百科', '情商'];

/** Stands for a page that shows the chosen tab. */
function ChosenTab(props: Omit<TabbarProps<string>, 'activeTab'>) {
  // A press sets this state, which returns to the bar as `activeTab`; without it, no press would
  // change the bar.
  const [activeTab, setActiveTab] = useState(0);
  return <Tabbar {...props} activeTab={activeTab} goToPage={setActiveTab} />;
}

const renderStory = (story: Story) => <StoryRow {...story} />;
/**
 * Copies forty stories and puts the page's name before their titles, so that pages can be told
 * apart.
 */
const stories = (name: string) => makeStories(40).map((story) => ({ ...story, title: `${name} ${story.title}` }));

/**
 * Wrapped once at module level. Wrapping during a drawing would make a new component type each
 * time, and React would mount the list afresh.
 */
const PageList = HPageViewHoc(PListView<Story>);
const PageLargeList = HLargeListHoc(LargeListView<Story>);

/** One page for each kind of list that can move the header. */
const PAGES: Record<string, () => ReactNode> = {
  // React calls a ref function with null when it lets go of a list, hence the `?.` before loading
  // the rows.
  列表: () => (
    <HFlatList<Story, Story>
      ref={(list) => list?.reloadDataAndNoMore(stories('列表'))}
      columnCount={1}
      renderItem={renderStory}
      onRefresh={() => {}}
    />
  ),
  // Two rows against the forty of the other lists, for a page that is short of content.
  两行: () => <PageList data={makeStories(2)} renderItem={({ item }) => renderStory(item)} checkHasLoadData={false} />,
  // `heightForIndexPath` states the row height of 72 up front, apart from the drawing of the row.
  大列表: () => (
    <PageLargeList
      ref={(list: LargeListView<Story> | null) => list?.reloadData(stories('大列表'), true)}
      heightForIndexPath={() => 72}
      renderIndexPath={({ rowData }) => renderStory(rowData)}
      onLoadMore={() => {}}
    />
  ),
  // Plain text in place of a list, repeated sixty times to give the page something to scroll.
  简介: () => (
    <PageScrollView>
      <Text style={styles.intro}>{'从前，有一只小猪，它从来没有在外面过过夜。'.repeat(60)}</Text>
    </PageScrollView>
  ),
  // Reloads with no rows at all, which is the case that `renderEmptyComponent` is given for.
  空: () => (
    <HFlatList ref={(list) => list?.reloadData([])} renderEmptyComponent={() => <Empty style={styles.state} />} />
  ),
  // Puts the list into its error state directly, without a failing request.
  失败: () => <HFlatList ref={(list) => list?.showErrorView()} renderErrorComponent={() => <GroupNetErrorView />} />,
};

class CollapsingSample extends Component<{ headerRespond?: boolean }, { scrollY?: Animated.Value }> {
  /**
   * Empty until the tab view hands over its scroll value through `makeScrollTrans`. Until then
   * `opacity` is undefined and the header text is drawn normally.
   */
  override state: { scrollY?: Animated.Value } = {};

  /**
   * Typed by the one method that the header's button needs.
   */
  private readonly tabs = createRef<{ goToPage(index: number): void }>();

  override render(): ReactNode {
    // At an offset of 75 the text is half transparent, and from 150 on it is gone. That is just
    // before the header of 200 has shrunk to its frozen 44, after 156.
    const opacity = this.state.scrollY?.interpolate({
      inputRange: [0, 150],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
    // `goToPage(3)` means the fourth key of `PAGES`, the introduction. Tabs follow the order of
    // those keys, so a new entry before it moves the target.
    return (
      <TabView
        ref={this.tabs as never}
        tabs={Object.keys(PAGES)}
        averageTab={false}
        renderScene={({ item }) => PAGES[item]?.()}
        makeHeaderHeight={() => 200}
        frozeTop={44}
        headerRespond={this.props.headerRespond}
        makeScrollTrans={(scrollY) => this.setState({ scrollY })}
        renderScrollHeader={() => (
          <View style={styles.header}>
            <Animated.View style={{ opacity }}>
              <Text style={styles.headerText}>收起的页头</Text>
            </Animated.View>
            {this.props.headerRespond && (
              <Button style={styles.headerButton} onPress={() => this.tabs.current?.goToPage(3)}>
                <Text>看简介</Text>
              </Button>
            )}
          </View>
        )}
      />
    );
  }
}

/**
 * Sixty rows against a limit of 8, so that loading more has several steps to go through.
 */
const ALL_STORIES = makeStories(60);
const ORDERS = [{ name: '综合排序' }, { name: '播放最多' }, { name: '断网' }];

interface ListTab {
  code: string;
  name: string;
  /**
   * An index into `ORDERS`, changed in place when another order is chosen.
   */
  order: number;
}

const LIST_TABS: ListTab[] = ['列表', '大列表', '两列', '分组', '空'].map((name) => ({ code: name, name, order: 0 }));

/** Stands for the controller and the page view of a screen. */
class PagedTabsSample extends Component<{ controller: BaseController }, { shown: ShownTabs<ListTab, Story> }> {
  override state = { shown: NO_TABS as ShownTabs<ListTab, Story> };

  private readonly tabs = new PagedTabs<ListTab, Story>(this.props.controller, {
    // Answers like a server, after 400 ms. `total` counts all rows and not those returned: offset
    // 56 with limit 8 gives the last four of sixty, and still a total of 60.
    load: async ({ name, order }, { offset, limit }) => {
      await new Promise((resolve) => setTimeout(resolve, 400));
      // The third order stands for a lost connection. It throws an object with `msg`, so the error
      // page can be tried by choosing it.
      if (ORDERS[order]?.name === '断网') throw { msg: '网络超时，请检查网络环境' };
      const rows = name === '空' ? [] : ALL_STORIES;
      return { rows: rows.slice(offset, offset + limit), total: rows.length };
    },
    limit: 8,
    // The way from `PagedTabs` back to the screen: what it shows becomes state, and that draws the
    // pages.
    show: (shown) => this.setState({ shown }),
  });

  override componentDidMount(): void {
    // The tabs arrive 300 ms after mounting, so the state of `NO_TABS` can be seen first.
    setTimeout(() => this.tabs.open(LIST_TABS, 1), 300);
  }

  private renderOrders(tab: ListTab): ReactNode {
    return (
      <ChoiceRow
        choices={ORDERS}
        selected={tab.order}
        onChoose={(_order, index) => {
          // The order has to be set before the reload, because `load` reads it from the tab.
          tab.order = index;
          this.tabs.reload(tab.code);
        }}
      />
    );
  }

  private renderList(tab: ListTab, list: TabListProps<Story>): ReactNode {
    const { name } = tab;
    // Here the orders are the list's own header and scroll with it. `render` leaves them out above
    // this one list, or they would show twice.
    if (name === '大列表') {
      return (
        <LargeListView<Story>
          {...list}
          renderHeader={() => this.renderOrders(tab)}
          heightForIndexPath={() => 72}
          renderIndexPath={(row) => renderStory(row.rowData)}
        />
      );
    }
    if (name === '两列') {
      // With two columns, `renderItem` gets a line of stories instead of one. Each takes half the
      // width, so a single story in the last line stays on the left.
      return (
        <HFlatList<Story>
          {...list}
          columnCount={2}
          renderItem={(line) => (
            <View style={styles.line}>
              {line.map((story) => (
                <View key={story.title} style={styles.half}>
                  {renderStory(story)}
                </View>
              ))}
            </View>
          )}
        />
      );
    }
    // Without rows there is no section either; otherwise the heading would stand above an empty
    // list.
    if (name === '分组') {
      return (
        <VLKSectionList<Story>
          {...list}
          sections={list.paged.rows.length > 0 ? [{ title: '本周更新', data: list.paged.rows }] : []}
          renderItem={({ item }) => renderStory(item)}
          renderSectionHeader={({ section }) => <Text style={styles.intro}>{String(section.title)}</Text>}
        />
      );
    }
    // The remaining tabs, the plain list and the empty one, share this drawing and differ in what
    // `load` returns.
    return <PListView {...list} renderItem={({ item }) => renderStory(item)} />;
  }

  override render(): ReactNode {
    return (
      <PagedTabView
        shown={this.state.shown}
        onChangeTab={this.tabs.change}
        onLoadMore={this.tabs.loadMore}
        onPressReload={this.tabs.reload}
        onRefresh={this.tabs.refresh}
        renderPage={({ tab, list }) => (
          <View style={styles.page}>
            {tab.name !== '大列表' && this.renderOrders(tab)}
            {this.renderList(tab, list)}
          </View>
        )}
      />
    );
  }
}

/**
 * The element is made once, when the module loads; `render` returns the same one each time, and
 * the chosen tab lives in the mounted component.
 */
const drawBar = (title: string, bar: ReactNode): WidgetSample => ({ title: `Tabbar ${title}`, render: () => bar });

export const gallery: WidgetSample[] = [
  drawBar('等宽', <ChosenTab tabs={THREE} badgePage={2} />),
  drawBar('按标题宽', <ChosenTab tabs={MANY} averageTab={false} />),
  drawBar('标签', <ChosenTab tabs={['简介', '评论']} customPage={1} />),
  drawBar('全部分类', <ChosenTab tabs={MANY} averageTab={false} pullModel />),
  drawBar(
    '左右视图',
    <ChosenTab
      tabs={['书架', '报告']}
      tabsContainerStyle={{ width: 200 }}
      renderLeftView={() => <Text style={styles.side}>返回</Text>}
      renderRightView={() => <Text style={[styles.side, styles.right]}>管理</Text>}
    />,
  ),
  {
    title: 'TabView',
    isPage: true,
    render: () => (
      <TabView
        tabs={THREE}
        renderScene={({ item }) => (
          <FlatList data={stories(item)} renderItem={({ item: story }) => renderStory(story)} />
        )}
      />
    ),
  },
  {
    title: 'TabView 全部分类',
    isPage: true,
    // Starts on the third tab, with titles wider than the screen and the panel button beside them.
    render: () => (
      <TabView
        tabs={MANY}
        initialPage={2}
        averageTab={false}
        pullModel
        renderScene={({ item }) => (
          <PListView data={stories(item)} renderItem={({ item: story }) => renderStory(story)} />
        )}
      />
    ),
  },
  { title: 'PagedTabView', isPage: true, render: (controller) => <PagedTabsSample controller={controller} /> },
  {
    title: 'ChoiceRow',
    // The selection is fixed at the second choice, and pressing another changes nothing.
    render: () => <ChoiceRow choices={MANY.map((name) => ({ name }))} selected={1} onChoose={() => {}} />,
  },
  { title: 'TabView 收起页头', isPage: true, render: () => <CollapsingSample /> },
  { title: 'TabView 页头可点', isPage: true, render: () => <CollapsingSample headerRespond /> },
  {
    title: 'ScrollableTabView',
    isPage: true,
    // `tabLabel` is handed over in a spread because a plain `View` doesn't declare it;
    // `ScrollableTabView` reads it from the child's props.
    render: () => (
      <ScrollableTabView
        renderTabBar={({ tabs, activeTab, goToPage, scrollValue }) => (
          <Tabbar tabs={tabs} activeTab={activeTab} goToPage={goToPage} scrollValue={scrollValue} />
        )}
      >
        {THREE.map((title) => (
          <View key={title} {...{ tabLabel: title }} style={styles.state}>
            <Text style={styles.intro}>{title}</Text>
          </View>
        ))}
      </ScrollableTabView>
    ),
  },
];

/**
 * The header's height of 200 has to agree with what `makeHeaderHeight` returns in
 * `CollapsingSample`.
 */
const styles = StyleSheet.create({
  intro: { padding: 16, fontSize: 15, lineHeight: 26, color: ViewProps.COLOR_BODY },
  state: { height: 400 },
  page: { flex: 1 },
  line: { flexDirection: 'row' },
  half: { width: '50%' },
  header: { height: 200, alignItems: 'center', justifyContent: 'center', backgroundColor: ViewProps.COLOR_BRAND },
  headerText: { fontSize: 20, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  headerButton: {
    marginTop: 16,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 20,
    backgroundColor: '#FFF',
  },
  side: { paddingHorizontal: 16, color: ViewProps.COLOR_BODY },
  right: { textAlign: 'right' },
});
