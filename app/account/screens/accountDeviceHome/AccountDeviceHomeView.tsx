/*
 * Draws the device tab from a single state: a header with cards below it, or a full-page notice if
 * loading failed or there is no device. The controller fills that state with partial updates
 * through `reloadData` and gets presses back as events, so nothing is loaded here. The first state
 * can come with the page's arguments, which lets a remembered page appear at once. Scrolling feeds
 * one animated offset, from which the strip behind the status bar takes its opacity.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import { BasePageView, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { followScroll } from '@/framework/style/animation';
import { Card } from '@/widgets/basic/Card';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Row } from '@/widgets/basic/Row';
import { keepDrawing } from '@/widgets/lists/keepDrawing';
import { ListRefreshControl } from '@/widgets/lists/refresh/ListRefreshControl';
import { AISessionsCard } from '../../deviceHome/cards/AISessionsCard';
import { BannerCard } from '../../deviceHome/cards/BannerCard';
import { EntranceCard } from '../../deviceHome/cards/EntranceCard';
import { LocationCard } from '../../deviceHome/cards/LocationCard';
import { PlayHistoryCard } from '../../deviceHome/cards/PlayHistoryCard';
import { ScheduleAndLock } from '../../deviceHome/cards/ScheduleAndLock';
import { TodaySchedules } from '../../deviceHome/cards/TodaySchedules';
import { createDeviceHomeState, type DeviceHomeState } from '../../deviceHome/DeviceHomeState';
import { DeviceInfoHeader } from '../../deviceHome/header/DeviceInfoHeader';
import { HeaderPlaceholder } from '../../deviceHome/header/HeaderPlaceholder';
import { SCENE_HEIGHT } from '../../deviceHome/header/HeaderScene';
import type { AISession } from '../../deviceHome/records/AISession';
import type { PlayHistoryEvents } from '../../playHistory/PlayHistoryEvents';
import { pushTitleOf } from '../../playHistory/pushTitle';

/**
 * `onJump` is left out of the inherited events and declared again with an optional jump, since a
 * press may have no target to give.
 */
interface DeviceHomeEvents extends Omit<PlayHistoryEvents, 'onJump'> {
  refreshData: [];
  onJump: [jump?: JumpRecord];
  onChildlock: [isOn: boolean];
  onScheduleItemClick: [schedule: TodaySchedule];
  onAIRoleItemClick: [session: AISession];
  onCreatBaby: [];
  onCopy: [];
  onSwitchDevice: [];
  onManage: [];
  onEditBabyInfo: [];
  onBindDebice: [];
}

/** The device tab: the child's device, how it is and what it does. */
export class AccountDeviceHomeView extends BasePageView<{ home?: DeviceHomeState }, DeviceHomeEvents, DeviceHomeState> {
  override hasIPhoneXBottom = true;
  /**
   * This may be the very object that the controller holds. React's setState merges into a new
   * object, so changes made here do not reach that one.
   */
  override state: DeviceHomeState = this.props.args.home ?? createDeviceHomeState();

  /**
   * What was drawn last, handed to keepDrawing at the next draw.
   */
  private cards: ReactNode;
  /**
   * The scroll position, written by `followScroll`. The strip behind the status bar is clear up to
   * a quarter of SCENE_HEIGHT and solid from half of it on; at three eighths its opacity is 0.5.
   */
  private readonly offset = new Animated.Value(0);
  private readonly followScroll = followScroll(this.offset);
  /** The picture may lie under the phone's status bar, but not the texts. */
  private readonly statusBarOpacity = this.offset.interpolate({
    inputRange: [SCENE_HEIGHT / 4, SCENE_HEIGHT / 2],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });

  /** Data that arrives takes the place of the failure page. */
  reloadData(update: Partial<DeviceHomeState>): void {
    // The update is spread last, so an explicit `showErrorView: true` wins over the false before
    // it. Keys that are missing from the update keep their value, because setState merges.
    this.setState({ showErrorView: false, ...update } as DeviceHomeState);
  }

