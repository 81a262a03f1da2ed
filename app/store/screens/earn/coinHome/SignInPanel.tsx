/*
 * Shows the week's sign-ins in a panel that moves between three fixed heights. A change of
 * `signType` goes into a queue; `moveOn` takes out one step, puts it into the state and animates
 * two values, and the end of that animation calls `moveOn` again until the queue is empty. The
 * state can therefore lag behind the prop, and what is drawn follows the state. A press on a
 * button changes nothing in here: it is told to the owner, and the panel moves once a new
 * `signType` comes in.
 */
import { Component, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { getHost } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { SignInDay, SignInTask } from '../../../records/MyTasks';
import { DAY_HEIGHT, SignInDayCell } from './SignInDayCell';

/** Today's sign-in is offered, or the panel is one line, or it is open after the sign-in. */
export type SignInPanelState = 'NORMAL' | 'FOLD' | 'UNFOLD';

interface SignInPanelProps {
  signInTask: SignInTask;
  signType: SignInPanelState;
  showNotificationButton: boolean;
  onPressSign: () => void;
  onPressDay: (day: SignInDay) => void;
  /** True folds the panel. */
  onPressFold: (isFolding: boolean) => void;
  onPressNotification: () => void;
}

/**
 * `shown` is the step that the panel is moving to, or the one it has reached when `isMoving` is
 * false.
 */
interface PanelLook {
  shown: SignInPanelState;
  isMoving: boolean;
}

const MOVE_MS = 500;
const EASING = Easing.inOut((time) => Easing.ease(time));

const TITLE_HEIGHT = G_PD_WIDTH(47);
/**
 * The animation needs numbers to aim at, so these sums must follow the styles below. In NORMAL the
 * sign button takes its scaled 50 and a top margin of 20, which leaves 20 beneath it. In UNFOLD
 * the 54 is the height of the fold button.
 */
const HEIGHTS: Record<SignInPanelState, number> = {
  FOLD: G_PD_WIDTH(57),
  NORMAL: TITLE_HEIGHT + DAY_HEIGHT + G_PD_WIDTH(50) + 40,
  UNFOLD: TITLE_HEIGHT + DAY_HEIGHT + 54,
};

/** The week's sign-ins. It folds and unfolds step by step, in the order in which it was told to. */
export class SignInPanel extends Component<SignInPanelProps, PanelLook> {
  override state: PanelLook = { shown: this.props.signType, isMoving: false };

  /**
   * Both animated values start where the first `signType` belongs, so nothing moves on mounting.
   */
  private readonly height = new Animated.Value(HEIGHTS[this.props.signType]);
  /** 0 is folded, 1 is open. */
  private readonly openness = new Animated.Value(this.props.signType === 'FOLD' ? 0 : 1);
  /**
   * Steps that haven't begun, oldest first. The running one has already been taken out.
   */
  private readonly queue: SignInPanelState[] = [];

  /**
   * `moveOn` sets the state and so leads back here with the prop unchanged; the first check ends
   * that round. If UNFOLD and then FOLD arrive within 500 ms, UNFOLD starts at once and FOLD waits
   * for its end.
   */
  override componentDidUpdate({ signType }: SignInPanelProps): void {
    if (signType === this.props.signType) return;
    this.queue.push(this.props.signType);
    if (!this.state.isMoving) this.moveOn();
  }

  /**
   * A stopped animation reports `finished: false`, so the end callback doesn't call `moveOn` on an
   * unmounted panel.
   */
  override componentWillUnmount(): void {
    this.height.stopAnimation();
    this.openness.stopAnimation();
  }

  private readonly moveOn = (): void => {
    const next = this.queue.shift();
    if (!next) {
      this.setState({ isMoving: false });
      return;
    }
    // `isMoving` keeps the folded line and the open part both rendered, so that one can fade out
    // before the other fades in.
    this.setState({ shown: next, isMoving: true });
    // A duration of 0 goes straight to the target but still through the end callback, so the queue
    // is worked off in the same way.
    const duration = getHost().phone.screen.prefersReducedMotion() ? 0 : MOVE_MS;
    // `height` is a layout property, which the native driver can't animate.
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration, easing: EASING, useNativeDriver: false });
    // NORMAL and UNFOLD both have an openness of 1, so between those two just the height changes.
    Animated.parallel([move(this.height, HEIGHTS[next]), move(this.openness, next === 'FOLD' ? 0 : 1)]).start(
      ({ finished }) => finished && this.moveOn(),
    );
  };

  private renderFolded(): ReactNode {
    // The line is gone at 0.5, exactly where the open part begins to appear, so the two never show
    // through each other. At 0.25, for example, the line has an opacity of 0.5 and the open part
    // 0.
    const opacity = this.openness.interpolate({ inputRange: [0, 0.5], outputRange: [1, 0], extrapolate: 'clamp' });
    return (
      <Animated.View style={[styles.folded, { opacity }]}>
        <Button
          accessibilityLabel={`明日签到得${this.props.signInTask.nextDayPoints}Vel币，展开`}
          style={styles.foldedLine}
          onPress={() => this.props.onPressFold(false)}
        >
          <View style={styles.line}>
            <ImageView source={G_IMAGE('sign_normal.png')} style={styles.coin} />
            <Text noFit style={styles.foldedText}>
              明日签到得<Text style={styles.strong}>{this.props.signInTask.nextDayPoints}</Text>Vel币
            </Text>
            <ImageView source={G_IMAGE('arrow_gray_down.png')} style={styles.arrow} />
          </View>
        </Button>
      </Animated.View>
    );
  }

  private renderButton(): ReactNode {
    const { onPressSign, onPressFold } = this.props;
    // On the way to FOLD, `shown` is already FOLD while the open part still fades, so that part
    // carries the fold button.
    if (this.state.shown === 'NORMAL') return <NButton text="签到领Vel币" style={styles.sign} onPress={onPressSign} />;
    return (
      <Button accessibilityLabel="收起" style={styles.fold} onPress={() => onPressFold(true)}>
        <View style={styles.line}>
          <Text noFit style={ViewProps.TEXT_NOTE}>
            收起
          </Text>
          <ImageView source={G_IMAGE('arrow_gray_up.png')} style={styles.arrow} />
        </View>
      </Button>
    );
  }

  private renderOpen(): ReactNode {
    const { signInTask, showNotificationButton, onPressDay, onPressNotification } = this.props;
    const { openness } = this;
    const opacity = openness.interpolate({ inputRange: [0.5, 1], outputRange: [0, 1], extrapolate: 'clamp' });
    // While the panel opens, the title slides in from the right, starting a quarter of the panel's
    // width away.
    const translateX = openness.interpolate({ inputRange: [0, 1], outputRange: [G_PD_WIDTH(345) / 4, 0] });
    return (
      <Animated.View style={{ opacity }}>
        <Animated.View style={[styles.title, { transform: [{ translateX }] }]}>
          <View style={styles.bar} />
          <Text noFit numberOfLines={1} style={styles.titleText}>
            已连续签到<Text style={styles.strong}> {signInTask.continuousDays} </Text>天
          </Text>
          {showNotificationButton && (
            <NButton
              isBordered
              isSmall
              text="开启提醒"
              leftImage={<ImageView source={G_IMAGE('icon_notification.png')} style={styles.bell} />}
              onPress={onPressNotification}
            />
          )}
        </Animated.View>
        <View style={styles.days}>
          {signInTask.tasks.map((day) => (
            <SignInDayCell key={day.uid} day={day} onPress={onPressDay} />
          ))}
        </View>
        {this.renderButton()}
      </Animated.View>
    );
  }

  override render(): ReactNode {
    const { shown, isMoving } = this.state;
    return (
      <Animated.View style={[styles.panel, { height: this.height }]}>
        {(shown !== 'FOLD' || isMoving) && this.renderOpen()}
        {(shown === 'FOLD' || isMoving) && this.renderFolded()}
      </Animated.View>
    );
  }
}

