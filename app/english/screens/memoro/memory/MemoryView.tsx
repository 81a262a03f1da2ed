/*
 * Draws the report of a day below a foldable calendar, with a navigation bar that changes as the
 * page scrolls. The controller pushes the day, dates, report and status into the state, while only
 * the folding is decided here. Presses go back as events, and nothing is loaded in the view. The
 * bar and the scroll view share scrollY, which handleScroll feeds. Report, error and loading cover
 * hang on separate parts of the state, so a report can stand above an error when only the dates
 * are missing.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { followScroll } from '@/framework/style/animation';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { CalendarEntity } from '../../../records/CalendarEntity';
import type { MemoReport } from '../../../records/MemoReport';
import type { MemoryUnitEntity } from '../../../records/MemoryUnitEntity';
import { ChartBar } from '../../../widgets/ChartBar';
import { ChartBarHorizontal } from '../../../widgets/ChartBarHorizontal';
import type { ChartProps } from '../../../widgets/chartScale';
import { DayTitle } from '../../../widgets/DayTitle';
import { KnowledgeTypes } from '../../../widgets/KnowledgeTypes';
import { MemoryDataCell } from '../../../widgets/MemoryDataCell';
import { StudyCalendar } from '../../../widgets/StudyCalendar';
import { KNOWLEDGE_TITLE } from '../../../widgets/weighKnowledge';

interface MemoryEvents {
  onBackPress: [];
  goToShare: [];
  onPressMore: [];
  onPressCalendarItem: [date: Date];
  onPressDatePicker: [];
  onReloadPress: [];
}

interface MemoryState {
  day: string;
  dates: CalendarEntity[];
  /** They could not be read. */
  areDatesMissing: boolean;
  /**
   * Also goes into the height of the calendar that the loading cover has to leave free, not only
   * into the calendar itself.
   */
  isFold: boolean;
  /**
   * Missing until a report has arrived, and then nothing is drawn between the calendar and the
   * error.
   */
  report?: MemoReport;
  status: Loaded<unknown>['status'];
}

const TITLE = 'Mirelo课程·日历';
/**
 * Taken once when the module loads. One SPACE comes off on the left and one on the right, so that
 * a chart fits inside a padded card.
 */
const CHART_SIZE = { width: G_PD_WIDTH(345) - 2 * ViewProps.SPACE, height: 200, barWidth: 14 };

/**
 * Decides for each unit whether it gets a card. A unit with a title but no items counts as empty.
 */
const hasItems = ({ items }: MemoryUnitEntity): boolean => items.length > 0;

export class MemoryView extends StatePageView<{ day: string }, MemoryEvents, MemoryState> {
  override hasIPhoneXBottom = true;
  /**
   * The status starts as loading, so the cover is there from the first render, before the
   * controller has begun to load.
   */
  override state: MemoryState = {
    day: this.props.args.day,
    dates: [],
    areDatesMissing: false,
    isFold: true,
    status: 'loading',
  };

  private readonly scrollY = new Animated.Value(0);
  /**
   * Made once for the life of the view, so every render hands the same handler, tied to the same
   * value, to the scroll view.
   */
  private readonly handleScroll = followScroll(this.scrollY);

  /**
   * The chart comes in as a component, so the upright and the lying bars share one card and one
   * size. A unit without items gives null, which leaves out the title together with the chart.
   */
  private renderChart(unit: MemoryUnitEntity, Chart: (props: ChartProps) => ReactNode, colors: ChartProps['colors']) {
    if (!hasItems(unit)) return null;
    return (
      <Card isPadded>
        <GroupHeader title={unit.title} />
        <Chart {...CHART_SIZE} datas={unit.items} colors={colors} />
      </Card>
    );
  }

