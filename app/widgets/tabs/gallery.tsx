import { Component, createRef, type ReactNode, useState } from 'react';
import { Animated, FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { GroupErrorMakView } from '../basic/GroupErrorMakView';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import type { WidgetSample } from '../gallery';
import { makeStories, type Story, StoryRow } from '../lists/gallery';
import { LargeListView } from '../lists/LargeListView';
import { PListView } from '../lists/PListView';
import { HFlatList } from './HFlatList';
import { HLargeListHoc } from './HLargeListHoc';
import { HPageViewHoc } from './HPageViewHoc';
import { ScrollableTabView } from './ScrollableTabView';
import { Tabbar, type TabbarProps } from './Tabbar';
import { TabView } from './TabView';

const THREE = ['绘本', '字卡', '我的绘本'];
const MANY = ['推荐', '睡前故事', '儿歌', '国学启蒙', '英语磨耳朵', '科普百科', '情商'];

/** Stands for a page that shows the chosen tab. */
function ChosenTab(props: Omit<TabbarProps<string>, 'activeTab'>) {
  const [activeTab, setActiveTab] = useState(0);
  return <Tabbar {...props} activeTab={activeTab} goToPage={setActiveTab} />;
}

const renderStory = (story: Story) => <StoryRow {...story} />;
const stories = (name: string) => makeStories(40).map((story) => ({ ...story, title: `${name} ${story.title}` }));

const PageList = HPageViewHoc(PListView<Story>);
const PageScrollView = HPageViewHoc(ScrollView);
const PageLargeList = HLargeListHoc(LargeListView<Story>);

/** One page for each kind of list that can move the header. */
const PAGES: Record<string, () => ReactNode> = {
  列表: () => (
    <HFlatList<Story, Story>
      ref={(list) => list?.reloadDataAndNoMore(stories('列表'))}
      columnCount={1}
      renderItem={renderStory}
      onRefresh={() => {}}
    />
  ),
  两行: () => <PageList data={makeStories(2)} renderItem={({ item }) => renderStory(item)} checkHasLoadData={false} />,
  大列表: () => (
    <PageLargeList
      ref={(list: LargeListView<Story> | null) => list?.reloadData(stories('大列表'), true)}
      heightForIndexPath={() => 72}
      renderIndexPath={({ rowData }) => renderStory(rowData)}
      onLoadMore={() => {}}
    />
  ),
  简介: () => (
    <PageScrollView>
      <Text style={styles.intro}>{'从前，有一只小猪，它从来没有在外面过过夜。'.repeat(60)}</Text>
    </PageScrollView>
  ),
  空: () => (
    <HFlatList
      ref={(list) => list?.reloadData([])}
      renderEmptyComponent={() => <GroupErrorMakView style={styles.state} />}
    />
  ),
  失败: () => <HFlatList ref={(list) => list?.showErrorView()} renderErrorComponent={() => <GroupNetErrorView />} />,
};

class CollapsingSample extends Component<{ headerRespond?: boolean }, { scrollY?: Animated.Value }> {
  override state: { scrollY?: Animated.Value } = {};

  private readonly tabs = createRef<{ goToPage(index: number): void }>();

  override render(): ReactNode {
    const opacity = this.state.scrollY?.interpolate({
      inputRange: [0, 150],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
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
  { title: 'TabView 收起页头', isPage: true, render: () => <CollapsingSample /> },
  { title: 'TabView 页头可点', isPage: true, render: () => <CollapsingSample headerRespond /> },
  {
    title: 'ScrollableTabView',
    isPage: true,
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

const styles = StyleSheet.create({
  intro: { padding: 16, fontSize: 15, lineHeight: 26, color: ViewProps.COLOR_BODY },
  state: { height: 400 },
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
