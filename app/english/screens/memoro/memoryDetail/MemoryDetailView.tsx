/*
 * Shows the questions of a day in a list, with the calendar and the figures as its header. The
 * controller fills in the day, dates, value and status; folding and the correction mode are kept
 * here. That mode changes the tools, hides the study button and is passed on to the list. The
 * sound comes in from the controller, and presses go back to it as events.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { CoveredEnd } from '@/widgets/basic/Page';
import { CommonCalendar } from '@/widgets/calendars/CommonCalendar';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { BottomButton } from '@/widgets/common/BottomButton';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { CalendarEntity } from '../../../records/CalendarEntity';
import type { MemoDay } from '../../../records/MemoDay';
import type { MemoryQAEntity } from '../../../records/MemoryQAEntity';
import { DayTitle } from '../../../widgets/DayTitle';
import { MemoryDataCell } from '../../../widgets/MemoryDataCell';
import { MemoryRecordPage } from '../../../widgets/MemoryRecordPage';
import { StudyCalendar } from '../../../widgets/StudyCalendar';

interface MemoryDetailEvents {
  onBackPress: [];
  goToShare: [];
  onPressCalendarItem: [date: Date];
  onPressDatePicker: [];
  onReloadPress: [];
  onStartCorrection: [];
  onPressItem: [question: MemoryQAEntity];
  onPressPlay: [audioUrl: string];
  onPressStudy: [];
}

interface MemoryDetailState {
  day: string;
  dates: CalendarEntity[];
  isFold: boolean;
  /**
   * Missing until a day has arrived. The list then gets an empty array, and the correction tool
   * and the figures stay away.
   */
  value?: MemoDay;
  status: Loaded<unknown>['status'];
  /** The parent looks for a question that is wrong. */
  correction: boolean;
}

export class MemoryDetailView extends StatePageView<
  { day: string; sound: PageSound },
  MemoryDetailEvents,
  MemoryDetailState
> {
  override hasIPhoneXBottom = true;
  /**
   * Takes the day from the arguments just once. Later days come in through the state, so rendering
   * must read the day there.
   */
  override state: MemoryDetailState = {
    day: this.props.args.day,
    dates: [],
    isFold: true,
    status: 'loading',
    correction: false,
  };

  private readonly scrollY = new Animated.Value(0);

  private toggleCorrection(): void {
    const { correction } = this.state;
    this.setState({ correction: !correction });
    // Tests the value from before the change: going from false to true sends the event, which
    // makes the controller show its hint, and switching the mode off sends nothing.
    if (!correction) this.emit('onStartCorrection');
  }

  private renderTools(): ReactNode {
    const { value, correction } = this.state;
    // The label names what the next press will do, not the mode that is on now.
    const text = correction ? '取消纠错' : '纠错';
    // The correction tool needs at least one question, while the share tool is there even during
    // loading. The controller deals with an early press or an empty day.
    return (
      <View style={styles.tools}>
        {value && value.questions.length > 0 && (
          <Button accessibilityLabel={text} style={styles.tool} onPress={() => this.toggleCorrection()}>
            <Text noFit style={ViewProps.TEXT_NOTE}>
              {text}
            </Text>
          </Button>
        )}
        <Button accessibilityLabel="分享" style={styles.tool} onPress={() => this.emit('goToShare')}>
          <ImageView source={G_IMAGE('icon_navi_share_2.png')} style={styles.icon} />
        </Button>
      </View>
    );
  }

  private renderHeader(): ReactNode {
    // The figures are shown only for a day with questions, so an empty day has just the calendar
    // above the list.
    const { day, dates, isFold, value } = this.state;
    return (
      <>
        <StudyCalendar
          date={day}
          dates={dates}
          isFold={isFold}
          style={styles.calendar}
          onPressBottom={() => this.setState({ isFold: !isFold })}
          onPressItem={(date) => this.emit('onPressCalendarItem', date)}
        />
        {value && value.questions.length > 0 && <MemoryDataCell entity={value.report} title={value.report.title} />}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { day, isFold, value, status, correction } = this.state;
    const title = formatDateString(day, 'yyyy年mm月dd日');
    // One question with an alphabetWord is enough to offer the study button. The result is
    // undefined while no day is loaded, which React renders as nothing, just like false.
    const canStudy = !correction && value?.questions.some(({ alphabetWord }) => alphabetWord);
    // CoveredEnd gets 0 while the study button is shown and the bottom margin of the phone
    // otherwise. The top padding follows the calendar, so it must be worked out from the same day
    // and folding that the header uses. The header is passed as an element: a function written
    // inline would be a new component type on each render, and React would mount the calendar
    // afresh every time. The bar comes last and is drawn over the list.
    return (
      <View style={styles.page}>
        <CoveredEnd value={canStudy ? 0 : G_IOS_IPHONEX_MARGIN_BOTTOM}>
          <MemoryRecordPage
            data={value?.questions ?? []}
            showLoadingView={status === 'loading'}
            // Another day can be chosen meanwhile.
            paddingTop={ViewProps.SPACE + CommonCalendar.getCalendarHeight(day, isFold)}
            showErrorView={status === 'failed'}
            onPressReload={() => this.emit('onReloadPress')}
            ListHeaderComponent={<>{this.renderHeader()}</>}
            sound={this.props.args.sound}
            onPressPlay={(audioUrl) => this.emit('onPressPlay', audioUrl)}
            correction={correction}
            onPressItem={(question) => this.emit('onPressItem', question)}
          />
        </CoveredEnd>
        {canStudy && <BottomButton text="开始学习" onPress={() => this.emit('onPressStudy')} />}
        <AnimateNav
          bgShowAlway
          titleShowAlway
          scrollY={this.scrollY}
          titleLabel={title}
          titleWidth={G_WIN_WIDTH - 100}
          preTitleView={
            <View style={[IS_NARROW && styles.besideTools, correction && styles.besideCorrection]}>
              <DayTitle text={title} />
            </View>
          }
          preLeftView={<ImageView source={G_IMAGE('icon_navi_back_2.png')} style={styles.icon} />}
          preRightView={this.renderTools()}
          onLeftPress={() => this.emit('onBackPress')}
          onTitlePress={() => this.emit('onPressDatePicker')}
        />
      </View>
    );
  }
}

/** The date, in the middle, would touch what can be done with the day. */
const IS_NARROW = G_WIN_WIDTH < 360;

/**
 * In the title's style array besideCorrection comes after besideTools, so its margin of 50
 * replaces the 20 and is not added to it. It also applies on wide windows, as the correction mode
 * alone switches it on. The top padding of the page makes the list start below the bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT, backgroundColor: ViewProps.COLOR_BG },
  calendar: { alignSelf: 'center', marginTop: ViewProps.SPACE },
  besideTools: { marginRight: 20 },
  /** The way out of the correction is a longer text than the way in. */
  besideCorrection: { marginRight: 50 },
  tools: { flexDirection: 'row', paddingRight: 6 },
  tool: { minWidth: 36, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  icon: { width: 20, height: 20 },
});
