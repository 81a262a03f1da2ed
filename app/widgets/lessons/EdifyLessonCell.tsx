import { PureComponent, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import type { DateValue } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';
import { EdifyBaseLessonCell } from './EdifyBaseLessonCell';
import { clockOfStart } from './lessonStart';

export interface LessonRecord {
  /** "finished" when the lesson is over. */
  status?: string;
  start?: DateValue;
  /** Seconds. */
  duration?: number;
  name?: string;
  /** How far the child has come. */
  info?: string;
}

interface EdifyLessonCellProps {
  data: LessonRecord;
  btnText?: string;
  /** Without it the row shows an arrow. */
  onPressBtn?: () => void;
  onPressCell?: () => void;
  /** The weekday that the row belongs to, 0 for Sunday; today when it is missing. */
  day?: number;
  style?: StyleProp<ViewStyle>;
}

const TIME_TO_COME = '#DEDEDE';
const OVER = '#FFF3F3';

/** One lesson of a day's timetable. */
export class EdifyLessonCell extends PureComponent<EdifyLessonCellProps> {
  /** Whether the lesson's time has not come yet. The timetable repeats each week, so only weekday and time count. */
  judgeTime(start: DateValue | undefined): boolean {
    const now = deviceTime();
    const { day = now.getDay() } = this.props;
    return day !== now.getDay() || (start !== undefined && clockOfStart(start) > clockOfStart(now));
  }

  override render(): ReactNode {
    const { data, btnText = '熏陶本节', onPressBtn, onPressCell, style } = this.props;
    const { start, duration = 0, name = '', info = '' } = data;
    const isOver = data.status === 'finished';
    return (
      <EdifyBaseLessonCell
        timeText={isOver ? '已结束' : start === undefined ? '' : clockOfStart(start)}
        titleText={name}
        progressText={isOver ? '点击可重新熏陶或删除课表' : info}
        durationText={isOver ? '' : `${Math.floor(duration / 60)}分钟`}
        btnText={btnText}
        ballBG={this.judgeTime(start) ? TIME_TO_COME : ViewProps.COLOR_MAIN}
        cardBG={isOver ? OVER : ViewProps.COLOR_BG}
        onPressBtn={onPressBtn}
        onPressCell={onPressCell}
        style={style}
      />
    );
  }
}
