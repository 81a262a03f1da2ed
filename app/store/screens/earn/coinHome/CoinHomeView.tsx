/*
 * Draws the coin page from four pieces of state, each with a refresh method of its own: the tasks
 * with their loading status, the form of the sign-in panel, the notification button and the mall's
 * goods. Taps are passed on as events, and what follows from them comes back through those
 * methods. While drawing, the view also notes where things are: `targets` takes the refs for the
 * guide, and `sectionPlaces` the top of each task section for scrollToLocation.
 */
import { createRef, type ReactElement, type ReactNode } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import type { Service } from '@/domain/coins/records/ServiceEntity';
import type { Task } from '@/domain/coins/records/TaskEntity';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { MyTasks, type SignInDay, TaskSection } from '../../../records/MyTasks';
import { CommodityCard } from '../../../widgets/CommodityCard';
import { TaskRow } from '../../../widgets/TaskRow';
import { SignInPanel, type SignInPanelState } from './SignInPanel';

interface CoinHomeEvents {
  onCoinRulePress: [];
  onCoinRecordPress: [];
  onRechargePress: [];
  onTaskCellPress: [task: Task, type: string];
  /** All tasks of a kind. */
  onHeaderMorePress: [section: { name: string; type: string }];
  onSignPress: [];
  /**
   * Carries the day that was tapped, but CoinHomeController signs in just as it does for the
   * button.
   */
  onSignItemPress: [day: SignInDay];
  /**
   * The view doesn't fold by itself: the controller remembers the wish and answers through
   * reloadSignView.
   */
  onPressFold: [isFolding: boolean];
  onNotificationPress: [];
  onCommodityPress: [service: Service];
  onMallPress: [];
  onReloadPress: [];
}

interface CoinHomeState {
  tasks: Loaded<MyTasks>;
  signType: SignInPanelState;
  showNotificationButton: boolean;
  /** What the coin mall has; nothing while it is closed. */
  commodities: Service[];
}

/**
 * Both the label of the link and the `name` that onHeaderMorePress carries, so the next page gets
 * this text and not the section's own name.
 */
const ALL_TASKS = '全部任务';

/** The coins, the daily sign-in, and the tasks that bring more. */
export class CoinHomeView extends BasePageView<object, CoinHomeEvents, CoinHomeState> {
  /**
   * Field initialisers run from top to bottom, so renderLinks is called here while `targets` and
   * `state` are still undefined. It may use them only in callbacks that run later.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的Vel币', this.renderLinks(), undefined, { isCustom: true });
  override hasIPhoneXBottom = true;
  /**
   * Holds until the controller reports. The notification button starts hidden, so it can't flash
   * up before the host has said whether notifications are on.
   */
  override state: CoinHomeState = {
    tasks: { status: 'loading' },
    signType: 'FOLD',
    showNotificationButton: false,
    commodities: [],
  };
  /** What the novice guide points at. */
  readonly targets = new GuideTargets();

  private readonly scroller = createRef<ScrollViewInstance>();
  /**
   * The top of each section by its index, written in onLayout. It is measured from the section's
   * parent, so wrapping the sections in another View would lose the height of all that lies above
   * them.
   */
  private readonly sectionPlaces: number[] = [];

  refreshMyTask(tasks: Loaded<MyTasks>): void {
    this.setState({ tasks });
  }

  /**
   * The controller sends 'NORMAL' while today's sign-in is open, and 'FOLD' or 'UNFOLD' once it is
   * done.
   */
  reloadSignView(signType: SignInPanelState): void {
    this.setState({ signType });
  }

  /**
   * True when notifications are off, as the button is there to turn them on.
   */
  refreshNotificationButton(showNotificationButton: boolean): void {
    this.setState({ showNotificationButton });
  }

  refreshCommodities(commodities: Service[]): void {
    this.setState({ commodities });
  }

  /** `viewOffset` stays free above the section. */
  scrollToLocation(place: { sectionIndex: number; animated?: boolean; viewOffset?: number }): void {
    const { sectionIndex, animated = false, viewOffset = 0 } = place;
    // With a section at 900 and a viewOffset of 120 this scrolls to 780. With a section at 80 it
    // would be -40, which is raised to 0. A section that hasn't been laid out yet counts as 0,
    // too, so the page goes to its top.
    this.scroller.current?.scrollTo({ y: Math.max(0, (this.sectionPlaces[sectionIndex] ?? 0) - viewOffset), animated });
  }

