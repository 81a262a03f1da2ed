/*
 * Dresses the plain Calendar for punch records: it marks the chosen day, tints the days with a
 * record and adds an optional fold button with a legend. The props are reduced to day numbers on
 * each render and passed down through a new renderItem closure, and taps come back as full dates.
 * It holds no state, so the parent must feed back a new date or fold value for the view to change.
 * The static height methods repeat the sums of the styles below and must change with them.
 */
import { PureComponent, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { type DateValue, parseDate } from '@/framework/utils/dates';
import { getMonthCalendar } from '@/framework/utils/weekdays';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { NButton } from '../basic/NButton';
import { Calendar, CIRCLE, circle, type WeekdayRecord } from './Calendar';
import { BLANK } from './monthCells';

interface CommonCalendarProps {
  /** The month shown and the day marked. */
  date: DateValue;
  /** The days that have a punch record. */
  dates: readonly { punchDate: DateValue }[];
  isFold?: boolean;
  onPressItem?: (date: Date) => void;
  /** Shows the button that folds the calendar and unfolds it. */
  onPressBottom?: () => void;
  /** Colours of small dots under the marked day, and what they mean, beside the fold button. */
  dots?: readonly string[];
  /**
   * Drawn in the same row as the fold button, so it appears only when onPressBottom is given.
   */
  legend?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const WIDTH = G_PD_WIDTH(345);
/**
 * The same rounding as in Calendar, which gets WIDTH as its container width; the two must agree
 * for columns and scroll positions to match.
 */
const CELL_WIDTH = Math.floor(WIDTH / 7);
const DAY_HEIGHT = CIRCLE + 15;
const WEEKDAYS_HEIGHT = 42;
const FOLDED_SPACE = 7.5;

/** A month with its marked days. */
export class CommonCalendar extends PureComponent<CommonCalendarProps> {
  static getItemHeight(): number {
    return DAY_HEIGHT;
  }

  /** The height to leave for the calendar, always with its fold button. */
  static getCalendarHeight(date: DateValue, isFold: boolean): number {
    // The button itself, plus its 15 margin above and the calendar's 15 padding below.
    const buttonHeight = G_PD_WIDTH(30) + 30;
    // The strip has no weekday row, only the cell and the margin above it.
    if (isFold) return FOLDED_SPACE + DAY_HEIGHT + buttonHeight;
    const { days, startOfWeek } = getMonthCalendar(date);
    // Blank cells before day 1 count too: October 2022 has 31 days after 6 blanks, so 37 cells
    // take 6 rows, while February 2026 has 28 and none, so 4.
    const rows = Math.ceil((days + startOfWeek) / 7);
    return rows * DAY_HEIGHT + WEEKDAYS_HEIGHT + buttonHeight;
  }

  private pressDay(day: number): void {
    // setDate changes its object in place, so it works on a new Date. Only the day is replaced:
    // 2024-03-20 10:30 with day 5 gives 2024-03-05 10:30. The day comes from this month's cells,
    // so it can't spill into another month.
    const date = new Date(parseDate(this.props.date));
    date.setDate(day);
    this.props.onPressItem?.(date);
  }

  private readonly renderWeekday = ({ title }: WeekdayRecord): ReactNode => (
    <View style={styles.weekday}>
      <Text noFit style={styles.weekdayTitle}>
        {title}
      </Text>
    </View>
  );

  private renderDay(day: number, marked: number, punched: ReadonlySet<number>): ReactNode {
    // An element rather than null, because Calendar would draw its own default cell for null.
    if (day === BLANK) return <View style={styles.blank} />;
    const isMarked = day === marked;
    return (
      <Button
        accessibilityLabel={`${day}日`}
        aria-selected={isMarked}
        style={[styles.cell, this.props.isFold && styles.foldedCell]}
        onPress={() => this.pressDay(day)}
      >
        <View style={[circle, punched.has(day) && styles.punched, isMarked && styles.marked]}>
          <Text noFit style={[styles.day, isMarked && styles.markedDay]}>
            {day}
          </Text>
        </View>
        {isMarked && (
          <View style={styles.dots}>
            {this.props.dots?.map((backgroundColor) => (
              <View key={backgroundColor} style={[styles.dot, { backgroundColor }]} />
            ))}
          </View>
        )}
      </Button>
    );
  }

  /**
   * Calendar calls this while rendering, but it reads the props of this component. It stays
   * current because the new renderItem closure and style array make Calendar, a PureComponent,
   * render whenever this one does.
   */
  private readonly renderFoldButton = (): ReactNode => {
    const { isFold, onPressBottom, legend } = this.props;
    if (!onPressBottom) return null;
    return (
      <View style={[styles.bottom, Boolean(legend) && styles.bottomWithLegend]}>
        <NButton
          isBordered
          text={isFold ? '查看日历' : '收起日历'}
          style={styles.foldButton}
          containerStyle={styles.foldContent}
          textStyle={styles.foldText}
          rightImage={
            <Image
              source={G_IMAGE(isFold ? 'arrow_yellow_down.png' : 'arrow_yellow_up.png') as number}
              style={styles.arrow}
            />
          }
          onPress={onPressBottom}
        />
        {legend}
      </View>
    );
  };

  override render(): ReactNode {
    const { date, dates, isFold, style } = this.props;
    const marked = parseDate(date).getDate();
    // Only the day of the month is kept, so dates should hold records of the month shown. Several
    // records on one day collapse into one entry.
    const punched = new Set(dates.map(({ punchDate }) => parseDate(punchDate).getDate()));
    return (
      <Calendar
        date={date}
        isFold={isFold}
        containerWidth={WIDTH}
        style={[styles.calendar, style]}
        renderWeekItem={this.renderWeekday}
        renderItem={(day) => this.renderDay(day, marked, punched)}
        renderBottomView={this.renderFoldButton}
      />
    );
  }
}

const styles = StyleSheet.create({
  calendar: { alignItems: 'center', paddingBottom: 15, borderRadius: 12, backgroundColor: ViewProps.BG_COLOR_2 },
  weekday: { width: CELL_WIDTH, height: WEEKDAYS_HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
  weekdayTitle: { marginBottom: 7.5, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  blank: { width: CELL_WIDTH, paddingVertical: 5 },
  cell: { width: CELL_WIDTH, height: DAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  foldedCell: { marginTop: FOLDED_SPACE },
  punched: { backgroundColor: '#FFF1CD' },
  marked: { backgroundColor: ViewProps.COLOR_MAIN },
  day: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  markedDay: { color: '#fff' },
  dots: { position: 'absolute', bottom: 1, left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 2 },
  dot: { width: 4, height: 4, borderRadius: 2 },
  bottom: { width: WIDTH, marginTop: 15, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bottomWithLegend: { paddingHorizontal: 15, justifyContent: 'space-between' },
  foldButton: { width: G_PD_WIDTH(80), minWidth: 80, height: G_PD_WIDTH(30) },
  foldContent: { paddingHorizontal: 0 },
  foldText: { fontSize: 12, fontWeight: 'normal' },
  arrow: { width: 8, height: 4, marginLeft: 4 },
});
