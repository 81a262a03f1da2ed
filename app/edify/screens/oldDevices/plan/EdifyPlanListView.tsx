/*
 * Draws the weekly plan as one page with a list of lessons per day tab, and reports what the user
 * touches as events. The data comes in through `state`: `shown` holds the tabs and, under each
 * tab's `code`, a list with its status, while the flags decide on the notices and the bottom
 * button. Presses leave through `emit`, so the plan itself is not changed here. The one thing the
 * view writes is `current`, which it needs to tell whether the list in front has failed.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type WeekPlanHandle, WeekPlanPage } from '@/domain/weekPlan/WeekPlanPage';
import { Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { EdifyLessonCell } from '@/widgets/lessons/EdifyLessonCell';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import type { DayOfPlan, LessonOfDay } from './EdifyPlanListController';

/**
 * Each entry is the list of arguments that goes with the event, so an empty one means a plain
 * signal. `onPressEdifyLesson` also carries the position of the lesson in its day.
 */
interface PlanListEvents {
  onReloadPress: [code: string];
  onBackPress: [];
  onPressToTable: [];
  onRightButtonClick: [];
  onPressBindDevice: [];
  onPressItem: [lesson: LessonOfDay];
  onPressEdifyLesson: [lesson: LessonOfDay, index: number];
  onPressAddBtn: [];
  onPressResumeBtn: [];
}

interface PlanListState extends TabsState<DayOfPlan, LessonOfDay> {
  /** The tab in front, once the user has gone to another one. */
  current?: number;
  /** No device is bound. */
  showTips: boolean;
  /**
   * Being paused also hides the notice about binding a device, so the two notices don't show
   * together.
   */
  isPaused: boolean;
  /** The family has as many courses as it may. */
  isFull: boolean;
}

export class EdifyPlanListView extends TabsPageView<object, PlanListEvents, PlanListState> {
  /**
   * Starts without tabs, so the first render has to cope with a `current` that points at no tab.
   */
  override state: PlanListState = { shown: NO_TABS, showTips: false, isPaused: false, isFull: false };

  /**
   * Collects the refs of the tools and of the lesson rows under string names, by which a guide can
   * find them on the screen.
   */
  readonly targets = new GuideTargets();
  readonly plan = createRef<WeekPlanHandle>();

  /**
   * Builds one tool with its picture above its name, both in the colour handed in, so that the
   * tools follow whatever colour the page asks for.
   */
  private renderTool(name: string, picture: ImageName, color: string, onPress: () => void): ReactNode {
    return (
      <Button accessibilityLabel={name} style={styles.tool} onPress={onPress}>
        <Image source={G_IMAGE(picture) as number} tintColor={color} style={styles.toolPicture} />
        <Text noFit style={[styles.toolText, { color }]}>
          {name}
        </Text>
      </Button>
    );
  }

  /**
   * An arrow function in a field keeps `this` when the page calls it, and stays the same function
   * from one render to the next.
   */
  private readonly renderTools = (color: string): ReactNode => (
    <View style={styles.tools}>
      <View ref={this.targets.mark('week')}>
        {this.renderTool('周课表', 'edify_table.png', color, () => this.emit('onPressToTable'))}
      </View>
      <View ref={this.targets.mark('settings')}>
        {this.renderTool('设置', 'edify_set.png', color, () => this.emit('onRightButtonClick'))}
      </View>
    </View>
  );

  private renderBindNotice(): ReactNode {
    const bind = (): void => this.emit('onPressBindDevice');
    return <Notice text="绑定Velko后，添加的课程才会自动播放哦" action="去绑定" onPress={bind} />;
  }

  /**
   * Until the user changes tabs, `current` is undefined and the page counts from
   * `shown.initialPage`; a stored 0 is kept, since the default replaces undefined alone.
   */
  override renderChildren(): ReactNode {
    const { shown, current = shown.initialPage, showTips, isPaused, isFull } = this.state;
    // The button for adding is left out when the list in front has failed. With no tab at that
    // index the code becomes '', no list is found under it unless one has that key, and the page
    // then counts as not failed.
    const isFailed = shown.lists[shown.tabs[current]?.code ?? '']?.status === 'failed';
    return (
      <WeekPlanPage
        ref={this.plan}
        picture="edify_table_head.png"
        title="熏陶课表"
        {...this.tabs}
        onPressReload={(code) => this.emit('onReloadPress', code)}
        listOf={(tab) => ({
          ListHeaderComponent: showTips && !isPaused ? <>{this.renderBindNotice()}</> : undefined,
          // The target is named by tab and row, since the same index occurs in several days: the
          // first row of a tab with code `a` is marked `a 0`. The cell gets a button handler when
          // the item has `showLesson`, and undefined otherwise.
          renderItem: ({ item, index }) => (
            <View ref={this.targets.mark(`${tab.code} ${index}`)}>
              <EdifyLessonCell
                data={item}
                day={tab.day}
                onPressCell={() => this.emit('onPressItem', item)}
                onPressBtn={item.showLesson ? () => this.emit('onPressEdifyLesson', item, index) : undefined}
              />
            </View>
          ),
        })}
        pause={
          isPaused && <Notice text="今日课程已暂停" action="立即恢复" onPress={() => this.emit('onPressResumeBtn')} />
        }
        bottom={
          !isFailed && (
            <BottomBar>
              <NButton disabledCanClick disabled={isFull} text="添加课程" onPress={() => this.emit('onPressAddBtn')} />
            </BottomBar>
          )
        }
        renderTools={this.renderTools}
        onBackPress={() => this.emit('onBackPress')}
        onChangeTab={(from, to) => {
          // Stored before the event goes out, because the bottom bar depends on which list is in
          // front.
          this.setState({ current: to });
          this.emit('onChangeTab', from, to);
        }}
      />
    );
  }
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', paddingRight: 6 },
  tool: { minWidth: 44, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 2 },
  toolPicture: { width: 20, height: 20 },
  toolText: { fontSize: 12, lineHeight: 15, fontWeight: '600' },
});
