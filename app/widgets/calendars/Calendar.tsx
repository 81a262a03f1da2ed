/*
 * Lays out one month as a weekday row over a seven-column grid, or as a single sideways strip of
 * the same day cells. monthCells turns the date into cells in the constructor and again when the
 * date prop changes; rendering reads the result from state. In the strip, a delayed scroll brings
 * the date's week into view after mounting and after a change of date or fold. Callers may replace
 * the drawing of weekdays and days and add a part below.
 */
import { type ContextType, createRef, PureComponent, type ReactNode } from 'react';
import { type ScrollViewInstance, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import type { DateValue } from '@/framework/utils/dates';
import { deviceTime } from '@/framework/utils/zones';
import { ScrollRow } from '../lists/ScrollRow';
import { BLANK, monthCells } from './monthCells';

export interface WeekdayRecord {
  id: number;
  title: string;
}

const WEEKDAYS: WeekdayRecord[] = ['日', '一', '二', '三', '四', '五', '六'].map((title, index) => ({
  id: index + 1,
  title,
}));

interface CalendarProps {
  /** The date whose month is shown; another date is another month or week. */
  date?: DateValue;
  /** One row that scrolls sideways instead of the whole month. */
  isFold?: boolean;
  containerWidth?: number;
  style?: StyleProp<ViewStyle>;
  /** Draws a day; -1 stands for an empty cell before the first day. */
  renderItem?: (value: number, index: number) => ReactNode;
  renderWeekItem?: (record: WeekdayRecord, index: number) => ReactNode;
  renderBottomView?: () => ReactNode;
}

const SCROLL_TO_WEEK_MS = 100;

interface CalendarState {
  date: DateValue;
  monthData: number[];
  /** The row that holds the date, and where it begins. */
  weekData: number[];
  /**
   * An index into monthData and a multiple of 7, blanks included: for 2024-05-22, three blanks put
   * the date at index 24, so its row starts at 21.
   */
  startIndex: number;
}

/** One month, a row for each week, or folded into a strip that starts at the date's week. */
export class Calendar extends PureComponent<CalendarProps, CalendarState> {
  static override contextType = HWContext;

  /**
   * Runs before each render, so cells and date change together. Without a date prop the state
   * keeps the date it already has. Dates are compared with ===, so a Date changed in place goes
   * unnoticed; pass a new one.
   */
  static getDerivedStateFromProps({ date }: CalendarProps, state: CalendarState): CalendarState | null {
    return date === undefined || date === state.date ? null : { date, ...monthCells(date) };
  }

  private readonly strip = createRef<ScrollViewInstance>();
  /**
   * A plain field rather than state, so scroll events don't cause a render.
   */
  private scrollOffset = 0;
  private scrollTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(props: CalendarProps) {
    super(props);
    const date = props.date ?? deviceTime();
    this.state = { date, ...monthCells(date) };
  }

  override componentDidMount(): void {
    this.scrollToWeek();
  }

  override componentDidUpdate(previous: CalendarProps): void {
    // Other prop changes must not move the strip. Because Date objects are compared by identity, a
    // caller should keep the same object between renders, or the strip returns to the week each
    // time.
    if (previous.date === this.props.date && previous.isFold === this.props.isFold) return;
    // Without this reset, an offset left from the previous date or strip would make scrollToWeek
    // give up.
    this.scrollOffset = 0;
    this.scrollToWeek();
  }

  override componentWillUnmount(): void {
    // Keeps a pending scroll from firing after the calendar is gone.
    clearTimeout(this.scrollTimer);
  }

  /** The cells shown: those of the date's week, or of the whole month. */
  getItemData(): number[] {
    return this.props.isFold ? this.state.weekData : this.state.monthData;
  }

  private get width(): number {
    return this.props.containerWidth ?? (this.context as ContextType<typeof HWContext>).width;
  }

  /**
   * Rounded down so that seven cells fit in a row: a width of 375 gives 53, and the grid is then
   * made exactly 371 wide. A custom renderItem must draw cells of this width too, or the strip's
   * scroll target is off.
   */
  private get cellWidth(): number {
    return Math.floor(this.width / 7);
  }

  /** Leaves a strip alone that the user has scrolled. */
  private scrollToWeek(): void {
    // At most one scroll is pending; a newer request replaces the older one.
    clearTimeout(this.scrollTimer);
    this.scrollTimer = setTimeout(() => {
      if (this.scrollOffset !== 0) return;
      // Strip and state are read when the timer fires, so the latest week is used. In the unfolded
      // grid the ref is null and nothing happens. With startIndex 21 and cells 53 wide, x is 1113.
      this.strip.current?.scrollTo({ x: this.state.startIndex * this.cellWidth, y: 0, animated: true });
    }, SCROLL_TO_WEEK_MS);
  }

  private readonly renderWeekday = (record: WeekdayRecord, index: number): ReactNode => (
    <View key={record.id}>
      {this.props.renderWeekItem?.(record, index) ?? (
        <Text noFit style={[styles.weekday, { width: this.cellWidth }]}>
          {record.title}
        </Text>
      )}
    </View>
  );

  /**
   * A renderItem that returns null or undefined gets the default cell, so it must return an
   * element even to show an empty place. Blank cells keep their width here, which puts day 1 under
   * its weekday.
   */
  private readonly renderDay = (value: number, index: number): ReactNode => (
    <View key={index}>
      {this.props.renderItem?.(value, index) ?? (
        <View style={[styles.cell, { width: this.cellWidth }]}>
          <View style={[circle, value === BLANK && styles.blank]}>
            {value !== BLANK && (
              <Text noFit style={styles.day}>
                {value}
              </Text>
            )}
          </View>
        </View>
      )}
    </View>
  );

  override render(): ReactNode {
    const { isFold, style, renderBottomView } = this.props;
    const days = this.state.monthData.map(this.renderDay);
    return (
      <View style={[{ width: this.width }, style]}>
        {isFold ? (
          <ScrollRow
            ref={this.strip}
            directionalLockEnabled
            scrollEventThrottle={16}
            style={{ width: 7 * this.cellWidth, flexGrow: 0 }}
            onScroll={({ nativeEvent }) => {
              this.scrollOffset = nativeEvent.contentOffset.x;
            }}
          >
            {days}
          </ScrollRow>
        ) : (
          <View style={[styles.month, { width: 7 * this.cellWidth }]}>
            {WEEKDAYS.map(this.renderWeekday)}
            {days}
          </View>
        )}
        {renderBottomView?.()}
      </View>
    );
  }
}

export const CIRCLE = G_PD_WIDTH(28);

/** The ground of a day's number. */
export const circle = {
  width: CIRCLE,
  height: CIRCLE,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: CIRCLE / 2,
  backgroundColor: '#fff',
} satisfies ViewStyle;

const styles = StyleSheet.create({
  month: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { fontSize: 13, lineHeight: 28, textAlign: 'center', color: ViewProps.COLOR_BODY_MINOR },
  cell: { alignItems: 'center', paddingVertical: 5 },
  blank: { backgroundColor: 'transparent' },
  day: { fontSize: 14, color: ViewProps.COLOR_TITLE },
});
