/*
 * Draws the reading report of one day: a head card with the baby, the day's figures, the books
 * read, and on request a calendar laid over the page. Data comes in through the reload methods,
 * which write it into the state, and presses go out as events for the owner to answer, except the
 * one that closes the calendar. The loading status decides between cover, report and failure note.
 * During layout the heights of the sections are gathered outside the state, and onShowGuideView
 * goes out once four are known and have stopped changing.
 */
import { createRef, type ReactNode } from 'react';
import { Animated, type LayoutChangeEvent, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, type Loaded, Text } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { BabyLine } from '../../../reading/BabyLine';
import { BookStudyDayOverview } from '../../../reading/BookStudyDayOverview';
import { type DayStatistic, dayTiles, isEmptyDay, showDay } from '../../../reading/figures';
import { HeadBooks } from '../../../reading/HeadBooks';
import { NothingRead } from '../../../reading/NothingRead';
import { READING_BAR_HEIGHT, ReadingBar } from '../../../reading/ReadingBar';
import { CARD_WIDTH, ReadingCard } from '../../../reading/ReadingCard';
import { ReadingFailed } from '../../../reading/ReadingFailed';
import { ReadingGround } from '../../../reading/ReadingGround';
import { DayCalendar } from './DayCalendar';

export interface DayReport {
  /**
   * Without a statistic no figures are drawn, and missing books count as an empty list.
   */
  statistic?: DayStatistic;
  books?: BookRecord[];
  /** The way to the report of the month. */
  reportPic?: string;
  reportMonth?: string;
  qrCodeLink?: string;
}

/**
 * The blocks whose heights the guide waits for. monthH belongs to the button drawn inside the head
 * card, so it is not a further block below that card.
 */
export interface SectionHeights {
  headH: number;
  reportH: number;
  booksH: number;
  monthH: number;
}

interface StudyDayEvents {
  onPressBack: [];
  onPressDatePicker: [];
  onPressStatistic: [];
  /**
   * Carries the day that the calendar stood on when it was drawn, so the receiver can count from
   * it without keeping a copy of its own.
   */
  onPressBackDate: [shown: string];
  onPressForwardDate: [shown: string];
  onPressCalendarItem: [date: Date];
  onPressMonthReport: [];
  onPressBookItem: [book: BookRecord];
  onPressShare: [];
  onReloadPress: [];
  onShowGuideView: [heights: SectionHeights];
}

interface StudyDayState {
  baby: BabyEntity;
  /**
   * Empty until reloadTitleData is called; the bar then has an empty title, because showDay is
   * skipped for an empty day.
   */
  day: string;
  dailyData?: DayReport;
  status: Loaded<unknown>['status'];
  /** The day that the open calendar stands on. */
  calendarDay?: string;
}

/**
 * Has to equal the number of keys in SectionHeights. With a larger number the count in measure
 * would not be reached and the guide would not be announced.
 */
const SECTIONS = 4;
/**
 * Counted from the latest layout change, because each new measurement restarts the wait.
 */
const SETTLES_AFTER_MS = 500;
/**
 * Used twice, for the left edge of the books and for the margin of the baby line, so that the two
 * keep clear of each other at any screen width.
 */
const BOOKS_WIDTH = G_PD_WIDTH(140);

export class BookStudyDayView extends BasePageView<object, StudyDayEvents, StudyDayState> {
  override hasIPhoneXBottom = true;
  override state: StudyDayState = { baby: new BabyEntity(), day: '', status: 'loading' };

  /**
   * Marks the views that the guide can point at. The names 'month', 'report' and 'share' used
   * below have to match the targets in dayGuideSteps.
   */
  readonly targets = new GuideTargets();
  private readonly scroll = createRef<ScrollViewInstance>();
  /**
   * Written by the scroll handler and read by the bar, so both have to share this one value.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(this.scrollY);
  /**
   * Kept out of the state, so that storing a height does not cause another render.
   */
  private readonly heights: Partial<SectionHeights> = {};
  private settled: ReturnType<typeof setTimeout> | undefined;

  /**
   * Drops a waiting announcement; otherwise the timer could still emit after the view is gone.
   */
  override componentWillUnmount(): void {
    clearTimeout(this.settled);
    super.componentWillUnmount?.();
  }

  reloadHeaderData(baby: BabyEntity): void {
    this.setState({ baby });
  }

  reloadTitleData(day: string): void {
    this.setState({ day });
  }

  /**
   * Opens the calendar, or moves an open one to another day: both are the same change of
   * calendarDay.
   */
  reloadCalendarData(calendarDay: string): void {
    this.setState({ calendarDay });
  }

  /**
   * Sets data and status in one step, so that no render pairs a new report with an old status.
   */
  reloadData(dailyData: DayReport | undefined, status: Loaded<unknown>['status']): void {
    this.setState({ dailyData, status });
  }

  /**
   * Derived from calendarDay, so there is no separate flag that could disagree with what is drawn.
   */
  get isCalendarOpen(): boolean {
    return this.state.calendarDay !== undefined;
  }

  readonly onPressCalendarBg = (): void => this.setState({ calendarDay: undefined });

  /**
   * Does nothing while the scroll view is not mounted.
   */
  scrollToLocation(y: number): void {
    this.scroll.current?.scrollTo({ y, animated: true });
  }