  private readonly refresh = (): void => {
    // Set at once, as the refresh control follows this value and would otherwise spring back while
    // the controller is still at work. It stays on until an update brings false.
    this.setState({ refreshingData: true });
    this.emit('refreshData');
  };

  /**
   * An arrow field, so it is the same function at every draw and can be given to the cards as it
   * is.
   */
  private readonly jump = (jump?: JumpRecord): void => this.emit('onJump', jump);

  private readonly openSchedules = (): void => this.jump({ code: 'SchedulePlanList' });

  private renderHeader(): ReactNode {
    const { currentBabyInfo, refreshingData, cefrData, extraInfoData, trackPlayHistoryList } = this.state;
    // The placeholder is for the first load only; when a known child is refreshed, its header
    // stays.
    if (refreshingData && !currentBabyInfo) return <HeaderPlaceholder />;
    // The state is spread first, so the props named after it win over a key of the same name. The
    // first entry of the track history serves as the last track.
    return (
      <DeviceInfoHeader
        {...this.state}
        lastTrack={trackPlayHistoryList?.[0]?.name}
        onCopy={() => this.emit('onCopy')}
        onSwtichDevice={() => this.emit('onSwitchDevice')}
        onManage={() => this.emit('onManage')}
        onEditBabyInfo={() => this.emit('onEditBabyInfo')}
        onBindDebice={() => this.emit('onBindDebice')}
        onCEFRJump={() => this.jump(cefrData?.jump)}
        onGuideJump={() => this.jump(extraInfoData?.guide)}
        onPlayingPress={() => this.jump({ code: 'DevicePlayHistory', params: { type: 'track' } })}
      />
    );
  }

  /** What only a child with a device has, above what everybody sees. */
  private renderControls(): ReactNode {
    // The default lets the nested name be read before the extra info has come; `simpleJump` is
    // then undefined and its card is left out.
    const { isMax, isY1, childLock, extraInfoData: { simpleJump } = {} } = this.state;
    return (
      <>
        {!isMax && !isY1 && (
          <ScheduleAndLock
            childLock={childLock}
            onSchedulePress={this.openSchedules}
            onChildlock={(isOn) => this.emit('onChildlock', isOn)}
          />
        )}
        {simpleJump && (
          <Card>
            <Row
              title="极简模式"
              lines="家长定制界面，适合有严格学习目标的用户"
              onPress={() => this.jump(simpleJump)}
            />
          </Card>
        )}
      </>
    );
  }

  private renderDeviceCards(): ReactNode {
    // `isMax` keeps the location card but takes away its action for finding the device, while
    // `notSupportLocation` removes the whole card.
    const { isMax, notSupportLocation, deviceLocation, entranceList } = this.state;
    return (
      <>
        {!notSupportLocation && (
          <LocationCard
            location={deviceLocation}
            onFindPress={isMax ? undefined : () => this.jump({ code: 'SettingFindDevice' })}
            onLocationPress={() => this.jump({ code: 'LocationHome' })}
          />
        )}
        {entranceList.map((group, index) => (
          <EntranceCard key={index} group={group} onJump={this.jump} />
        ))}
        {this.renderPlayHistory()}
      </>
    );
  }

  private renderPlayHistory(): ReactNode {
    // The type chosen on the card is kept in this view's state, without an event, and goes along
    // as a parameter when the link opens the full history.
    const { isH1, showPlayHistoryType: type, trackPlayHistoryList, albumPlayHistoryList } = this.state;
    // Only a missing list hides the card; an empty one is still drawn.
    if (!trackPlayHistoryList) return null;
    return (
      <PlayHistoryCard
        type={type}
        tracks={trackPlayHistoryList}
        albums={albumPlayHistoryList}
        pushTitle={pushTitleOf(isH1)}
        onTypeChange={(showPlayHistoryType) => this.setState({ showPlayHistoryType })}
        onLinkPress={() => this.jump({ code: 'DevicePlayHistory', params: { type } })}
        onJump={this.jump}
        onPlay={(...play) => this.emit('onPushToPhonePlay', ...play)}
        onPush={(...push) => this.emit('onPushToDevicePlay', ...push)}
      />
    );
  }

