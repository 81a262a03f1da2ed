/*
 * Draws the page for changing the daily course: a carousel of years as the header, tabs of months
 * with their tasks below it, and a button at the bottom. The controller fills the state in parts
 * through reloadData, and the view answers with events. The carousel keeps its own position; the
 * state gives it just the year to begin with. A tap on a picture scrolls the carousel and emits
 * nothing, so taps and swipes both reach the controller through onRest.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { Carousel, type CarouselHandle } from '@/widgets/common/Carousel';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { MonthCourse, YearOfCourses } from '../../../api/GroupApi';
import type { TaskEntity } from '../../../records/TaskEntity';
import { TaskCell } from '../../../widgets/TaskCell';

export interface MonthTab extends CodedTab {
  /**
   * The tab carries its whole course, so the tab's name, the list's title and the controller's
   * requests need no lookup by code.
   */
  course: MonthCourse;
}

interface AdjustEvents {
  onSnapToItem: [year: number];
  onReloadPress: [];
  changeMonth: [];
}

interface AdjustState extends TabsState<MonthTab, TaskEntity> {
  years: readonly YearOfCourses[];
  /** The year to begin with. */
  yearIndex: number;
  /**
   * Holds the loading status of the months as a whole; the lists in the tabs have theirs in
   * `shown`.
   */
  status: Loaded<unknown>['status'];
  button: { title: string; disabled: boolean };
}

/**
 * The carousel's items are G_PD_WIDTH(161) high, and the 30 is the vertical padding of 15 above
 * and below them in `styles.years`. These numbers have to change together, or the header cuts off
 * the pictures or leaves a gap.
 */
const HEADER_HEIGHT = G_PD_WIDTH(161) + 30;

/**
 * Wrapped once, outside of render. Wrapping it while rendering would make a new component type
 * each time, and React would then mount the list again and lose its scroll position.
 */
const TaskList = HPageViewHoc(PListView<TaskEntity>);

export class GroupAdjustScheduleView extends TabsPageView<object, AdjustEvents, AdjustState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('调整课程');
  /**
   * The button starts without a title and disabled, until the controller's showButton knows the
   * current tab.
   */
  override state: AdjustState = {
    years: [],
    yearIndex: 0,
    status: 'loading',
    shown: NO_TABS,
    button: { title: '', disabled: true },
  };

  /**
   * Lets a tap on a picture move the carousel to that year.
   */
  private readonly carousel = createRef<CarouselHandle>();

  private renderYears(): ReactNode {
    const { years, yearIndex } = this.state;
    // Years are G_PD_WIDTH(155) apart, so the year with index 2 rests at twice that offset. The
    // description of a picture comes from the months of its year, since the picture itself can't
    // be read aloud.
    return (
      <Carousel
        ref={this.carousel}
        data={years}
        startIndex={yearIndex}
        sliderWidth={G_WIN_WIDTH}
        itemWidth={G_PD_WIDTH(155)}
        itemHeight={G_PD_WIDTH(161)}
        inactiveSlideScale={0.64}
        inactiveSlideOpacity={0.7}
        style={styles.years}
        onRest={(index) => this.emit('onSnapToItem', index)}
        renderItem={({ item, index }) => (
          <View style={styles.year}>
            <ImageView
              needPlaceholder
              accessibilityLabel={describeYear(item)}
              resizeMode="stretch"
              source={G_URI_IMAGE(item.iconUrl ?? '')}
              style={styles.picture}
              onPress={() => this.carousel.current?.scrollTo(index)}
            />
          </View>
        )}
      />
    );
  }

  override renderChildren(): ReactNode {
    // Years that are already there keep the page ready, whatever a later refresh reports, so a
    // failed one doesn't take the months away. The loading status counts just while there are
    // none.
    const { years, status, shown, button } = this.state;
    // The button appears once tabs are open, since it acts on the current one. A tab is named by
    // its age, as '15月' for 15; an age of 0 or none falls back to the course's title.
    return (
      <Page
        isFixed
        status={years.length > 0 ? 'ready' : status}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          shown.tabs.length > 0 && (
            <BottomBar>
              <NButton text={button.title} disabled={button.disabled} onPress={() => this.emit('changeMonth')} />
            </BottomBar>
          )
        }
      >
        {years.length === 0 && <Empty />}
        <PagedTabView
          headerRespond
          {...this.tabs}
          tabNameConvert={({ course: { ageMonth, title } }) => (ageMonth ? `${ageMonth}月` : (title ?? ''))}
          activeTextStyle={styles.activeTab}
          inactiveTextStyle={styles.tab}
          makeHeaderHeight={() => HEADER_HEIGHT}
          renderScrollHeader={() => this.renderYears()}
          renderPage={({ tab, list }) => (
            <TaskList
              {...list}
              style={styles.list}
              renderEmptyView={() => <Empty picture="letter_nodata.png" />}
              ListHeaderComponent={<SectionTitle title={tab.course.title ?? ''} />}
              renderItem={({ item }) => (
                <View style={styles.task}>
                  <TaskCell taskEntity={item} showDotted={false} />
                </View>
              )}
            />
          )}
        />
      </Page>
    );
  }
}

/** For those who can't see its picture. */
function describeYear({ courses }: YearOfCourses): string {
  // flatMap drops the courses without an age, because the empty array adds nothing, while an age
  // of 0 stays. Ages 12, none and 15 give [12, 15] and the text '12到15月'.
  const months = courses?.flatMap(({ ageMonth }) => ageMonth ?? []) ?? [];
  // Math.min and Math.max of nothing are Infinity and -Infinity, so a year without ages gets an
  // empty description.
  return months.length > 0 ? `${Math.min(...months)}到${Math.max(...months)}月` : '';
}

const styles = StyleSheet.create({
  years: { height: HEADER_HEIGHT, paddingVertical: 15, backgroundColor: ViewProps.BG_COLOR_2 },
  year: { flex: 1, alignItems: 'center' },
  picture: { width: G_PD_WIDTH(123), height: '100%', borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  tab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_BODY_MINOR },
  activeTab: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  list: { backgroundColor: ViewProps.BG_COLOR_2 },
  task: { marginTop: ViewProps.SPACE, marginLeft: ViewProps.SPACE },
});
