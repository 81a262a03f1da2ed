/*
 * Puts the day tabs, their rows, the pause layer and the settings link into one week plan page.
 * The controller pushes data in through reloadData and scrollToIndex, and presses go out to it as
 * events. Pause and settings arrive separately from the rows, so the page draws without them until
 * they are there.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { type WeekPlanHandle, WeekPlanPage } from '@/domain/weekPlan/WeekPlanPage';
import { Text } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import type { DayTab } from './dayTabs';
import { PauseLayer } from './PauseLayer';
import { SchedulePlanCell } from './SchedulePlanCell';

interface PlanEvents {
  onBackPress: [];
  onPressAddBtn: [];
  onPressItem: [item: ScheduleItem];
  onPressSetting: [jump: JumpRecord];
  resumeSchedule: [];
}

interface PlanState extends TabsState<DayTab, ScheduleItem> {
  /** 0 while the plan runs, -1 for a pause without an end, else when it ends. */
  schedulePauseDeadlineStamp: number;
  /**
   * Both parts may be missing: the text needs name and jump, the press needs jump.
   */
  settingPortal?: { name?: string; jump?: JumpRecord };
}

export class SchedulePlanListView extends TabsPageView<object, PlanEvents, PlanState> {
  override state: PlanState = { shown: NO_TABS, schedulePauseDeadlineStamp: 0 };

  private readonly plan = createRef<WeekPlanHandle>();

  /**
   * The code picks the tab and the index the row in it. While the page isn't mounted there is no
   * handle and the call does nothing.
   */
  scrollToIndex(code: string, index: number): void {
    this.plan.current?.showRow(code, index);
  }

  override renderChildren(): ReactNode {
    const { schedulePauseDeadlineStamp: deadline, settingPortal } = this.state;
    // The deadline is in seconds, Date.now() in milliseconds. With now at 1000 seconds, -1 and
    // 1001 mean paused, 0 and 1000 don't.
    const isPaused = deadline < 0 || deadline > Date.now() / 1000;
    const { name, jump } = settingPortal ?? {};
    return (
      <WeekPlanPage
        ref={this.plan}
        titleShowAlway
        picture="schedule_table_head.png"
        title="日程表"
        {...this.tabs}
        listOf={(tab) => ({
          renderItem: ({ item }) => (
            <SchedulePlanCell item={item} tab={tab} onPress={() => this.emit('onPressItem', item)} />
          ),
        })}
        pause={isPaused && <PauseLayer deadline={deadline} onResume={() => this.emit('resumeSchedule')} />}
        bottom={
          <BottomBar>
            <NButton text="添加日程" onPress={() => this.emit('onPressAddBtn')} />
          </BottomBar>
        }
        renderTools={(color) => name && jump && <Text style={[styles.setting, { color }]}>{name}</Text>}
        onPressTools={jump && (() => this.emit('onPressSetting', jump))}
        onBackPress={() => this.emit('onBackPress')}
      />
    );
  }
}

const styles = StyleSheet.create({ setting: { paddingRight: 15, fontSize: 18, fontWeight: 'bold' } });
