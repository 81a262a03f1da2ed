/*
 * Shows a month of play history as a list of days, with a switch between albums and tracks in the
 * navigation bar and a strip of months on top. Both kinds lie side by side in the state, and the
 * chosen type picks the one that is drawn. Changing the type only redraws, while changing the
 * month also emits onPressMonth, upon which the controller loads and feeds new values in. Jumps,
 * pushes and plays from the rows leave as events too.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { LoadingFullView } from '@/widgets/lists/LoadingFullView';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { PlayHistoryType } from '../../deviceHome/DeviceHomeState';
import { AlbumLogRow } from '../../playHistory/AlbumLogRow';
import { type PlayDay, titleOfDay } from '../../playHistory/PlayDay';
import type { PlayHistoryEvents } from '../../playHistory/PlayHistoryEvents';
import { pushTitleOf } from '../../playHistory/pushTitle';
import { TrackLogRow } from '../../playHistory/TrackLogRow';
import { TypeSwitch } from '../../playHistory/TypeSwitch';
import type { AlbumPlayLogEntity } from '../../records/AlbumPlayLogEntity';
import type { TrackPlayLogEntity } from '../../records/TrackPlayLogEntity';
import { MonthStrip } from './MonthStrip';
import { type MonthSummary, MonthSummaryCard } from './MonthSummaryCard';

/**
 * Passed on so that the controller can take the type from its view.
 */
export type { MonthSummary };

interface PlayHistoryArgs {
  type: PlayHistoryType;
  currentMonth: string;
  supportContinuePlay: boolean;
}

interface MonthEvents extends PlayHistoryEvents {
  onPressMonth: [month: string];
}

/**
 * The names album and track must stay equal to the values of PlayHistoryType, as the type is used
 * as the key to them.
 */
interface PlayHistoryState {
  showPlayHistoryType: PlayHistoryType;
  currentMonth: string;
  /** The days of the month, the newest first. */
  album: Loaded<PlayDay<AlbumPlayLogEntity>[]>;
  track: Loaded<PlayDay<TrackPlayLogEntity>[]>;
  /**
   * Belongs to the tracks; it is not shown above the albums.
   */
  monthData?: MonthSummary;
}

/**
 * What the list needs for one day: the title for the header and the entries as rows.
 */
interface DaySection {
  /** The day's place among all days of the month. */
  index: number;
  title: string;
  data: (AlbumPlayLogEntity | TrackPlayLogEntity)[];
}

export class DevicePlayHistoryView extends StatePageView<PlayHistoryArgs, MonthEvents, PlayHistoryState> {
  override state: PlayHistoryState = {
    showPlayHistoryType: this.props.args.type,
    currentMonth: this.props.args.currentMonth,
    album: { status: 'loading' },
    track: { status: 'loading' },
  };
  /**
   * The switch sits in the navigation bar, outside of what renderChildren draws.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.renderTypeSwitch(this.props.args.type));
  override hasIPhoneXBottom = true;

  private changeType(showPlayHistoryType: PlayHistoryType): void {
    this.setState({ showPlayHistoryType });
    // A new state does not redraw the title, so the switch has to be handed over again or it would
    // go on showing the old type.
    this.setNavBarTitle(this.renderTypeSwitch(showPlayHistoryType));
  }

  private readonly changeMonth = (currentMonth: string): void => {
    // The strip marks the new month at once, without waiting for its days to load.
    this.setState({ currentMonth });
    this.emit('onPressMonth', currentMonth);
  };

  private get shown(): Loaded<PlayDay<AlbumPlayLogEntity | TrackPlayLogEntity>[]> {
    // Both kinds are typed as one here, so the code below need not ask which is on show.
    return this.state[this.state.showPlayHistoryType];
  }

  /**
   * Opens the page of one day but gives it all days of the month, with the index as the place to
   * start.
   */
  private showWholeDay(index: number): void {
    const code = this.state.showPlayHistoryType === 'album' ? 'DevicePlayAlbumHistory' : 'DevicePlayTrackHistory';
    // Days without entries stay in this list, because the index was counted with them.
    const days = this.shown.value?.map(({ date }) => date);
    const { supportContinuePlay } = this.props.args;
    this.emit('onJump', { code, params: { days, index, supportContinuePlay } });
  }

  // ---- Drawing ----

  private renderTypeSwitch(type: PlayHistoryType): ReactElement {
    return <TypeSwitch type={type} onChange={(chosen) => this.changeType(chosen)} />;
  }

