/*
 * Turns touches on a bar, presses on the step buttons and accessibility actions into a number
 * within the option's range. While a finger drags, the value lives only in the state and the
 * page's scroller is switched off. The release hands the value to events.change, and from then on
 * the shown option supplies it again. The bar's left edge and width are plain fields that have to
 * be measured before a touch can be translated.
 */
import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { KEEPS_FINGER } from '@/widgets/basic/keepsFinger';
import type { Scroller } from '@/widgets/sorting/Scroller';
import { ScrollerContext } from '@/widgets/sorting/SortScroll';
import type { SliderOption } from '../options/SliderOption';
import { BaseOptionItem } from './BaseOptionItem';
import { cornerStyle } from './cornerStyle';

/**
 * Serves both as the bar's padding in the styles and in the sum that maps the finger, so the fill
 * ends under the finger only while both use the same number.
 */
const BAR_MARGIN = 10;

/** The nearest step inside the range; halfway it is the upper one. */
export function mapValueToRange(value: number, min: number, max: number, step: number): number {
  // Steps are counted from min, and step must be above 0. The second cut to max is needed when the
  // range is no whole number of steps: 100 in 0 to 100 by 40 is 2.5 steps, rounds to 3, makes 120
  // and is cut to 100.
  const inside = Math.min(max, Math.max(min, value));
  return Math.min(max, Math.round((inside - min) / step) * step + min);
}

interface SliderState {
  /** The value under the finger. */
  dragged?: number;
}

/** A number on a bar, with a button for one step at each end. */
export class SliderOptionItem extends BaseOptionItem<SliderOption, SliderState> {
  static override contextType = ScrollerContext;

  override state: SliderState = {};

  /**
   * In page coordinates, and measured anew at each touch, since the page may have scrolled after
   * the last layout.
   */
  private barLeft = 0;
  private barWidth = 0;

  private get page(): Scroller | undefined {
    return this.context as Scroller | undefined;
  }

  override componentWillUnmount(): void {
    // An item that goes away in the middle of a drag gets no release, and the page would stay
    // locked.
    this.page?.setEnabled(true);
  }

  /** The page stays where it is while the bar is dragged: Android's when the answer is true, an iPhone's when told. */
  private readonly start = (event: GestureResponderEvent): true => {
    const { pageX, locationX } = event.nativeEvent;
    // A touch at pageX 160 that is 60 into the bar puts the left edge at 100. This has to come
    // before follow, which counts from that edge.
    this.barLeft = pageX - locationX;
    this.page?.setEnabled(false);
    this.follow(event);
    return true;
  };

  private readonly follow = ({ nativeEvent: { pageX } }: GestureResponderEvent): void => {
    const trackWidth = this.barWidth - 2 * BAR_MARGIN;
    // Before the first layout the width is 0 and the track -20. Without a value in dragged, the
    // release then changes nothing.
    if (trackWidth <= 0) return;
    // With the left edge at 100 and a width of 220 the track is 200 long, so a finger at 260 gives
    // (260 - 100 - 10) / 200 = 0.75. A finger beyond either end counts as that end.
    const fraction = Math.min(1, Math.max(0, (pageX - this.barLeft - BAR_MARGIN) / trackWidth));
    this.setState({ dragged: this.toValue(fraction * this.props.option.maxValue) });
  };

  private readonly finish = (): void => {
    this.page?.setEnabled(true);
    const { dragged } = this.state;
    if (dragged !== undefined) this.setValue(dragged);
  };

  /** The phone has taken the finger for something else: where it was then nobody has chosen. */
  private readonly giveUp = (): void => {
    this.page?.setEnabled(true);
    this.setState({ dragged: undefined });
  };

