/*
 * Draws the punch record of a group: a calendar, and a card with the tasks of the chosen day, the
 * dates and the counts. The record comes as the page's own value, while the day and its tasks
 * arrive through reloadrDate and reloadTaskData, so a new day leaves the rest standing. For
 * activities hasDays is false, and the date button, the calendar and the row of tasks are left
 * out. Folding the calendar is handled here without the controller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { LoadingPicture } from '@/widgets/lists/LoadingView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { PunchType } from '../../../GroupConsts';
import type { CalendarEntity } from '../../../records/CalendarEntity';
import type { TaskEntity } from '../../../records/TaskEntity';
import { GroupLRCell } from '../../../widgets/GroupLRCell';
import { TaskCell } from '../../../widgets/TaskCell';

interface RecordEvents {
  onBackPress: [];
  onPressDatePicker: [];
  onPressCalendarItem: [day: Date];
  onReloadTasks: [];
}

interface RecordState extends Loaded<CalendarEntity> {
  /**
   * Has a status of its own, so a day that fails to load shows its message in the row and doesn't
   * turn the whole page into an error.
   */
  tasks: Loaded<TaskEntity[]>;
  /** The day whose tasks are shown, as "2027-01-31". */
  day: string;
  isFold: boolean;
}

/**
 * Turns '2027-01-06' into '2027年01月06日', for the title, its label and the row of tasks.
 */
const dayText = (day: string): string => formatDateString(day, 'yyyy年mm月dd日');

export class GroupRecordView extends ValuePageView<
  CalendarEntity,
  { groupType: PunchType; day: string },
  RecordEvents,
  RecordState
> {
  /**
   * hasDays and renderDayButton can be used this early because they live on the prototype, and the
   * props are set by the parent's constructor.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    this.hasDays ? this.renderDayButton(this.props.args.day) : '打卡记录',
  );
  override hasIPhoneXBottom = true;
  override state: RecordState = {
    status: 'loading',
    tasks: { status: 'loading' },
    day: this.props.args.day,
    isFold: false,
  };

  reloadTaskData(tasks: Loaded<TaskEntity[]>): void {
    this.setState({ tasks });
  }

  reloadrDate(day: string): void {
    this.setState({ day });
    // The title is an element made for one day, so the new state alone wouldn't change it; it has
    // to be built again.
    this.setNavBarTitle(this.renderDayButton(day));
  }

  /** What counts in activities are tasks, whenever they are done. */
  private get hasDays(): boolean {
    return this.props.args.groupType !== PunchType.activity;
  }

  private renderDayButton(day: string) {
    return (
      <Button
        accessibilityLabel={`选择日期，${dayText(day)}`}
        style={styles.title}
        onPress={() => this.emit('onPressDatePicker')}
      >
        <Text noFit style={styles.titleText}>
          {dayText(day)}
        </Text>
        <ImageView source={G_IMAGE('icon_down_bold.png')} style={styles.arrow} />
      </Button>
    );
  }

  /**
   * An arrow function, because it is handed to the cell as a bare function and still needs `this`.
   */
  private readonly renderTasks = (): ReactNode => {
    const { value, status } = this.state.tasks;
    // Failure is checked before the value, so tasks that might still be held can't stand under a
    // day that failed. After that, no value means still loading, and an empty list means a day
    // without tasks.
    if (status === 'failed') {
      return <NotLoaded text="当天的打卡内容加载失败" onPress={() => this.emit('onReloadTasks')} />;
    }
    if (!value) return <LoadingPicture style={styles.loading} />;
    if (value.length === 0) return <Empty />;
    return (
      <View style={styles.tasks}>
        {value.map((task, index) => (
          <TaskCell key={index} taskEntity={task} showDotted={false} />
        ))}
      </View>
    );
  };

  /**
   * Activities take their name from `title`, the others from `courseName`. The unit goes into the
   * label of the count, giving '奖励期内完成的打卡天数' or '奖励期内完成的参与天数'.
   */
  private renderRecord(record: CalendarEntity): ReactNode {
    const { hasDays } = this;
    const unit = hasDays ? '打卡' : '参与';
    return (
      <Card>
        <GroupLRCell
          showSpit
          title="打卡课程名称"
          rightText={hasDays ? record.courseName : record.title}
          rightTextLineNumber={2}
        />
        {hasDays && (
          <GroupLRCell showSpit title="打卡内容" rightText={dayText(this.state.day)} renderSubView={this.renderTasks} />
        )}
        <GroupLRCell title="加入时间" rightText={record.getJoinText()} />
        <GroupLRCell
          title="奖励期时间"
          detail="超出期限无法解锁"
          rightText={record.getAwardsTimeText()}
          rightTextLineNumber={2}
        />
        <GroupLRCell
          title={`奖励期内完成的${unit}天数`}
          detail={hasDays ? '奖励期外完成的打卡，不计入奖励解锁进度' : '奖励期外参与任务，不计入奖励解锁进度'}
          rightText={`${record.days}天`}
        />
        <GroupLRCell title="加入后累计打卡天数" rightText={`${record.totalDays}天`} />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Until the record is there, neither the calendar nor the card is drawn, and the page shows
    // its loading state. The calendar gets the days of the month in which the chosen day lies, so
    // choosing a day in another month changes its marks as well.
    const { value, day, isFold } = this.state;
    return (
      <Page {...this.loading}>
        {value && this.hasDays && (
          <CommonCalendar
            date={day}
            dates={value.daysOfMonth(day)}
            isFold={isFold}
            style={styles.calendar}
            onPressItem={(date) => this.emit('onPressCalendarItem', date)}
            onPressBottom={() => this.setState({ isFold: !isFold })}
          />
        )}
        {value && this.renderRecord(value)}
      </Page>
    );
  }
}

/**
 * The title is as high as the navigation bar, which makes that full height pressable. The negative
 * right margin moves the tasks one SPACE further out than the row would place them.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', height: G_NAVBAR_HEIGHT, gap: 5 },
  titleText: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  arrow: { width: 10, height: 10 },
  calendar: { alignSelf: 'center', marginTop: ViewProps.SPACE },
  tasks: { marginTop: ViewProps.SPACE, marginRight: -ViewProps.SPACE, gap: ViewProps.SPACE },
  loading: { height: 200 },
});