  private renderReport({ daily, overall, latestDurations, latestKnowledges, details }: MemoReport): ReactNode {
    // The notice appears only if all four units and the details are empty. With four empty units
    // and a single detail the test fails, and the card with the types of knowledge stands alone.
    if (![daily, overall, latestDurations, latestKnowledges].some(hasItems) && details.length === 0) {
      return <Empty text="还没有内容哦" />;
    }
    // Each part has its own condition, so any mixture of them can appear. Three rings share a row:
    // in a window 375 wide, each gets (375 - 30) / 3 - 45 = 70.
    return (
      <>
        {hasItems(daily) && (
          <MemoryDataCell
            entity={daily}
            title={daily.title}
            moreText="了解详情"
            onPressMore={() => this.emit('onPressMore')}
          />
        )}
        {hasItems(overall) && <MemoryDataCell entity={overall} title={overall.title} />}
        {this.renderChart(latestDurations, ChartBar, ['#59C2FF', '#B3E3FF'])}
        {this.renderChart(latestKnowledges, ChartBarHorizontal, ['#FFB604', '#FFE299'])}
        {details.length > 0 && (
          <Card isPadded>
            <GroupHeader title={KNOWLEDGE_TITLE} />
            <KnowledgeTypes details={details} ringSize={(G_WIN_WIDTH - 30) / 3 - 45} tint="20" />
          </Card>
        )}
      </>
    );
  }

  private renderBar(): ReactNode {
    // Looks at the first overall item only. No report, no items or no value all count as 0, and
    // then both share icons and the press handler are left out together. A first value of 12
    // brings them in. The controller still checks the report for itself before it opens the share
    // page.
    const canShare = (this.state.report?.overall.items[0]?.value ?? 0) > 0;
    // The type of the name is taken from G_IMAGE, so a picture that G_IMAGE does not accept fails
    // to compile.
    const icon = (name: Parameters<typeof G_IMAGE>[0]) => <ImageView source={G_IMAGE(name)} style={styles.icon} />;
    return (
      <AnimateNav
        titleShowAlway
        scrollY={this.scrollY}
        titleLabel={TITLE}
        preTitleView={<DayTitle text={TITLE} color="#FFF" />}
        delayTitleView={<DayTitle text={TITLE} />}
        preLeftView={icon('icon_navi_back_1.png')}
        delayLeftView={icon('icon_navi_back_2.png')}
        preRightView={canShare && icon('icon_navi_share_1.png')}
        delayRightView={canShare && icon('icon_navi_share_2.png')}
        onLeftPress={() => this.emit('onBackPress')}
        onTitlePress={() => this.emit('onPressDatePicker')}
        onRightPress={canShare ? () => this.emit('goToShare') : undefined}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { day, dates, areDatesMissing, isFold, report, status } = this.state;
    // The loading cover lies outside the scroll view and starts below the calendar, whose height
    // depends on the day and on the folding; both must be passed on, or the cover would hide days
    // or leave part of the report bare. The bar comes last, so it is drawn over the content and
    // the cover. The header picture is inside the scroll view and moves away with it.
    return (
      <View style={styles.page}>
        <Animated.ScrollView
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          onScroll={this.handleScroll}
        >
          <ImageView resizeMode="cover" source={G_IMAGE('memory_header_bg.png')} style={styles.ground} />
          <StudyCalendar
            date={day}
            dates={dates}
            isFold={isFold}
            style={styles.calendar}
            onPressBottom={() => this.setState({ isFold: !isFold })}
            onPressItem={(date) => this.emit('onPressCalendarItem', date)}
          />
          {report && this.renderReport(report)}
          {(status === 'failed' || areDatesMissing) && (
            <GroupNetErrorView
              title="数据加载失败，请稍后再试"
              style={styles.failed}
              onReloadPress={() => this.emit('onReloadPress')}
            />
          )}
        </Animated.ScrollView>
        {status === 'loading' && (
          // Another day can be chosen meanwhile.
          <LoadingCover top={ViewProps.NAV_HEIGHT + CommonCalendar.getCalendarHeight(day, isFold)} />
        )}
        {this.renderBar()}
      </View>
    );
  }
}

/**
 * The ground is placed absolutely and takes no room, so the calendar lies on top of it; in a
 * window 375 wide it is about 158 high. The padding at the top of the content keeps the calendar
 * clear of the bar, which floats above the scroll view. With flex 0 the error takes the height of
 * its own content.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  content: {
    flexGrow: 1,
    paddingTop: ViewProps.NAV_HEIGHT,
    paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM,
  },
  ground: { position: 'absolute', top: 0, left: 0, width: G_WIN_WIDTH, height: G_WIN_WIDTH / 2.38 },
  calendar: { alignSelf: 'center' },
  failed: { flex: 0, flexBasis: 'auto' },
  icon: { width: 20, height: 20 },
});