  /**
   * The header is built anew at every draw, while the cards pass through keepDrawing together with
   * their previous drawing. Whatever changes often therefore belongs in the header.
   */
  private renderSections(): ReactNode {
    // An answer changes one card as a rule, and what the device reports every few seconds none.
    this.cards = keepDrawing(this.cards, this.renderCards());
    return (
      <>
        {this.renderHeader()}
        {this.cards}
      </>
    );
  }

  private renderCards(): ReactNode {
    // A list that is still undefined counts as empty and its card is left out. `bannerArr` has no
    // such default, so every state has to hold an array there.
    const { currentBabyInfo, isIncomplete, bannerArr, todaySchedules = [], aiLatestSessions = [] } = this.state;
    // Undefined as long as no child is known, which hides the device's cards just as false does.
    const hasDevice = currentBabyInfo?.hasDevice;
    // The lengths are compared with zero because a bare 0 in JSX would be drawn as text, which
    // React Native refuses outside a Text.
    return (
      <>
        {isIncomplete && <NotLoaded onPress={this.refresh} />}
        {hasDevice && this.renderControls()}
        {bannerArr.length > 0 && <BannerCard banners={bannerArr} onJump={this.jump} />}
        {todaySchedules.length > 0 && (
          <TodaySchedules
            schedules={todaySchedules}
            onLinkPress={this.openSchedules}
            onScheduleItemClick={(schedule) => this.emit('onScheduleItemClick', schedule)}
          />
        )}
        {hasDevice && this.renderDeviceCards()}
        {aiLatestSessions.length > 0 && (
          <AISessionsCard
            sessions={aiLatestSessions}
            onLinkPress={() => this.jump({ code: 'ChatAIRoleHistory' })}
            onAIRoleItemClick={(session) => this.emit('onAIRoleItemClick', session)}
          />
        )}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { showErrorView, refusal, showNoBabyView, refreshingData, currentBabyInfo } = this.state;
    // Checked before the missing device: if both flags are set, the page offers to load again
    // rather than to add a device.
    if (showErrorView) return <GroupNetErrorView detail={refusal} style={styles.page} onReloadPress={this.refresh} />;
    // The failure view is used again with other texts, and its reload button does not reload here:
    // it emits `onCreatBaby`.
    if (showNoBabyView) {
      return (
        <GroupNetErrorView
          style={styles.page}
          errorImage="device_home_no_baby.png"
          title="还没有添加设备哦"
          detail=""
          buttonTitle="添加设备"
          onReloadPress={() => this.emit('onCreatBaby')}
        />
      );
    }
    // Until there is something to refresh, the frame shows that the page loads.
    const refreshing = refreshingData && currentBabyInfo !== undefined;
    // The strip comes after the scroll view so that it lies above it, and its style lets touches
    // through to the content. The content begins under the status bar, so the refresh indicator is
    // moved down by that height.
    return (
      <View style={styles.page}>
        <Animated.ScrollView
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={this.followScroll}
          contentContainerStyle={styles.column}
          refreshControl={
            <ListRefreshControl refreshing={refreshing} onRefresh={this.refresh} progressViewOffset={G_STATUS_HEIGHT} />
          }
        >
          {this.renderSections()}
        </Animated.ScrollView>
        <Animated.View style={[styles.statusBar, { opacity: this.statusBarOpacity }]} />
      </View>
    );
  }
}

/**
 * The strip is placed absolutely, so it takes no room in the column and the picture in the header
 * can reach the top edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.COLOR_BG },
  statusBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: G_STATUS_HEIGHT,
    backgroundColor: ViewProps.COLOR_BG,
    pointerEvents: 'none',
  },
  column: { paddingBottom: 50 },
});
