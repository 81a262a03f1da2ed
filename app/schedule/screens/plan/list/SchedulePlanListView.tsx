import { type ReactNode } from 'react';
import { Animated, type FlatList, StyleSheet, View } from 'react-native';
import type { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { PListView } from '@/widgets/lists/PListView';
import { RowFinder, type ScrollFailure } from '@/widgets/lists/RowFinder';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { DayTab } from './dayTabs';
import { describePause, PauseLayer } from './PauseLayer';
import { SchedulePlanCell } from './SchedulePlanCell';

interface PlanEvents {
  onBackPress: [];
  onPressAddBtn: [];
  onChangeTab: [from: number, to: number];
  onPressReload: [code: string];
  onPressItem: [item: ScheduleItem];
  onPressSetting: [jump: JumpRecord];
  resumeSchedule: [];
}

interface PlanState {
  shown: ShownTabs<DayTab, ScheduleItem>;
  /** 0 while the plan runs, -1 for a pause without an end, else when it ends. */
  schedulePauseDeadlineStamp: number;
  settingPortal?: { name?: string; jump?: JumpRecord };
  scrollY: Animated.Value;
}

const PageList = HPageViewHoc(PListView<ScheduleItem>);
const HEADER_HEIGHT = G_PD_WIDTH(190) + 10;
const NAV_HEIGHT = G_STATUS_HEIGHT + G_NAVBAR_HEIGHT;
const TABBAR_HEIGHT = 50;

export class SchedulePlanListView extends BasePageView<object, PlanEvents, PlanState> {
  override hasIPhoneXBottom = true;
  override state: PlanState = { shown: NO_TABS, schedulePauseDeadlineStamp: 0, scrollY: new Animated.Value(0) };

  private readonly finder = new RowFinder();
  private readonly lists = new Map<string, FlatList<ScheduleItem>>();

  reloadData(values: Partial<PlanState>): void {
    this.setState(values as PlanState);
  }

  override componentWillUnmount(): void {
    this.finder.stop();
  }

  /** To the middle: the bar and the tabs lie over the list's top. */
  scrollToIndex(code: string, index: number): void {
    this.lists.get(code)?.scrollToIndex({ index, viewPosition: 0.5 });
  }

  private findRow(code: string, failure: ScrollFailure): void {
    const scrollNear = (offset: number): void => this.lists.get(code)?.scrollToOffset({ offset, animated: false });
    this.finder.find(failure, scrollNear, () => this.scrollToIndex(code, failure.index));
  }

  private readonly keepList =
    (code: string) =>
    (list: FlatList<ScheduleItem> | null): void => {
      if (list) this.lists.set(code, list);
    };

  private renderSettings(color: string): ReactNode {
    const { name, jump } = this.state.settingPortal ?? {};
    return name && jump && <Text style={[styles.setting, { color }]}>{name}</Text>;
  }

  override renderChildren(): ReactNode {
    const { shown, schedulePauseDeadlineStamp: deadline, settingPortal, scrollY } = this.state;
    const isPaused = deadline < 0 || deadline > Date.now() / 1000;
    const jump = settingPortal?.jump;
    return (
      <View style={styles.page}>
        <View style={styles.plan}>
          <PagedTabView
            shown={shown}
            makeHeaderHeight={() => HEADER_HEIGHT}
            frozeTop={NAV_HEIGHT}
            makeScrollTrans={(scrolled) => this.setState({ scrollY: scrolled })}
            renderScrollHeader={() => <ImageView source={G_IMAGE('schedule_table_head.png')} style={styles.header} />}
            tabbarStyle={styles.tabbar}
            onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
            onLoadMore={() => {}}
            onPressReload={(code) => this.emit('onPressReload', code)}
            renderPage={({ tab, list }) => (
              <PageList
                {...list}
                ref={this.keepList(tab.code)}
                hideBottomView
                onScrollToIndexFailed={(failure: ScrollFailure) => this.findRow(tab.code, failure)}
                renderErrorView={() => (
                  // The usual distances would put the button below the window.
                  <GroupNetErrorView
                    imageStyle={styles.errorPicture}
                    buttonStyle={styles.errorButton}
                    onReloadPress={list.onPressReload}
                  />
                )}
                renderEmptyView={() => <Empty picture="no_table.png" text="呀，木有找到内容～" />}
                renderItem={({ item }) => (
                  <SchedulePlanCell item={item} tab={tab} onPress={() => this.emit('onPressItem', item)} />
                )}
              />
            )}
          />
          {isPaused && (
            <PauseLayer
              text={describePause(deadline)}
              top={HEADER_HEIGHT + TABBAR_HEIGHT}
              collapse={HEADER_HEIGHT - NAV_HEIGHT}
              scrollY={scrollY}
              onResume={() => this.emit('resumeSchedule')}
            />
          )}
        </View>
        <BottomBar>
          <NButton text="添加日程" onPress={() => this.emit('onPressAddBtn')} />
        </BottomBar>
        <AnimateNav
          titleShowAlway
          scrollY={scrollY}
          name="日程表"
          onLeftPress={() => this.emit('onBackPress')}
          preRightView={this.renderSettings('#FFF')}
          delayRightView={this.renderSettings(ViewProps.COLOR_TITLE)}
          onRightPress={jump && (() => this.emit('onPressSetting', jump))}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  plan: { flex: 1, overflow: 'hidden' },
  header: { width: G_WIN_WIDTH, height: HEADER_HEIGHT },
  tabbar: {
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  errorPicture: { marginTop: 24 },
  errorButton: { marginTop: 24 },
  setting: { paddingRight: ViewProps.SPACE, fontSize: 18, fontWeight: 'bold' },
});
