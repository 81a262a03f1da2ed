/*
 * Draws the report of a month as one tall poster inside a scroll view, with the bar, the share
 * button and the loading cover around it. Data enters through the reload methods, and presses
 * leave as events. Layout feeds two things that stay outside the state: the heights of three
 * blocks, announced for the guide once they are settled, and the height of the poster, from which
 * getPoster works out the size of the shared picture. Scrolling moves the bar and decides whether
 * it is dark.
 */
import { createRef, type ReactNode } from 'react';
import {
  Animated,
  type HostInstance,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BasePageView, type Loaded, Text } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { SharedPicture } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import type { ImageToShare } from '@/widgets/flows/shareImage';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { NothingRead } from '../../../reading/NothingRead';
import { PosterFooter } from '../../../reading/PosterFooter';
import { READING_BAR_HEIGHT } from '../../../reading/ReadingBar';
import { CARD_WIDTH, ReadingCard } from '../../../reading/ReadingCard';
import { ReadingFailed } from '../../../reading/ReadingFailed';
import { BookStudyMonthCalendar } from './BookStudyMonthCalendar';
import { renderCountView, renderDailyView, renderWordView } from './compareBlocks';
import { MonthBar } from './MonthBar';
import { MonthHeaderCard } from './MonthHeaderCard';
import type { MonthReport } from './MonthReport';
import { MonthWordCloudView } from './MonthWordCloudView';

/**
 * The blocks that the guide waits for; the controller works out its scroll positions from the
 * first two.
 */
export interface BlockHeights {
  headH: number;
  calendarH: number;
  daysH: number;
}

interface StudyMonthEvents {
  onPressBack: [];
  onPressShare: [];
  onReloadPress: [];
  onShowGuideView: [heights: BlockHeights];
}

interface StudyMonthState {
  baby: BabyEntity;
  /**
   * Parts missing from the report are left out of the poster one by one, apart from the statistic,
   * which is replaced by a note.
   */
  monthData?: MonthReport;
  status: Loaded<unknown>['status'];
  /**
   * Set only through setFooterVisibleEnable, since the footer is meant for the shared picture and
   * not for reading on the screen.
   */
  isFooterVisible: boolean;
  /** The report has been scrolled up under the bar. */
  isNavDark: boolean;
  qrImage: string;
}

/**
 * Has to equal the number of keys in BlockHeights, or measure would announce too early or not at
 * all.
 */
const BLOCKS = 3;
/**
 * Runs from the last measurement, so pictures or texts that still shift the layout push the
 * announcement back.
 */
const SETTLES_AFTER_MS = 500;
/** Higher pictures are more than some phones can hold. */
const HIGHEST_POSTER = 4000;
const DEFAULT_GROUND = '#FFC72E';
/**
 * The bar turns dark only beyond this offset; at exactly 80 it is still light.
 */
const DARK_BAR_FROM = 80;

/**
 * Zero and missing mean the same here, and a single figure above zero is enough to offer sharing.
 */
const hasFigures = ({ totalBookCnt, totalBookBout, totalDayCnt }: NonNullable<MonthReport['statistic']>): boolean =>
  Boolean(totalBookCnt || totalBookBout || totalDayCnt);

export class BookStudyMonthView extends BasePageView<{ firstDay: Date }, StudyMonthEvents, StudyMonthState> {
  override hasIPhoneXBottom = true;
  override state: StudyMonthState = {
    baby: new BabyEntity(),
    status: 'loading',
    isFooterVisible: false,
    isNavDark: false,
    qrImage: '',
  };

