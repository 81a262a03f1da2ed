import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { EdifyLessonCell } from '@/widgets/lessons/EdifyLessonCell';
import { PListView } from '@/widgets/lists/PListView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { DayOfPlan, LessonOfDay } from './EdifyPlanListController';

interface PlanListEvents {
  onBackPress: [];
  onPressToTable: [];
  onRightButtonClick: [];
  onPressBindDevice: [];
  onChangeTab: [from: number, to: number];
  onReloadPress: [code: string];
  onPressItem: [lesson: LessonOfDay];
  onPressEdifyLesson: [lesson: LessonOfDay, index: number];
  onPressAddBtn: [];
  onPressResumeBtn: [];
}

interface PlanListState {
  shown: ShownTabs<DayOfPlan, LessonOfDay>;
  /** The tab in front, once the user has gone to another one. */
  current?: number;
  /** No device is bound. */
  showTips: boolean;
  isPaused: boolean;
  /** The family has as many courses as it may. */
  isFull: boolean;
  scrollY: Animated.Value;
}

const LessonList = HPageViewHoc(PListView<LessonOfDay>);
const HEADER_HEIGHT = G_PD_WIDTH(190);
const NAV_HEIGHT = G_STATUS_HEIGHT + G_NAVBAR_HEIGHT;
const TABBAR_HEIGHT = 50;

export class EdifyPlanListView extends BasePageView<object, PlanListEvents, PlanListState> {
  override hasIPhoneXBottom = true;
  override state: PlanListState = {
    shown: NO_TABS,
    showTips: false,
    isPaused: false,
    isFull: false,
    scrollY: new Animated.Value(0),
  };

  readonly targets = new GuideTargets();

  reloadData(fields: Partial<PlanListState>): void {
    this.setState(fields as PlanListState);
  }

  private renderTools(color: string): ReactNode {
    return (
      <View ref={this.targets.mark('tools')} style={styles.tools}>
        <Button accessibilityLabel="周课表" style={styles.tool} onPress={() => this.emit('onPressToTable')}>
          <Text style={[styles.toolText, { color }]}>周课表</Text>
        </Button>
        <Button accessibilityLabel="设置" style={styles.tool} onPress={() => this.emit('onRightButtonClick')}>
          <Text style={[styles.toolText, { color }]}>设置</Text>
        </Button>
      </View>
    );
  }

  /** The lists can't be used below it. */
  private renderPause(): ReactNode {
    const collapse = HEADER_HEIGHT - NAV_HEIGHT;
    const translateY = this.state.scrollY.interpolate({
      inputRange: [0, collapse],
      outputRange: [0, -collapse],
      extrapolate: 'clamp',
    });
    return (
      <Animated.View style={[styles.pause, { transform: [{ translateY }] }]}>
        <Notice text="今日课程已暂停" action="立即恢复" onPress={() => this.emit('onPressResumeBtn')} />
      </Animated.View>
    );
  }

  override renderChildren(): ReactNode {
    const { shown, current = shown.initialPage, showTips, isPaused, isFull, scrollY } = this.state;
    const isFailed = shown.lists[shown.tabs[current]?.code ?? '']?.status === 'failed';
    return (
      <View style={styles.page}>
        <View style={styles.plan}>
          <PagedTabView
            shown={shown}
            makeHeaderHeight={() => HEADER_HEIGHT}
            frozeTop={NAV_HEIGHT}
            makeScrollTrans={(scrolled) => this.setState({ scrollY: scrolled })}
            renderScrollHeader={() => (
              <ImageView resizeMode="cover" source={G_IMAGE('edify_table_head.png')} style={styles.header} />
            )}
            tabbarStyle={styles.tabbar}
            onChangeTab={(from, to) => {
              this.setState({ current: to });
              this.emit('onChangeTab', from, to);
            }}
            onLoadMore={() => {}}
            onPressReload={(code) => this.emit('onReloadPress', code)}
            renderPage={({ tab, list }) => (
              <LessonList
                {...list}
                hideBottomView
                ListHeaderComponent={
                  showTips && !isPaused ? (
                    <Notice
                      text="绑定Velko后，添加的课程才会自动播放哦"
                      action="去绑定"
                      onPress={() => this.emit('onPressBindDevice')}
                    />
                  ) : undefined
                }
                renderEmptyView={() => <Empty picture="no_table.png" text="呀，木有找到内容～" />}
                renderItem={({ item, index }) => (
                  <View ref={this.targets.mark(`${tab.code} ${index}`)}>
                    <EdifyLessonCell
                      data={item}
                      day={tab.day}
                      onPressCell={() => this.emit('onPressItem', item)}
                      onPressBtn={item.showLesson ? () => this.emit('onPressEdifyLesson', item, index) : undefined}
                    />
                  </View>
                )}
              />
            )}
          />
          {isPaused && this.renderPause()}
        </View>
        {!isFailed && (
          <BottomBar>
            <NButton disabledCanClick disabled={isFull} text="添加课程" onPress={() => this.emit('onPressAddBtn')} />
          </BottomBar>
        )}
        <AnimateNav
          scrollY={scrollY}
          name="熏陶课表"
          onLeftPress={() => this.emit('onBackPress')}
          preRightView={this.renderTools('#FFF')}
          delayRightView={this.renderTools(ViewProps.COLOR_TITLE)}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  plan: { flex: 1, overflow: 'hidden' },
  header: { width: G_WIN_WIDTH, height: HEADER_HEIGHT },
  tabbar: { backgroundColor: ViewProps.BG_COLOR_2 },
  pause: {
    position: 'absolute',
    top: HEADER_HEIGHT + TABBAR_HEIGHT,
    left: 0,
    right: 0,
    height: G_WIN_HEIGHT,
    backgroundColor: '#00000080',
  },
  tools: { flexDirection: 'row', paddingRight: 6 },
  tool: { height: G_NAVBAR_HEIGHT, paddingHorizontal: 8, justifyContent: 'center' },
  toolText: { fontSize: 15, fontWeight: '600' },
});