/**
 * `folded` is absolute so that the line lies over the open part during a move instead of pushing
 * it down. `overflow` cuts off whatever is taller than the current height.
 */
const styles = StyleSheet.create({
  panel: {
    width: G_PD_WIDTH(345),
    alignSelf: 'center',
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  folded: { position: 'absolute', top: 0, left: 0, right: 0 },
  foldedLine: { height: HEIGHTS.FOLD },
  foldedText: { ...ViewProps.TEXT_TITLE, fontSize: 15 },
  strong: { color: ViewProps.COLOR_MAIN, fontWeight: '600' },
  coin: { width: 22, height: 22 },
  arrow: { width: 11, height: 7 },
  title: { flexDirection: 'row', alignItems: 'center', height: TITLE_HEIGHT, paddingHorizontal: ViewProps.SPACE },
  bar: { width: 4, height: 14, marginRight: 8, borderRadius: 2, backgroundColor: ViewProps.COLOR_BRAND },
  titleText: { ...ViewProps.TEXT_TITLE, flex: 1, fontWeight: '600' },
  bell: { width: 14, height: 14, marginRight: 3 },
  days: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: ViewProps.SPACE },
  sign: { height: G_PD_WIDTH(50), marginTop: 20, marginHorizontal: ViewProps.SPACE },
  fold: { height: 54, justifyContent: 'center' },
});