  private readonly poster = createRef<HostInstance>();
  private readonly scroll = createRef<ScrollViewInstance>();
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(
    this.scrollY,
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const isNavDark = nativeEvent.contentOffset.y > DARK_BAR_FROM;
      // Scroll events come in quick succession, and setting the state draws the whole report
      // again, so it is set only when the limit is crossed.
      if (isNavDark !== this.state.isNavDark) this.setState({ isNavDark });
    },
  );
  /**
   * Follows the layout of the poster, so it also grows when the footer appears. Only getPoster
   * reads it, so a change needs no render.
   */
  private posterHeight = 0;
  private readonly heights: Partial<BlockHeights> = {};
  private settled: ReturnType<typeof setTimeout> | undefined;

  override componentWillUnmount(): void {
    // Stops a waiting announcement, which would otherwise be emitted for a view that is gone.
    clearTimeout(this.settled);
    super.componentWillUnmount?.();
  }

  reloadBabyData(baby: BabyEntity): void {
    this.setState({ baby });
  }

  reloadData(monthData: MonthReport | undefined, status: Loaded<unknown>['status']): void {
    this.setState({ monthData, status });
  }

  reloadCode(qrImage: string): void {
    this.setState({ qrImage });
  }

  /**
   * Changes the height of the poster too, so a picture should be taken only after the new layout.
   */
  setFooterVisibleEnable(isFooterVisible: boolean): void {
    this.setState({ isFooterVisible });
  }

  scrollToLocation(y: number): void {
    this.scroll.current?.scrollTo({ y, animated: true });
  }

  /** The whole report, several screens high. */
  getPoster(): ImageToShare {
    // A poster 5000 high gets a scale of 4000 / 5000 = 0.8, so a width of 375 becomes 300 and the
    // height 4000. One 3000 high keeps the scale 1. Before the first layout the height is 0, and
    // the 1 in its place avoids a division by zero.
    const scale = Math.min(1, HIGHEST_POSTER / (this.posterHeight || 1));
    const size = { width: Math.round(G_WIN_WIDTH * scale), height: Math.round(this.posterHeight * scale) };
    // The size is passed only when the picture has to shrink; spreading false adds no key.
    return { view: this.poster.current, ...(scale < 1 && { size }) };
  }

  private readonly measure =
    (block: keyof BlockHeights) =>
    ({ nativeEvent }: LayoutChangeEvent): void => {
      // Measuring a block again replaces its height without raising the count. The head card is
      // drawn only with a statistic, so a report that lacks one does not reach the three blocks by
      // itself.
      this.heights[block] = nativeEvent.layout.height;
      if (Object.keys(this.heights).length < BLOCKS) return;
      clearTimeout(this.settled);
      this.settled = setTimeout(() => this.emit('onShowGuideView', this.heights as BlockHeights), SETTLES_AFTER_MS);
    };

  private renderCalendar(calendar: NonNullable<MonthReport['readCalendar']>): ReactNode {
    const { firstDay } = this.props.args;
    // Year and month fall back to the month that the page was opened for. Months count from 1 here
    // but from 0 in Date, hence the + 1 here and the - 1 below: for May, getMonth gives 4, the
    // title shows 5, and the calendar gets 4 again.
    const { year = firstDay.getFullYear(), month = firstDay.getMonth() + 1, days = [] } = calendar;
    return (
      <ReadingCard isHung style={styles.calendar} onLayout={this.measure('calendarH')}>
        <Text style={styles.calendarTitle}>{`阅读日历（${year}年${month}月）`}</Text>
        <BookStudyMonthCalendar
          date={new Date(year, month - 1, 1)}
          datas={days}
          containerWidth={CARD_WIDTH - 30}
          style={styles.month}
        />
        {days.length > 0 && (
          <Text style={styles.praise}>
            太棒啦！本月总共阅读了
            <Text style={styles.praiseCount}>{days.length}</Text>
            天，继续加油哦~
          </Text>
        )}
      </ReadingCard>
    );
  }

  /**
   * Serves both the books read most and the interactive ones, which have the same shape. Without
   * books the whole card is dropped, so that no title picture stands over an empty space.
   */
  private renderTopBooks(top: MonthReport['readTopInfo']): ReactNode {
    if (!top?.books?.length) return null;
    return (
      <ReadingCard titlePicUrl={top.titlePicUrl}>
        <BookWrapView containerWidth={CARD_WIDTH} initialData={top.books} />
      </ReadingCard>
    );
  }

  /**
   * Without words the advice to revise them is left out along with the cloud.
   */
  private renderWords(top: MonthReport['wordTopInfo']): ReactNode {
    if (!top?.words?.length) return null;
    return (
      <ReadingCard titlePicUrl={top.titlePicUrl}>
        <MonthWordCloudView words={top.words} />
        <Text style={styles.learned}>考考自己，这些单词你还认识吗？要记得常常复习哦！努力学习更多新词汇吧！</Text>
      </ReadingCard>
    );
  }

  /**
   * The order here is the order in the picture, and the guide's scroll positions rely on the
   * calendar following the head card. The calendar does not depend on the statistic, so it can
   * stand below the note for an empty month.
   */
  private renderReport(report: MonthReport): ReactNode {
    const { isFooterVisible, qrImage, baby } = this.state;
    const { statistic, readCalendar } = report;
    return (
      <SharedPicture
        ref={this.poster}
        style={[styles.poster, { backgroundColor: report.bgColor ?? DEFAULT_GROUND }]}
        onLayout={({ nativeEvent }) => {
          this.posterHeight = nativeEvent.layout.height;
        }}
      >
        <ImageView resizeMode="cover" source={G_URI_IMAGE(report.headPicUrl)} style={styles.sky} />
        {statistic ? (
          <MonthHeaderCard
            baby={baby}
            firstDay={this.props.args.firstDay}
            report={report}
            onLayout={this.measure('headH')}
          />
        ) : (
          <NothingRead />
        )}
        {readCalendar && this.renderCalendar(readCalendar)}
        {renderDailyView(report.dayCompareInfo, this.measure('daysH'))}
        {renderCountView(report.bookCompareInfo)}
        {this.renderTopBooks(report.readTopInfo)}
        {renderWordView(report.wordCompareInfo)}
        {this.renderWords(report.wordTopInfo)}
        {this.renderTopBooks(report.interactTopInfo)}
        {isFooterVisible && <PosterFooter qrImage={qrImage} caption="扫码获取专属报告" />}
      </SharedPicture>
    );
  }

  override renderChildren(): ReactNode {
    // Page and poster take the same ground colour, so no edge shows where the poster ends. A
    // failure is shown in addition to a report that is still there, and the share button depends
    // on the figures, not on the status.
    const { monthData, status, isNavDark } = this.state;
    return (
      <View style={[styles.page, { backgroundColor: monthData?.bgColor ?? DEFAULT_GROUND }]}>
        <Animated.ScrollView ref={this.scroll} scrollEventThrottle={16} onScroll={this.handleScroll}>
          {monthData && this.renderReport(monthData)}
          {status === 'failed' && (
            <View style={styles.failure}>
              <ReadingFailed onReloadPress={() => this.emit('onReloadPress')} />
            </View>
          )}
        </Animated.ScrollView>
        {status === 'loading' && <LoadingCover top={READING_BAR_HEIGHT} />}
        {monthData?.statistic && hasFigures(monthData.statistic) && (
          <BottomBar>
            <NButton text="我要分享" onPress={() => this.emit('onPressShare')} />
          </BottomBar>
        )}
        <MonthBar scrollY={this.scrollY} isDark={isNavDark} onPressBack={() => this.emit('onPressBack')} />
      </View>
    );
  }
}

/**
 * The content of the poster starts at 185 while the picture at its top is 200 high, so the head
 * card overlaps the picture by 15, scaled to the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  poster: { minHeight: G_WIN_HEIGHT - 80, alignItems: 'center', paddingTop: G_PD_WIDTH(185), paddingBottom: 30 },
  sky: { position: 'absolute', top: 0, width: G_WIN_WIDTH, height: G_PD_WIDTH(200) },
  failure: { paddingTop: READING_BAR_HEIGHT },
  calendar: { alignItems: 'center', paddingTop: 16, backgroundColor: '#FFB604' },
  calendarTitle: { marginBottom: 12, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '#FFF' },
  month: { borderRadius: 10, backgroundColor: '#FFF' },
  praise: { marginTop: 14, fontSize: 13, lineHeight: 20, color: '#FFF' },
  praiseCount: { fontSize: 17, fontWeight: 'bold' },
  learned: { marginTop: 14, paddingHorizontal: 15, fontSize: 12, lineHeight: 18, color: '#26323F' },
});
