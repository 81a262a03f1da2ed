/*
 * Steps through a list of images on an interval and draws the one at the current index. The
 * isRunning prop only sets the starting state; later changes go through run and stop, called on
 * the instance. The timer is kept outside the state, so both methods update the two together, and
 * unmounting clears it.
 */
import type { ImageContentFit, ImageStyle } from 'expo-image';
import { Component, type ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet } from 'react-native';
import { Image } from '../basic/Image';

interface GifAnimateViewProps {
  images?: readonly ImageSourcePropType[];
  /** Shown at rest; without it the current frame. */
  defaultImage?: ImageSourcePropType;
  /** Milliseconds between two frames. */
  interval?: number;
  /** Runs from the start. */
  isRunning?: boolean;
  style?: StyleProp<ImageStyle>;
  resizeMode?: ImageContentFit;
}

const DEFAULT_INTERVAL = 1000 / 3;

/** A few pictures shown in turn, such as the waves of a voice message while it plays. */
export class GifAnimateView extends Component<GifAnimateViewProps, { currentIndex: number; isRunning: boolean }> {
  override state = { currentIndex: 0, isRunning: this.props.isRunning ?? false };

  private timer: ReturnType<typeof setInterval> | undefined;

  override componentDidMount(): void {
    if (this.state.isRunning) this.startTimer();
  }

  override componentWillUnmount(): void {
    clearInterval(this.timer);
  }

  run(): void {
    this.startTimer();
    this.setState({ isRunning: true });
  }

  stop(): void {
    clearInterval(this.timer);
    this.setState({ isRunning: false, currentIndex: 0 });
  }

  private startTimer(): void {
    // Without this, a second run would leave the earlier interval ticking with no handle to clear
    // it.
    clearInterval(this.timer);
    if (!this.props.images?.length) return;
    this.timer = setInterval(this.showNext, this.props.interval || DEFAULT_INTERVAL);
  }

  private readonly showNext = (): void => {
    // Three images give 0, 1, 2, 0. The fallback to 1 keeps the modulo from yielding NaN when the
    // images are gone.
    const count = this.props.images?.length || 1;
    this.setState(({ currentIndex }) => ({ currentIndex: (currentIndex + 1) % count }));
  };

  override render(): ReactNode {
    const { images, defaultImage, style, resizeMode = 'contain' } = this.props;
    if (!images?.length) return null;
    // The tint goes to Image as its own prop; what remains is laid over the default size.
    const { tintColor, ...boxStyle }: ImageStyle = StyleSheet.flatten(style) ?? {};
    const frame = images[this.state.currentIndex];
    return (
      <Image
        source={(this.state.isRunning ? frame : (defaultImage ?? frame)) as number}
        contentFit={resizeMode}
        tintColor={tintColor as string}
        style={[styles.picture, boxStyle]}
      />
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: 14, height: 18 },
});
