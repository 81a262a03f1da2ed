import { createContext, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import type { ScreenSize } from '../host';
import { BaseView } from './BaseView';
import { KeyboardArea } from './KeyboardArea';
import type { ModalToggleArgs } from './OverlayArgs';

/** What a tap on the layer does. Whatever takes the touches of a dialog hands its taps on. */
export const LayerPressContext = createContext<(() => void) | undefined>(undefined);

/** A layer over the whole page, for dialogs. */
export class ModalToggleView<Args extends ModalToggleArgs = ModalToggleArgs> extends BaseView<Args> {
  readonly handleTouchAreaPress = (): void => {
    Keyboard.dismiss();
    const { touchAreaEnable, toggleCancelPress } = this.props.args;
    if (!touchAreaEnable) toggleCancelPress?.();
  };

  handleBackPress(): void {
    const { backPress = this.handleTouchAreaPress } = this.props.args;
    backPress();
  }

  renderChildren(): ReactNode {
    return this.props.args.children;
  }

  override render(): ReactNode {
    // As large as the window is now, also after the phone was unfolded: what it doesn't cover can still be pressed.
    const { width, height } = this.context as ScreenSize;
    return (
      <KeyboardArea style={[styles.layer, { width, height }]}>
        <Pressable accessible={false} tabIndex={-1} style={styles.touchArea} onPress={this.handleTouchAreaPress}>
          <View
            accessibilityViewIsModal
            onAccessibilityEscape={() => this.handleBackPress()}
            style={[styles.backdrop, this.props.args.style]}
          >
            <LayerPressContext value={this.handleTouchAreaPress}>{this.renderChildren()}</LayerPressContext>
          </View>
        </Pressable>
      </KeyboardArea>
    );
  }
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0 },
  touchArea: { flex: 1 },
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
