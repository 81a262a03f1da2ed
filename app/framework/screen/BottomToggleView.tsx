/*
 * Shows its children in a panel at the bottom edge and animates the panel's offset together with
 * the dimming behind it. The panel first renders far below the screen, because its height is
 * unknown until layout; the first layout places it just under the edge and starts the entrance. A
 * tap on the dimmed area, the back button and the accessibility escape all end in callbacks from
 * the arguments. The view never removes itself: `BaseController.removeBottomToggle` waits for the
 * exit and then takes it away.
 */
import type { ReactNode } from 'react';
import { Animated, Easing, Keyboard, type LayoutChangeEvent, Pressable, StyleSheet } from 'react-native';
import { getHost } from '../host';
import { BaseView } from './BaseView';
import { KeyboardArea } from './KeyboardArea';
import type { BottomToggleArgs } from './OverlayArgs';

const OUT_OF_SIGHT = -10000;
const ENTER_MS = 300;
const EXIT_MS = 200;
const quadratic = (progress: number) => progress * progress;

/** A sheet that slides up from the bottom edge over the dimmed page. */
export class BottomToggleView extends BaseView<BottomToggleArgs> {
  private readonly dim = new Animated.Value(0);
  private readonly bottom = new Animated.Value(OUT_OF_SIGHT);
  private hiddenBottom: number | undefined;

  /**
   * Only the first layout counts; without this guard, content that changes its height would start
   * the entrance again. A panel 400 high gets `hiddenBottom` -400, jumps there unseen and slides
   * to 0.
   */
  private readonly handlePanelLayout = (event: LayoutChangeEvent): void => {
    if (this.hiddenBottom !== undefined) return;
    this.hiddenBottom = -event.nativeEvent.layout.height;
    this.bottom.setValue(this.hiddenBottom);
    this.viewEnter();
  };

  private animate(dim: number, bottom: number, duration: number, easing: (value: number) => number): Promise<void> {
    // The panel moves by its layout offset, which the native driver can't animate.
    const isStill = getHost().phone.screen.prefersReducedMotion();
    const options = { duration: isStill ? 0 : duration, easing, useNativeDriver: false };
    // `start` calls back also when an animation is interrupted, so whoever awaits the exit isn't
    // left hanging. Under reduced motion the duration is 0, but the same path runs.
    return new Promise((resolve) => {
      Animated.parallel([
        Animated.timing(this.dim, { toValue: dim, ...options }),
        Animated.timing(this.bottom, { toValue: bottom, ...options }),
      ]).start(() => resolve());
    });
  }

  viewEnter(): void {
    void this.animate(this.props.args.opacity ?? 0.4, 0, ENTER_MS, Easing.in(quadratic));
  }

  /**
   * Before the first layout there is no measured height, and the target is the offset where the
   * panel already is.
   */
  viewExit(): Promise<void> {
    return this.animate(0, this.hiddenBottom ?? OUT_OF_SIGHT, EXIT_MS, Easing.out(quadratic));
  }

  readonly handleTouchAreaPress = (): void => {
    Keyboard.dismiss();
    this.props.args.toggleCancelPress?.();
  };

  handleBackPress(): void {
    // A given `backPress` replaces the default entirely, including its dismissal of the keyboard.
    const { backPress = this.handleTouchAreaPress } = this.props.args;
    backPress();
  }

  renderChildren(): ReactNode {
    return this.props.args.children;
  }

  override render(): ReactNode {
    return (
      <KeyboardArea style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: this.dim }]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            style={StyleSheet.absoluteFill}
            onPress={this.handleTouchAreaPress}
          />
        </Animated.View>
        <Animated.View
          accessibilityViewIsModal
          // VoiceOver finds nothing beside the sheet, and some have no button to close them.
          onAccessibilityEscape={() => this.handleBackPress()}
          style={[styles.panel, { bottom: this.bottom }]}
          onLayout={this.handlePanelLayout}
        >
          {this.renderChildren()}
        </Animated.View>
      </KeyboardArea>
    );
  }
}

const styles = StyleSheet.create({
  dim: { backgroundColor: '#000' },
  panel: { position: 'absolute', left: 0, right: 0 },
});