  private renderDayHeader({ title, index }: DaySection): ReactElement {
    // The label names the day as well, since the same link stands in every header.
    const link = (
      <Button accessibilityLabel={`${title}，查看全部`} style={styles.link} onPress={() => this.showWholeDay(index)}>
        <Text noFit style={ViewProps.TEXT_NOTE}>
          查看全部
        </Text>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    );
    return <GroupHeader title={title} style={styles.header} textStyle={styles.headerTitle} component={link} />;
  }

  /**
   * The two kinds are told apart by the entry itself: only one that has the field lastPlayTrack is
   * drawn as an album. A track record that gained this field would be drawn by the wrong row.
   */
  private renderEntry(entry: AlbumPlayLogEntity | TrackPlayLogEntity): ReactNode {
    const pushTitle = pushTitleOf(this.props.args.supportContinuePlay);
    // Albums and tracks are pushed to the device through the same event, while playing on the
    // phone is offered for tracks only.
    const push = (...content: PlayHistoryEvents['onPushToDevicePlay']) => this.emit('onPushToDevicePlay', ...content);
    return (
      <View style={styles.row}>
        {'lastPlayTrack' in entry ? (
          <AlbumLogRow
            album={entry}
            pushTitle={pushTitle}
            quote="'"
            onJump={(jump) => this.emit('onJump', jump)}
            onPush={push}
          />
        ) : (
          <TrackLogRow
            track={entry}
            pushTitle={pushTitle}
            onPlay={(...play) => this.emit('onPushToPhonePlay', ...play)}
            onPush={push}
          />
        )}
      </View>
    );
  }

  private renderDays(): ReactNode {
    const { showPlayHistoryType, monthData, currentMonth } = this.state;
    const { value: days, status } = this.shown;
    // The status is asked first, so a value left from before is not shown while a new one loads.
    if (status === 'loading') return <LoadingFullView />;
    // Not loading and still no value means that the request failed. Trying again goes the way of
    // choosing the month and so loads both kinds anew.
    if (!days) return <GroupNetErrorView onReloadPress={() => this.emit('onPressMonth', currentMonth)} />;
    // Numbered before the empty days are dropped. Of three days with 2, 0 and 1 entries, two
    // sections remain, with the indexes 0 and 2, and the link of the second opens days[2].
    // Numbered after the filter it would open the empty day.
    const sections = days
      .map(({ date, entries }, index): DaySection => ({ index, title: titleOfDay(date), data: entries }))
      .filter(({ data }) => data.length > 0);
    // Also reached when the month has days but none of them has an entry; the month's figures are
    // not shown then either.
    if (sections.length === 0) return <Empty text="暂无播放记录" />;
    return (
      <VLKSectionList<AlbumPlayLogEntity | TrackPlayLogEntity, DaySection>
        // Another kind or month starts at its top.
        key={showPlayHistoryType + currentMonth}
        sections={sections}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          showPlayHistoryType === 'track' && monthData ? <MonthSummaryCard {...monthData} /> : undefined
        }
        renderSectionHeader={({ section }) => this.renderDayHeader(section)}
        renderSectionFooter={() => <View style={styles.footer} />}
        renderItem={({ item }) => this.renderEntry(item)}
      />
    );
  }

  override renderChildren(): ReactNode {
    // The strip stands outside of the part that changes, so another month can be chosen while
    // loading or after a failure.
    return (
      <Page isFixed>
        <MonthStrip month={this.state.currentMonth} onChange={this.changeMonth} />
        <View style={styles.days}>{this.renderDays()}</View>
      </Page>
    );
  }
}

/** A day is a card in parts: its rows are rows of the list. */
const CARD = { marginHorizontal: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2 };

/**
 * The header rounds the upper corners and the footer the lower ones, and the rows between have
 * none: together they look like one card, as long as all three take their margin and colour from
 * CARD.
 */
const styles = StyleSheet.create({
  days: { flex: 1 },
  list: { paddingBottom: 20 },
  header: {
    ...CARD,
    height: 50,
    marginTop: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
  },
  headerTitle: { fontWeight: '600' },
  link: { flexDirection: 'row', alignItems: 'center', height: 40 },
  arrow: { width: 12, height: 12, marginLeft: 2 },
  row: { ...CARD, paddingHorizontal: ViewProps.SPACE },
  footer: {
    ...CARD,
    height: 8,
    borderBottomLeftRadius: ViewProps.CORNER,
    borderBottomRightRadius: ViewProps.CORNER,
  },
});