  /** The guide points at the sections, once all of them stand still. */
  private readonly measure =
    (section: keyof SectionHeights) =>
    ({ nativeEvent }: LayoutChangeEvent): void => {
      // A section that is measured again overwrites its own key, so only a new section raises the
      // count. With headH, monthH and reportH known the count is 3 and the method returns; booksH
      // makes it 4 and starts the wait. A day without a month picture or without books therefore
      // does not get there by itself.
      this.heights[section] = nativeEvent.layout.height;
      if (Object.keys(this.heights).length < SECTIONS) return;
      // A layout change after the event has gone out starts a new wait, so listeners can be told
      // more than once.
      clearTimeout(this.settled);
      const tell = () => this.emit('onShowGuideView', this.heights as SectionHeights);
      this.settled = setTimeout(tell, SETTLES_AFTER_MS);
    };

  /**
   * Takes the baby and the day from the state and only the picture from the report. Without a
   * picture there is no month button, and so neither a 'month' target nor a monthH.
   */
  private renderHead({ reportPic }: DayReport): ReactNode {
    const { baby, day } = this.state;
    return (
      <ReadingCard style={styles.head} onLayout={this.measure('headH')}>
        <HeadBooks left={CARD_WIDTH - BOOKS_WIDTH} />
        <View style={styles.baby}>
          <BabyLine baby={baby} day={day} />
        </View>
        {reportPic ? (
          <View ref={this.targets.mark('month')} onLayout={this.measure('monthH')}>
            <Button
              accessibilityLabel="查看月度报告"
              style={styles.month}
              onPress={() => this.emit('onPressMonthReport')}
            >
              <ImageView resizeMode="cover" source={G_URI_IMAGE(reportPic)} style={StyleSheet.absoluteFill} />
            </Button>
          </View>
        ) : null}
      </ReadingCard>
    );
  }

  /**
   * An empty day swaps the figures and books for a note but keeps the head card, so the way to the
   * month report stays open.
   */
  private renderDay(report: DayReport): ReactNode {
    const { statistic, books = [] } = report;
    return (
      <>
        {this.renderHead(report)}
        {isEmptyDay(statistic) ? (
          <NothingRead text="今天还没有读书哦，快去看看有什么好书吧！" />
        ) : (
          <>
            {statistic && (
              <View ref={this.targets.mark('report')}>
                <BookStudyDayOverview data={dayTiles(statistic)} onLayout={this.measure('reportH')} />
              </View>
            )}
            {books.length > 0 && (
              <ReadingCard isHung title="今日已读" onLayout={this.measure('booksH')}>
                <BookWrapView
                  containerWidth={CARD_WIDTH}
                  initialData={books}
                  onPress={(book) => this.emit('onPressBookItem', book)}
                />
              </ReadingCard>
            )}
          </>
        )}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { dailyData, status, day, calendarDay } = this.state;
    // A status other than 'failed' without data still counts as loading, so the page is not left
    // blank. A failure without data gives false, which removes the cover and lets the failure note
    // be seen.
    const isLoading = status === 'loading' || (!dailyData && status !== 'failed');
    return (
      <ReadingGround>
        <Animated.ScrollView
          ref={this.scroll}
          scrollEventThrottle={16}
          onScroll={this.handleScroll}
          contentContainerStyle={styles.content}
        >
          <ImageView source={G_IMAGE('book_report_top_bg.png')} style={styles.sky} />
          {!isLoading && dailyData && this.renderDay(dailyData)}
          {status === 'failed' && <ReadingFailed onReloadPress={() => this.emit('onReloadPress')} />}
        </Animated.ScrollView>
        {isLoading && <LoadingCover top={READING_BAR_HEIGHT} />}
        {!isLoading && dailyData && !isEmptyDay(dailyData.statistic) && (
          <BottomBar>
            <View ref={this.targets.mark('share')}>
              <NButton text="我要分享" onPress={() => this.emit('onPressShare')} />
            </View>
          </BottomBar>
        )}
        <ReadingBar
          scrollY={this.scrollY}
          title={day && showDay(day)}
          onPressTitle={() => this.emit('onPressDatePicker')}
          onPressBack={() => this.emit('onPressBack')}
          right={
            <Button accessibilityLabel="总累计" style={styles.totals} onPress={() => this.emit('onPressStatistic')}>
              <ImageView resizeMode="contain" source={G_IMAGE('book_month_statistic.png')} style={styles.totalsIcon} />
              <Text noFit style={styles.totalsText}>
                总累计
              </Text>
            </Button>
          }
        />
        {calendarDay && (
          <DayCalendar
            day={calendarDay}
            onPressDay={(date) => this.emit('onPressCalendarItem', date)}
            onPressBefore={() => this.emit('onPressBackDate', calendarDay)}
            onPressAfter={() => this.emit('onPressForwardDate', calendarDay)}
            onPressOutside={this.onPressCalendarBg}
          />
        )}
      </ReadingGround>
    );
  }
}

/**
 * The books begin BOOKS_WIDTH before the right edge of the card. The card's own padding already
 * covers 18 of that, so the baby line gives up only the rest. The sky is positioned absolutely and
 * takes no room from the cards.
 */
const styles = StyleSheet.create({
  content: { minHeight: G_WIN_HEIGHT, alignItems: 'center', paddingTop: READING_BAR_HEIGHT, paddingBottom: 30 },
  sky: { position: 'absolute', top: 0, width: G_WIN_WIDTH, height: G_PD_WIDTH(193) },
  head: { padding: 18, paddingBottom: 18 },
  // A long name ends before the books.
  baby: { marginRight: BOOKS_WIDTH - 18 },
  month: { height: G_PD_WIDTH(80), marginTop: 14, borderRadius: 10, overflow: 'hidden' },
  totals: { height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  totalsIcon: { width: 20, height: 20 },
  totalsText: { fontSize: 11, lineHeight: 15, color: '#26323F' },
});