  private renderLinks(): ReactElement {
    // The ref below looks up `targets` only when the view is attached. Calling mark() directly, as
    // the other render methods do, would fail here, because this runs before that field is set.
    return (
      <View ref={(view) => this.targets.mark('records')(view)} style={styles.links}>
        <Button accessibilityLabel="规则" style={styles.link} onPress={() => this.emit('onCoinRulePress')}>
          <Text noFit style={ViewProps.TEXT_BODY}>
            规则
          </Text>
        </Button>
        <View style={styles.divider} />
        <Button accessibilityLabel="明细" style={styles.link} onPress={() => this.emit('onCoinRecordPress')}>
          <Text noFit style={ViewProps.TEXT_BODY}>
            明细
          </Text>
        </Button>
      </View>
    );
  }

  private renderExpiring({ points, expireDate }: MyTasks['invalidSoon']): ReactNode {
    // Zero or missing points leave out the whole strip, so its date is formatted only when
    // something expires.
    if (!points) return null;
    return (
      <View style={styles.expiring}>
        <ImageView source={G_IMAGE('icon_voice_send_failed_1.png')} style={styles.warning} />
        <Text numberOfLines={1} style={styles.expiringText}>
          您有<Text style={styles.strong}>{points}</Text>
          {`Vel币将于${formatDateString(expireDate, 'mm月dd日')}过期,请尽快使用`}
        </Text>
      </View>
    );
  }

  private renderHeader({ points, invalidSoon, signInTask }: MyTasks): ReactNode {
    // The panel is fed from two sides: signInTask comes with the tasks, these two from their own
    // state. After a ready answer the controller calls refreshMyTask first and then
    // reloadSignView, so that both fit together.
    const { signType, showNotificationButton } = this.state;
    return (
      <>
        {this.renderExpiring(invalidSoon)}
        <View style={styles.header}>
          <ImageView
            source={G_IMAGE('icon_mission_home_head_bg.png')}
            resizeMode="stretch"
            style={StyleSheet.absoluteFill}
          />
          <View ref={this.targets.mark('balance')} style={styles.balance}>
            <Text noFit style={styles.balanceLabel}>
              我的Vel币
            </Text>
            <Text noFit numberOfLines={1} adjustsFontSizeToFit style={styles.points}>
              {points || 0}
            </Text>
          </View>
          <View ref={this.targets.mark('recharge')} style={styles.rechargePlace}>
            <Button accessibilityLabel="充值Vel币" style={styles.recharge} onPress={() => this.emit('onRechargePress')}>
              <View style={styles.rechargeContent}>
                <Text noFit style={styles.rechargeText}>
                  充值Vel币
                </Text>
                <ImageView source={G_IMAGE('icon_right_2.png')} style={styles.rechargeArrow} />
              </View>
            </Button>
          </View>
        </View>
        <View ref={this.targets.mark('signIn')} style={styles.signIn}>
          <SignInPanel
            signInTask={signInTask}
            signType={signType}
            showNotificationButton={showNotificationButton}
            onPressSign={() => this.emit('onSignPress')}
            onPressDay={(day) => this.emit('onSignItemPress', day)}
            onPressFold={(isFolding) => this.emit('onPressFold', isFolding)}
            onPressNotification={() => this.emit('onNotificationPress')}
          />
        </View>
      </>
    );
  }

  private renderMall(): ReactNode {
    const { commodities } = this.state;
    // Without goods the whole card is gone, and with it the guide's 'mall' target. The controller
    // waits for the mall preview before it offers the guide, so by then it is settled whether the
    // card is there.
    if (commodities.length === 0) return null;
    return (
      <View ref={this.targets.mark('mall')} style={styles.card}>
        <SectionTitle title="Vel币商城" action="全部商品" onPress={() => this.emit('onMallPress')} />
        <ScrollRow style={styles.strip} contentContainerStyle={styles.stripContent}>
          {commodities.map((service) => (
            <CommodityCard
              key={service.uid}
              service={service}
              onPress={(pressed) => this.emit('onCommodityPress', pressed)}
            />
          ))}
        </ScrollRow>
      </View>
    );
  }

