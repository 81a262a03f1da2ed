/*
 * Draws the study cards of one chosen day: a calendar that can fold, the card tabs beneath it and
 * a button for reviewing. Presses leave as events through `emit`, and the answers come back as
 * state: the day, the calendar entries, the tab lists and whether there is something to share.
 * Folding is the exception, as the view switches it itself. Figures arrive one tab at a time
 * through `showStatistical` and are looked up again by the tab's code when its page is drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { ImageView } from '@/widgets/basic/ImageView';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { BottomButton } from '@/widgets/common/BottomButton';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import type { StudyKind } from '../../../flows/studyKinds';
import type { CalendarEntity } from '../../../records/CalendarEntity';
import type { StatisticalEntity } from '../../../records/StatisticalEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { DayTitle } from '../../../widgets/DayTitle';
import { LetterCardListPage } from '../../../widgets/LetterCardListPage';
import { StudyCalendar } from '../../../widgets/StudyCalendar';
import { StudyTabs, studyHeaderHeight } from '../../../widgets/StudyTabs';

interface LetterCalendarEvents {
  onBackPress: [];
  onRightPress: [];
  onPressDatePicker: [];
  onPressCalendarItem: [date: Date];
  /**
   * The kind travels with the item, because the listener can't tell from the item alone which tab
   * it was pressed in.
   */
  onPressCard: [kind: StudyKind, item: StudyItem];
  onPressReview: [];
  onReloadPress: [];
}

interface LetterCalendarState extends TabsState<StudyKind, StudyItem> {
  day: string;
  dates: CalendarEntity[];
  isFold: boolean;
  /** There is something to share and to study again. */
  showShare: boolean;
  /** By the codes of their tabs. */
  statistics: Record<string, StatisticalEntity | undefined>;
}

export class LetterCalendarView extends TabsPageView<{ day: string }, LetterCalendarEvents, LetterCalendarState> {
  /**
   * The day comes from the page's arguments, so the title and the calendar have a date at the
   * first render. Sharing and reviewing stay off until `showShare` is set.
   */
  override state: LetterCalendarState = {
    shown: NO_TABS,
    day: this.props.args.day,
    dates: [],
    isFold: true,
    showShare: false,
    statistics: {},
  };

  showStatistical(code: string, statistic: StatisticalEntity): void {
    // Builds on the previous state, so the figures of two tabs that arrive close together both
    // survive. A second answer for the same code replaces the first.
    this.setState(({ statistics }) => ({ statistics: { ...statistics, [code]: statistic } }));
  }

  override renderChildren(): ReactNode {
    const { day, dates, isFold, showShare, statistics } = this.state;
    const title = formatDateString(day, 'yyyy年mm月dd日');
    // The header height is worked out from the same `day` and `isFold` that the calendar gets. If
    // the two were fed differently, the tabs would no longer sit right below the calendar.
    // `showShare` decides three things together: the share icons, the press on them and the review
    // button.
    return (
      <View style={styles.page}>
        <StudyTabs
          {...this.tabs}
          headerHeight={studyHeaderHeight(CommonCalendar.getCalendarHeight(day, isFold))}
          header={
            <StudyCalendar
              showBottomTips
              date={day}
              dates={dates}
              isFold={isFold}
              onPressBottom={() => this.setState({ isFold: !isFold })}
              onPressItem={(date) => this.emit('onPressCalendarItem', date)}
            />
          }
          nav={{
            titleLabel: title,
            preTitleView: <DayTitle text={title} color="#FFF" />,
            delayTitleView: <DayTitle text={title} />,
            preLeftView: <ImageView source={G_IMAGE('icon_navi_back_1.png')} style={styles.icon} />,
            preRightView: showShare && <ImageView source={G_IMAGE('icon_navi_share_1.png')} style={styles.icon} />,
            delayRightView: showShare && <ImageView source={G_IMAGE('icon_navi_share_2.png')} style={styles.icon} />,
            onLeftPress: () => this.emit('onBackPress'),
            // Neither this nor a press on a calendar day changes `day` here. The title and the
            // calendar move only when a new day is put into the state.
            onTitlePress: () => this.emit('onPressDatePicker'),
            onRightPress: showShare ? () => this.emit('onRightPress') : undefined,
          }}
          onPressReload={() => this.emit('onReloadPress')}
          renderPage={({ tab, list }) => (
            <LetterCardListPage
              {...list}
              cardStyle={tab.dayStyle}
              studyData={statistics[tab.code]}
              onPressCard={(item) => this.emit('onPressCard', tab, item)}
            />
          )}
        />
        <BottomButton text="开始复习" disabled={!showShare} onPress={() => this.emit('onPressReview')} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  icon: { width: 20, height: 20 },
});
