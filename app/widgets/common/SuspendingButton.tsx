/*
 * Shows a button at a fixed place in its parent and slides it along one axis, out towards an edge
 * or back to where it stands. The owner calls the two slide methods through a ref. Both end in the
 * same private step, which compares the stored status, reports a change and animates one shared
 * offset that the transform reads. The layout event supplies the size for the distance, so a
 * shrink has somewhere to go only after the first layout, which is when onReady is called.
 */
import { Component, type ReactNode } from 'react';
import { Animated, Easing, type LayoutChangeEvent, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '../basic/Button';

export const ButtonStatus = { shrinking: 0, stretching: 1 } as const;
export type ButtonStatus = (typeof ButtonStatus)[keyof typeof ButtonStatus];

type Edge = 'right' | 'left' | 'top' | 'bottom';

interface SuspendingButtonProps {
  /** Offsets from the parent's edges. */
  location: Partial<Record<Edge, number>>;
  /** The edge that it slides towards. */
  direction?: Edge;
  /** How much of it stays visible there. */
  frozeWidth?: number;
  duration?: number;
  /** The slide holds back deferred work. */
  isInteraction?: boolean;
  onAnimationThread?: boolean;
  onPress?: () => void;
  onChangeStatus?: (status: ButtonStatus) => void;
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A floating button that slides out of the way while a page scrolls. */
export class SuspendingButton extends Component<SuspendingButtonProps> {
  private readonly offset = new Animated.Value(0);
  private status: ButtonStatus = ButtonStatus.stretching;
  private width = 0;
  private height = 0;

  toShrink(): void {
    this.slide(ButtonStatus.shrinking, this.shrinkDistance);
  }

  toStretchin(): void {
    this.slide(ButtonStatus.stretching, 0);
  }

  /**
   * The sign follows the axis: negative towards left or top, positive towards right or bottom.
   * With a width of 120, a right offset of 0 and 37 left visible, the result is 120 + 0 - 37 = 83.
   * It is 0 before layout or when location has no offset for the direction's edge.
   */
  private get shrinkDistance(): number {
    const { location, direction = 'right', frozeWidth = 0 } = this.props;
    const margin = location[direction];
    if (margin === undefined || !this.width || !this.height) return 0;
    const size = direction === 'left' || direction === 'right' ? this.width : this.height;
    const distance = size + margin - frozeWidth;
    return direction === 'left' || direction === 'top' ? -distance : distance;
  }

  /**
   * The status changes when the slide starts, not when it ends, so a repeated call during the
   * animation returns early.
   */
  private slide(status: ButtonStatus, toValue: number): void {
    if (status === this.status) return;
    this.status = status;
    this.props.onChangeStatus?.(status);
    const { duration = 600, isInteraction = true, onAnimationThread = true } = this.props;
    Animated.timing(this.offset, {
      toValue,
      duration,
      isInteraction,
      easing: (progress) => Easing.ease(progress),
      useNativeDriver: onAnimationThread && Platform.OS !== 'web',
    }).start();
  }

  private readonly handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    this.width = layout.width;
    this.height = layout.height;
    this.props.onReady?.();
  };

  override render(): ReactNode {
    const { location, direction = 'right', style, children, onPress } = this.props;
    const isHorizontal = direction === 'left' || direction === 'right';
    const move = isHorizontal ? { translateX: this.offset } : { translateY: this.offset };
    return (
      <Animated.View
        style={[{ position: 'absolute' }, location, style, { transform: [move] }]}
        onLayout={this.handleLayout}
      >
        <Button pressInOpacity={1} onPress={onPress}>
          {children}
        </Button>
      </Animated.View>
    );
  }
}