  /**
   * An arrow property, because renderChildren hands it to map() without its `this`. The index ties
   * things together: section 0 has the targets 'section0' and 'badge0' and the first entry of
   * sectionPlaces. It also keeps the keys of two sections of one type apart, as the place does for
   * tasks with the same uid, such as '7&0' and '7&1'.
   */
  private readonly renderSection = ({ name, type, tasks }: TaskSection, index: number): ReactNode => {
    // Daily tasks show their progress and have no link to all tasks; for the other types it is the
    // other way round.
    const isDaily = type === TaskSection.DAILY;
    return (
      <View
        key={`${type}${index}`}
        ref={this.targets.mark(`section${index}`)}
        style={styles.card}
        onLayout={({ nativeEvent }) => {
          // Overwritten when the section moves, for example after the mall's card has appeared
          // above it.
          this.sectionPlaces[index] = nativeEvent.layout.y;
        }}
      >
        <SectionTitle
          title={name}
          action={isDaily ? undefined : ALL_TASKS}
          onPress={() => this.emit('onHeaderMorePress', { name: ALL_TASKS, type })}
        />
        <View style={styles.tasks}>
          {tasks.map((task, place) => (
            <TaskRow
              key={[task.uid, place].join('&')}
              task={task}
              showsProgress={isDaily}
              badgeRef={place === 0 ? this.targets.mark(`badge${index}`) : undefined}
              onPress={() => this.emit('onTaskCellPress', task, type)}
            />
          ))}
        </View>
      </View>
    );
  };

  override renderChildren(): ReactNode {
    // Until there is a value, an empty MyTasks takes its place, so the header can be drawn without
    // checks for missing data. The status goes to the page separately, next to the reload event.
    const { value = new MyTasks(), status } = this.state.tasks;
    return (
      <Page scroller={this.scroller} status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {this.renderHeader(value)}
        {this.renderMall()}
        {value.currentTasks.map(this.renderSection)}
        {value.currentTasks.length > 0 && <NoMoreFooter text="没有更多数据了" />}
      </Page>
    );
  }
}

/**
 * The sign-in block is pulled up over the picture by G_PD_WIDTH(47) of the header's
 * G_PD_WIDTH(207), so a change to one of them has to consider the other. In `card`, the hidden
 * overflow cuts the content off at the rounded corners.
 */
const styles = StyleSheet.create({
  links: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  link: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  divider: { width: 1, height: 14, backgroundColor: '#B8C2CC' },
  expiring: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.COLOR_POSITIVE_BG,
  },
  warning: { width: 16, height: 16, marginRight: 6 },
  expiringText: { ...ViewProps.TEXT_NOTE, flex: 1 },
  strong: { color: ViewProps.COLOR_WARNING },
  header: { width: '100%', height: G_PD_WIDTH(207), padding: 20 },
  balance: { alignSelf: 'flex-start', maxWidth: '100%' },
  balanceLabel: { fontSize: G_PD_WIDTH(14), color: '#fff' },
  points: { fontSize: G_PD_WIDTH(50), lineHeight: G_PD_WIDTH(60), fontWeight: '600', color: '#fff' },
  recharge: {
    width: G_PD_WIDTH(90),
    height: G_PD_WIDTH(30),
    borderRadius: G_PD_WIDTH(15),
    backgroundColor: '#FFFFFF40',
  },
  rechargePlace: { alignSelf: 'flex-start' },
  rechargeContent: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  rechargeText: { fontSize: 12, fontWeight: '600', color: '#fff' },
  rechargeArrow: { width: 12, height: 12 },
  // The panel lies half on the picture.
  signIn: { marginTop: -G_PD_WIDTH(47) },
  card: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
  tasks: { marginTop: 10, paddingBottom: 6 },
  strip: { marginTop: 12 },
  stripContent: { gap: 12, paddingHorizontal: ViewProps.SPACE, paddingBottom: ViewProps.SPACE },
});