  /** The whole bar stands for 0 to the highest value, also when the lowest is above 0. */
  private toValue(value: number): number {
    const { minValue, maxValue, skipvalue } = this.props.option;
    // With a range of 20 to 100, a touch at a tenth of the bar means 10 and becomes 20.
    return mapValueToRange(Math.min(maxValue, Math.max(0, value)), minValue, maxValue, skipvalue);
  }

  private get value(): number {
    // The newest version is asked for, not the option in the props, so that quick presses add up.
    // A value that is no number counts as 0.
    return this.state.dragged ?? (Number(this.props.events.getNewest(this.props.option).value) || 0);
  }

  private setValue(value: number): void {
    const { events, option } = this.props;
    const edit = (copy: SliderOption): void => {
      copy.value = value;
    };
    // The change puts its new version on the page before its first await, so dragged can be
    // cleared right after it without the old value flashing up. With isApplied the controller
    // hears of the new state before the consumer is asked, and gets the old one back after a
    // refusal.
    void events.change(option, edit, { mutualEvent: SettingEnums.OptionMutual.SlideEnd, isApplied: true });
    this.setState({ dragged: undefined });
  }

  private renderStep(icon: ImageName | '', label: string, step: number): ReactNode {
    // An option without an icon for this end has no button there. Double presses are let through
    // below, because each press is a step of its own.
    if (!icon) return null;
    return (
      <Button
        preventDoubleClick={false}
        accessibilityLabel={label}
        style={styles.step}
        onPress={() => this.setValue(this.toValue(this.value + step))}
      >
        <Image source={G_IMAGE(icon) as number} contentFit="contain" style={styles.stepIcon} />
      </Button>
    );
  }

  renderOption(option: SliderOption): ReactNode {
    const { viewStyle, iconMin, iconMax, minValue, maxValue, skipvalue } = option;
    const title = option.nameConvertor?.(option) ?? '';
    return (
      <View style={[styles.card, cornerStyle(viewStyle, this.props.borderRadii)]}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.row}>
          {this.renderStep(iconMin, `${title}减小`, -skipvalue)}
          <View
            accessible
            accessibilityRole="adjustable"
            accessibilityLabel={title}
            aria-valuemin={minValue}
            aria-valuemax={maxValue}
            aria-valuenow={this.value}
            accessibilityActions={[
              { name: 'increment', label: '增大' },
              { name: 'decrement', label: '减小' },
            ]}
            onAccessibilityAction={({ nativeEvent: { actionName } }) =>
              this.setValue(this.toValue(this.value + (actionName === 'increment' ? skipvalue : -skipvalue)))
            }
            onStartShouldSetResponder={() => true}
            onResponderTerminationRequest={() => false}
            onLayout={({ nativeEvent: { layout } }) => {
              // A field is enough: only the touch handlers read the width, so a new layout needs
              // no redraw.
              this.barWidth = layout.width;
            }}
            onResponderGrant={this.start}
            onResponderMove={this.follow}
            onResponderRelease={this.finish}
            onResponderTerminate={this.giveUp}
            style={[styles.bar, KEEPS_FINGER]}
          >
            <View pointerEvents="none" style={styles.track}>
              {!option.isValueUnknown && (
                <View style={[styles.fill, { width: `${Math.min(100, (this.value / maxValue) * 100)}%` }]} />
              )}
            </View>
          </View>
          {this.renderStep(iconMax, `${title}增大`, skipvalue)}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 15, paddingBottom: 6, backgroundColor: '#FFF' },
  title: { paddingTop: 14, fontSize: 17, color: '#26323F' },
  row: { flexDirection: 'row', alignItems: 'center', height: 48 },
  step: { width: 28, height: 28 },
  stepIcon: { width: 28, height: 28 },
  bar: { flex: 1, height: 48, justifyContent: 'center', paddingHorizontal: BAR_MARGIN },
  track: { height: 28, borderRadius: 14, overflow: 'hidden', backgroundColor: '#F2F6FA' },
  fill: { height: 28, borderRadius: 14, backgroundColor: '#FFB604' },
});
