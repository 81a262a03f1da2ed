/*
 * Draws the page for one playing time: start, duration, weekdays and volume. It decides nothing
 * itself: taps are emitted as events to `EdifyAddTimeController`, which answers with a new `slot`
 * and its conflicts as state. The opening parameters in `args` settle the title, the remove button
 * and whether a duration is asked for.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CourseSlot, SlotConflict } from '@/domain/weekPlan/CourseSlot';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { LessonMode } from '../../../records/learning';
import { EdifySettingRow } from '../../../widgets/EdifySettingRow';
import { FailureMark } from '../../../widgets/FailureMark';
import { dayNameOf, MONDAY_FIRST } from '../../../widgets/WeekdayTicks';
import type { AddTimeParams } from './EdifyAddTimeController';

interface AddTimeEvents {
  chooseStartTime: [];
  choosePlayTime: [];
  choosePlayVolumn: [];
  showVolunmTips: [];
  onPressWeek: [weekday: number];
  onPressToTable: [];
  onPressSure: [];
}

interface AddTimeState {
  slot: CourseSlot;
  /**
   * Just the weekdays of these are used here, to mark the days on which the slot collides.
   */
  conflictTimeArr: SlotConflict[];
}

export class EdifyAddTimeView extends StatePageView<
  AddTimeParams & { canRemove: boolean },
  AddTimeEvents,
  AddTimeState
> {
  /**
   * Worked out once, as the view is created; the remove button therefore follows the `canRemove`
   * that the controller had worked out before opening the page.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    this.props.args.isModify ? '时间日期' : '添加时间',
    this.props.args.canRemove ? '移除' : undefined,
  );
  /**
   * An empty time for the first paint, before the controller sends its own. The empty start and
   * the zero duration make the rows show their prompts.
   */
  override state: AddTimeState = {
    slot: { startTime: '', duration: 0, weekdays: [], volume: 0 },
    conflictTimeArr: [],
  };

  /**
   * An arrow function held in a field, because it is passed to `map` by itself and still needs
   * `this`.
   */
  private readonly renderDay = (weekday: number): ReactNode => {
    const { slot, conflictTimeArr } = this.state;
    const isTicked = slot.weekdays.includes(weekday);
    // A conflict is marked on ticked days alone. With Monday and Wednesday ticked and a conflict
    // that covers Wednesday and Friday, just Wednesday gets the warning; it disappears as soon as
    // the day is unticked.
    const isTaken = isTicked && conflictTimeArr.some(({ weekdays }) => weekdays.includes(weekday));
    return (
      <CheckButton
        key={weekday}
        isChecked={isTicked}
        accessibilityLabel={dayNameOf(weekday)}
        style={styles.day}
        onPress={() => this.emit('onPressWeek', weekday)}
      >
        <Text noFit style={ViewProps.TEXT_TITLE}>
          {dayNameOf(weekday)}
        </Text>
        <View style={styles.conflict}>
          {isTaken && (
            <>
              <FailureMark />
              <Text style={styles.conflictText}>该时间已有课程，详情请查看周课表</Text>
            </>
          )}
        </View>
        <ImageView source={G_IMAGE(isTicked ? 'book_push_select.png' : 'book_push_unselect.png')} style={styles.tick} />
      </CheckButton>
    );
  };

  override renderChildren(): ReactNode {
    // The duration is in seconds and shown in minutes, so 1800 reads as 30; a volume of 0 is shown
    // as the default.
    const { startTime, duration, volume } = this.state.slot;
    // Has to be the same default as in the controller's `hasDuration`. If the two differed,
    // confirming could demand a duration for which no row is shown.
    const { lessonMode = LessonMode.DURATION } = this.props.args;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="确定" onPress={() => this.emit('onPressSure')} />
          </BottomBar>
        }
      >
        <Card>
          <Text style={styles.title}>时间日期</Text>
          <Row title="开始时间" value={startTime || '请选择开始时间'} onPress={() => this.emit('chooseStartTime')} />
          {lessonMode === LessonMode.DURATION && (
            <Row
              title="播放时长"
              value={duration ? `${duration / 60}分钟` : '请选择播放时长'}
              onPress={() => this.emit('choosePlayTime')}
            />
          )}
        </Card>
        <Card>
          <View style={styles.header}>
            <Text style={[styles.title, styles.flex]}>周期设置</Text>
            <Button accessibilityLabel="周课表" style={styles.table} onPress={() => this.emit('onPressToTable')}>
              <ImageView source={G_IMAGE('edify_table.png')} style={styles.tableIcon} />
              <Text style={ViewProps.TEXT_NOTE}>周课表</Text>
            </Button>
          </View>
          {MONDAY_FIRST.map(this.renderDay)}
        </Card>
        <Card isPadded>
          <Text style={styles.volumeTitle}>音量设置</Text>
          <EdifySettingRow
            showMore
            title="熏陶音量"
            content={volume || '默认'}
            onPressAbout={() => this.emit('showVolunmTips')}
            onPressCell={() => this.emit('choosePlayVolumn')}
          />
        </Card>
      </Page>
    );
  }
}

/**
 * `conflict` takes up the free width between the day's name and its tick. That is why its `View`
 * is drawn even without a warning: the ticks stay lined up at the right edge.
 */
const styles = StyleSheet.create({
  flex: { flex: 1 },
  title: { ...ViewProps.TEXT_HEADING, paddingTop: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  volumeTitle: { ...ViewProps.TEXT_HEADING, marginBottom: ViewProps.SPACE },
  header: { flexDirection: 'row', alignItems: 'center', paddingBottom: ViewProps.SPACE_SMALL },
  table: { flexDirection: 'row', gap: 4, paddingTop: ViewProps.SPACE, paddingRight: ViewProps.SPACE },
  tableIcon: { width: 16, height: 16 },
  day: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingHorizontal: ViewProps.SPACE },
  conflict: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  conflictText: { ...ViewProps.TEXT_SMALL, flex: 1, color: ViewProps.COLOR_WARNING },
  tick: { width: 20, height: 20 },
});
