import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { PauseLayer } from '@/schedule/screens/plan/list/PauseLayer';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { EdifyLessonCell } from '@/widgets/lessons/EdifyLessonCell';
import { PListView } from '@/widgets/lists/PListView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { GuideTargets } from '../../../flows/GuideTargets';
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
  isPaused: boolean;
  scrollY: Animated.Value;
}

const LessonList = HPageViewHoc(PListView<LessonOfDay>);
const HEADER_HEIGHT = G_PD_WIDTH(190);
const NAV_HEIGHT = G_STATUS_HEIGHT + G_NAVBAR_HEIGHT;
const TABBAR_HEIGHT = 50;

export class EdifyPlanListView extends BasePageView<{ showTips: boolean }, PlanListEvents, PlanListState> {
  override hasIPhoneXBottom = true;
  override state: PlanListState = { shown: NO_TABS, isPaused: false, scrollY: new Animated.Value(0) };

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

  override renderChildren(): ReactNode {
    const { shown, isPaused, scrollY } = this.state;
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
            onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
            onLoadMore={() => {}}
            onPressReload={(code) => this.emit('onReloadPress', code)}
            renderPage={({ tab, list }) => (
              <LessonList
                {...list}
                hideBottomView
                ListHeaderComponent={
                  this.props.args.showTips && !isPaused ? (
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
                      onPressBtn={
                        tab.day === new Date().getDay() && item.status !== 'finished'
                          ? () => this.emit('onPressEdifyLesson', item, index)
                          : undefined
                      }
                    />
                  </View>
                )}
              />
            )}
          />
          {isPaused && (
            <PauseLayer
              text="今日课程已暂停"
              top={HEADER_HEIGHT + TABBAR_HEIGHT}
              collapse={HEADER_HEIGHT - NAV_HEIGHT}
              scrollY={scrollY}
              onResume={() => this.emit('onPressResumeBtn')}
            />
          )}
        </View>
        <BottomBar>
          <NButton text="添加课程" onPress={() => this.emit('onPressAddBtn')} />
        </BottomBar>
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
  tools: { flexDirection: 'row', paddingRight: 6 },
  tool: { height: G_NAVBAR_HEIGHT, paddingHorizontal: 8, justifyContent: 'center' },
  toolText: { fontSize: 15, fontWeight: '600' },
});
