/*
 * Shows when a child has punched in for a group, and the tasks of one chosen day. The group's type
 * picks the set of server calls; one without getTasksOfDay gets the record alone. Record and tasks
 * load apart, so a new day asks for its tasks and leaves the record as it is. The calendar and the
 * date picker both go through updateDataFromDate, which keeps rDate, the view and the tasks on the
 * same day.
 */
import { BaseController, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { formatDateString, parseDate } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';
import { UIKit } from '@/widgets/UIKit';
import { groupCalls } from '../../../api/groupCalls';
import { CalendarEntity } from '../../../records/CalendarEntity';
import type { GroupParams } from '../../../records/GroupParams';
import { TaskEntity } from '../../../records/TaskEntity';
import { GroupRecordView } from './GroupRecordView';

const { highTrack } = TrackDecorators;

const toDay = (date: Date): string => formatDateString(date, 'yyyy-mm-dd');
const FIRST_DAY = '2020-01-01';

/** When a child has punched in for a group, and with what. */
export class GroupRecordController extends BaseController<GroupParams, GroupRecordView> {
  override readonly whenSwitched = 'close';
  private readonly group = this.getParams();
  private readonly calls = groupCalls[this.group.groupType];
  /**
   * Starts with today by serverTime, which pickDay also uses as its limit.
   */
  private rDate = toDay(serverTime());

  private readonly record = new LoadedValue<CalendarEntity>(this, {
    load: async () => CalendarEntity.entityWithObject((await this.calls.getCalendar(this.group)).data),
    show: (record) => this.viewPage?.reloadData(record),
  });
  private readonly tasks = new LoadedValue<TaskEntity[], string>(this, {
    load: async (day) => TaskEntity.entitysWithArray((await this.calls.getTasksOfDay?.(this.group, day))?.data),
    show: (tasks) => this.viewPage?.reloadTaskData(tasks),
  });

  override async controllerMount({ groupType }: GroupParams): Promise<void> {
    // The tracked methods below name 'attr' in their decorators, so it is set before the view can
    // send any event.
    this.attr = { groupType };
    const page = await this.initPageView(GroupRecordView, { groupType, day: this.rDate });
    page
      .on('onReloadPress', this.record.reload)
      .on('onReloadTasks', this.tasks.reload)
      .on('onPressDatePicker', () => this.pickDay())
      .on('onPressCalendarItem', (date) => {
        this.updateDataFromDate(date);
        // Runs after the update, so the day that is tracked is the new one.
        this.onPressDate(this.rDate);
      });
    this.record.load();
    if (this.calls.getTasksOfDay) this.tasks.load(this.rDate);
  }

  private updateDataFromDate(date: Date): void {
    this.rDate = toDay(date);
    this.viewPage?.reloadrDate(this.rDate);
    this.tasks.load(this.rDate);
  }

  private pickDay(): void {
    // If today is the 6th and the 9th was pressed in the calendar, the picker opens on the 6th,
    // since its value may not lie beyond maxDate.
    const today = serverTime();
    const shown = parseDate(this.rDate);
    // The calendar has days to come, too.
    const options = { minDate: FIRST_DAY, maxDate: today, value: shown > today ? today : shown };
    UIKit.showDatePicker(this, options, (date) => {
      this.updateDataFromDate(date);
      this.onPressPicker(this.rDate);
    });
  }

  /**
   * Takes the way through onBackPress so that the decorator there sees the press. That method has
   * to call `super`: calling this one again would never end.
   */
  override navLeftButtonPress(): void {
    this.onBackPress();
  }

  @highTrack('attr')
  onBackPress(): void {
    super.navLeftButtonPress();
  }

  /**
   * The body is empty because the decorator does the work; the call exists to pass it the day.
   */
  @highTrack('attr', 0)
  onPressDate(_day: string): void {}

  @highTrack('attr', 0)
  onPressPicker(_day: string): void {}
}
